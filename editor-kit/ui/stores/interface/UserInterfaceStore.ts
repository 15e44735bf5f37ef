import type { BlockId } from 'editor-kit/module'
import type { RenderContext } from 'editor-kit/ui/editor-context'
import { makeAutoObservable, observable, observableRef } from 'mobx'
import type { ComponentType } from 'react'
import { ComponentOrders } from '../orders/ComponentOrders'
import { type ComponentOrder, hashOrder, normalizeEntry, type OrderEntry } from '../orders/OrderComponent'
import type { OrderContext } from '../orders/OrderContext'
import type { AssetLibraryEntry, LibraryEntryReference } from './AssetLibraryEntry'
import { Notices } from './Notices'
import { type PanelPosition, Panels } from './Panels'

/** Describes content by calling a builder. `Payload` is what the place of the component hands to it. */
export type BuilderRenderFunction<Payload = Record<string, unknown>> = (context: RenderContext<Payload>) => void

export type RegisteredComponent =
  | { readonly id: string; readonly type: 'builder'; readonly render: BuilderRenderFunction }
  | { readonly id: string; readonly type: 'view'; readonly component: ComponentType<Record<string, unknown>> }

interface RegisteredPanel {
  readonly id: string
  readonly type: 'builder'
  readonly render: BuilderRenderFunction
}

/** Fills an element of the panel, and may answer how to clean up. */
export type MountPanel = (element: HTMLElement) => (() => void) | undefined

export interface ReplaceEntriesContext {
  readonly selectedBlocks: readonly { id: BlockId; blockType: string; fillType?: string }[]
  readonly defaultEntryIds: readonly LibraryEntryReference[]
  readonly replaceIntent?: string
}

/** Everything that one editor's interface is made of at this moment, beside the design itself. */
export class UserInterfaceStore {
  readonly panels = new Panels()
  readonly notices = new Notices()
  readonly orders = new ComponentOrders()

  viewStyle: 'default' | 'advanced' = 'default'
  inspectorViewMode: 'design' | 'placeholder' = 'design'
  inspectorBarPosition: 'top' | 'bottom' = 'top'
  navigationBarPosition: 'top' | 'bottom' = 'top'
  /** Measured by the bars themselves. */
  inspectorBarHeight = 0
  canvasBarTopHeight = 0
  canvasBarBottomHeight = 0
  /** How far floating panels reach over the canvas, from its left and its right. */
  panelReachLeft = 0
  panelReachRight = 0
  /** The sides whose panel lies over all of the canvas. */
  readonly coveredFrom = observable.set<PanelPosition>()

  /** The views that areas of several show; see `OrderContext`. */
  readonly activeOrderContexts = observable.map<string, OrderContext>({}, { deep: false })
  readonly registeredComponents = observable.map<string, RegisteredComponent>({}, { deep: false })
  readonly registeredPanels = observable.map<string, RegisteredPanel>({}, { deep: false })
  customPanels: readonly { readonly id: string; readonly onMount: MountPanel }[] = []
  /** The newest first, since the first symbol of an id is the one that is drawn. */
  iconSets: readonly { readonly id: string; readonly svgSprite: string }[] = []
  loadingComponents: ComponentOrder = [{ id: 'zv.zelvan.loading.spinner' }]

  assetLibraryEntries: Readonly<Record<string, AssetLibraryEntry>> = {}
  backgroundTrackLibraryEntries: readonly string[] = []
  replaceAssetLibraryEntries: ((context: ReplaceEntriesContext) => readonly LibraryEntryReference[]) | undefined

  constructor() {
    makeAutoObservable(
      this,
      {
        panels: false,
        notices: false,
        orders: false,
        activeOrderContexts: false,
        coveredFrom: false,
        registeredComponents: false,
        registeredPanels: false,
        customPanels: observableRef,
        iconSets: observableRef,
        loadingComponents: observableRef,
        assetLibraryEntries: observableRef,
        backgroundTrackLibraryEntries: observableRef,
        replaceAssetLibraryEntries: observableRef,
      },
      { autoBind: true },
    )
  }

  /** What can't be seen shall not be reached either. */
  get isCanvasBehindPanel(): boolean {
    return this.coveredFrom.size > 0
  }

  setInspectorViewMode(mode: 'design' | 'placeholder'): void {
    this.inspectorViewMode = mode
  }

  /** A plugin that a host adds again brings its panel again. */
  registerCustomPanel(id: string, onMount: MountPanel): void {
    this.customPanels = [...this.customPanels.filter((panel) => panel.id !== id), { id, onMount }]
    this.panels.forgetPanelState(id)
  }

  registerPanel(id: string, render: BuilderRenderFunction): void {
    this.registeredPanels.set(id, { id, type: 'builder', render })
    this.panels.forgetPanelState(id)
  }

  registerComponent(id: string, render: BuilderRenderFunction): void {
    this.registeredComponents.set(id, { id, type: 'builder', render })
  }

  /** For components of the kit itself, which need no builder. */
  unstable_registerViewComponent<Props extends object>(id: string, component: ComponentType<Props>): void {
    const given = component as ComponentType<Record<string, unknown>>
    this.registeredComponents.set(id, { id, type: 'view', component: given })
  }

  addIconSet(id: string, svgSprite: string): void {
    this.iconSets = [{ id, svgSprite }, ...this.iconSets.filter((set) => set.id !== id)]
  }

  getLoadingComponents(): { components: ComponentOrder; hash: number } {
    return { components: this.loadingComponents, hash: hashOrder(this.loadingComponents) }
  }

  setLoadingComponents(order: readonly OrderEntry[]): void {
    this.loadingComponents = order.map(normalizeEntry)
  }

  getActiveOrderContext(area: string): OrderContext | undefined {
    return this.activeOrderContexts.get(area)
  }

  setActiveOrderContext(area: string, context: OrderContext): void {
    this.activeOrderContexts.set(area, { ...this.activeOrderContexts.get(area), ...context })
  }
}
