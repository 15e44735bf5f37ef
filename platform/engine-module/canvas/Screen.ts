import type { Canvas } from 'canvaskit-wasm'
import type { Block } from '../document'
import { onCard, type Painting, paintBlock, paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { type Box, flat, invert, type Matrix, mapBox, multiply, overlap, union, wholePixelsAround } from '../geometry'
import type { FieldName } from '../schema'
import { DrawnBlocks } from './DrawnBlocks'
import { Graphics, type Surfaces } from './Graphics'
import { commonShift, moveContent, type PlacedRoot, uncovered } from './scrolling'
import { shownRoots } from './shownRoots'

/** A page, or what else stands in the scene itself, with its map and that of its surroundings to device pixels. */
interface Root extends PlacedRoot {
  readonly aroundToCanvas: Matrix
}

/**
 * Brings the scene onto the canvas when it is asked to and something has changed. The design is kept on a surface of its own,
 * so that handles, guides and a moving selection cost no more than themselves.
 */
export class Screen {
  readonly graphics: Graphics
  private readonly engine: Engine
  private readonly blocks: DrawnBlocks
  /** Whether anybody looks at it: engines that only export have a canvas, too. */
  isLive = false
  private isAsked = false
  private isStale = true
  private isOverlayStale = true
  private shown: { readonly surfaces: Surfaces; readonly roots: readonly Root[] } | undefined

  constructor(engine: Engine) {
    this.engine = engine
    this.graphics = new Graphics(engine.kit, engine.host)
    this.blocks = new DrawnBlocks(engine)
    const { blocks, events, frame } = engine
    blocks.observe({
      created: () => this.refreshOverlays(),
      removed: () => this.refreshOverlays(),
      changed: (block, field) => {
        this.refreshOverlays()
        if (block === blocks.document && field !== 'selection') this.refresh()
      },
    })
    events.settings.listen(() => this.refresh())
    events.editorState.listen(() => this.refreshOverlays())
    this.graphics.onNewContext.add(() => this.refresh())
    engine.onEnd(() => this.graphics.close())
    frame.on('draw', () => this.draw())
  }

  /** For the coming update. */
  ask(): void {
    this.isAsked = true
    this.isLive = true
  }

  /** A block looks different without a value of its own having changed, as with the next picture of a video. */
  redraw(block: Block): void {
    this.blocks.redraw(block)
    this.refreshOverlays()
  }

  /** A field reads otherwise than in the last picture, though nobody has written it. */
  follow(block: Block, field: FieldName): void {
    this.blocks.changed(block, field, undefined)
    this.refreshOverlays()
  }

  /** Something has changed that is drawn over the design. */
  refreshOverlays(): void {
    this.isOverlayStale = true
  }

  /** Blocks have come, gone or moved without a value of their own having changed. */
  repaint(): void {
    this.isStale = true
  }

  /** Everything is drawn anew, be it as it was. */
  refresh(): void {
    this.isStale = true
    this.blocks.clear()
  }

  private draw(): void {
    if (!this.isAsked) return
    this.isAsked = false
    const surfaces = this.graphics.open()
    if (!surfaces || !this.hasNews(surfaces)) return
    const owned: { delete(): void }[] = []
    const own: Painting['own'] = (thing) => {
      owned.push(thing)
      return thing
    }
    try {
      const isNew = this.drawDesign(surfaces, own)
      if (isNew || this.isOverlayStale || this.isPlaying) this.compose(surfaces, own)
      this.isOverlayStale = false
    } catch (error) {
      this.isStale = true
      throw error
    } finally {
      // A painter that failed has left its place and clip behind.
      for (const surface of [surfaces.design, surfaces.front]) surface.getCanvas().restoreToCount(1)
      for (const thing of owned.reverse()) thing.delete()
    }
  }

  /** Whether anything has been told since the last picture: most updates are about nothing that can be seen. */
  private hasNews(surfaces: Surfaces): boolean {
    const { blocks, isOverlayStale, isPlaying, isStale, shown } = this
    return isStale || isOverlayStale || isPlaying || blocks.hasNews || shown?.surfaces !== surfaces
  }

  /** Callers copy the canvas after each update of a page that plays, and it can be read only when it has just been drawn. */
  private get isPlaying(): boolean {
    return this.engine.modes.canvas === 'Playback'
  }

  /** False when the design looks as before. What is drawn here reaches the card together with `compose`. */
  private drawDesign(surfaces: Surfaces, own: Painting['own']): boolean {
    const { blocks, engine } = this
    const canvas = surfaces.design.getCanvas()
    const painting = { ...this.painting(canvas, own), scale: engine.zoomPerUnit }
    const roots = this.roots()
    blocks.follow(painting)
    const whole: Box = { x: 0, y: 0, width: surfaces.design.width(), height: surfaces.design.height() }
    const kept = !this.isStale && this.shown?.surfaces === surfaces ? this.shown.roots : undefined
    const way = kept && commonShift(kept, roots)
    const strips = way && uncovered(whole, way)
    const parts = strips ? [...strips, ...this.changedPart(roots, whole)] : [whole]
    const isSame = kept !== undefined && !strips && blocks.changes.size === 0
    if (this.isStale) blocks.forgetWholes()
    blocks.changes.clear()
    this.isStale = false
    this.shown = { surfaces, roots }
    if (parts.length === 0) return false

    if (way && strips?.length) moveContent(engine.kit, surfaces.design, way, own)
    for (const part of parts) this.drawPart(part, roots, painting, isSame)
    return true
  }

  /** @param isSame Whether only the view has changed since the last picture. */
  private drawPart(part: Box, roots: readonly Root[], painting: Painting, isSame: boolean): void {
    const { blocks, engine } = this
    const { kit, settings } = engine
    const { canvas } = painting
    canvas.save()
    canvas.clipRect(kit.XYWHRect(part.x, part.y, part.width, part.height), kit.ClipOp.Intersect, false)
    canvas.clear(paintColor(kit, engine.blocks, settings.get('clearColor')))
    for (const { block, toCanvas, aroundToCanvas } of roots) {
      const back = invert(toCanvas)
      if (!back) continue
      const view = mapBox(back, part)
      const paint = (painting: Painting) => {
        painting.canvas.concat(flat(multiply(back, aroundToCanvas)))
        paintBlock(engine, painting, block)
      }
      canvas.save()
      canvas.concat(flat(toCanvas))
      if (isSame) blocks.drawWhole(painting, block, view, paint)
      else paint({ ...painting, memory: blocks.memoryOf(view) })
      canvas.restore()
    }
    canvas.restore()
  }

  /** The design with everything over it. */
  private compose({ design, front }: Surfaces, own: Painting['own']): void {
    const { kit, painters } = this.engine
    const canvas = front.getCanvas()
    const copy = own(new kit.Paint())
    copy.setBlendMode(kit.BlendMode.Src)
    canvas.drawImage(own(design.makeImageSnapshot()), 0, 0, copy)
    const painting = this.painting(canvas, own)
    for (const overlay of painters.overlays) overlay(painting)
    front.flush()
  }

  private painting(canvas: Canvas, own: Painting['own']): Painting {
    const { kit, painters, zoomPerUnit: scale } = this.engine
    const workshop = onCard(this.engine)
    const { makeSurface } = workshop
    return { kit, canvas, painters, purpose: 'screen', scale, resolution: inSteps(scale), own, makeSurface, workshop }
  }

  /** From the back to the front. */
  private roots(): Root[] {
    const { engine } = this
    const { blocks, geometry } = engine
    return shownRoots(engine).map((block) => {
      const aroundToCanvas = multiply(engine.sceneToCanvas, geometry.toScene(blocks.need(block.values.parent)))
      return { block, aroundToCanvas, toCanvas: multiply(aroundToCanvas, geometry.toParent(block)) }
    })
  }

  /** In whole device pixels. None when no change can be seen. */
  private changedPart(roots: readonly Root[], whole: Box): Box[] {
    const changed = roots.flatMap(({ block, toCanvas }) => {
      const change = this.blocks.changes.get(block)
      return change ? [wholePixelsAround(mapBox(toCanvas, change))] : []
    })
    const part = union(changed)
    return part && overlap(part, whole) ? [part] : []
  }
}

/** Up to the next power of the root of 2: enough pixels for a while of zooming. */
const inSteps = (scale: number): number => 2 ** (Math.ceil(Math.log2(scale) * 2 - 1e-3) / 2)
