import { dequal } from 'dequal'
import type { Entry } from './ArgumentMap'
import type { Reaction } from './Reaction'

const nothingRead = Symbol('NO_VALUE')
const failed = Symbol('FAILED')

/** One engine read that reactions follow: what it last gave, and what it gave when they were last told. */
export class ReadCall {
  private held: unknown = nothingRead
  private told: unknown = nothingRead
  private changesWhenRead = -1
  /** The latest flush in which it gave something else. */
  toldIn = 0
  /** Who is told when it gives something else. */
  readonly followers = new Set<Reaction>()

  constructor(
    /** Taken from the latest caller: equal arguments may be different objects. */
    public read: () => unknown,
    private readonly disabledInModes: readonly string[],
    private readonly place: Entry<ReadCall>,
  ) {}

  /** The held value, read again when it may be out of date; `changes` counts the writes to the engine so far. */
  value(changes: number): unknown {
    if (this.changesWhenRead === changes && this.held !== failed) return this.held
    this.changesWhenRead = changes
    try {
      return this.refresh()
    } finally {
      if (this.told === nothingRead) this.told = this.held
    }
  }

  /**
   * Reads again and says whether reactions must hear of it. A value that came back to what they were told counts too when
   * somebody read the one in between. A read that goes on failing is told once.
   */
  changed(changes: number, mode: string | undefined): boolean {
    if (mode && this.disabledInModes.includes(mode)) return false
    const before = this.held
    this.changesWhenRead = changes
    try {
      this.refresh()
    } catch {
      // The reactions run and meet the failure themselves.
    }
    const changed = !Object.is(this.held, this.told) || !Object.is(this.held, before)
    this.told = this.held
    return changed
  }

  /** Lets others with the same arguments start afresh. Whoever still holds this call can go on with it. */
  giveUpPlace(): void {
    if (this.place.value === this) this.place.clear()
  }

  /** Equal values keep their identity, so that whoever depends on them may compare by it. */
  private refresh(): unknown {
    try {
      const value = this.read()
      if (!dequal(value, this.held)) this.held = value
      return this.held
    } catch (error) {
      this.held = failed
      throw error
    }
  }
}
