import type { Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { KnownFiles } from '../resources'
import type { Purpose } from './decode/decodePicture'
import { filesOfFill, previewOfFill } from './filesOfFill'
import { isPictureFill, picturesBelow } from './neededPixels'
import { examinePicture, type PictureFiles } from './PictureFiles'
import { PictureFills, pictureAddresses } from './PictureFills'
import { type DrawingSize, type PicturePrint, PrintedPictures } from './PrintedPictures'
import { picturePainter } from './picturePainter'
import { ScreenPictures } from './ScreenPictures'

/** The pictures of one engine, from their files to the pixels in their frames. */
export class Pictures {
  private readonly engine: Engine
  private readonly files: PictureFiles
  private readonly fills: PictureFills
  private readonly screen: ScreenPictures
  private readonly printed: PrintedPictures

  constructor(engine: Engine) {
    this.engine = engine
    const { painters, properties, resources } = engine
    this.files = new KnownFiles(
      resources,
      (bytes, uri) => examinePicture(engine.host, bytes, uri),
      (uri) => this.refresh(uri),
      (uri) => this.screen.isInSight(uri),
    )
    this.fills = new PictureFills(engine, this.files)
    this.screen = new ScreenPictures(engine, this.files, this.fills)
    this.printed = new PrintedPictures(engine, this.files)
    const painter = picturePainter(engine, (fill, purpose) =>
      purpose === 'screen' ? this.screen.imageOf(fill) : this.printed.imageOf(fill),
    )
    painters.fills.set('fill/image', painter)
    // The preview of a video that is still being made.
    painters.fills.set('fill/video', painter)
    resources.buffers.onChange.add((uri) => this.reload(uri))
    for (const path of pictureAddresses) properties.onWrite(path, (fill) => this.retryFill(fill))
    const { resourcesReady } = engine
    engine.resourcesReady = async (block) => {
      const uris = [...picturesBelow(engine, block)]
        .map(({ fill }) => filesOfFill(fill).at(-1)?.uri ?? previewOfFill(fill))
        .filter(Boolean)
      await Promise.all([resourcesReady(block), ...uris.map((uri) => this.files.settled(uri))])
      await this.screen.drawable(uris)
    }
  }

  /** All that are in memory, on the canvas and for exports. */
  get decodedPixels(): number {
    return this.screen.pixels + this.printed.pixels
  }

  /** Nothing of a frame's picture is there to be drawn. */
  isMissing({ values }: Block): boolean {
    const fill = this.engine.blocks.get(values.fill)
    return fill !== undefined && isPictureFill(fill) && !this.screen.imageOf(fill)
  }

  /** The address behind a picture that is being exported. */
  fileOf(image: Image): string | undefined {
    return this.printed.fileOf(image)
  }

  /** The size of a picture by its address. */
  async measure(uri: string): Promise<Size> {
    return (await this.files.need(uri)).size
  }

  /** Lets `work` draw a block by itself once its pictures are there in the size that it takes. */
  async print<Drawn>(
    block: Block,
    scale: number,
    work: (draw: PicturePrint['draw']) => Drawn | Promise<Drawn>,
    drawings?: DrawingSize,
  ): Promise<Drawn> {
    const print = await this.printed.open(block, scale, 'picture', drawings)
    try {
      return await work(print.draw)
    } finally {
      print.close()
    }
  }

  /** The same for an answer that cannot wait. Refuses while a picture is on its way. */
  printAtOnce<Drawn>(block: Block, scale: number, draw: () => Drawn): Drawn {
    const print = this.printed.openAtOnce(block, scale)
    try {
      return print.draw(draw)
    } finally {
      print.close()
    }
  }

  /** The same for many drawings, such as the frames of a video, which are drawn on the canvas. */
  openPrint(block: Block, scale: number, purpose: Purpose = 'picture'): Promise<PicturePrint> {
    return this.printed.open(block, scale, purpose)
  }

  /** Reads files again that could not be read before. */
  retry(block: Block): void {
    for (const { fill } of picturesBelow(this.engine, block)) this.retryFill(fill)
  }

  private retryFill(fill: Block): void {
    for (const uri of [...filesOfFill(fill).map((file) => file.uri), previewOfFill(fill)])
      if (this.files.peek(uri)?.type === 'Error') this.reload(uri)
  }

  private reload(uri: string): void {
    if (!this.files.peek(uri)) return
    this.files.forget(uri)
    this.screen.forget(uri)
    this.refresh(uri)
  }

  private refresh(uri: string): void {
    for (const fill of this.fills.of(uri)) this.fills.tell(fill)
    this.screen.refresh()
  }
}
