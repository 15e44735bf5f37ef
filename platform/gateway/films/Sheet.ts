import type { Size } from '../pictures'

/** A painted layer as pixels that can be laid over others quickly, frame after frame. */
export class Sheet {
  private readonly words: Uint32Array
  /** For each row, where it has something to show. */
  private readonly spans: readonly (readonly [from: number, to: number])[]

  constructor(
    private readonly pixels: Uint8Array,
    private readonly size: Size,
  ) {
    this.words = new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.byteLength / 4)
    this.spans = Array.from({ length: size.height }, (_, row) => this.spanOf(row))
  }

  /** Lays the sheet over a frame, its upper left corner at a whole pixel. */
  layOver(frame: Uint8Array, { width, height }: Size, left: number, top: number, opacity = 1): void {
    const words = new Uint32Array(frame.buffer, frame.byteOffset, frame.byteLength / 4)
    for (let y = Math.max(0, top); y < Math.min(height, top + this.size.height); y++) {
      const row = y - top
      const [from, to] = this.spans[row]!
      const shift = y * width + left
      const start = Math.max(from, -left)
      const end = Math.min(to, width - left)
      for (let x = start; x < end; x++) {
        const word = this.words[row * this.size.width + x]!
        const alpha = word >>> 24
        if (alpha === 255 && opacity === 1) words[shift + x] = word
        else if (alpha > 0) blend(frame, (shift + x) * 4, this.pixels, (row * this.size.width + x) * 4, opacity)
      }
    }
  }

  private spanOf(row: number): readonly [number, number] {
    const { width } = this.size
    const line = this.words.subarray(row * width, (row + 1) * width)
    const from = line.findIndex((word) => word >>> 24 > 0)
    return from < 0 ? [0, 0] : [from, line.findLastIndex((word) => word >>> 24 > 0) + 1]
  }
}

/** The sheet's colours have their own opacity in them already. */
function blend(frame: Uint8Array, at: number, pixels: Uint8Array, from: number, opacity: number): void {
  const rest = 1 - (pixels[from + 3]! / 255) * opacity
  for (let channel = 0; channel < 3; channel++)
    frame[at + channel] = pixels[from + channel]! * opacity + frame[at + channel]! * rest
}
