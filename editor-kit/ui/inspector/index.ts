/** Everything about a selection, to be seen and changed: the block inspector, its topics and their panels. */
export { AdjustmentsInspector, BlurInspector, hasAdjustments } from './adjustments'
export * from './block'
export { CropInspector } from './crop'
export { EffectsInspector, effectGroupOf, FiltersInspector } from './effects'
export { FillInspector, PageBackgroundColorInspector } from './fill'
export { SubInspectorPanels } from './SubInspectorPanels'
export { ShadowColorInspector, ShadowInspector } from './shadow'
export * from './shape'
export {
  AdvancedStrokeRow,
  isColoredAsFill,
  LineWidthInput,
  StrokeColorInspector,
  StrokeStyleSelect,
  StrokeWidthInput,
} from './stroke'
export * from './text'
