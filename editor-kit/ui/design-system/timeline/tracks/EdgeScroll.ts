/** Pixels from the sides of a box within which it scrolls. */
const edge = 24
/** Pixels a frame at most: who holds further outside is in a hurry, but has to see where they are. */
const fastest = 20

/** Takes a box along while the pointer is held at one of its sides, or beyond. */
export class EdgeScroll {
  private frame: number | undefined
  private pointerX = 0

  constructor(
    private readonly box: Element,
    private readonly onScroll: () => void,
  ) {}

  follow(pointerX: number): void {
    this.pointerX = pointerX
    this.frame ??= requestAnimationFrame(this.step)
  }

  end(): void {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame)
    this.frame = undefined
  }

  private readonly step = () => {
    this.frame = undefined
    const { box, pointerX } = this
    const { left, right } = box.getBoundingClientRect()
    const beyond = Math.min(0, pointerX - left - edge) + Math.max(0, pointerX - right + edge)
    const before = box.scrollLeft
    box.scrollLeft += Math.round(Math.max(-fastest, Math.min(beyond / 4, fastest)))
    if (box.scrollLeft === before) return
    this.onScroll()
    this.follow(pointerX)
  }
}
