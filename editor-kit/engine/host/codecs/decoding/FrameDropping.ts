import { isSafari } from '../isSafari'

/** Decides which decoded frames the engine can no longer use. They are counted all the same, so that its count stays exact. */
export class FrameDropping {
  /** While a flush pushes out what nobody wants any more. */
  everything = false
  /** Safari delivers frames with times that can't be relied on, so there the frames are counted instead. */
  reorderWindow = 0
  private belowTimestamp = Number.NEGATIVE_INFINITY
  private target = 0

  constructor(private readonly countsFrames = isSafari()) {}

  /** The engine asks for a frame; only a flush gives up earlier ones. */
  request(presentationFrame: number, decodeChunk: number, timestamp: number): void {
    this.belowTimestamp = Math.min(this.belowTimestamp, timestamp)
    this.target = Math.max(this.countsFrames ? decodeChunk : presentationFrame, 0)
  }

  flush(dropFrames: boolean, timestamp: number): void {
    this.everything = dropFrames
    if (dropFrames) this.belowTimestamp = timestamp
  }

  drops(frame: { readonly timestamp: number; readonly index: number }): boolean {
    if (this.everything) return true
    return this.countsFrames
      ? frame.index < Math.max(0, this.target - this.reorderWindow)
      : frame.timestamp < this.belowTimestamp
  }
}
