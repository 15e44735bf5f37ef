/** How registered components and panels declare what they show, and how areas draw it. */
export { BaseBuilder, drawNodes } from './BaseBuilder'
export { Builder, type BuilderArguments, type BuilderContext, type BuilderType, commonItemColor } from './Builder'
export { type BuilderRenderContext, BuilderRenderHost, type StateHandle } from './BuilderRenderHost'
export { type BuilderNode, BuilderRenderState } from './BuilderRenderState'
export { type BuilderPlace, BuiltComponent } from './BuiltComponent'
export { ComponentOrder } from './ComponentOrder'
export { ExperimentalBuilder } from './experimental/ExperimentalBuilder'
export { ExperimentalPanelBuilder } from './experimental/ExperimentalPanelBuilder'
export type * from './itemProps'
export { ItemButton, type ItemButtonProps } from './items/ItemButton'
export { OrderedComponents } from './OrderedComponents'
export {
  AssetLibraryViewContext,
  type AssetLibraryViewProps,
} from './panel/AssetLibraryItem'
export { PanelBuilder } from './panel/PanelBuilder'
