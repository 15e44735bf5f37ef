const failuresBeforeStopping = 10

/** Runs the engine's updates on animation frames, and gives up on an engine that can do nothing but fail. */
export class UpdateLoop {
  private frame: number | undefined
  private failures = 0

  constructor(
    private readonly update: () => void,
    private readonly onGiveUp: () => void,
  ) {}

  start(): void {
    this.frame ??= requestAnimationFrame(this.run)
  }

  stop(): void {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame)
    this.frame = undefined
  }

  private readonly run = () => {
    this.frame = requestAnimationFrame(this.run)
    try {
      this.update()
      this.failures = 0
    } catch (error) {
      if (++this.failures === failuresBeforeStopping) {
        console.error('Repeated exceptions in update loop. Stopping loop.')
        this.onGiveUp()
      }
      throw error
    }
  }
}
