import type { Size } from '../paintLayers'

export type Channels = [red: number, green: number, blue: number]
export const channels = [0, 1, 2] as const

/** Writes the new colour of a pixel. */
export type Repaint = (x: number, y: number, color: Channels) => void

/** A way to draw a picture anew. It works in units of the picture, so that large and small ones look alike. */
export type Look = (source: Raster) => Repaint

/** The pixels of a picture, which may be asked beyond its edges too. */
export class Raster {
  constructor(
    readonly pixels: Uint8Array,
    readonly size: Size,
  ) {}

  read(x: number, y: number, color: Channels): void {
    const at = this.indexOf(x, y)
    color[0] = this.pixels[at]!
    color[1] = this.pixels[at + 1]!
    color[2] = this.pixels[at + 2]!
  }

  /** From 0 to 255. */
  brightness(x: number, y: number): number {
    const at = this.indexOf(x, y)
    return brightnessOf(this.pixels[at]!, this.pixels[at + 1]!, this.pixels[at + 2]!)
  }

  /** How much the brightness changes here: the outlines of things. */
  outline(x: number, y: number, reach: number): number {
    return (
      Math.abs(this.brightness(x + reach, y) - this.brightness(x - reach, y)) +
      Math.abs(this.brightness(x, y + reach) - this.brightness(x, y - reach))
    )
  }

  private indexOf(x: number, y: number): number {
    const { width, height } = this.size
    const column = Math.min(width - 1, Math.max(0, Math.round(x)))
    return (Math.min(height - 1, Math.max(0, Math.round(y))) * width + column) * 4
  }
}

export const brightnessOf = (red: number, green: number, blue: number): number =>
  0.299 * red + 0.587 * green + 0.114 * blue
