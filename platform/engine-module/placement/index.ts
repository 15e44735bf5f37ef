export * from './crop'
export { placementOperations } from './placementOperations'
export { resizeContentAware } from './resizeContentAware'
export { scaleContent, scaleLengths } from './scaleLengths'
export { settleGroups } from './settleGroups'
export { drawnChildren } from './stacking'
export {
  centerAt,
  insertOnGround,
  moveBy,
  moveInPlace,
  moveTo,
  placeOnMap,
  resizeTo,
  stretchContent,
  writeFrame,
} from './writePlace'
