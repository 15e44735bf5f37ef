import type { TrelvoEngine } from 'editor-kit/engine'
import { isSmallViewport, withEngine } from 'editor-kit/ui/design-system'
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useStoreContext } from 'editor-kit/ui/stores'
import { type ObservableMap, observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { drawNodes } from './BaseBuilder'
import type { Builder, BuilderType } from './Builder'
import { type BuilderRenderHostProps, BuilderRenderState } from './BuilderRenderState'
import { ExperimentalPanelBuilder } from './experimental/ExperimentalPanelBuilder'
import type { Declare, ExperimentalItems, Items } from './itemProps'
import { PanelBuilder } from './panel/PanelBuilder'

/** A value that outlives one run of a render function. Writing it runs whoever has read it. */
export interface StateHandle<Value> {
  readonly value: Value
  readonly setValue: (value: Value) => void
}
type UseState = <Value>(id: string, defaultValue?: Value) => StateHandle<Value>

/** What a render function gets. It declares items with the builder, and runs again when something that it read has changed. */
export interface BuilderRenderContext<Payload = Record<string, unknown>> {
  readonly builder: Declare<Items>
  readonly trelvo: EditorObject
  readonly engine: TrelvoEngine
  /** What the place hands to the component. */
  readonly payload: Payload
  /** Kept while the component stands in its place. */
  readonly state: UseState
  readonly renderOptimizedSmallViewport: boolean
  readonly experimental: {
    readonly builder: Declare<ExperimentalItems>
    /** Kept as long as the editor, and shared by all of its components. */
    readonly global: UseState
  }
}

declare module 'editor-kit/ui/editor-context' {
  interface RenderContext<Payload> extends BuilderRenderContext<Payload> {}
}

const itemKinds: readonly (keyof Items)[] = [
  'Button',
  'ButtonGroup',
  'Checkbox',
  'Dropdown',
  'MediaPreview',
  'Section',
  'Separator',
  'PromptInput',
  'Spinner',
  'Tabs',
  'TextArea',
  'TextInput',
  'NumberInput',
  'ColorInput',
  'Slider',
  'Library',
  'Heading',
  'Text',
  'Select',
  'Component',
]
const experimentalItemKinds: readonly (keyof ExperimentalItems)[] = ['Menu', 'Popover', 'ButtonRow', 'MediaPreview']

/** Runs a render function and draws what it declares. */
export const BuilderRenderHost = (props: BuilderRenderHostProps) => (
  // Read out here, the editor's size runs the function only when it matters.
  <BuilderRun {...props} renderOptimizedSmallViewport={isSmallViewport()} />
)

const BuilderRun = observer(
  withEngine(function BuilderRun({
    builderRenderFunction,
    createBuilder,
    createExperimentalBuilder,
    engine,
    payload,
    renderOptimizedSmallViewport,
  }: BuilderRenderHostProps & { readonly renderOptimizedSmallViewport: boolean }) {
    const [ownState] = useState(() => observable.map<string, unknown>())
    const globalState = useStoreContext().experimentalUserInterfaceStore?.globalState
    if (!globalState) throw new Error('No user interface store found in context')
    const trelvo = useEditorSDK()

    const state = new BuilderRenderState(BuilderRenderHost)
    const context = {
      builder: builderFacade(state, createBuilder(state), PanelBuilder, itemKinds),
      trelvo,
      engine,
      payload,
      state: handlesOver(ownState),
      renderOptimizedSmallViewport,
      experimental: {
        builder: builderFacade(
          state,
          createExperimentalBuilder(state),
          ExperimentalPanelBuilder,
          experimentalItemKinds,
        ),
        global: handlesOver(globalState),
      },
    }
    builderRenderFunction(context as never)
    return drawNodes(state.renderedNodes)
  }),
)

/** The items as functions. Whatever place a popover opens from, its content looks like a panel's. */
const builderFacade = (
  state: BuilderRenderState,
  builder: Builder,
  insidePopovers: BuilderType,
  kinds: readonly string[],
) =>
  Object.fromEntries(
    kinds.map((kind) => [
      kind,
      (id: string, props?: object) => {
        const isInPopover = state.numberOfNestedComponents('experimental.Popover') > 0
        const current = isInPopover ? builder.as(insidePopovers) : builder
        current.declare(kind, id, props)
      },
    ]),
  )

const handlesOver =
  (values: ObservableMap<string, unknown>): UseState =>
  <Value,>(id: string, defaultValue?: Value) => ({
    value: (values.get(id) ?? defaultValue) as Value,
    setValue: (value) => runInAction(() => values.set(id, value)),
  })
