import { need } from 'basics/records'
import type { BlockId, HistoryHandle } from 'editor-kit/module'
import { type Block, type Blocks, type CameraView, destroy, History, type StandIns, type Suggestion } from '../document'
import type { Events, Frame } from '../frame'
import { Failure } from '../native/Failure'

/** The camera, as far as steps need it. */
interface ViewKeeper {
  read(): CameraView | undefined
  show(view: CameraView): void
}

const pauseMilliseconds = 1000

/** Several lines of undo steps, of which one is active: a preview has one of its own, which ends with it. */
export class Histories {
  private readonly all = new Map<HistoryHandle, History | undefined>()
  private last: HistoryHandle = 0
  private readonly blocks: Blocks
  private readonly events: Events
  private readonly frame: Frame
  private readonly camera: ViewKeeper
  private readonly standIns: StandIns
  /** What is typed without a pause. `hasStep` is off while the text is again what it was. */
  private burst: { readonly hasStep: boolean; readonly end: ReturnType<typeof setTimeout> } | undefined

  /** Told before anything is undone, redone or left to another history: what a person has begun becomes a step first. */
  readonly beforeUndo = new Set<() => void>()
  /** Handle of the active one. */
  active: HistoryHandle

  constructor(blocks: Blocks, events: Events, frame: Frame, camera: ViewKeeper, standIns: StandIns) {
    this.blocks = blocks
    this.events = events
    this.frame = frame
    this.camera = camera
    this.standIns = standIns
    standIns.line = this
    this.active = this.create()
    this.all.set(this.active, new History(blocks))
  }

  /** It begins to take note when it first becomes active. */
  create(): HistoryHandle {
    this.all.set(++this.last, undefined)
    return this.last
  }

  activate(handle: HistoryHandle): void {
    this.check(handle)
    if (handle === this.active) return
    this.finish()
    this.frame.layOut()
    if (!this.all.get(handle)) this.all.set(handle, new History(this.blocks))
    this.active = handle
    this.events.history.announce('Activated')
  }

  destroy(handle: HistoryHandle): void {
    this.check(handle)
    if (handle === this.active) throw new Failure('The active history cannot be destroyed.')
    for (const suggestion of this.all.get(handle)?.end() ?? []) this.current.suggest(suggestion)
    this.all.delete(handle)
  }

  get canUndo(): boolean {
    return this.burst !== undefined || this.current.canUndo
  }

  get canRedo(): boolean {
    return this.burst === undefined && this.current.canRedo
  }

  /**
   * For typing, which is undone by bursts: each key extends the step of the one before, so that nothing else gets into it. The
   * step is told of after a pause, or as soon as the typing ends.
   */
  addTyping(): void {
    const { burst, current } = this
    if (burst?.hasStep) current.removeStep()
    this.dropBurst()
    this.frame.layOut()
    const hasStep = current.addStep('', this.camera.read())
    this.burst = { hasStep, end: setTimeout(() => this.closeBurst(), pauseMilliseconds) }
  }

  closeBurst(): void {
    if (!this.burst) return
    this.dropBurst()
    this.events.history.announce('Updated')
  }

  /** What is typed next is a step of its own. */
  dropBurst(): void {
    clearTimeout(this.burst?.end)
    this.burst = undefined
  }

  /** Gestures on the canvas end with this; plain API calls leave it to their callers. */
  addStep(name = '', movesView = false): void {
    this.dropBurst()
    this.frame.layOut()
    this.current.addStep(name, this.camera.read(), movesView)
    // Told also when nothing was new: callers have announced a step and wait for it.
    this.events.history.announce('Updated')
  }

  /** Closes what has changed about these blocks into a step, beside whatever a person is doing or has undone. */
  addStepOf(blocks: readonly Block[]): void {
    this.dropBurst()
    this.frame.layOut()
    for (const history of this.all.values()) history?.addStepOf(blocks)
    this.events.history.announce('Updated')
  }

  removeStep(): void {
    this.dropBurst()
    this.current.removeStep()
    this.events.history.announce('Updated')
  }

  /** What stands in for blocks has its turn from now on. */
  suggest(suggestion: Suggestion): void {
    this.withdraw(suggestion)
    this.current.suggest(suggestion)
  }

  withdraw(suggestion: Suggestion): void {
    for (const history of this.all.values()) history?.withdraw(suggestion)
    // Nobody has edited anything, though something else can be undone now.
    this.events.history.announce('Activated')
  }

  /** What has changed about these blocks since the last step goes and comes with them. */
  forget(blocks: readonly Block[]): void {
    this.frame.layOut()
    for (const history of this.all.values()) history?.forget(blocks)
    this.events.history.announce('Updated')
  }

  /** Takes blocks out of the design and of all steps. */
  erase(ids: readonly BlockId[]): void {
    const { all, blocks } = this
    const histories = [...all.values()].filter((history) => history !== undefined)
    const gone = new Set(ids)
    for (const id of ids) {
      const block = blocks.get(id)
      if (block) destroy(blocks, block)
    }
    // Parts stay by their block when it goes.
    for (const { id, values } of histories.flatMap(({ known }) => known)) if (gone.has(values.host)) gone.add(id)
    for (const history of histories) history.erase(gone)
    this.standIns.forget(gone)
    this.events.history.announce('Updated')
  }

  undo(): void {
    this.finish()
    this.frame.layOut()
    const step = this.current.undo()
    if (!step) return
    if (step.views) this.camera.show(step.views.before)
    this.tell('undo', step.name)
  }

  redo(): void {
    this.finish()
    this.frame.layOut()
    const step = this.current.redo()
    if (!step) return
    if (step.views) this.camera.show(step.views.after)
    this.tell('redo', step.name)
  }

  /** Makes or loads a scene. The first edit of it can be undone, and nothing before it. */
  restartWith<Made>(make: () => Made): Made {
    this.dropBurst()
    const makeAll = () => {
      const made = make()
      this.frame.layOut()
      return made
    }
    return this.current.restartWith(makeAll, () => this.camera.read())
  }

  /**
   * What callers put into a new scene in the same run belongs to its making. Otherwise the first undo would take the page away
   * together with what a person has changed on it.
   */
  beginAfterThisRun(): void {
    const { current } = this
    queueMicrotask(() => current.takeAsGiven(this.camera.read()))
  }

  private finish(): void {
    for (const finish of this.beforeUndo) finish()
    this.closeBurst()
  }

  private get current(): History {
    return need(this.all, this.active)
  }

  private check(handle: HistoryHandle): void {
    if (!this.all.has(handle)) throw new Failure(`There is no history ${handle}.`)
  }

  private tell(kind: 'undo' | 'redo', name: string): void {
    this.events.history.announce('Updated')
    this.events.notices.announce({ type: 'Information', i18n: `${kind}.${name}` })
  }
}
