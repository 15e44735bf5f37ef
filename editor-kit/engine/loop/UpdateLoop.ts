const failuresBeforeStopping = 10
/**
 * So many updates without a sign of anything, and the loop rests: from then on there is one in so many milliseconds, and none of them
 * takes a frame, for which the browser would go through the whole page.
 */
const updatesBeforeResting = 2
const restingPace = 100

type Frame = number | ReturnType<typeof setTimeout>

/** A script has no frames: its next update comes as soon as it waits for something. */
const requestFrame = (run: () => void): Frame =>
  typeof requestAnimationFrame === 'function' ? requestAnimationFrame(run) : setTimeout(run)

const cancelFrame = (frame: Frame): void =>
  typeof frame === 'number' ? cancelAnimationFrame(frame) : clearTimeout(frame)

/** Runs the engine's updates on animation frames, and gives up on an engine that can do nothing but fail. */
export class UpdateLoop {
  /** Lets the loop rest while nothing happens. Those who count on every frame do without. */
  mayRest = false
  private frame: Frame | undefined
  private pause: ReturnType<typeof setTimeout> | undefined
  private quietUpdates = 0
  private failures = 0

  constructor(
    private readonly update: (isResting: boolean) => void,
    private readonly onGiveUp: () => void,
  ) {}

  start(): void {
    if (this.pause === undefined) this.frame ??= requestFrame(this.run)
  }

  stop(): void {
    if (this.frame !== undefined) cancelFrame(this.frame)
    clearTimeout(this.pause)
    this.frame = undefined
    this.pause = undefined
  }

  /** Something happens, or soon will: from here on every frame counts again. */
  wake(): void {
    this.quietUpdates = 0
    if (this.pause === undefined) return
    this.stop()
    this.start()
  }

  private readonly run = (): void => this.updateAndGoOn(false)

  private updateAndGoOn(isResting: boolean): void {
    if (this.mayRest && this.quietUpdates++ >= updatesBeforeResting) {
      this.frame = undefined
      this.pause = setTimeout(() => this.updateAndGoOn(true), restingPace)
      // A script ends although its engine rests.
      this.pause.unref?.()
    } else this.frame = requestFrame(this.run)
    try {
      this.update(isResting)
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
