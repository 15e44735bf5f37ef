import { clamp } from 'basics/numbers'

/** Pixels from the sides of a box within which it scrolls. */
const edge = 24
/** Pixels a frame at most: who holds further outside is in a hurry, but has to see where they are. */
const fastest = 20

/** Takes a box along while the pointer is held at one of its sides, or beyond. */
export class EdgeScroll {
  private frame: number | undefined
  /** Pixels a frame; 0 while the pointer is in the middle. */
  private pace = 0

  constructor(
    private readonly box: Element,
    private readonly onScroll: () => void,
  ) {}

  follow(pointerX: number): void {
    const { left, right } = this.box.getBoundingClientRect()
    const beyond = Math.min(0, pointerX - left - edge) + Math.max(0, pointerX - right + edge)
    this.pace = Math.round(clamp(beyond / 4, -fastest, fastest))
    if (this.pace !== 0) this.frame ??= requestAnimationFrame(this.step)
  }

  end(): void {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame)
    this.frame = undefined
  }

  private readonly step = () => {
    this.frame = undefined
    const before = this.box.scrollLeft
    this.box.scrollLeft += this.pace
    if (this.pace === 0 || this.box.scrollLeft === before) return
    this.onScroll()
    this.frame = requestAnimationFrame(this.step)
  }
}
