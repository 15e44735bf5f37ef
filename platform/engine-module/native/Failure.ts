import { messageOf } from 'basics/words'

/** What an operation throws to be refused: its message is the sentence that the person reads. */
export class Failure extends Error {
  override readonly name = 'Failure'
  /** A member like the others, so that states with different sentences are different states. */
  override readonly message: string
  /** The few codes that callers act on; "" otherwise. */
  readonly id: string
  readonly details: FailureDetails

  constructor(message: string, id = '', details: FailureDetails = {}) {
    super(message)
    this.message = message
    this.id = id
    this.details = details
  }
}

export interface FailureDetails {
  readonly category?: string
  readonly hint?: string
  readonly docs?: string
  readonly silent?: boolean
  readonly args?: Readonly<Record<string, unknown>>
}

/** Work that goes on by itself reports every failure, since nobody stands behind it to catch one. */
export const asFailure = (error: unknown): Failure => (error instanceof Failure ? error : new Failure(messageOf(error)))
