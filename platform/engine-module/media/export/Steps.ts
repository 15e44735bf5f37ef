import { Failure } from '../../native/Failure'

/** Turns that are taken one right after the other, before waiting gets more leisurely. */
const hastyTurns = 200

/** Milliseconds between two turns then. */
const pace = 4

/**
 * Lets long work wait for what the host does beside it. Codecs hand over one result in each turn of the thread, so turns must
 * come quickly: timers would take most of the time.
 */
export class Steps {
  private readonly channel = new MessageChannel()
  private waiting: { readonly go: () => void; readonly giveUp: (reason: Failure) => void } | undefined

  constructor() {
    this.channel.port1.onmessage = () => this.waiting?.go()
  }

  /** Waits for something that is true or there. */
  async until<Answer>(look: () => Answer): Promise<Exclude<Answer, false | undefined>> {
    for (let turn = 0; ; turn++) {
      const answer = look()
      if (answer !== false && answer !== undefined) return answer as Exclude<Answer, false | undefined>
      await this.next(turn < hastyTurns)
    }
  }

  end(): void {
    this.waiting?.giveUp(new Failure('The export has ended.'))
    this.channel.port1.close()
  }

  private next(isHasty: boolean): Promise<void> {
    return new Promise((go, giveUp) => {
      this.waiting = { go, giveUp }
      if (isHasty) this.channel.port2.postMessage(undefined)
      else setTimeout(go, pace)
    })
  }
}
