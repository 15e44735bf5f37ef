import { AlphaMerger } from './AlphaMerger'

type Picture = HTMLCanvasElement | OffscreenCanvas

/** What has come so far for a time at which both a colour and an alpha frame are expected. */
interface Pair {
  main?: { readonly frame: VideoFrame; readonly present: Present }
  alpha?: VideoFrame
  /** The colour frame was dropped, so its alpha frame isn't wanted either. */
  dropped?: true
}

/** Shows a colour frame and closes it: with the merged picture, or as dropped when there is none. */
export type Present = (frame: VideoFrame, merged: Picture | undefined) => void

/**
 * The second stream of a transparent video. Both streams deliver frames in their own time; those of one timestamp are put
 * together whichever comes first.
 */
export class AlphaState {
  private readonly decoder: VideoDecoder
  private readonly pairs = new Map<number, Pair>()
  private merger: AlphaMerger | undefined
  private failed = false

  /** Throws when the stream can't be decoded. */
  constructor(config: VideoDecoderConfig) {
    this.decoder = new VideoDecoder({
      output: (frame) => this.receiveAlpha(frame),
      error: (error) => {
        this.failed = true
        console.error('Alpha decoder error:', error)
        this.releaseAll()
      },
    })
    this.decoder.configure(config)
  }

  /** To be called before either frame can come. */
  expect(timestamp: number): void {
    if (!this.pairs.has(timestamp)) this.pairs.set(timestamp, {})
  }

  /** Without its alpha, the colour frame of that time is shown as it is. */
  decode(chunk: EncodedVideoChunk): void {
    if (this.failed || this.decoder.state === 'closed') {
      this.cancel(chunk.timestamp)
      return
    }
    try {
      this.decoder.decode(chunk)
    } catch (error) {
      console.error('Alpha decode error:', error)
      this.cancel(chunk.timestamp)
    }
  }

  /** Until then, colour frames may still wait for theirs. */
  flush(): Promise<void> {
    return this.decoder.flush()
  }

  cancel(timestamp: number): void {
    this.closeFrames(timestamp)
    this.pairs.delete(timestamp)
  }

  /** Takes the colour frame when it has an alpha frame to wait for. */
  receiveMain(frame: VideoFrame, present: Present): boolean {
    const timestamp = frame.timestamp ?? 0
    const pair = this.pairs.get(timestamp)
    if (!pair) return false
    pair.main = { frame, present }
    this.presentPair(timestamp, pair)
    return true
  }

  dropMain(timestamp: number): void {
    const pair = this.pairs.get(timestamp)
    if (!pair) return
    if (pair.alpha) this.cancel(timestamp)
    else {
      pair.main?.frame.close()
      this.pairs.set(timestamp, { dropped: true })
    }
  }

  dispose(): void {
    if (this.decoder.state !== 'closed') this.decoder.close()
    for (const timestamp of this.pairs.keys()) this.closeFrames(timestamp)
    this.pairs.clear()
    this.merger?.dispose()
    this.merger = undefined
  }

  /** No more alpha frames come, and the colour decoder needs those that wait for them: it has only a few. */
  private releaseAll(): void {
    const pairs = [...this.pairs.values()]
    this.pairs.clear()
    for (const { alpha, main } of pairs) {
      alpha?.close()
      main?.present(main.frame, undefined)
    }
  }

  private receiveAlpha(frame: VideoFrame): void {
    const timestamp = frame.timestamp ?? 0
    const pair = this.pairs.get(timestamp)
    if (!pair || pair.dropped) {
      frame.close()
      this.pairs.delete(timestamp)
      return
    }
    pair.alpha = frame
    this.presentPair(timestamp, pair)
  }

  private presentPair(timestamp: number, { main, alpha }: Pair): void {
    if (!main || !alpha) return
    this.pairs.delete(timestamp)
    try {
      main.present(main.frame, this.merge(main.frame, alpha))
    } finally {
      alpha.close()
    }
  }

  private merge(main: VideoFrame, alpha: VideoFrame): Picture | undefined {
    try {
      const { displayWidth: width, displayHeight: height } = main
      if (this.merger?.width !== width || this.merger.height !== height) {
        this.merger?.dispose()
        this.merger = undefined
        this.merger = new AlphaMerger(width, height)
      }
      return this.merger.merge(main, alpha)
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  private closeFrames(timestamp: number): void {
    const pair = this.pairs.get(timestamp)
    pair?.main?.frame.close()
    pair?.alpha?.close()
  }
}
