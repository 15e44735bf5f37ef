import type { AnimationEasing } from 'editor-kit/module'
import { ease } from '../time/ease'
import { between, type Look } from './look'

export interface MovementOptions {
  readonly milliseconds: number
  readonly easing: AnimationEasing
  /** The person's own zooming and scrolling ends it; else that has to wait. */
  readonly isInterruptible: boolean
  readonly end: () => void
}

interface Motion extends MovementOptions {
  readonly from: Look
  readonly to: Look
  readonly start: number
}

/** The camera on its way from one view to another. */
export class Movement {
  private readonly look: (next: Look) => void
  private motion: Motion | undefined

  constructor(look: (next: Look) => void) {
    this.look = look
  }

  get isUnderWay(): boolean {
    return this.motion !== undefined
  }

  start(from: Look, to: Look, options: MovementOptions): void {
    // A window that is not on screen has no frames, and its callers wait all the same.
    const timer = setTimeout(() => this.stop(true), options.milliseconds + 100)
    const end = () => {
      clearTimeout(timer)
      options.end()
    }
    this.motion = { ...options, end, from, to, start: performance.now() }
  }

  /** With each frame. */
  goOn(): void {
    const { motion } = this
    if (!motion) return
    const share = Math.min(1, (performance.now() - motion.start) / motion.milliseconds)
    this.look(between(motion.from, motion.to, ease(motion.easing, share)))
    if (share === 1) this.stop()
  }

  /** Ends it for what the person does; false if they have to wait. */
  giveWay(): boolean {
    if (this.motion && !this.motion.isInterruptible) return false
    this.stop()
    return true
  }

  stop(atItsEnd = false): void {
    const { motion } = this
    this.motion = undefined
    if (motion && atItsEnd) this.look(motion.to)
    motion?.end()
  }
}
