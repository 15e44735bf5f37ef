/*
 * Runs the life of a touch gesture for its subclasses, which supply the transform, the record to
 * send and the conditions for start and stop. A touch event first refreshes the fingers and then
 * goes through process, which can emit a start, a change and an end, in that order. Handlers run
 * synchronously in the order they were added.
 */
import { listen } from '../listen'
import { type TouchPoint, touchPoint } from './touchPoints'

export type GestureState = 0 | 1 | 2
export const gestureStart = 0
export const gestureChange = 1
const gestureEnd = 2

export type TouchEventKind = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel'

/**
 * Follows the fingers on an element and tells one gesture of theirs: from the first move that passes its threshold to the
 * moment when the number of fingers no longer fits. The transform compares the fingers with where they were when their number
 * last changed.
 */
export abstract class GestureRecognizer<Transform, Gesture> {
  protected active = false
  /**
   * True only while a cancel emits its end, so that makeEvent can tell it from an ordinary one.
   */
  protected cancelling = false
  protected timestamp = 0
  protected touches: readonly TouchPoint[] = []
  protected baseTouches: readonly TouchPoint[] = []
  protected currentTransform: Transform
  private readonly handlers = new Set<(gesture: Gesture) => void>()

  /**
   * The same object comes back on each reset, so subclasses must replace the current transform and
   * not write into it.
   */
  constructor(private readonly emptyTransform: Transform) {
    this.currentTransform = emptyTransform
  }

  protected abstract calculateTransform(): Transform
  protected abstract makeEvent(state: GestureState): Gesture

  protected shouldStart(): boolean {
    return this.touches.length === 2
  }

  protected shouldStop(): boolean {
    return this.touches.length !== 2
  }

  addListener(handler: (gesture: Gesture) => void): () => void {
    this.handlers.add(handler)
    return () => this.handlers.delete(handler)
  }

  listen(element: HTMLElement): () => void {
    const follow = (event: TouchEvent) => this.follow(event)
    const stopPassive = listen(element, { touchstart: follow, touchmove: follow }, { passive: true })
    const stop = listen(element, { touchend: follow, touchcancel: follow })
    return () => {
      stopPassive()
      stop()
    }
  }

  protected process(kind: TouchEventKind): void {
    if (kind === 'touchcancel') {
      this.cancel()
      return
    }
    // A finger that comes or goes makes a new reference, or the transform would jump with the
    // number of fingers.
    if (kind !== 'touchmove') this.baseTouches = this.touches
    // The start goes out before the transform is worked out anew, so the move that passes a
    // threshold emits a start and then a change.
    if (!this.active && this.shouldStart()) {
      this.active = true
      this.emit(gestureStart)
    }
    if (kind === 'touchmove') {
      this.currentTransform = this.calculateTransform()
      if (this.active) this.emit(gestureChange)
    }
    if (this.active && this.shouldStop()) {
      this.active = false
      // Emitted before the reset, so the end still has the last transform. A cancel resets first
      // and ends with the empty one.
      this.emit(gestureEnd)
      this.reset()
    }
  }

  private follow(event: TouchEvent): void {
    const touches = [...event.touches].map(touchPoint)
    const known = new Set(this.touches.map(({ identifier }) => identifier))
    // A finger that came down elsewhere on the page takes no part.
    this.touches = event.type === 'touchmove' ? touches.filter(({ identifier }) => known.has(identifier)) : touches
    this.timestamp = event.timeStamp
    this.process(event.type as TouchEventKind)
  }

  private cancel(): void {
    this.baseTouches = this.touches
    this.reset()
    this.cancelling = true
    try {
      // Goes out even when no gesture was active; a subclass that minds has to hold the cancel
      // back in process.
      this.emit(gestureEnd)
    } finally {
      this.cancelling = false
    }
  }

  private reset(): void {
    this.active = false
    this.currentTransform = this.emptyTransform
  }

  private emit(state: GestureState): void {
    const gesture = this.makeEvent(state)
    for (const handler of this.handlers) handler(gesture)
  }
}
