/** The window is asked to save everything before it closes, and says how that went. */
export class Closing {
  private waiting: ((error: string | undefined) => void)[] = []

  /** The error that keeps the window open, or nothing when it may close. */
  outcome(): Promise<string | undefined> {
    return new Promise((resolve) => this.waiting.push(resolve))
  }

  answer(error: string | undefined): void {
    const waiting = this.waiting
    this.waiting = []
    for (const resolve of waiting) resolve(error)
  }
}
