import type { Image } from 'canvaskit-wasm'
import { fillsInSight } from '../canvas'
import { type Block, sameValue } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { asFailure } from '../native/Failure'
import { pictureMap } from '../placement'
import type { FieldName } from '../schema'
import { decodePicture, drawingType } from './decode/decodePicture'
import { fileForWidth, filesOfFill, previewOfFill, printedFilesOf } from './filesOfFill'
import { decodedSize, isPictureFill, pixelsIn, widthInPixels, withinCeiling } from './neededPixels'
import type { PictureFiles } from './PictureFiles'
import type { PictureFills } from './PictureFills'

interface Decoded {
  readonly uri: string
  readonly image: Image
  readonly size: Size
}

/**
 * The decoded pictures behind what the canvas shows: each once, in the size in which it is seen, and none that is out of
 * sight.
 */
export class ScreenPictures {
  private readonly decoded = new Map<string, Decoded>()
  private readonly decoding = new Map<string, Promise<void>>()
  /** By which file a fill was seen last. */
  private readonly seen = new WeakMap<Block, string>()
  /** As found by the last update. */
  private needed: ReadonlyMap<string, Size> = new Map()
  private isStale = true

  constructor(
    private readonly engine: Engine,
    private readonly files: PictureFiles,
    private readonly fills: PictureFills,
  ) {
    const { blocks, events, frame, screen } = engine
    const refresh = () => this.refresh()
    blocks.observe({
      hearsOfHelpers: true,
      created: refresh,
      removed: refresh,
      changed: (block, field) => this.concernsPictures(block, field) && refresh(),
    })
    events.settings.listen(refresh)
    screen.graphics.onNewContext.add(() => this.clear())
    frame.on('work', () => this.follow())
    engine.onEnd(() => this.clear())
  }

  /** The picture of a fill as good as it is there by now. */
  imageOf(fill: Block): Image | undefined {
    const host = this.engine.blocks.get(fill.values.host)
    // What was still to come never will, so that nothing is seen in its place, as in exports.
    if (host?.values.state.type === 'Error' && printedFilesOf(fill).length === 0) return undefined
    const uris = [
      ...filesOfFill(fill)
        .map(({ uri }) => uri)
        .reverse(),
      previewOfFill(fill),
    ]
    const present = uris.map((uri) => this.decoded.get(uri)).find((decoded) => decoded !== undefined)
    return (present ?? (host && this.formerOf(host, fill)))?.image
  }

  isInSight(uri: string): boolean {
    return this.needed.has(uri)
  }

  get pixels(): number {
    return pixelsIn([...this.decoded.values()].map(({ size }) => size))
  }

  /** Resolves when those of these files that are in sight can be drawn. */
  async drawable(uris: readonly string[]): Promise<void> {
    this.follow()
    await Promise.all(uris.map((uri) => this.decoding.get(uri)))
  }

  refresh(): void {
    this.isStale = true
  }

  forget(uri: string): void {
    this.drop(uri)
    this.refresh()
  }

  /** Not so the selection, texts, and shapes without a picture, which change with each key and each step of the hand. */
  private concernsPictures(block: Block, field: FieldName): boolean {
    const { blocks } = this.engine
    const { type, values } = block
    if (block === blocks.document || type.name === 'text') return false
    if (type.name !== 'graphic' || field === 'fill' || values.children.length > 0) return true
    const fill = blocks.get(values.fill)
    return fill !== undefined && isPictureFill(fill)
  }

  private clear(): void {
    for (const uri of [...this.decoded.keys()]) this.drop(uri)
    this.refresh()
  }

  private follow(): void {
    if (!this.isStale || !this.engine.screen.isLive) return
    this.isStale = false
    const former = this.needed
    this.needed = withinCeiling(this.findNeeded(), this.engine.settings.get('maxDecodedPixels'))
    for (const uri of [...this.decoded.keys()]) if (!this.needed.has(uri)) this.drop(uri)
    for (const [uri, size] of this.needed) {
      const present = this.decoded.get(uri)
      if (this.decoding.has(uri) || sameValue(present?.size, size)) continue
      // While the view is on the move, what is there will do.
      if (present && !sameValue(former.get(uri), size)) this.refresh()
      else
        this.decoding.set(
          uri,
          this.decode(uri, size).finally(() => this.decodingEnded(uri)),
        )
    }
  }

  /** The sizes in which files are seen. Asking for them starts their loading. */
  private findNeeded(): Map<string, Size> {
    const { engine, files } = this
    const needed = new Map<string, Size>()
    const need = (uri: string, width: number) => {
      const state = files.request(uri)
      if (state.type !== 'Ready') return
      const isDrawing = state.mimeType === drawingType
      const size = decodedSize(state.size, width, isDrawing, engine.host.maxTextureSize)
      if (size.width > (needed.get(uri)?.width ?? 0)) needed.set(uri, size)
    }
    for (const { host, fill } of fillsInSight(engine, this.fills.all())) {
      const width = widthInPixels(engine, host, engine.zoomPerUnit)
      const best = fileForWidth(filesOfFill(fill), width)
      if (best) need(best.uri, width)
      if (best && this.decoded.has(best.uri)) {
        this.seen.set(fill, best.uri)
        continue
      }
      // Until the best one is there, another one of the set is shown, or the preview.
      const other = filesOfFill(fill).find(({ uri }) => this.decoded.has(uri))
      const shown = other && this.decoded.get(other.uri)
      if (shown) needed.set(other.uri, shown.size)
      else if (previewOfFill(fill)) need(previewOfFill(fill), width)
      const former = this.formerOf(host, fill)
      if (former) needed.set(former.uri, former.size)
    }
    return needed
  }

  /** A picture stays until the one that takes its place is there, if that will lie as it does. */
  private formerOf(host: Block, fill: Block): Decoded | undefined {
    const former = this.decoded.get(this.seen.get(fill) ?? '')
    const next = filesOfFill(fill).at(-1)
    if (!former || !next || this.files.peek(next.uri)?.type === 'Error') return undefined
    const { shown } = pictureMap(this.engine, host)
    const stretch = (former.size.width * shown.height) / (former.size.height * shown.width)
    return Math.abs(stretch - 1) < 0.02 ? former : undefined
  }

  private async decode(uri: string, size: Size): Promise<void> {
    const { engine, files } = this
    const state = files.peek(uri)
    if (state?.type !== 'Ready') return
    try {
      const bytes = await engine.resources.read(uri)
      const image = await decodePicture(engine, { bytes, mimeType: state.mimeType }, size, 'screen')
      if (this.needed.has(uri) && files.peek(uri) === state) this.enter({ uri, image, size })
      else image.delete()
    } catch (error) {
      if (files.peek(uri) === state) files.fail(uri, asFailure(error))
    }
  }

  private decodingEnded(uri: string): void {
    this.decoding.delete(uri)
    this.refresh()
  }

  private enter(decoded: Decoded): void {
    const { uri } = decoded
    this.decoded.get(uri)?.image.delete()
    this.decoded.set(uri, decoded)
    this.redraw(uri)
  }

  private drop(uri: string): void {
    const former = this.decoded.get(uri)
    if (!former) return
    this.decoded.delete(uri)
    former.image.delete()
    // The kept picture of a block holds its pixels, too.
    this.redraw(uri)
  }

  private redraw(uri: string): void {
    const { blocks, screen } = this.engine
    for (const fill of this.fills.of(uri)) {
      const host = blocks.get(fill.values.host)
      if (host) screen.redraw(host)
    }
  }
}
