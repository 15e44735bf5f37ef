import type { Image } from 'canvaskit-wasm'
import { fillsInSight } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { widthInPixels } from '../../pictures/neededPixels'
import { fileOfMedium, isVideoFill } from '../fileOfMedium'
import type { Media } from '../Media'
import type { PictureLoop } from '../medium/Medium'
import { shareImage } from '../medium/shareImage'
import { type Run, runAt, runSoon } from '../runs'
import { canReadVideos, openReader, textureSize } from './openReader'
import type { VideoReader } from './VideoReader'

interface Playing {
  readonly reader: VideoReader
  readonly uri: string
  neededAt: number
}

interface Shown {
  readonly image: Image
  /** Where it comes from, and which of the pictures there it is: that of a film by its microseconds. */
  readonly source: VideoReader | PictureLoop
  readonly stamp: number
}

/** Milliseconds for which a reader is kept that nobody needs: a play head that is dragged may come back. */
const patience = 2000

/** Microseconds for which a picture of a film is seen at most. */
const longestFrame = 100_000

/** The pictures of all videos that the canvas shows, each as far as time has got in its clip. */
export class ScreenVideos {
  private readonly playing = new Map<string, Playing>()
  private readonly shown = new Map<Block, Shown>()
  private isStale = true

  constructor(
    private readonly engine: Engine,
    private readonly media: Media,
  ) {
    const { blocks, events, frame, screen } = engine
    const refresh = () => this.refresh()
    blocks.observe({ created: refresh, removed: refresh, changed: refresh })
    events.settings.listen(refresh)
    media.onChange.add(refresh)
    screen.graphics.onNewContext.add(() => this.clear())
    frame.on('layout', () => this.follow())
    engine.onEnd(() => this.clear())
  }

  imageOf(fill: Block): Image | undefined {
    return this.shown.get(fill)?.image
  }

  private refresh(): void {
    this.isStale = true
  }

  private follow(): void {
    const { engine, media } = this
    if (!this.isStale || !engine.screen.isLive || !canReadVideos(engine)) return
    this.isStale = false
    const now = performance.now()
    const left = new Set(this.shown.keys())
    for (const { host, fill } of fillsInSight(engine, [...media.all()].filter(isVideoFill))) {
      const soon = runSoon(engine, host, fill)
      if (soon) this.readerFor(host, fill, soon, now)?.frameAt(soon.start, true)
      const run = runAt(engine, host, fill)
      if (!run) continue
      left.delete(fill)
      const next = this.pictureOf(host, fill, run, now)
      if (next) this.show(host, fill, next)
    }
    for (const fill of left) this.hide(fill)
    for (const [key, { reader, neededAt }] of this.playing)
      if (now - neededAt > patience) {
        reader.close()
        this.playing.delete(key)
      }
  }

  /** Nothing when it is the one that is shown already, or none is there yet. */
  private pictureOf(host: Block, fill: Block, run: Run, now: number): Shown | undefined {
    const shown = this.shown.get(fill)
    const isShown = (source: Shown['source'], stamp: number) => shown?.source === source && shown.stamp === stamp
    const loop = this.media.of(fill)?.loop
    if (loop) {
      const place = loop.placeAt(run.time)
      return isShown(loop, place) ? undefined : { source: loop, stamp: place, image: loop.imageOf(place) }
    }
    const reader = this.readerFor(host, fill, run, now)
    const frame = reader?.frameAt(run.time, run.goesOn)
    if (!frame && !shown) return this.sameMoment(fill, run)
    if (!reader || !frame || isShown(reader, frame.timestamp)) return undefined
    return { source: reader, stamp: frame.timestamp, image: shareImage(frame.image) }
  }

  /** A clip that was cut or copied goes on with the picture that was there, until it has its own. */
  private sameMoment(fill: Block, { time }: Run): Shown | undefined {
    for (const [other, { source, stamp, image }] of this.shown) {
      const age = Math.round(time * 1e6) - stamp
      if (fileOfMedium(other) === fileOfMedium(fill) && age >= 0 && age < longestFrame)
        return { source, stamp, image: shareImage(image) }
    }
    return undefined
  }

  private show(host: Block, fill: Block, next: Shown): void {
    this.shown.get(fill)?.image.delete()
    this.shown.set(fill, next)
    this.engine.screen.redraw(host)
  }

  private hide(fill: Block): void {
    this.shown.get(fill)?.image.delete()
    this.shown.delete(fill)
  }

  private readerFor(host: Block, fill: Block, { key }: Run, now: number): VideoReader | undefined {
    const { engine, media } = this
    const width = widthInPixels(engine, host, engine.zoomPerUnit)
    const track = media.of(fill, width)?.video
    if (!track) return undefined
    const uri = fileOfMedium(fill, width)
    const size = textureSize(track, width)
    const present = this.playing.get(key)
    if (present) present.neededAt = now
    if (present?.uri === uri && present.reader.size.width >= size.width) return present.reader
    present?.reader.close()
    const reader = openReader(engine, track, size, () => {
      if (reader.failure) media.fail(uri, reader.failure)
      this.refresh()
    })
    this.playing.set(key, { reader, uri, neededAt: now })
    return reader
  }

  private clear(): void {
    for (const { reader } of this.playing.values()) reader.close()
    this.playing.clear()
    for (const fill of [...this.shown.keys()]) this.hide(fill)
    this.refresh()
  }
}
