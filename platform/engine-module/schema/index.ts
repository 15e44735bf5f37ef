export {
  type BlockGroup,
  type BlockType,
  designType,
  documentType,
  fieldOrder,
  findBlockType,
  longTypeName,
} from './blockTypes'
export { type Capability, capabilities } from './capabilities'
export { black, cmyk, colorSpaces, freshColor, keptColor, rgba, spot, white, wholeColor } from './color'
export { type Field, noBlock } from './field'
export {
  type BlockValues,
  checkWhole,
  type FieldName,
  fields,
  type PropertyPath,
  properties,
  propertyPath,
  refusal,
} from './fields'
export { blurKinds, effectKinds } from './partFields'
export { frameFields } from './placeFields'
export { changeVariables, type ProcessInk, processInks, type SpotColorForms, type Variable } from './sceneFields'
export type { BlockState } from './structureFields'
export { builtInFontUri } from './textFields'
export {
  type CharacterLook,
  type ParagraphLook,
  plainLook,
  type TextFont,
  type TextRun,
} from './textLooks'
export { animationKinds, transitionKinds } from './timeFields'
