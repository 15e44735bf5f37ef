/*
 * Checks and completes what callers pass, then writes it to the interface store or the
 * configuration store. The writes made here run in change(), a MobX action, so observers react
 * after a whole step and not in the middle of one. Settings that may be functions go through
 * guard() first, and its result is what is stored. Getters read the stores at the time of the
 * call. Notices and dialogs get an id here, which callers keep in order to change or close them
 * later.
 */
import { askWhetherMeant } from 'basics/words'
import { dequal } from 'dequal'
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { isTouchDevice, resolveTheme, type Scale, type ThemeSetting } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type {
  AssetLibraryEntry,
  BuilderRenderFunction,
  ConfigurationStore,
  DialogSpec,
  LibraryEntryReference,
  MountPanel,
  NotificationSpec,
  PanelPosition,
  PanelSessionOptions,
  PanelState,
  ReplaceEntriesContext,
  ScaleSetting,
  SourceIdsContext,
  StoreLogger,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { sourceIdsOf } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { ComponentOrdersAPI } from './ComponentOrdersAPI'
import type { ExperimentalUserInterfaceAPI } from './ExperimentalUserInterfaceAPI'
import type { FeatureAPI } from './FeatureAPI'
import { type ForceCropOptions, forceCrop } from './forceCrop'
import { guardedSetting } from './guarded'

/**
 * This merges types only and emits no code, so both properties have to be assigned where the
 * editor object is built.
 */
declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly ui: UserInterfaceAPI
    readonly feature: FeatureAPI
  }
}

/**
 * The constant and the type share a name, so callers may write NavigationPosition.Top or plain
 * 'top'.
 */
export const NavigationPosition = { Top: 'top', Bottom: 'bottom' } as const
export type NavigationPosition = (typeof NavigationPosition)[keyof typeof NavigationPosition]

interface OpenPanelOptions extends PanelSessionOptions {
  readonly payload?: unknown
}

interface PanelFilter {
  readonly open?: boolean
  readonly position?: PanelPosition
  readonly floating?: boolean
  readonly payload?: unknown
}

type Changes<Spec> = Partial<Spec> | ((current: Spec) => Partial<Spec>)

/** The one way in which hosts, plugins and the editor's own registrations change the interface. */
export class UserInterfaceAPI extends ComponentOrdersAPI {
  /**
   * Ids of entries whose sorting has been warned about, so that adding such an entry again to this
   * instance stays quiet.
   */
  private readonly warnedEntries = new Set<string>()

  constructor(
    store: UserInterfaceStore,
    private readonly configurationStore: ConfigurationStore,
    readonly experimental: ExperimentalUserInterfaceAPI,
    trelvo: EditorObject,
    log: StoreLogger,
  ) {
    super(store, trelvo, log)
  }

  getTheme() {
    return resolveTheme(this.configurationStore.theme)
  }
  setTheme(theme: ThemeSetting): void {
    this.change(() => {
      this.configurationStore.theme = this.guard(theme, 'The function for the theme', 'light')
    })
  }

  getScale(): Scale {
    const { scale } = this.configurationStore
    // A function is asked anew at each read, with the width of that moment, so the scale can
    // differ between two calls without any setter in between. The width is undefined while the
    // page doesn't supply one.
    return typeof scale === 'function' ? scale({ containerWidth: containerWidth(), isTouch: isTouchDevice }) : scale
  }
  setScale(scale: ScaleSetting): void {
    this.change(() => {
      this.configurationStore.scale = this.guard(scale, 'The function for the scale', 'modern')
    })
  }

  getView(): 'default' | 'advanced' {
    return this.userInterfaceStore.viewStyle
  }
  /** @deprecated Former name of `getView`. */
  unstable_getView(): 'default' | 'advanced' {
    console.warn(
      'Warning: UserInterfaceAPI.unstable_getView() is deprecated and will be removed in a future version. Please use UserInterfaceAPI.getView() instead.',
    )
    return this.getView()
  }
  setView(view: 'default' | 'advanced'): void {
    // The type doesn't bind callers at run time. Throwing ahead of the action leaves the former
    // view in place.
    if (view !== 'default' && view !== 'advanced')
      throw new Error(`Invalid view style: ${view}. Must be 'default' or 'advanced'`)
    this.change((store) => {
      store.viewStyle = view
    })
  }

  getNavigationBarPosition(): NavigationPosition {
    return this.userInterfaceStore.navigationBarPosition
  }
  setNavigationBarPosition(position: NavigationPosition): void {
    assertBarPosition('navigation bar', position)
    this.change((store) => {
      store.navigationBarPosition = position
    })
  }

