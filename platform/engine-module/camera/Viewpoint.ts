import type { BlockId, Vec2, ZoomAutoFitAxis } from 'editor-kit/module'
import { type Block, childrenOf, holdsPages, sameValue } from '../document'
import type { Engine } from '../Engine'
import { type Box, type Size, union, unitsPerPixel } from '../geometry'
import { addSides, fitInto, hold, type Look, noSides, type Sides, sightOf, slacks, zoomAbout } from './look'
import { Movement, type MovementOptions } from './Movement'

interface AutoFit {
  readonly block: Block
  readonly axis: ZoomAutoFitAxis
  readonly padding: Sides
  /** What the last fit was made for. */
  madeFor: unknown
}

/** What a person can scroll through, and how far they have come. */
interface Scrollable {
  readonly sceneSize: Vec2
  readonly scrollPercentage: Vec2
}

interface PositionLimits {
  readonly ids: readonly BlockId[]
  /** In screen pixels. */
  readonly padding: Sides
  /** In design pixels, so that it grows with the zoom. */
  readonly scaledPadding: Sides
}

/** How far a person can zoom where nobody has set limits; of screen pixels for a design pixel. */
const furthest = { out: 1 / 64, in: 64 } as const

/** Moves the camera: fits, limits, and what a person does with wheel and fingers. */
export class Viewpoint {
  /** Parts of the view that fits keep clear, in screen pixels. */
  insets = noSides
  positionLimits: PositionLimits | undefined
  zoomLimits: { readonly min: number; readonly max: number } | undefined
  private readonly engine: Engine
  private autoFit: AutoFit | undefined
  private readonly movement = new Movement((next) => this.look(next))
  private owed: (() => void) | undefined
  /** What the view was last held over, for as long as nothing changes. */
  private clamped: { readonly for: unknown; readonly result: Scrollable } | undefined

  constructor(engine: Engine) {
    this.engine = engine
    const forget = () => void (this.clamped = undefined)
    engine.blocks.observe({ created: forget, removed: forget, changed: forget })
    engine.frame.on('work', () => this.movement.goOn())
    engine.frame.on('layout', () => this.settle())
    engine.onEnd(() => this.movement.stop())
  }

  get pixelRatio(): number {
    return this.engine.camera?.values['camera/pixelRatio'] || 1
  }

  /** In device pixels; without width and height before the canvas is known. */
  get size(): Size {
    const { values } = this.engine.camera ?? {}
    return { width: values?.['camera/resolution/width'] ?? 0, height: values?.['camera/resolution/height'] ?? 0 }
  }

  /** Brings a block into view, for good on a canvas that gets its size later. */
  show(block: Block, padding: Sides): void {
    this.movement.stop()
    this.autoFit = undefined
    this.whenSized(() => this.look(this.fitted(block, padding)))
  }

  glide(block: Block, padding: Sides, options: MovementOptions): void {
    if (this.size.width === 0 || options.milliseconds <= 0) {
      this.show(block, padding)
      options.end()
      return
    }
    this.movement.stop()
    this.autoFit = undefined
    this.movement.start(this.present, this.fitted(block, padding), options)
  }

  keepFitted(block: Block, axis: ZoomAutoFitAxis, padding: Sides): void {
    this.movement.stop()
    this.autoFit = { block, axis, padding, madeFor: undefined }
    this.settle()
  }

  /** Movements, fits and limits are about what stood in the former scene. */
  leaveScene(): void {
    this.movement.stop()
    this.owed = undefined
    this.autoFit = undefined
    this.positionLimits = undefined
    this.zoomLimits = undefined
  }

  endAutoFit(): void {
    this.autoFit = undefined
  }

  isFitted(block: Block): boolean {
    return this.autoFit !== undefined && (block.type.name === 'scene' || this.autoFit.block === block)
  }

