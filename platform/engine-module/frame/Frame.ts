import type { Events } from './Events'

/**
 * What one update does, in this order. Finished work is taken over, playback moves on, everything is laid out; then the events
 * are delivered, what a listener changed is laid out again, and the picture is drawn.
 */
type Phase = 'work' | 'playback' | 'layout' | 'draw'

/** True: more work waits, so the next update should come at once. */
type PhaseTask = () => unknown

export class Frame {
  private readonly tasks: Record<Phase, PhaseTask[]> = { work: [], playback: [], layout: [], draw: [] }

  constructor(
    private readonly events: Events,
    /** Told of every listener that fails. The others hear all the same, and the update goes on. */
    private readonly report: (failure: unknown) => void,
  ) {}

  /** Tasks of a phase run in the order in which they were added. */
  on(phase: Phase, task: PhaseTask): void {
    this.tasks[phase].push(task)
  }

  /** Also runs before anything is saved, exported or made an undo step, so that none of them sees half a change. */
  layOut(): void {
    this.run('layout')
  }

  update(): boolean {
    const working = this.run('work')
    const playing = this.run('playback')
    this.run('layout')
    this.events.deliver(this.report)
    this.run('layout')
    const drawing = this.run('draw')
    return working || playing || drawing
  }

  private run(phase: Phase): boolean {
    return this.tasks[phase].map((task) => task() === true).includes(true)
  }
}