  getInspectorBarPosition(): NavigationPosition {
    return this.userInterfaceStore.inspectorBarPosition
  }
  setInspectorBarPosition(position: NavigationPosition): void {
    assertBarPosition('inspector bar', position)
    this.change((store) => {
      store.inspectorBarPosition = position
    })
  }

  openPanel(id: string, { payload, ...sessionOptions }: OpenPanelOptions = {}): void {
    const { registeredPanels, customPanels } = this.userInterfaceStore
    const own = [...registeredPanels.keys(), ...customPanels.map((panel) => panel.id)]
    // An unknown id brings a warning but no stop: the panel is still handed to the store to open.
    // With only 'harbour.facts' registered, 'harbor' is logged with a hint at that id. Ids with
    // this prefix skip the check.
    if (!id.startsWith('//zv.zelvan.panel/') && !own.includes(id))
      this.log(`No panel is registered as '${id}'.${askWhetherMeant(id, own)}`, 'Warning')
    this.change(({ panels }) => panels.openInFront(id, { payload, sessionOptions }))
  }
  closePanel(idOrPattern: string): void {
    this.change(({ panels }) => panels.closePanel(idOrPattern))
  }
  isPanelOpen(id: string, filter: Omit<PanelFilter, 'open'> = {}): boolean {
    const state = this.userInterfaceStore.panels.getPanelState(id)
    // A panel without a state counts as closed, whatever the filter says.
    return !!state?.open && this.passes(id, state, filter)
  }
  /** Whether a panel is open and no other lies over it, as buttons ask that open and close one. */
  isPanelInFront(id: string, filter: Omit<PanelFilter, 'open'> = {}): boolean {
    return this.isPanelOpen(id, filter) && this.userInterfaceStore.panels.isInFront(id)
  }
  findAllPanels({ open, ...filter }: PanelFilter = {}): string[] {
    // Goes through the states that the store keeps, not through the registrations, so a panel
    // without a state isn't listed even for open: false. Leaving open out gives both open and
    // closed panels.
    return Object.entries(this.userInterfaceStore.panels.panels)
      .filter(([id, state]) => (open === undefined || state.open === open) && this.passes(id, state, filter))
      .map(([id]) => id)
  }
  getPanelPosition(id: string): PanelPosition {
    return this.userInterfaceStore.panels.getPanelPosition(id)
  }
  setPanelPosition(id: string, position: PanelPosition | (() => PanelPosition)): void {
    this.change(({ panels }) => panels.setPanelPosition(id, this.guard(position, `The position of the panel '${id}'`)))
  }
  getPanelFloating(id: string): boolean {
    return this.userInterfaceStore.panels.getPanelFloating(id)
  }
  setPanelFloating(id: string, floating: boolean | (() => boolean)): void {
    this.change(({ panels }) =>
      panels.setPanelFloating(id, this.guard(floating, `What lets the panel '${id}' float`, false)),
    )
  }

  showNotification(notification: string | Omit<NotificationSpec, 'id'>): string {
    const spec = typeof notification === 'string' ? { message: notification } : notification
    const id = newId()
    // The spec comes last so that its fields win over the defaults: { message, type: 'error' }
    // stays an error and takes only the medium duration from here.
    this.change(({ notices }) => notices.addNotification({ id, type: 'info', duration: 'medium', ...spec }))
    return id
  }
  updateNotification(id: string, changes: Partial<NotificationSpec>): void {
    this.change(({ notices }) => notices.updateNotification(id, changes))
  }
  dismissNotification(id: string): void {
    this.change(({ notices }) => notices.removeNotification(id))
  }
  /** Shows the notifications in an element of the page outside of the editor; without one they stand over the canvas. */
  placeNotifications(element?: HTMLElement): void {
    this.change(({ notices }) => notices.setPlace(element))
  }

