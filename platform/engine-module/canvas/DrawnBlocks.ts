import type { SkPicture } from 'canvaskit-wasm'
import type { BlockId } from 'editor-kit/module'
import { type Block, type ChangeObserver, childrenOf, holdsPages, parentOf } from '../document'
import { changed, type Painting, type PictureMemory, paintLook, recordInk } from '../drawing'
import type { Engine } from '../Engine'
import { type Box, holds, identity, type Matrix, mapBox, multiply, overlap, type Size, union } from '../geometry'
import type { BlockState, FieldName } from '../schema'

/** A block as it was last drawn. */
interface Drawn {
  /** The page, or what else stands in the scene itself, in whose coordinates the places are kept. */
  readonly root: Block
  readonly toRoot: Matrix
  /** What it touches, shadows and strokes included; a generous guess before it has been drawn. */
  area: Box
  look: Look | undefined
}

interface Recording {
  readonly picture: SkPicture
  /** What it touches, in the coordinates in which it was drawn. */
  readonly ink: Box
  /** Set where the picture is right for one zoom only, as with lines of a constant width. */
  readonly scale: number | undefined
  /** Set where it holds pixels, as with effects. */
  readonly resolution: number | undefined
}

interface Look extends Recording {
  readonly size: Size
}

/** All that a root shows in a part of it. */
interface Whole extends Recording {
  readonly part: Box
}

/** Changes of these move or reveal a picture and leave it as it is. */
const besideTheLook: ReadonlySet<FieldName> = new Set([
  'x',
  'y',
  'xMode',
  'yMode',
  'rotation',
  'flipHorizontal',
  'flipVertical',
  'parent',
  'visible',
  'clipped',
  'opacity',
  'blend/mode',
  'alwaysOnTop',
  'alwaysOnBottom',
])

/** Changes of these cannot be seen in a design. */
const unseen: ReadonlySet<FieldName> = new Set([
  'name',
  'metadata',
  'scopes',
  'includedInExport',
  'selectionEnabled',
  'highlightingEnabled',
  'transformLocked',
  'placeholderEnabled',
  'playing',
  'playbackTime',
  'durationSource',
  'looping',
  'muted',
  'volume',
  'fadeIn',
  'fadeOut',
])

/**
 * Keeps the picture of every block from frame to frame and knows where something has changed, so that a frame draws that part
 * alone.
 */
