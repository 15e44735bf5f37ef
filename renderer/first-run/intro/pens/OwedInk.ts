import { clamp } from '../curves'
import type { PictureDemand } from './readDemand'

const cellSize = 4
/** Below this a pixel can't be overdrawn, and nothing outside the picture is worth more. */
const floor = -0.3

/**
 * The ink that the picture still owes. Pens look ahead in it and use it up. Beside the pixels it keeps coarse cells and a
 * total, both up to date after every stroke, so that each look costs the same however large the picture is.
 */
export class OwedInk {
  readonly width: number
  readonly height: number
  private readonly owed: Float32Array
  private readonly cells: Float32Array
  private readonly cellsPerRow: number
  private readonly start: number
  private total = 0

  constructor({ width, height, demand }: PictureDemand) {
    this.width = width
    this.height = height
    this.owed = demand.slice()
    this.cellsPerRow = Math.ceil(width / cellSize)
    this.cells = new Float32Array(this.cellsPerRow * Math.ceil(height / cellSize))
    for (let y = 0, i = 0; y < height; y++) {
      const row = (y >> 2) * this.cellsPerRow
      for (let x = 0; x < width; x++, i++) {
        this.cells[row + (x >> 2)] += demand[i] / 16
        this.total += demand[i]
      }
    }
    this.start = Math.max(this.total, 1)
  }

  /** All the ink that the picture wanted, at least 1. */
  get reference(): number {
    return this.start
  }

  /** 0 for the empty paper, 1 when nothing is owed any more. */
  get progress(): number {
    return clamp(1 - this.total / this.start, 0, 1)
  }

  /** Whether a pixel and its four neighbours lie in the picture. */
  isInside(x: number, y: number): boolean {
    return x >= 1 && y >= 1 && x < this.width - 1 && y < this.height - 1
  }

  /** The ink owed right there. */
  fine(x: number, y: number): number {
    const { owed, width } = this
    if (!(x >= 1 && y >= 1 && x < width - 1 && y < this.height - 1)) return floor
    const i = Math.floor(y) * width + Math.floor(x)
    return (2 * owed[i] + owed[i - 1] + owed[i + 1] + owed[i - width] + owed[i + width]) / 6
  }

  /** The ink owed thereabouts. */
  coarse(x: number, y: number): number {
    if (!(x >= 0 && y >= 0 && x < this.width && y < this.height)) return floor
    return this.cells[(y >> 2) * this.cellsPerRow + (x >> 2)]
  }

  /** Between what is owed thereabouts and right there. */
  ahead(x: number, y: number, fineShare: number): number {
    const coarse = this.coarse(x, y)
    return coarse + (this.fine(x, y) - coarse) * fineShare
  }

  pay(x: number, y: number, amount: number): void {
    if (!(x >= 0 && y >= 0 && x < this.width && y < this.height)) return
    const column = Math.floor(x)
    const row = Math.floor(y)
    const i = row * this.width + column
    const before = this.owed[i]
    const after = Math.max(floor, before - amount)
    this.owed[i] = after
    this.cells[(row >> 2) * this.cellsPerRow + (column >> 2)] += (after - before) / 16
    this.total += Math.max(0, after) - Math.max(0, before)
  }

  payAlong(x0: number, y0: number, x1: number, y1: number, amountPerPixel: number): void {
    const length = Math.hypot(x1 - x0, y1 - y0)
    const steps = Math.max(1, Math.ceil(length))
    const amount = (amountPerPixel * length) / steps
    for (let step = 0; step < steps; step++) {
      const t = (step + 0.5) / steps
      this.pay(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t, amount)
    }
  }
}
