/** What steps have set up, each with what undoes it, latest first. */
export class Undoing {
  private readonly steps: (() => void)[] = []

  add(undo: () => void): void {
    this.steps.push(undo)
  }

  /** One that fails is reported and keeps none of the others from their work. */
  run(): void {
    for (let undo = this.steps.pop(); undo; undo = this.steps.pop()) {
      try {
        undo()
      } catch (error) {
        console.error(error)
      }
    }
  }
}