  showDialog(dialog: string | DialogSpec): string {
    const id = newId()
    const spec = typeof dialog === 'string' ? { content: { message: dialog } } : dialog
    // Needs the id before the dialog exists, since the button closes exactly this one. A spec with
    // its own actions replaces the button, as it is spread after the defaults.
    const close = { label: 'common.close', onClick: () => this.closeDialog(id) }
    this.change(({ notices }) =>
      notices.addDialog(id, { type: 'regular', actions: close, clickOutsideToClose: true, ...spec }),
    )
    return id
  }
  updateDialog(id: string, changes: Changes<DialogSpec>): void {
    this.change(({ notices }) => notices.updateDialog(id, changes))
  }
  closeDialog(id: string): void {
    const { notices } = this.userInterfaceStore
    try {
      // Runs before the removal and outside of the action, so the handler still finds its dialog
      // in the store. An unknown id calls no handler.
      notices.getDialog(id)?.onClose?.()
    } finally {
      // In finally, so that a handler that throws can't leave its dialog on the screen; the error
      // still reaches the caller.
      this.change(() => notices.removeDialog(id))
    }
  }

  registerPanel<Payload = Record<string, unknown>>(id: string, render: BuilderRenderFunction<Payload>): void {
    // The payload type helps the author of the render function alone. The cast drops it, and
    // nothing here compares it with the payload that openPanel is given.
    this.change((store) => store.registerPanel(id, render as BuilderRenderFunction))
  }
  /** @deprecated Former name of `registerPanel`. */
  unstable_registerPanel<Payload = Record<string, unknown>>(id: string, render: BuilderRenderFunction<Payload>): void {
    this.registerPanel(id, render)
  }
  unstable_registerCustomPanel(id: string, onMount: MountPanel): void {
    this.change((store) => store.registerCustomPanel(id, onMount))
  }
  registerComponent<Payload = Record<string, unknown>>(
    ids: string | readonly string[],
    render: BuilderRenderFunction<Payload>,
  ): void {
    // Tested ahead of the action, so a wrong argument registers nothing.
    if (typeof ids !== 'string' && !Array.isArray(ids))
      throw new Error('The id must be a string or an array of strings')
    this.change((store) => {
      // All ids get the same render function, and observers see them registered together.
      for (const id of [ids].flat()) store.registerComponent(id, render as BuilderRenderFunction)
    })
  }
  addIconSet(id: string, svgSprite: string): void {
    this.change((store) => store.addIconSet(id, svgSprite))
  }

  addAssetLibraryEntry(entry: AssetLibraryEntry): void {
    this.warnOfDoubleSorting(entry)
    // An entry already stored under this id is replaced whole; updateAssetLibraryEntry is the call
    // that merges.
    this.storeEntry(entry.id, entry)
  }
  /** A function of source ids in the changes gets those that the entry had before. */
  updateAssetLibraryEntry(
    id: string,
    given: Partial<AssetLibraryEntry> | ((entry: AssetLibraryEntry | undefined) => Partial<AssetLibraryEntry>),
  ): void {
    const current = this.userInterfaceStore.assetLibraryEntries[id]
    const changes = typeof given === 'function' ? given(current) : given
    const { sourceIds } = changes
    // Ties the new function to the entry as it is now, which lets updates stack. With ['a'] stored
    // and two updates that append 'b' and 'c', the second function gets ['a', 'b'] and returns
    // ['a', 'b', 'c']. The earlier ids are worked out at each call with that call's context, not
    // frozen at the time of the update.
    const chained =
      typeof sourceIds === 'function'
        ? (context: SourceIdsContext) => sourceIds({ ...context, currentIds: sourceIdsOf(current?.sourceIds, context) })
        : undefined
    // The order matters: changes override the current fields, id follows so that changes can't
    // rename the entry, and the chained function must come last to replace the raw one from
    // changes. An unknown id creates an entry from the changes alone.
    this.storeEntry(id, { ...current, ...changes, id, ...(chained && { sourceIds: chained }) })
  }
  removeAssetLibraryEntry(id: string): void {
    this.change((store) => {
      // Builds a record without the entry instead of deleting from the old one, so anyone holding
      // the old record keeps it intact. An unknown id leaves the same entries.
      const { [id]: _, ...others } = store.assetLibraryEntries
      store.assetLibraryEntries = others
    })
  }
  getAssetLibraryEntry(id: string): AssetLibraryEntry | undefined {
    const entry = this.userInterfaceStore.assetLibraryEntries[id]
    // A shallow copy: setting its fields doesn't touch the store, but arrays and objects inside
    // are the stored ones. An unknown id gives undefined.
    return entry && { ...entry }
  }
  findAllAssetLibraryEntries(): string[] {
    return Object.keys(this.userInterfaceStore.assetLibraryEntries)
  }
  setBackgroundTrackAssetLibraryEntries(ids: readonly string[]): void {
    this.change((store) => {
      store.backgroundTrackLibraryEntries = ids
    })
  }
  getBackgroundTrackAssetLibraryEntries(): string[] {
    // A new array, so callers can sort or extend it without changing the store.
    return [...this.userInterfaceStore.backgroundTrackLibraryEntries]
  }
  setReplaceAssetLibraryEntries(choose: (context: ReplaceEntriesContext) => readonly LibraryEntryReference[]): void {
    if (typeof choose !== 'function') throw new Error('The replaceAssetLibraryEntries argument must be a function')
    this.change((store) => {
      store.replaceAssetLibraryEntries = this.guard(choose, 'The choice of entries to replace from', [])
    })
  }

