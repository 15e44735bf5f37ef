/*
 * Recognizes panning, pinching and rotating by comparing where the fingers were at the base with
 * where they are now. The shared class lets a gesture start only when its freshly calculated
 * transform passes the subclass's threshold, and builds the record from common fields plus the
 * subclass's measure. Each subclass gives the recognizer its neutral transform: no shift, a scale
 * of 1 or no turn.
 */
import type { Vec2 } from 'editor-kit/module'
import type { GestureRecord } from '../../internal/InternalCommands'
import { GestureRecognizer, type GestureState, gestureStart } from './GestureRecognizer'
import { angle, centroid, distance } from './touchPoints'

abstract class TwoFingerGesture<Transform, Measure> extends GestureRecognizer<Transform, GestureRecord & Measure> {
  /** The fingers have moved far enough to mean this gesture. */
  protected abstract passesThreshold(transform: Transform): boolean
  protected abstract measure(state: GestureState): Measure

  protected override shouldStart(): boolean {
    return super.shouldStart() && this.passesThreshold(this.calculateTransform())
  }

  protected makeEvent(state: GestureState): GestureRecord & Measure {
    return { timestamp: this.timestamp, state, touchPoints: this.touches, ...this.measure(state) }
  }

  /** The first two fingers, then and now. */
  protected pairs(): readonly [base: readonly [Vec2, Vec2], current: readonly [Vec2, Vec2]] | undefined {
    const [firstBase, secondBase] = this.baseTouches
    const [first, second] = this.touches
    // With fewer than two fingers on either side there is nothing to compare, and pinch and
    // rotation fall back to their neutral values.
    if (!firstBase || !secondBase || !first || !second) return undefined
    return [
      [firstBase, secondBase],
      [first, second],
    ]
  }
}

export class PanGesture extends TwoFingerGesture<Vec2, { readonly panDistance: Vec2 }> {
  /** Client pixels. */
  static readonly PAN_THRESHOLD = 10

  constructor() {
    super({ x: 0, y: 0 })
  }

  protected calculateTransform(): Vec2 {
    // The centroid of an empty list is NaN, which would otherwise end up in the pan distance.
    if (this.touches.length === 0 || this.baseTouches.length === 0) return { x: 0, y: 0 }
    const base = centroid(this.baseTouches)
    const current = centroid(this.touches)
    // Fingers at x 0 and 10 that move to 12 and 22 shift the middle from 5 to 17, a pan of 12,
    // which exceeds the threshold of 10.
    return { x: current.x - base.x, y: current.y - base.y }
  }

  protected passesThreshold({ x, y }: Vec2): boolean {
    return Math.hypot(x, y) > PanGesture.PAN_THRESHOLD
  }

  protected measure(state: GestureState) {
    // The start record reports no distance, although the fingers have passed the threshold by
    // then; later records carry the whole shift since the base.
    return { panDistance: state === gestureStart ? { x: 0, y: 0 } : this.currentTransform }
  }
}

export class PinchGesture extends TwoFingerGesture<number, { readonly scale: number }> {
  static readonly PINCH_THRESHOLD = 0.2

  constructor() {
    super(1)
  }

  protected calculateTransform(): number {
    // What three fingers do would else be where the next pinch begins.
    const pairs = this.touches.length === 2 ? this.pairs() : undefined
    // Fingers 100 pixels apart that spread to 125 give 1.25, which is 0.25 from 1 and passes the
    // threshold; 110 gives 1.1 and does not.
    return pairs ? distance(...pairs[1]) / distance(...pairs[0]) : 1
  }

  protected passesThreshold(scale: number): boolean {
    return Math.abs(scale - 1) > PinchGesture.PINCH_THRESHOLD
  }

  protected measure() {
    return { scale: this.currentTransform }
  }
}

export class RotateGesture extends TwoFingerGesture<number, { readonly rotation: number }> {
  /** Radians. */
  static readonly ROTATE_THRESHOLD = 0.1

  constructor() {
    super(0)
  }

  protected calculateTransform(): number {
    const pairs = this.pairs()
    // A pair whose second finger goes from right of the first to straight below it gives π/2 - 0,
    // so clockwise turns on the screen are positive.
    return pairs ? angle(...pairs[1]) - angle(...pairs[0]) : 0
  }

  protected passesThreshold(rotation: number): boolean {
    return Math.abs(rotation) > RotateGesture.ROTATE_THRESHOLD
  }

  protected measure() {
    return { rotation: this.currentTransform }
  }
}
