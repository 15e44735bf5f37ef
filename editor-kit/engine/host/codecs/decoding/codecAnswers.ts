/** What decode entries answer beside the text of an error. */
export const DecodeAnswer = {
  done: 0,
  /** The chunk was refused, or the decoder had closed and was made anew. */
  refused: 1,
  /** The decoder failed, or can't decode this kind of stream at all. */
  failed: 2,
} as const

/** Asks whether the configuration works, while decoding starts already. Only a refusal that is known makes a failure final. */
export class SupportCheck {
  unsupported = false

  constructor(answer: Promise<{ readonly supported?: boolean }>) {
    answer.then(
      ({ supported }) => {
        this.unsupported = !supported
      },
      () => {
        this.unsupported = true
      },
    )
  }
}
