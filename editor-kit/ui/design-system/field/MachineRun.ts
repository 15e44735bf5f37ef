import {
  type Actor,
  type AnyStateMachine,
  createActor,
  type EmittedFrom,
  type EventFromLogic,
  type InputFrom,
} from 'xstate'

interface MachineRunOptions<Machine extends AnyStateMachine> {
  readonly input: InputFrom<Machine>
  readonly perform: (request: EmittedFrom<Machine>) => void
  /** Sent whenever everything that an event led to is done. */
  readonly settled?: EventFromLogic<Machine>
}

/**
 * One running machine whose requests are performed only after the transition that made them, in order. A request may send events
 * itself; what those ask for comes before the requests that are still waiting.
 */
export class MachineRun<Machine extends AnyStateMachine> {
  readonly actor: Actor<Machine>
  readonly #options: MachineRunOptions<Machine>
  #collected: EmittedFrom<Machine>[] | undefined
  #depth = 0
  #isOver = false

  constructor(machine: Machine, options: MachineRunOptions<Machine>) {
    this.#options = options
    this.actor = createActor(machine, {
      input: options.input,
      // A delayed transition is an event like any other.
      clock: {
        setTimeout: (pass: () => void, delay: number) => setTimeout(() => this.#process(pass), delay),
        clearTimeout: (timer: number) => clearTimeout(timer),
      },
    } as never) as Actor<Machine>
    this.actor.on('*', (request: EmittedFrom<Machine>) => {
      if (this.#isOver) return
      if (this.#collected) this.#collected.push(request)
      else options.perform(request)
    })
  }

  get isOver(): boolean {
    return this.#isOver
  }

  readonly send = (event: EventFromLogic<Machine>): void => this.#process(() => this.actor.send(event))

  /** Sends an event and hands back what it asks for, for the caller to perform. */
  readonly collect = (event: EventFromLogic<Machine>): readonly EmittedFrom<Machine>[] =>
    this.#isOver ? [] : this.#collectDuring(() => this.actor.send(event))

  end(): void {
    this.#isOver = true
    this.actor.stop()
  }

  #process(pass: () => void): void {
    if (this.#isOver) return
    this.#depth++
    try {
      for (const request of this.#collectDuring(pass)) this.#options.perform(request)
    } finally {
      this.#depth--
      if (this.#depth === 0 && this.#options.settled && !this.#isOver) this.actor.send(this.#options.settled)
    }
  }

  #collectDuring(pass: () => void): readonly EmittedFrom<Machine>[] {
    const outer = this.#collected
    const collected: EmittedFrom<Machine>[] = []
    this.#collected = collected
    try {
      pass()
    } finally {
      this.#collected = outer
    }
    return collected
  }
}
