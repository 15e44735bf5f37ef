import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import type { PictureLoop } from './Medium'
import { shareImage } from './shareImage'

/** One picture of a loop, as its file tells them: some build on the one before. */
export interface LoopFrames extends Size {
  /** Seconds. */
  readonly durations: readonly number[]
  /** Goes on to a picture; each but the first is asked for after the one before it. */
  draw(index: number): Image
  delete(): void
}

interface Shown {
  readonly place: number
  readonly image: Image
}

/** Plays pictures that can only be drawn one after the other at any time, going back to the first one where it must. */
export class PlayedFrames implements PictureLoop {
  readonly duration: number
  private readonly ends: readonly number[]
  private shown: Shown | undefined

  constructor(private readonly frames: LoopFrames) {
    let end = 0
    this.ends = frames.durations.map((duration) => {
      end += duration
      return end
    })
    this.duration = end
  }

  get size(): Size {
    return { width: this.frames.width, height: this.frames.height }
  }

  placeAt(time: number): number {
    const place = this.ends.findIndex((end) => time < end)
    return place < 0 ? this.ends.length - 1 : place
  }

  imageOf(place: number): Image {
    if (this.shown && this.shown.place > place) this.forget()
    let shown = this.shown ?? this.draw(0)
    while (shown.place < place) shown = this.draw(shown.place + 1)
    return shareImage(shown.image)
  }

  delete(): void {
    this.forget()
    this.frames.delete()
  }

  private draw(place: number): Shown {
    const image = this.frames.draw(place)
    this.forget()
    this.shown = { place, image }
    return this.shown
  }

  private forget(): void {
    this.shown?.image.delete()
    this.shown = undefined
  }
}

/** A GIF or an animated WebP; nothing for a picture that stands still. */
export function openAnimatedImage(kit: CanvasKit, bytes: Uint8Array): LoopFrames | undefined {
  const animated = kit.MakeAnimatedImageFromEncoded(bytes)
  if (!animated || animated.getFrameCount() < 2) {
    animated?.delete()
    return undefined
  }
  const durations: number[] = []
  for (let index = 0; index < animated.getFrameCount(); index++) {
    durations.push(secondsOf(animated.currentFrameDuration()))
    animated.decodeNextFrame()
  }
  return {
    durations,
    width: animated.width(),
    height: animated.height(),
    draw(index) {
      if (index === 0) animated.reset()
      else animated.decodeNextFrame()
      const image = animated.makeImageAtCurrentFrame()
      if (!image) throw new Failure('The picture cannot be shown: its file is damaged.')
      return image
    },
    delete: () => animated.delete(),
  }
}

/** Every viewer gives pictures that name no time, or hardly any, a tenth of a second. */
export const secondsOf = (milliseconds: number): number => (milliseconds > 10 ? milliseconds / 1000 : 0.1)