  /** Device pixels for a design pixel. */
  setZoomLevel(level: number): void {
    this.movement.stop()
    this.autoFit = undefined
    const { camera } = this.engine
    if (camera && level > 0) this.engine.blocks.write(camera, 'zoomLevel', this.limited(level))
  }

  /** A person zooms about a point of the canvas, in device pixels. */
  zoomAt(point: Vec2, factor: number): void {
    if (!this.movement.giveWay()) return
    this.autoFit = undefined
    const { width, height } = this.size
    const unit = unitsPerPixel(this.engine.scene)
    const [out, into] = [furthest.out * this.pixelRatio, furthest.in * this.pixelRatio]
    const present = this.present.zoom * unit
    // A view from beyond the limits may still come nearer to them.
    const wanted = Math.min(Math.max(into, present), Math.max(Math.min(out, present), present * factor))
    const level = this.limited(wanted)
    this.look(zoomAbout(this.present, { x: point.x - width / 2, y: point.y - height / 2 }, level / unit))
  }

  /** A person moves the view by device pixels. */
  scroll({ x, y }: Vec2): void {
    if (!this.movement.giveWay()) return
    const { present } = this
    this.look({ ...present, x: present.x + x / present.zoom, y: present.y + y / present.zoom })
  }

  /**
   * Keeps the view over the scene with its paddings (screen pixels), and tells what can be scrolled through. A scene that is
   * smaller than the view may stand anywhere in it.
   */
  clampToScene(padding: Vec2): Scrollable {
    const asked = { padding, insets: this.insets, limits: this.positionLimits }
    if (!this.clamped || !sameValue(this.clamped.for, asked)) {
      const result = this.holdOverScene(padding)
      this.clamped = { for: asked, result }
    }
    return this.clamped.result
  }

  private holdOverScene(padding: Vec2): Scrollable {
    const extent = this.extentOfScene()
    const { pixelRatio, present, sight } = this
    if (!extent || this.size.width === 0) return { sceneSize: { x: 0, y: 0 }, scrollPercentage: { x: 0, y: 0 } }
    const limited = this.limitedArea()
    // Nobody scrolls to what lies beyond.
    if (limited) return scrollable(limited, hold(sight, limited, slacks.Center).share)
    const isWide = this.engine.scene?.values['scene/extendedPanningArea']
    const roomFor = (pixels: number, seen: number) =>
      Math.max((pixels * pixelRatio) / present.zoom, isWide ? seen / 2 : 0)
    const room = { x: roomFor(padding.x, sight.width), y: roomFor(padding.y, sight.height) }
    const area = grow(extent, { left: room.x, top: room.y, right: room.x, bottom: room.y })
    const { by, share } = hold(
      sight,
      area,
      (seen, length, axis) => Math.max(length - seen, seen - length + 2 * room[axis]) / 2,
    )
    this.shift(by)
    return scrollable(area, share)
  }

  private get sight(): Box {
    return sightOf(this.present, this.size, addSides(noSides, this.insets, this.pixelRatio))
  }

  private get present(): Look {
    const { camera, zoomPerUnit: zoom } = this.engine
    return { x: camera?.values.x ?? 0, y: camera?.values.y ?? 0, zoom }
  }

  private look({ x, y, zoom }: Look): void {
    const { camera, scene } = this.engine
    if (!camera) return
    // What is kept as 32-bit numbers must not seem to have changed.
    const zoomLevel = zoom === this.engine.zoomPerUnit ? camera.values.zoomLevel : zoom * unitsPerPixel(scene)
    this.engine.showView({ x, y, zoomLevel })
  }

  private limited(level: number): number {
    const { min = -1, max = -1 } = this.zoomLimits ?? {}
    return Math.max(min, max > 0 ? Math.min(max, level) : level)
  }

