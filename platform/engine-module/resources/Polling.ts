/** Milliseconds between two looks while no update comes, as in a hidden window. */
const pace = 8

/** The host works beside the engine and can only be asked how far it is. Every update asks, and a timer between them. */
export class Polling {
  private readonly looks = new Set<() => void>()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** The first answer that `look` gives. */
  until<Answer>(look: () => Answer | undefined): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const ask = () => {
        try {
          const answer = look()
          if (answer === undefined) return
          resolve(answer)
        } catch (error) {
          reject(error)
        }
        this.looks.delete(ask)
      }
      this.looks.add(ask)
      ask()
      this.schedule()
    })
  }

  look(): void {
    for (const ask of [...this.looks]) ask()
  }

  /** Whoever still waits will wait for ever. */
  stop(): void {
    this.looks.clear()
    clearTimeout(this.timer)
  }

  private schedule(): void {
    if (this.timer !== undefined || this.looks.size === 0) return
    this.timer = setTimeout(() => {
      this.timer = undefined
      this.look()
      this.schedule()
    }, pace)
  }
}
