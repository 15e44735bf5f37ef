import { invoke } from 'renderer/bridge'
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

  /** Starts an action without waiting for it; its failure shows and goes no further. */
  readonly runShowingError = (action: () => Promise<unknown>): void => {
    action().catch((error) => this.error.set(messageOf(error)))
  }
}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error))