  private fitted(block: Block, padding: Sides, axis?: ZoomAutoFitAxis): Look {
    const { engine, pixelRatio, size } = this
    const kept = addSides(noSides, addSides(this.insets, padding), pixelRatio)
    const { present } = this
    const first = fitInto(engine.geometry.globalBox(block), size, kept, present, axis)
    if (!holdsPages(block)) return first
    // Gaps of constant width on the screen make the pages' extent depend on the zoom.
    let next = first
    for (let round = 0; round < 3; round++) {
      this.look(next)
      next = fitInto(engine.geometry.globalBox(block), size, kept, next, axis)
    }
    this.look(present)
    return next
  }

  private whenSized(act: () => void): void {
    this.owed = undefined
    if (this.size.width > 0) act()
    else this.owed = act
  }

  /** Runs with every layout: what has to fit or to stay in sight does so again. */
  private settle(): void {
    if (this.size.width === 0) return
    const { owed } = this
    this.owed = undefined
    owed?.()
    this.followAutoFit()
    this.holdZoom()
    this.holdPosition()
  }

  private followAutoFit(): void {
    const { autoFit, engine, insets, size } = this
    if (!autoFit) return
    if (!engine.blocks.has(autoFit.block)) {
      this.autoFit = undefined
      return
    }
    const madeFor = { size, insets, block: this.measureOf(autoFit.block) }
    if (sameValue(madeFor, autoFit.madeFor)) return
    autoFit.madeFor = madeFor
    this.look(this.fitted(autoFit.block, autoFit.padding, autoFit.axis))
  }

  /** What tells a block of another extent. That of stacked pages may follow the zoom, their sizes don't. */
  private measureOf(block: Block): unknown {
    const { geometry, order } = this.engine
    if (!holdsPages(block)) return geometry.globalBox(block)
    return order.ofType('page').map((page) => (geometry.isStacked(page) ? geometry.size(page) : geometry.frame(page)))
  }

  private holdZoom(): void {
    const { movement, present } = this
    const unit = unitsPerPixel(this.engine.scene)
    const level = this.limited(present.zoom * unit)
    if (!movement.isUnderWay && this.zoomLimits && level !== present.zoom * unit)
      this.look({ ...present, zoom: level / unit })
  }

  private holdPosition(): void {
    const area = this.limitedArea()
    if (area) this.shift(hold(this.sight, area, slacks[this.engine.settings.get('camera/clamping/overshootMode')]).by)
  }

  /** What the view is kept at, if anything. */
  private limitedArea(): Box | undefined {
    const { engine, positionLimits, pixelRatio, present } = this
    if (!positionLimits) return undefined
    const box = union(
      positionLimits.ids.flatMap((id) => {
        const block = engine.blocks.get(id)
        return block ? [engine.geometry.globalBox(block)] : []
      }),
    )
    if (!box) return undefined
    const padding = addSides(
      addSides(noSides, positionLimits.padding, pixelRatio / present.zoom),
      positionLimits.scaledPadding,
      unitsPerPixel(engine.scene),
    )
    return grow(box, padding)
  }

  /** Limits wait for the end of a movement. */
  private shift({ x, y }: Vec2): void {
    const { present } = this
    if (!this.movement.isUnderWay && (x !== 0 || y !== 0)) this.look({ ...present, x: present.x + x, y: present.y + y })
  }

  private extentOfScene(): Box | undefined {
    const { blocks, geometry, scene } = this.engine
    if (!scene) return undefined
    return union(
      childrenOf(blocks, scene)
        .flatMap((child) => (child.type.name === 'stack' ? childrenOf(blocks, child) : [child]))
        .filter(({ type, values }) => type.name !== 'camera' && values.visible)
        .map((block) => geometry.globalBox(block)),
    )
  }
}

const scrollable = ({ width, height }: Box, share: Vec2): Scrollable => ({
  sceneSize: { x: width, y: height },
  scrollPercentage: { x: share.x * 100, y: share.y * 100 },
})

const grow = (box: Box, { left, top, right, bottom }: Sides): Box => ({
  x: box.x - left,
  y: box.y - top,
  width: box.width + left + right,
  height: box.height + top + bottom,
})
