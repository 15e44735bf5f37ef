import type { Time } from 'renderer/bridge'
import type { Host } from '../Host'
import { sentenceFor } from '../Refusal'
import { recordStep } from '../recordings/recordStep'
import type { StoredDesign } from '../store/records'
import { performStep } from './performStep'
import { isRunning, type Step, type Turn } from './Turn'
import { end } from './turns'

const retryMs = 5000

const sceneOf = ({ tabs }: StoredDesign, { tabId }: Turn) => tabs.find(({ id }) => id === tabId)?.scene

/** Carries out the turns that stand in the designs' records, each step after its wait. */
export class Agent {
  /** What a check wants the next turn to play, whatever its message says. */
  scenarios: readonly string[] = []
  /** The turn that is being carried out, by design. */
  private readonly working = new Map<string, string>()
  /** Steps that wait to be let through; each is let through by a call that ends with the step. */
  private held: (() => Promise<void>)[] | undefined
  private isClosed = false

  constructor(private readonly host: Host) {}

  /** Sets to work on every turn that nobody carries out yet. */
  attend(designs: Iterable<StoredDesign>): void {
    for (const { id, turn } of designs)
      if (turn && turn.awaits === undefined && this.working.get(id) !== turn.id) void this.carryOut(id, turn.id)
  }

  /** From now on each step waits for its own call, which is over when the step is. */
  async step(): Promise<void> {
    const waiting = this.held ?? []
    this.held = []
    await Promise.all(waiting.map((letThrough) => letThrough()))
  }

  close(): void {
    this.isClosed = true
  }

  private async carryOut(designId: string, turnId: string): Promise<void> {
    this.working.set(designId, turnId)
    try {
      for (;;) {
        const step = this.current(designId, turnId)?.script[0]
        if (!step) return
        const begunAt = Date.now()
        await this.host.pause(step.waitMs)
        const isOver = await this.letThrough()
        await this.perform(step, designId, turnId, begunAt).finally(isOver)
      }
    } catch (error) {
      console.error('The agent had to stop:', error)
      await this.giveUp(designId, turnId, sentenceFor(error, 'Something went wrong. Send a message to continue.'))
    } finally {
      if (this.working.get(designId) === turnId) this.working.delete(designId)
    }
  }

  private async perform(step: Step, designId: string, turnId: string, begunAt: Time): Promise<void> {
    const design = this.host.store.records.designs.get(designId)
    if (!design || !this.current(designId, turnId)) return
    const thoughtMs = Date.now() - begunAt
    const change = await performStep(step, {
      design,
      store: this.host.store,
      connectors: this.host.connectors,
    })
    let isStale = false
    await this.host.changeTurn(designId, (latest, draft) => {
      const { turn } = latest
      if (turn?.id !== turnId || !isRunning(turn)) return latest
      isStale = sceneOf(latest, turn) !== sceneOf(design, turn)
      if (isStale) return latest
      const changed = change({ ...latest, turn: { ...turn, script: turn.script.slice(1) } }, draft)
      const workedMs = Date.now() - begunAt - thoughtMs
      return recordStep(changed, step, turn.tabId, { at: begunAt, thoughtMs, workedMs })
    })
    // The person stored something meanwhile, and the step has to begin with that.
    if (isStale) await this.perform(step, designId, turnId, begunAt)
  }

  /** Waits for a call of `step` when steps are held. Gives what tells that call that the step is over. */
  private async letThrough(): Promise<() => void> {
    const { held } = this
    if (!held) return () => {}
    return new Promise((begin) => held.push(() => new Promise((isOver) => begin(isOver))))
  }

  private current(designId: string, turnId: string): Turn | undefined {
    const turn = this.host.store.records.designs.get(designId)?.turn
    return turn?.id === turnId && turn.awaits === undefined && !this.isClosed ? turn : undefined
  }

  /** A full disk may refuse even this, so it is tried until the design is free again. */
  private async giveUp(designId: string, turnId: string, notice: string): Promise<void> {
    while (this.current(designId, turnId)) {
      const stop = (design: StoredDesign) =>
        design.turn?.id === turnId ? end(design, { label: 'Failed', notice, error: notice }) : design
      const isDone = await this.host.changeTurn(designId, stop).then(
        () => true,
        () => false,
      )
      if (!isDone) await new Promise((resolve) => setTimeout(resolve, retryMs))
    }
  }
}