  /** Gives a block the proportions or the size of a crop preset, and lets the person choose the cut where that is asked for. */
  applyForceCrop(block: BlockId, options: ForceCropOptions): Promise<void> {
    return forceCrop(this.trelvo, block, options)
  }

  private storeEntry(id: string, entry: AssetLibraryEntry): void {
    // Each field is guarded by itself, under a name that tells the field and the entry.
    // cardLabelPosition, for one, is passed with 'inside' as its answer to fall back on; fields
    // that answersOfEntries doesn't list are passed with undefined.
    const facts = Object.entries(entry).map(([fact, value]) => [
      fact,
      this.guard(value, `'${fact}' of the library's entry '${id}'`, answersOfEntries[fact]),
    ])
    this.change((store) => {
      // Assigns a new record rather than writing into the old one, as removal does too.
      store.assetLibraryEntries = { ...store.assetLibraryEntries, [id]: Object.fromEntries(facts) }
    })
  }

  /**
   * Callers must store what this returns, not the setting they passed in.
   */
  private guard<Setting>(setting: Setting, name: string, otherwise?: unknown): Setting {
    return guardedSetting(setting, name, this.log, otherwise)
  }

  private warnOfDoubleSorting({ id, sortBy }: AssetLibraryEntry): void {
    if (!Array.isArray(sortBy) || this.warnedEntries.has(id)) return
    // Compares distinct sources with rules: sources a, b, a make a set of 2 for 3 rules and go on
    // to the warning, while a, b make 2 for 2 and return.
    if (new Set(sortBy.map(({ sourceId }) => sourceId)).size === sortBy.length) return
    // Marked only once a warning is due, so an entry that was fine at first can still be warned
    // about when it is added again with doubled rules.
    this.warnedEntries.add(id)
    console.warn(
      `Warning: There are mulitple configurations set for asset source id "${id}". Please check your asset library sorting configuration and resolve these multiple conflicting configurations into one per id. Until then just the last configuration will be used.`,
    )
  }

  /**
   * A filter field left undefined sets no condition, and those given must all hold. Payloads are
   * compared by content, so a separate object with equal fields matches.
   */
  private passes(id: string, state: PanelState, filter: PanelFilter): boolean {
    const { panels } = this.userInterfaceStore
    return (
      (filter.position === undefined || panels.getPanelPosition(id) === filter.position) &&
      (filter.floating === undefined || panels.getPanelFloating(id) === filter.floating) &&
      (filter.payload === undefined || dequal(state.payload, filter.payload))
    )
  }

  /**
   * Hands back what the callback returns. The callback has to do its writes synchronously, because
   * whatever follows an await would run outside of the action. Inside another action, reactions
   * wait for the outermost one to end.
   */
  private change<Result>(change: (store: UserInterfaceStore) => Result): Result {
    return runInAction(() => change(this.userInterfaceStore))
  }
}

/** Where an entry can't do without one. */
const answersOfEntries: Readonly<Record<string, unknown>> = {
  cardLabelPosition: 'inside',
  cardLabelTruncateLines: 'multi',
}

/**
 * The first argument only fills the message, as in 'Invalid inspector bar position: left.' Setters
 * call this before their action, so a wrong value changes nothing.
 */
function assertBarPosition(bar: string, position: NavigationPosition): void {
  if (position !== 'top' && position !== 'bottom')
    throw new Error(`Invalid ${bar} position: ${position}. Must be 'top' or 'bottom'`)
}

/** Written by the element around the editor, which measures itself. */
function containerWidth(): number | undefined {
  // Takes the first container in the page, or the root element where there is none.
  const element = document.querySelector('.ozm-public-theme-container') ?? document.documentElement
  const width = getComputedStyle(element).getPropertyValue('--ozm_internal-containerquery-width')
  // The property is read as text, so '480px' becomes 480. Without a value the result is undefined
  // rather than NaN, which scale functions can test for.
  return width ? Number.parseFloat(width) : undefined
}
