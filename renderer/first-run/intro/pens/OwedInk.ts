import { clamp } from 'basics/numbers'
import { distance } from '../curves'
import { blockSize, type PictureDemand } from './readDemand'

const cellSize = 4
/** Below this a pixel can't be overdrawn, and nothing outside the picture is worth more. */
const floor = -0.3

/**
 * The ink that the picture still owes. Pens look ahead in it many times for every stroke that they draw, so whatever they ask
 * for is kept up to date with each stroke: a softened picture, coarse cells and the total.
 */
export class OwedInk {
  readonly width: number
  readonly height: number
  /** All the ink that the picture wanted, at least 1. */
  reference = 1
  private readonly owed: Float32Array
  /** Each pixel with a share of its four neighbours. Spare rows above and below take what the outermost ones pass on. */
  private readonly soft: Float32Array
  private readonly cells: Float32Array
  private readonly cellsPerRow: number
  private total = 0

  private constructor(width: number, height: number) {
    this.width = width
    this.height = height
    this.owed = new Float32Array(width * height)
    this.soft = new Float32Array(width * (height + 2))
    this.cellsPerRow = Math.ceil(width / cellSize)
    this.cells = new Float32Array(this.cellsPerRow * Math.ceil(height / cellSize))
  }

  /** Takes in what a picture wants. Gives way after each few rows. */
  static *of({ width, height, demand }: PictureDemand): Generator<void, OwedInk> {
    const ink = new OwedInk(width, height)
    const rows = Math.ceil(blockSize / width)
    for (let y = 0, i = 0; y < height; y++) {
      for (let x = 0; x < width; x++, i++) if (demand[i]! > 0) ink.change(x, y, demand[i]!)
      if (y % rows === 0) yield
    }
    ink.reference = Math.max(ink.total, 1)
    return ink
  }

  /** 0 for the empty paper, 1 when nothing is owed any more. */
  get progress(): number {
    return clamp(1 - this.total / this.reference, 0, 1)
  }

  /** Whether a pixel and its four neighbours lie in the picture. */
  isInside(x: number, y: number): boolean {
    return x >= 1 && y >= 1 && x < this.width - 1 && y < this.height - 1
  }

  /** The ink owed right there. */
  fine(x: number, y: number): number {
    return this.isInside(x, y) ? this.soft[(Math.floor(y) + 1) * this.width + Math.floor(x)]! : floor
  }

  /** The ink owed thereabouts. */
  coarse(x: number, y: number): number {
    if (!(x >= 0 && y >= 0 && x < this.width && y < this.height)) return floor
    return this.cells[(y >> 2) * this.cellsPerRow + (x >> 2)]!
  }

  /** Between what is owed thereabouts and right there. */
  ahead(x: number, y: number, fineShare: number): number {
    const coarse = this.coarse(x, y)
    return coarse + (this.fine(x, y) - coarse) * fineShare
  }

  pay(x: number, y: number, amount: number): void {
    if (!(x >= 0 && y >= 0 && x < this.width && y < this.height)) return
    const [column, row] = [Math.floor(x), Math.floor(y)]
    this.change(column, row, Math.max(floor - this.owed[row * this.width + column]!, -amount))
  }

  payAlong(x0: number, y0: number, x1: number, y1: number, amountPerPixel: number): void {
    const length = distance(x0, y0, x1, y1)
    const steps = Math.max(1, Math.ceil(length))
    const amount = (amountPerPixel * length) / steps
    for (let step = 0; step < steps; step++) {
      const t = (step + 0.5) / steps
      this.pay(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t, amount)
    }
  }

  private change(column: number, row: number, by: number) {
    const { width, owed, soft } = this
    const i = row * width + column
    const before = owed[i]!
    const after = before + by
    owed[i] = after
    this.total += Math.max(0, after) - Math.max(0, before)
    this.cells[(row >> 2) * this.cellsPerRow + (column >> 2)]! += by / 16
    const at = i + width
    const share = by / 6
    soft[at]! += 2 * share
    soft[at - 1]! += share
    soft[at + 1]! += share
    soft[at - width]! += share
    soft[at + width]! += share
  }
}
