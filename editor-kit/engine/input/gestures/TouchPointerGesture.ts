/*
 * Makes press, move and release records out of a single finger. Its flags are worked out from the
 * number of fingers before the inherited process asks whether to start or stop, so they have to be
 * set first.
 */
import type { Vec2 } from 'editor-kit/module'
import type { PointerButtonRecord, PointerRecord } from '../../internal/InternalCommands'
import {
  GestureRecognizer,
  type GestureState,
  gestureChange,
  gestureStart,
  type TouchEventKind,
} from './GestureRecognizer'

/** One finger works as the main mouse button. As soon as a second one comes, it lets go and leaves the rest to the others. */
export class TouchPointerGesture extends GestureRecognizer<Vec2, PointerRecord | PointerButtonRecord> {
  private lastPosition: Vec2 = { x: 0, y: 0 }
  private firstFingerDown = false
  /**
   * Stays true while fingers are left over from a touch with several, until all are gone or a new
   * first one comes down.
   */
  private sawMultipleFingers = false

  constructor() {
    super({ x: 0, y: 0 })
  }

  protected override process(kind: TouchEventKind): void {
    this.firstFingerDown = kind === 'touchstart' && this.touches.length === 1
    if (this.touches.length > 1) this.sawMultipleFingers = true
    else if (this.touches.length === 0 || this.firstFingerDown) this.sawMultipleFingers = false
    // The inherited cancel emits an end in any case, which here would be a release without a
    // press.
    if (kind !== 'touchcancel' || this.active) super.process(kind)
  }

  protected override shouldStart(): boolean {
    return this.firstFingerDown && !this.sawMultipleFingers
  }

  protected override shouldStop(): boolean {
    return this.touches.length !== 1
  }

  /** The engine measures the way itself. */
  protected calculateTransform(): Vec2 {
    return this.currentTransform
  }

  protected makeEvent(state: GestureState): PointerRecord | PointerButtonRecord {
    const [finger] = this.touches
    const lifts = state !== gestureStart && state !== gestureChange
    // A lift keeps the former position, since there may be no finger left to ask.
    if (finger && !lifts) this.lastPosition = { x: finger.x, y: finger.y }
    const pointer = { position: this.lastPosition, isTouch: true, timestamp: this.timestamp }
    if (state === gestureChange) return pointer
    // A finger still there at the lift means that a second one came: going from one to two is
    // cancelled, going from one to none is a plain release.
    return {
      ...pointer,
      button: 0,
      state: lifts ? 0 : 1,
      shiftIsHeld: false,
      commandIsHeld: false,
      altIsHeld: false,
      cancelled: lifts && (this.cancelling || finger !== undefined),
    }
  }
}
