import type { Vec2 } from 'editor-kit/module'
import { selectedBlocks } from '../blocks'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { invert, mapPoint } from '../geometry'
import { Rehearsal } from './Rehearsal'
import { type HandleAction, isAllowed } from './transform/handles'
import { reshape } from './transform/reshape'
import { settledAngle, turn, turnsByHand } from './transform/rotateSelection'
import { frameOf, placeIn, type SelectionFrame } from './transform/SelectionFrame'

/** Places and distances are device pixels, and count from where the gesture began. */
interface TouchRecord {
  /** 0 start, 1 change, 2 end. */
  readonly state: 0 | 1 | 2
  readonly touchPoints: readonly Vec2[]
}

const start = 0
const end = 2

/** A distance, a scale or an angle. */
type Measure = Vec2

/** Blocks between two fingers. */
interface Grip {
  readonly selected: readonly Block[]
  readonly frame: SelectionFrame
  readonly rehearsal: Rehearsal
  /** The gestures that hold it: a pinch and a rotation come at the same time. */
  readonly held: Set<'pinch' | 'rotate'>
  scale: number
  rotation: number
}

/**
 * What two fingers do: they move and zoom the view, or scale and turn the selection that lies between them. A gesture is only
 * told once the fingers have gone some way; what follows is measured from there, so that nothing jumps.
 */
export class TouchGestures {
  private readonly engine: Engine
  private grip: Grip | undefined
  /** By gesture, while it runs: what it measured at its first change, and at its last one. */
  private readonly running = new Map<'pan' | 'pinch' | 'rotate', { first?: Measure; last?: Measure }>()

  constructor(engine: Engine) {
    this.engine = engine
  }

  pan(record: TouchRecord & { readonly panDistance: Vec2 }): void {
    const { hands, viewpoint } = this.engine
    const { x, y } = record.panDistance
    if (record.state === start) hands.touch(1)
    const way = this.follow('pan', record.state, { x, y })
    if (record.state === end) {
      // What a cancelled pan measures at its end is no movement.
      if (way) hands.touch(-1)
      return
    }
    if (way?.last && !this.grip) viewpoint.scroll({ x: way.last.x - x, y: way.last.y - y })
  }

  pinch({ state, scale, touchPoints }: TouchRecord & { readonly scale: number }): void {
    const { settings, viewpoint } = this.engine
    const action = settings.get('touch/pinchAction')
    if (action === 'None') return
    if (state === start && action !== 'Zoom') this.hold('pinch', 'scale', touchPoints)
    const way = this.follow('pinch', state, { x: scale, y: 0 })
    if (state === end) this.letGo('pinch')
    else if (!way?.first || !way.last) return
    else if (this.grip?.held.has('pinch')) this.change({ scale: scale / way.first.x })
    else if (!this.grip) viewpoint.zoomAt(middleOf(touchPoints), scale / way.last.x)
  }

  rotate({ state, rotation, touchPoints }: TouchRecord & { readonly rotation: number }): void {
    if (this.engine.settings.get('touch/rotateAction') === 'None') return
    if (state === start) this.hold('rotate', 'rotate', touchPoints)
    const way = this.follow('rotate', state, { x: rotation, y: 0 })
    if (state === end) this.letGo('rotate')
    else if (way?.first && this.grip?.held.has('rotate')) this.change({ rotation: rotation - way.first.x })
  }

  /** What a gesture measured before. Nothing for one that has not begun: a cancelled touch ends all of them. */
  private follow(gesture: 'pan' | 'pinch' | 'rotate', state: TouchRecord['state'], measure: Measure) {
    if (state === start) this.running.set(gesture, {})
    const before = this.running.get(gesture)
    if (state === end) this.running.delete(gesture)
    else if (state !== start && before) this.running.set(gesture, { first: before.first ?? measure, last: measure })
    return before
  }

  /** Takes hold of the selection if the fingers' middle lies on it and the person may do this with it. */
  private hold(gesture: 'pinch' | 'rotate', action: HandleAction, touchPoints: readonly Vec2[]): void {
    const { engine } = this
    const selected = selectedBlocks(engine.blocks)
    const frame = frameOf(engine, selected)
    if (!frame || engine.modes.canvas !== 'Transform') return
    if (!selected.every((block) => isAllowed(engine, block, action))) return
    const inFrame = invert(frame.toScene)
    if (!this.grip) {
      const at = inFrame && mapPoint(inFrame, engine.hands.toScene(middleOf(touchPoints)))
      if (!at || at.x < 0 || at.y < 0 || at.x > frame.size.width || at.y > frame.size.height) return
      engine.hands.touch(1)
      this.grip = { selected, frame, rehearsal: new Rehearsal(engine), held: new Set(), scale: 1, rotation: 0 }
    }
    this.grip.held.add(gesture)
  }

  private change(change: { readonly scale?: number; readonly rotation?: number }): void {
    const { engine, grip } = this
    if (!grip) return
    const { frame, selected, rehearsal } = Object.assign(grip, change)
    const { settings, viewpoint } = engine
    const smallest = (settings.get('controlGizmo/blockScaleDownLimit') * viewpoint.pixelRatio) / engine.zoomPerUnit
    const shortest = Math.min(...[frame.size.width, frame.size.height].filter((length) => length > 0))
    const factor = Math.max(grip.scale, Math.min(1, smallest / shortest))
    const center = mapPoint(frame.toScene, placeIn(frame.size, { x: 0, y: 0 }))
    rehearsal.attempt(() => {
      const pull = { side: { x: 1, y: 1 }, fromMiddle: true, keepsRatio: true, scalesContent: true, smallest }
      if (factor !== 1) reshape(engine, selected, frame, { x: factor, y: factor }, pull)
      if (grip.rotation !== 0) {
        const before = Math.atan2(frame.toScene.b, frame.toScene.a)
        const keys = { shift: false, command: false, alt: false }
        const after = settledAngle(before + grip.rotation, keys, settings.get('rotationSnappingThreshold') / 2)
        for (const block of selected.filter(turnsByHand)) turn(engine, block, center, after - before)
      }
    })
  }

  private letGo(gesture: 'pinch' | 'rotate'): void {
    const { grip } = this
    if (!grip?.held.delete(gesture) || grip.held.size > 0) return
    this.grip = undefined
    this.engine.hands.touch(-1)
    grip.rehearsal.finish()
  }
}

const middleOf = (points: readonly Vec2[]): Vec2 => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
})
