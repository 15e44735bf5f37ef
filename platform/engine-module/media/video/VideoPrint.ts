import type { Image } from 'canvaskit-wasm'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { inTime } from '../../native/inTime'
import { previewOfFill } from '../../pictures/filesOfFill'
import { type PictureHost, picturesBelow, widthInPixels } from '../../pictures/neededPixels'
import type { Moment } from '../../time'
import { isVideoFill } from '../fileOfMedium'
import type { PictureLoop } from '../medium/Medium'
import { type Run, runAt } from '../runs'
import { canReadVideos, openReader, textureSize, uprightSize } from './openReader'
import { readTexture } from './readTexture'
import type { VideoReader } from './VideoReader'

interface Wanted {
  readonly host: Block
  readonly fill: Block
  readonly run: Run
  readonly source: VideoReader | PictureLoop
}

interface Pixels {
  readonly image: Image
  readonly timestamp: number
}

/** The pictures of the videos in something that is drawn by itself, at one time or at many. */
export class VideoPrint {
  private readonly readers = new Map<string, VideoReader>()
  private readonly pixels = new Map<VideoReader, Pixels>()
  private drawn: ReadonlyMap<Block, Image> = new Map()

  constructor(
    private readonly engine: Engine,
    private readonly root: Block,
    /** Pixels for one design unit. */
    private readonly scale: number,
    /** What is drawn on the engine's canvas takes textures, anything else needs pixels in memory. */
    private readonly kind: 'textures' | 'pixels',
    /** Gives the pictures to whoever draws, until the next call. */
    private readonly hand: (images: ReadonlyMap<Block, Image>) => void,
  ) {}

  /** Whether every video is as far as the moment wants it. Asking brings them there. */
  isReadyAt(moment: Moment | undefined, goesOn = false): boolean {
    return this.wantedAt(moment)
      .map(({ run, source }) => 'placeAt' in source || source.isReadyAt(run.time, goesOn))
      .every(Boolean)
  }

  /** Ends when it is, or when the person has waited long enough. */
  async ready(moment: Moment | undefined): Promise<void> {
    const { resources, settings } = this.engine
    if (!canReadVideos(this.engine) && this.showsVideoAt(moment))
      throw new Failure('The pictures of a video can only be read in a browser: export this on a page.')
    const ready = resources.polling.until(() => this.isReadyAt(moment) || undefined)
    await inTime(ready, settings.get('exportPendingTimeoutSeconds') * 1000)
  }

  /** Tells whose pictures are others than in the last drawing. */
  draw<Drawn>(moment: Moment | undefined, draw: (changed: readonly Block[]) => Drawn): Drawn {
    const loops: Image[] = []
    const images = new Map<Block, Image>()
    const changed: Block[] = []
    const wanted = this.wantedAt(moment)
    for (const { host, fill, run, source } of wanted) {
      const isLoop = 'placeAt' in source
      const image = isLoop ? source.imageOf(source.placeAt(run.time)) : this.imageOf(source, run.time)
      if (!image) continue
      images.set(fill, image)
      if (isLoop) loops.push(image)
      if (isLoop || this.drawn.get(fill) !== image) changed.push(host)
    }
    for (const fill of this.drawn.keys()) {
      const host = images.has(fill) ? undefined : this.engine.blocks.get(fill.values.host)
      if (host) changed.push(host)
    }
    this.drawn = images
    this.closeOthers(wanted)
    this.hand(images)
    try {
      return this.engine.times.at(moment, () => draw(changed))
    } finally {
      this.hand(new Map())
      for (const image of loops) image.delete()
    }
  }

  close(): void {
    this.closeOthers([])
  }

  /** Each reader holds a decoder and many pictures: a film of a hundred clips must not keep them all. */
  private closeOthers(wanted: readonly Wanted[]): void {
    const sources = new Set(wanted.map(({ source }) => source))
    for (const [key, reader] of this.readers) {
      if (sources.has(reader)) continue
      this.pixels.get(reader)?.image.delete()
      this.pixels.delete(reader)
      reader.close()
      this.readers.delete(key)
    }
  }

  /** One that has no picture of its own beside its file. */
  private showsVideoAt(moment: Moment | undefined): boolean {
    const { engine, root } = this
    const isVideo = ({ host, fill }: PictureHost) =>
      isVideoFill(fill) && !previewOfFill(fill) && runAt(engine, host, fill) && engine.media.of(fill)?.video
    return engine.times.at(moment, () => [...picturesBelow(engine, root)].some(isVideo))
  }

  private wantedAt(moment: Moment | undefined): readonly Wanted[] {
    const { engine, root } = this
    return engine.times.at(moment, () =>
      [...picturesBelow(engine, root)].flatMap(({ host, fill }) => {
        const run = isVideoFill(fill) ? runAt(engine, host, fill) : undefined
        const source = run && (engine.media.of(fill)?.loop ?? this.readerFor(host, fill, run))
        return source ? [{ host, fill, run, source }] : []
      }),
    )
  }

  private readerFor(host: Block, fill: Block, { key }: Run): VideoReader | undefined {
    const { engine, kind, scale } = this
    const known = this.readers.get(key)
    if (known || !canReadVideos(engine)) return known
    const width = widthInPixels(engine, host, scale)
    const track = engine.media.of(fill, width)?.video
    if (!track) return undefined
    const size =
      kind === 'textures' ? textureSize(track, width) : scaledTo(uprightSize(track), width / track.size.width)
    const reader = openReader(engine, track, size, () => engine.resources.polling.look())
    this.readers.set(key, reader)
    return reader
  }

  private imageOf(reader: VideoReader, time: number): Image | undefined {
    const frame = reader.frameAt(time, false)
    if (!frame || this.kind === 'textures') return frame?.image
    const known = this.pixels.get(reader)
    if (known?.timestamp === frame.timestamp) return known.image
    known?.image.delete()
    const image = readTexture(this.engine, frame.texture, reader.size)
    this.pixels.set(reader, { image, timestamp: frame.timestamp })
    return image
  }
}

const scaledTo = ({ width, height }: Size, part: number): Size => {
  const side = (length: number) => Math.max(1, Math.round(length * Math.min(1, part)))
  return { width: side(width), height: side(height) }
}
