/** In pixels from the top left. */
export interface Part {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** Microseconds. */
export interface FrameTimes {
  readonly timestamp: number
  readonly duration: number
}

/** What web views make of a picture from the screen. Its brightness is 0.2126 R + 0.7152 G + 0.0722 B. */
const colorSpace = { primaries: 'bt709', transfer: 'iec61966-2-1', matrix: 'bt709', fullRange: true } as const

/**
 * A picture in the form that encoders work with: the brightness of each pixel, then a tint towards blue and one towards red for
 * each square of four. It takes a third of the memory of its colours, and the encoder has nothing left to convert. Both sides are
 * even.
 */
export class EncoderPicture {
  private readonly bytes: Uint8Array<ArrayBuffer>

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.bytes = new Uint8Array((width * height * 3) / 2)
  }

  toFrame(times: FrameTimes): VideoFrame {
    const { bytes, height: codedHeight, width: codedWidth } = this
    return new VideoFrame(bytes, { ...times, format: 'I420', codedWidth, codedHeight, colorSpace })
  }

  /** Takes over a part of whole squares. Its pixels are red, green, blue and opacity from the lowest byte on, the last row first. */
  draw(pixels: Uint32Array, part: Part): void {
    const { bytes, height, width } = this
    const tints = (width * height) / 4
    for (let y = 0; y < part.height; y += 2) {
      const upper = (part.height - 1 - y) * part.width
      const lower = upper - part.width
      const row = (part.y + y) * width + part.x
      const square = 4 * tints + ((part.y + y) * width) / 4 + part.x / 2
      for (let x = 0; x < part.width; x += 2) {
        const a = pixels[upper + x]!
        const b = pixels[upper + x + 1]!
        const c = pixels[lower + x]!
        const d = pixels[lower + x + 1]!
        bytes[row + x] = brightness(a)
        bytes[row + x + 1] = brightness(b)
        bytes[row + x + width] = brightness(c)
        bytes[row + x + width + 1] = brightness(d)
        const red = (a & 255) + (b & 255) + (c & 255) + (d & 255)
        const green = ((a >>> 8) & 255) + ((b >>> 8) & 255) + ((c >>> 8) & 255) + ((d >>> 8) & 255)
        const blue = ((a >>> 16) & 255) + ((b >>> 16) & 255) + ((c >>> 16) & 255) + ((d >>> 16) & 255)
        bytes[square + x / 2] = (gray - 1877 * red - 6315 * green + 8192 * blue) >> 16
        bytes[square + tints + x / 2] = (gray + 8192 * red - 7441 * green - 751 * blue) >> 16
      }
    }
  }
}

/** All weights are whole numbers, 65,536 times as large as they count. */
const brightness = (pixel: number): number =>
  (13_933 * (pixel & 255) + 46_871 * ((pixel >>> 8) & 255) + 4732 * ((pixel >>> 16) & 255) + 32_768) >>> 16

/** No tint: 128, with half of a step, so that results are rounded and the strongest tint is 255. */
const gray = 128 * 65_536 + 32_767
