/**
 * Runs the steps of an export. There are no animation frames to rely on, and timers wait longer than a step takes, so the next
 * step can come as a message to itself.
 */
export class Stepper {
  private readonly channel = new MessageChannel()
  private posted = false
  private timer: ReturnType<typeof setTimeout> | undefined
  private finished = false

  constructor(step: () => void) {
    this.run = () => {
      if (!this.finished) step()
    }
    this.channel.port1.onmessage = () => {
      this.posted = false
      this.run()
    }
  }

  private readonly run: () => void

  now(): void {
    if (this.posted) return
    this.posted = true
    this.channel.port2.postMessage(undefined)
  }

  later(): void {
    this.timer = setTimeout(this.run, 1)
  }

  stop(): void {
    this.finished = true
    clearTimeout(this.timer)
    this.channel.port1.close()
  }
}
