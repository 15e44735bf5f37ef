import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { makeAutoObservable, observable } from 'mobx'
import { filterByGlob } from '../features/filterByGlob'

export const PanelPosition = { Left: 'left', Right: 'right', Bottom: 'bottom' } as const
export type PanelPosition = (typeof PanelPosition)[keyof typeof PanelPosition]

/** What one opening of a panel asks for, before what is set for the panel. */
export interface PanelSessionOptions {
  readonly position?: PanelPosition
  readonly floating?: boolean
  readonly closableByUser?: boolean
  /** Off for one that comes by itself, while the person may be writing elsewhere. */
  readonly takesFocus?: boolean
  readonly [option: string]: unknown
}

export interface PanelState {
  readonly open?: boolean
  /** Of one group, one panel is open at a time. */
  readonly group?: string
  /** What the opener handed to the panel. */
  readonly payload?: unknown
  /** Counts how often it was opened while another panel lay over it: each time it is drawn anew, in front. */
  readonly turn?: number
  readonly sessionOptions?: PanelSessionOptions
}

type Setting<Value> = Value | (() => Value)

export interface PanelLayout {
  readonly position: Setting<PanelPosition>
  readonly floating: Setting<boolean>
}

/** Which panels are open, with what, and where. */
export class Panels {
  /** Those that were opened last come last, and lie over the others. Whoever reads one is told of that one only. */
  private readonly states = observable.map<string, PanelState>({}, { deep: false })
  private readonly positions = new PanelSetting<PanelPosition>()
  private readonly floatings = new PanelSetting<boolean>()
  /** Where panels are drawn: in a small editor all at its lower edge, those of the inspector's topics always beside it. */
  private readonly drawnPositions = observable.map<string, PanelPosition>()
  /** Who had the focus when a panel was opened, and gets it back. */
  private readonly openers = new Map<string, Element>()

  constructor() {
    makeAutoObservable<this, 'states' | 'positions' | 'floatings' | 'drawnPositions' | 'openers'>(
      this,
      { states: false, positions: false, floatings: false, drawnPositions: false, openers: false },
      { autoBind: true },
    )
  }

  get panels(): Readonly<Record<string, PanelState>> {
    return Object.fromEntries(this.states)
  }

  getPanelState(id: string): PanelState | undefined {
    return this.states.get(id)
  }

  setPanelState(id: string, { open, group: given, payload, sessionOptions = {} }: PanelState): void {
    const previous = this.states.get(id) ?? {}
    if (open && sessionOptions.takesFocus === false) this.openers.delete(id)
    else if (open) this.rememberOpener(id, !!previous.open)
    const group = given ?? previous.group
    if (open && group)
      for (const [other, state] of this.states)
        if (other !== id && state.open && state.group === group)
          this.states.set(other, { ...state, open: false, payload: undefined, sessionOptions: undefined })
    this.states.set(id, { ...previous, open, group, payload, sessionOptions: open ? sessionOptions : undefined })
  }

  /** Opens a panel over all others of its side, also one that is open behind them. */
  openInFront(id: string, state: PanelState): void {
    const former = this.states.get(id) ?? {}
    const turn = former.open && !this.isInFront(id) ? (former.turn ?? 0) + 1 : former.turn
    this.states.delete(id)
    this.states.set(id, { ...former, turn })
    this.setPanelState(id, { ...state, open: true })
  }

  /** Whether a person sees a panel: it is open, and no other was opened over it. */
  isInFront(id: string): boolean {
    const ids = [...this.states.keys()]
    const later = ids.slice(ids.indexOf(id) + 1)
    const sideOf = (panel: string) => this.drawnPositions.get(panel) ?? this.getPanelPosition(panel)
    return this.isOpen(id) && !later.some((other) => this.isOpen(other) && sideOf(other) === sideOf(id))
  }

  /** Told by a panel's frame. */
  setDrawnPosition(id: string, position: PanelPosition): void {
    this.drawnPositions.set(id, position)
  }

