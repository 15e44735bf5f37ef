import { messageOf } from 'basics/words'
import { type Channel, hostMissingMessage, invoke, type PayloadOf, type RequestArguments } from 'renderer/bridge'
import { atRiskUntil, inOrder } from 'renderer/interface'
import { Watched } from './Watched'

/** Sends the window's requests and keeps the one line that tells what went wrong. */
export class Requests {
  readonly error = new Watched('')

  /** For requests whose failure is told elsewhere, or not at all. */
  readonly send = invoke

  readonly invokeShowingError: typeof invoke = async (channel, ...payload) => {
    this.error.set('')
    try {
      return await this.send(channel, ...payload)
    } catch (error) {
      this.error.set(messageOf(error))
      throw error
    }
  }

  private readonly storing = inOrder()

  /** Stores what was typed, one after the other, even when the host is away: then it is done again once the host is back. */
  readonly untilStored = <Answer>(store: () => Promise<Answer>): Promise<Answer> =>
    this.storing(() => this.storeAgain(store))

  private async storeAgain<Answer>(store: () => Promise<Answer>): Promise<Answer> {
    for (;;) {
      try {
        return await store()
      } catch (error) {
        if (messageOf(error) !== hostMissingMessage || !window.brisel) throw error
        this.error.set(hostMissingMessage)
        await atRiskUntil(new Promise((back) => window.addEventListener('online', back, { once: true })))
      }
    }
  }

  /** What failed has been made up for. */
  readonly forget = (message: string): void => {
    if (this.error.current === message) this.error.set('')
  }

  /** Starts an action without waiting for it; its failure shows and goes no further. */
  readonly runShowingError = (action: () => Promise<unknown>): void => {
    action().catch((error) => this.error.set(messageOf(error)))
  }

  /** Sends a request whose answer nobody waits for; its failure shows. */
  readonly request = <Name extends Channel, const Payload extends PayloadOf<Name>>(
    channel: Name,
    ...payload: RequestArguments<Name, Payload>
  ): void => this.runShowingError(() => this.invokeShowingError(channel, ...payload))
}
