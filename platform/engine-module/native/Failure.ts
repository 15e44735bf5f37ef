/** What an operation throws to be refused: its message is the sentence that the person reads. */
export class Failure extends Error {
  override readonly name = 'Failure'
  /** The few codes that callers act on; "" otherwise. */
  readonly id: string
  readonly details: FailureDetails

  constructor(message: string, id = '', details: FailureDetails = {}) {
    super(message)
    this.id = id
    this.details = details
  }
}

interface FailureDetails {
  readonly category?: string
  readonly hint?: string
  readonly docs?: string
  readonly silent?: boolean
  readonly args?: Readonly<Record<string, unknown>>
}

/** Work that goes on by itself reports every failure, since nobody stands behind it to catch one. */
export const asFailure = (error: unknown): Failure =>
  error instanceof Failure ? error : new Failure(error instanceof Error ? error.message : String(error))