  /** Puts an open panel into another group, with all that it was opened with. */
  setPanelGroup(id: string, group: string): void {
    const { sessionOptions, ...state } = this.states.get(id) ?? {}
    this.setPanelState(id, { ...state, group, sessionOptions })
  }

  /** A panel that is registered anew is closed. */
  forgetPanelState(id: string): void {
    this.states.set(id, {})
  }

  isOpen(idOrPattern: string): boolean {
    const isOne = (id: string) => this.states.get(id)?.open === true
    return idOrPattern.includes('*') ? filterByGlob(this.states.keys(), idOrPattern).some(isOne) : isOne(idOrPattern)
  }

  /** One is open that the person closes again. In a small editor other things give way to it until then. */
  get isOneInFront(): boolean {
    return [...this.states.values()].some(
      ({ open, sessionOptions }) => open && sessionOptions?.closableByUser !== false,
    )
  }

  closePanel(idOrPattern: string): void {
    for (const id of filterByGlob(this.states.keys(), idOrPattern)) this.setPanelState(id, { open: false })
  }

  getPanelPosition(id: string): PanelPosition {
    return this.states.get(id)?.sessionOptions?.position || this.positions.get(id) || PanelPosition.Left
  }

  setPanelPosition(id: string, position: Setting<PanelPosition>): void {
    this.positions.set(id, position)
    this.reevaluatePanelFunctions({ exclude: [id] })
  }

  getPanelFloating(id: string): boolean {
    return this.states.get(id)?.sessionOptions?.floating ?? this.floatings.get(id) ?? false
  }

  setPanelFloating(id: string, floating: Setting<boolean>): void {
    this.floatings.set(id, floating)
    this.reevaluatePanelFunctions({ exclude: [id] })
  }

  /** Where a panel opens and whether it floats, as it was set for it. */
  getPanelLayout(id: string): PanelLayout {
    return {
      position: this.positions.getSetting(id) ?? PanelPosition.Left,
      floating: this.floatings.getSetting(id) ?? false,
    }
  }

  setPanelLayout(id: string, { position, floating }: PanelLayout): void {
    this.setPanelPosition(id, position)
    this.setPanelFloating(id, floating)
  }

  /** A function may depend on what was just set for another panel. */
  reevaluatePanelFunctions({ exclude = [] }: { exclude?: readonly string[] } = {}): void {
    this.positions.reevaluate(exclude)
    this.floatings.reevaluate(exclude)
  }

  getOpenerElement(id: string): Element | null {
    return this.openers.get(id) ?? null
  }

  clearOpenerElement(id: string): void {
    this.openers.delete(id)
  }

  private rememberOpener(id: string, wasOpen: boolean): void {
    const focused = getDeepActiveElement()
    const isOpener =
      focused instanceof HTMLElement &&
      focused !== document.body &&
      focused !== document.documentElement &&
      focused.closest<HTMLElement>('[data-ozm-focus-region]')?.dataset.ozmFocusRegion !== 'canvas' &&
      // Handed something else from within, it still goes back to who opened it.
      focused.closest<HTMLElement>('[data-shortcut-scope]')?.dataset.shortcutScope !== id
    if (isOpener) this.openers.set(id, focused)
    else if (!wasOpen) this.openers.delete(id)
  }
}

/** One setting of all panels, given as a value or as a function that yields it. */
class PanelSetting<Value> {
  private readonly values = observable.map<string, Value>({}, { deep: false })
  private readonly functions = new Map<string, () => Value>()

  get(id: string): Value | undefined {
    return this.values.get(id)
  }

  /** The function itself, where one was given. Its last value is read all the same, so that whoever asks hears of changes. */
  getSetting(id: string): Setting<Value> | undefined {
    const value = this.get(id)
    return this.functions.get(id) ?? value
  }

  set(id: string, setting: Setting<Value>): void {
    if (typeof setting === 'function') this.functions.set(id, setting as () => Value)
    else this.functions.delete(id)
    this.values.set(id, typeof setting === 'function' ? (setting as () => Value)() : setting)
  }

  reevaluate(exclude: readonly string[]): void {
    for (const [id, read] of this.functions) if (!exclude.includes(id)) this.values.set(id, read())
  }
}