export class DrawnBlocks implements ChangeObserver {
  readonly hearsOfHelpers = true
  /** What has to be drawn anew, in the coordinates of each root. */
  readonly changes = new Map<Block, Box>()
  private readonly drawn = new Map<Block, Drawn>()
  /** For as long as nothing but the view changes. */
  private readonly wholes = new Map<Block, Whole>()
  private readonly touched = new Set<Block>()
  /** Their pixels are those of another zoom, which will do while the view is on its way. */
  private readonly coarse = new Set<Block>()
  private zoom = { scale: 0, isResting: true }
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
    engine.blocks.observe(this)
  }

  removed(block: Block): void {
    this.touched.delete(block)
    this.coarse.delete(block)
    this.forget(block)
  }

  changed(block: Block, field: FieldName, before: unknown): void {
    if (unseen.has(field) || (field === 'state' && this.isStillPending(block, before))) return
    if (field === 'children') {
      this.reordered(before as readonly BlockId[], block.values.children)
      return
    }
    const shown = this.shownBy(block)
    if (!shown || shown.type.name === 'camera') return
    if (block !== shown || !besideTheLook.has(field)) this.dropLook(shown)
    this.touched.add(shown)
  }

  /** How far it is shows over the design. */
  private isStillPending(block: Block, before: unknown): boolean {
    const former = before as BlockState | undefined
    return former?.type === 'Pending' && this.engine.standIns.seen(block).values.state.type === 'Pending'
  }

  /** A block that looks different without a value of its own having changed. */
  redraw(block: Block): void {
    this.changed(block, 'state', undefined)
  }

  /** For what reaches every picture. */
  clear(): void {
    for (const { look } of this.drawn.values()) look?.picture.delete()
    this.forgetWholes()
    this.drawn.clear()
    this.touched.clear()
    this.coarse.clear()
  }

  /** Whether a frame would draw anything anew. */
  get hasNews(): boolean {
    return this.touched.size > 0 || this.changes.size > 0 || this.coarse.size > 0
  }

  /** Finds out where the changed blocks were and are now. */
  follow(painting: Painting): void {
    this.zoom = { scale: painting.scale, isResting: painting.scale === this.zoom.scale }
    if (this.zoom.isResting && this.coarse.size > 0) {
      for (const block of this.coarse) this.redraw(block)
      this.coarse.clear()
    }
    for (const block of this.touched) {
      const root = this.rootOf(block)
      if (root) this.place(painting, block, root, this.mapToRoot(block, root))
      else this.forgetAll(block)
    }
    this.touched.clear()
  }

  /** For drawing block by block, only in a part of their root if one is given. */
  memoryOf(part?: Box): PictureMemory {
    return {
      // What stands in a block may lie elsewhere.
      misses: (block) =>
        part !== undefined && block.values.children.length === 0 && !overlap(this.drawnOf(block).area, part),
      pictureOf: (painting, block) => this.lookOf(painting, block, this.drawnOf(block)).picture,
    }
  }

  /** Draws a root as `paint` does, in one go once that has been done for this view or a wider one. */
  drawWhole(painting: Painting, root: Block, view: Box, paint: (painting: Painting) => void): void {
    let whole = this.wholes.get(root)
    const { resolution = painting.resolution } = whole ?? {}
    if (!whole || !holds(whole.part, view) || !suits(whole, painting) || resolution !== painting.resolution) {
      whole?.picture.delete()
      // Whoever zooms out sees its surroundings next.
      const part = enlarged(view, view.width / 2, view.height / 2)
      whole = { ...record(this.engine, { ...painting, memory: this.memoryOf(part) }, paint), part }
      this.wholes.set(root, whole)
    }
    painting.canvas.drawPicture(whole.picture)
  }

  forgetWholes(): void {
    for (const { picture } of this.wholes.values()) picture.delete()
    this.wholes.clear()
  }

  private drawnOf(block: Block): Drawn {
    const known = this.drawn.get(block)
    if (known) return known
    // biome-ignore lint/style/noNonNullAssertion: nothing else is drawn.
    const root = this.rootOf(block)!
    return this.enter(block, root, this.mapToRoot(block, root))
  }

  private enter(block: Block, root: Block, toRoot: Matrix): Drawn {
    const look = this.drawn.get(block)?.look
    const drawn = {
      root,
      toRoot,
      look,
      area: mapBox(toRoot, look?.ink ?? guessedInk(this.engine.geometry.size(block))),
    }
    this.drawn.set(block, drawn)
    return drawn
  }

  private place(painting: Painting, block: Block, root: Block, toRoot: Matrix): void {
    const { blocks } = this.engine
    const former = this.drawn.get(block)
    if (former) this.note(former)
    const drawn = this.enter(block, root, toRoot)
    // What has been seen before is likely to be in sight; the others wait until they are.
    if (former) this.lookOf(painting, block, drawn)
    this.note(drawn)
    for (const child of childrenOf(blocks, block))
      this.place(painting, child, root, multiply(toRoot, this.toParent(child)))
  }

  private lookOf(painting: Painting, block: Block, drawn: Drawn): Look {
    const { look } = drawn
    const { geometry, standIns } = this.engine
    const seen = standIns.seen(block)
    const size = geometry.size(seen)
    const isRight = look && look.size.width === size.width && look.size.height === size.height && suits(look, painting)
    if (isRight && this.hasPixelsFor(painting, block, look)) return look
    look?.picture.delete()
    drawn.look = this.recordOrLeaveOut(painting, seen, size)
    drawn.area = mapBox(drawn.toRoot, drawn.look.ink)
    return drawn.look
  }

  /** A block that can't be drawn is missing alone, and tried again when it changes or another sharpness is wanted. */
  private recordOrLeaveOut(painting: Painting, block: Block, size: Size): Look {
    const { host, kit } = this.engine
    try {
      const paint = (painting: Painting) => paintLook(this.engine, painting, block, size)
      return { ...record(this.engine, changed(painting, { memory: undefined }), paint), size }
    } catch (error) {
      host.report(error)
      const { box, picture } = recordInk(kit, () => {})
      return { picture, ink: box, size, scale: undefined, resolution: painting.resolution }
    }
  }

  private hasPixelsFor(painting: Painting, block: Block, look: Look): boolean {
    if (look.resolution === undefined || look.resolution === painting.resolution) return true
    const isNear = Math.abs(Math.log2(painting.resolution / look.resolution)) <= 2
    if (this.zoom.isResting || !isNear) return false
    this.coarse.add(block)
    return true
  }

  private note({ root, area }: Drawn): void {
    this.forgetWholes()
    const noted = this.changes.get(root)
    this.changes.set(root, noted ? union([noted, area]) : area)
  }

  /** Blocks that came, went or changed places stand between the first and the last difference. */
  private reordered(before: readonly BlockId[], after: readonly BlockId[]): void {
    let start = 0
    while (start < before.length && before[start] === after[start]) start++
    let end = 0
    while (end < Math.min(before.length, after.length) - start && before.at(-1 - end) === after.at(-1 - end)) end++
    for (const ids of [before, after])
      for (const id of ids.slice(start, ids.length - end)) {
        const child = this.engine.blocks.get(id)
        if (child) this.touched.add(child)
      }
  }

  /** The design block that shows a part, such as the graphic that has a fill. */
  shownBy(block: Block): Block | undefined {
    let shown: Block | undefined = block
    while (shown && shown.type.group !== 'design') shown = this.engine.blocks.get(shown.values.host)
    return shown && (this.engine.standIns.originalOf(shown) ?? shown)
  }

  private rootOf(block: Block): Block | undefined {
    const parent = parentOf(this.engine.blocks, block)
    if (!parent) return undefined
    return holdsPages(parent) ? block : this.rootOf(parent)
  }

  private mapToRoot(block: Block, root: Block): Matrix {
    if (block === root) return identity
    return multiply(this.mapToRoot(this.engine.blocks.need(block.values.parent), root), this.toParent(block))
  }

  private toParent(block: Block): Matrix {
    const { geometry, standIns } = this.engine
    return geometry.toParent(standIns.framed(block))
  }

  private forgetAll(block: Block): void {
    this.forget(block)
    for (const child of childrenOf(this.engine.blocks, block)) this.forgetAll(child)
  }

  private forget(block: Block): void {
    const drawn = this.drawn.get(block)
    if (!drawn) return
    this.note(drawn)
    drawn.look?.picture.delete()
    this.drawn.delete(block)
  }

  private dropLook(block: Block): void {
    const drawn = this.drawn.get(block)
    drawn?.look?.picture.delete()
    if (drawn) drawn.look = undefined
  }
}

