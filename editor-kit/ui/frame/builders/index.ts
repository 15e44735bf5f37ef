/** How registered components and panels declare what they show, and how areas draw it. */
export { BaseBuilder } from './BaseBuilder'
export type { BuilderRenderContext, StateHandle } from './BuilderRenderHost'
export { BuiltComponent } from './BuiltComponent'
export { ComponentOrder } from './ComponentOrder'
export { ExperimentalBuilder } from './experimental/ExperimentalBuilder'
export { ExperimentalPanelBuilder } from './experimental/ExperimentalPanelBuilder'
export type * from './itemProps'
export { OrderedComponents } from './OrderedComponents'
export {
  AssetLibraryViewContext,
  type AssetLibraryViewProps,
} from './panel/AssetLibraryItem'
export { PanelBuilder } from './panel/PanelBuilder'
