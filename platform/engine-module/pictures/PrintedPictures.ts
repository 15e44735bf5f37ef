import type { Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { asFailure, Failure } from '../native/Failure'
import { decodeAtOnce, decodePicture, drawingType, type Purpose } from './decode/decodePicture'
import { printedFilesOf } from './filesOfFill'
import { decodedSize, picturesBelow, pixelsIn, widthInPixels, withinCeiling } from './neededPixels'
import type { PictureFiles } from './PictureFiles'

type Images = ReadonlyMap<string, Image>

/** Pictures that are there for drawing something by itself, once or many times. */
export interface PicturePrint {
  draw<Drawn>(draw: () => Drawn): Drawn
  close(): void
}

/** How pictures are decoded that are drawings, and have no pixels of their own. */
export interface DrawingSize {
  readonly scale: number
  readonly mostPixels: number
}

/** The decoded pictures of what is being exported, for as long as that takes. */
export class PrintedPictures {
  private readonly held = new Set<Images>()
  private drawn: Images = new Map()

  constructor(
    private readonly engine: Engine,
    private readonly files: PictureFiles,
  ) {}

  get pixels(): number {
    const images = [...this.held].flatMap((session) => [...session.values()])
    return pixelsIn(images.map((image) => ({ width: image.width(), height: image.height() })))
  }

  imageOf(fill: Block): Image | undefined {
    return printedFilesOf(fill)
      .map((uri) => this.drawn.get(uri))
      .find((image) => image !== undefined)
  }

  fileOf(image: Image): string | undefined {
    return [...this.drawn].find(([, drawn]) => drawn === image)?.[0]
  }

  /** Decodes every picture below a block in the size that it will have. `scale` is pixels for one design unit. */
  async open(block: Block, scale: number, purpose: Purpose, drawings?: DrawingSize): Promise<PicturePrint> {
    const images = new Map<string, Image>()
    const print = this.hold(images)
    const needed = this.findNeeded(block, scale, drawings)
    await Promise.all([...needed].map(([uri, size]) => this.decode(uri, size, purpose, images)))
    return print
  }

  /** The same from the files that are at hand, for an answer that cannot wait. */
  openAtOnce(block: Block, scale: number): PicturePrint {
    for (const { fill } of picturesBelow(this.engine, block))
      if (fill.values.state.type === 'Pending') throw new Failure('A picture has not been loaded yet.')
    const images = new Map<string, Image>()
    const print = this.hold(images)
    try {
      for (const [uri, size] of this.findNeeded(block, scale)) images.set(uri, this.decodeAtOnce(uri, size))
      return print
    } catch (error) {
      print.close()
      throw error
    }
  }

  private hold(images: Map<string, Image>): PicturePrint {
    this.held.add(images)
    return {
      draw: (draw) => {
        this.drawn = images
        try {
          return draw()
        } finally {
          this.drawn = new Map()
        }
      },
      close: () => {
        this.held.delete(images)
        for (const image of images.values()) image.delete()
      },
    }
  }

  private findNeeded(block: Block, scale: number, drawings?: DrawingSize): ReadonlyMap<string, Size> {
    const { engine, files } = this
    const needed = new Map<string, Size>()
    for (const { host, fill } of picturesBelow(engine, block)) {
      for (const uri of printedFilesOf(fill)) {
        const state = files.peek(uri)
        if (state?.type !== 'Ready') continue
        const isDrawing = state.mimeType === drawingType
        const own = isDrawing ? drawings : undefined
        const most = Math.sqrt(((own?.mostPixels ?? Number.POSITIVE_INFINITY) * state.size.width) / state.size.height)
        const width = Math.min(widthInPixels(engine, host, own?.scale ?? scale), most)
        const size = decodedSize(state.size, width, isDrawing, engine.host.maxTextureSize)
        if (size.width > (needed.get(uri)?.width ?? 0)) needed.set(uri, size)
        // The preview is for pictures that are missing.
        break
      }
    }
    return withinCeiling(needed, engine.settings.get('maxDecodedPixels'))
  }

  private async decode(uri: string, size: Size, purpose: Purpose, images: Map<string, Image>): Promise<void> {
    const { engine, files } = this
    const state = files.peek(uri)
    if (state?.type !== 'Ready') return
    try {
      const bytes = await engine.resources.read(uri)
      images.set(uri, await decodePicture(engine, { bytes, mimeType: state.mimeType }, size, purpose))
    } catch (error) {
      files.fail(uri, asFailure(error))
    }
  }

  private decodeAtOnce(uri: string, size: Size): Image {
    const { engine, files } = this
    const state = files.peek(uri)
    const bytes = engine.resources.peek(uri)
    if (bytes && state?.type === 'Ready') return decodeAtOnce(engine, { bytes, mimeType: state.mimeType }, size)
    // Only the files that were read last are kept: the next try finds this one among them.
    engine.resources.read(uri).catch((error: unknown) => files.fail(uri, asFailure(error)))
    throw new Failure('A picture is being loaded again: try once more in a moment.')
  }
}