const suits = ({ scale }: Recording, painting: Painting): boolean => scale === undefined || scale === painting.scale

/** Strokes, shadows and overhanging letters seldom reach farther. */
function guessedInk({ width, height }: Size): Box {
  const margin = 64 + Math.max(width, height) / 2
  return enlarged({ x: 0, y: 0, width, height }, margin, margin)
}

const enlarged = ({ x, y, width, height }: Box, across: number, along: number): Box => ({
  x: x - across,
  y: y - along,
  width: width + 2 * across,
  height: height + 2 * along,
})

function record({ kit }: Engine, painting: Painting, paint: (painting: Painting) => void): Recording {
  const owned: { delete(): void }[] = []
  let scale: number | undefined
  let resolution: number | undefined
  const own: Painting['own'] = (thing) => {
    owned.push(thing)
    return thing
  }
  const readers = {
    scale: { get: () => (scale = painting.scale) },
    resolution: { get: () => (resolution = painting.resolution) },
  }
  try {
    const { picture, box } = recordInk(kit, (canvas) =>
      paint(Object.create(painting, { ...readers, canvas: { value: canvas }, own: { value: own } })),
    )
    return { picture, ink: box, scale, resolution }
  } finally {
    for (const thing of owned.reverse()) thing.delete()
  }
}
