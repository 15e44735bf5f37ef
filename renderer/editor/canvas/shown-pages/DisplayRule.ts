/** Something that the canvas shows otherwise than the design has it. Whoever stores the design reads it without. */
export abstract class DisplayRule {
  /** Several at once: a save that took too long goes on beside the next one. */
  private readers = 0

  async around<Result>(read: () => Promise<Result>): Promise<Result> {
    if (this.readers++ === 0) this.lift()
    try {
      return await read()
    } finally {
      if (--this.readers === 0) this.enforce()
    }
  }

  /** At once, or when the last reader has done. */
  protected update(): void {
    if (this.readers === 0) this.enforce()
  }

  protected abstract enforce(): void
  protected abstract lift(): void
}
