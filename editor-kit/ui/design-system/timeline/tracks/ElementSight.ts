/** Pixels beyond the edges within which elements are drawn already, so that scrolling finds them there. */
const margin = 200

/** Milliseconds of rest after which elements that have left are let go: whoever scrolls or zooms often comes back to them. */
const patience = 1000

/** Elements that are drawn in one frame, since hundreds would hold it up. */
const atOnce = 40

interface Place {
  readonly left: number
  readonly width: number
  readonly top: number
}

/** Knows which elements of a scrolling timeline can be seen, so that the others cost nothing. */
export class ElementSight {
  private readonly listeners = new Map<Element, (isInSight: boolean) => void>()
  private readonly observer: IntersectionObserver
  private readonly left = new Set<Element>()
  private timer: ReturnType<typeof setTimeout> | undefined
  /** What their listeners are to hear, in turns. */
  private readonly news = new Map<Element, boolean>()
  private frame: number | undefined
  private drawnInFrame = 0

  constructor(private readonly scroller: Element) {
    const report = (entries: readonly IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting } of entries) {
        if (isIntersecting) {
          this.left.delete(target)
          this.news.set(target, true)
        } else {
          this.left.add(target)
          this.news.delete(target)
        }
      }
      this.startTurns()
      clearTimeout(this.timer)
      this.timer = setTimeout(this.forgetLeft, patience)
    }
    // For hundreds of elements, looking in each frame that moves something would take too long.
    const setting: IntersectionObserverInit & { delay: number } = {
      root: scroller,
      rootMargin: `${margin}px`,
      delay: 100,
    }
    this.observer = new IntersectionObserver(report, setting)
  }

  /** Whether an element is to be drawn with the first picture, before the browser has told where it is. */
  expects({ left, width, top }: Place): boolean {
    const { scrollLeft, clientWidth, scrollTop, clientHeight } = this.scroller
    const isBeside = left > scrollLeft + clientWidth + margin || left + width < scrollLeft - margin
    if (isBeside || top > scrollTop + clientHeight + margin) return false
    this.startTurns()
    return ++this.drawnInFrame <= atOnce
  }

  watch(element: Element, onChange: (isInSight: boolean) => void): () => void {
    this.listeners.set(element, onChange)
    this.observer.observe(element)
    return () => {
      this.listeners.delete(element)
      this.left.delete(element)
      this.news.delete(element)
      this.observer.unobserve(element)
    }
  }

  private readonly forgetLeft = () => {
    for (const element of this.left) this.news.set(element, false)
    this.left.clear()
    this.startTurns()
  }

  private startTurns(): void {
    this.frame ??= requestAnimationFrame(this.takeTurn)
  }

  private readonly takeTurn = () => {
    this.frame = undefined
    this.drawnInFrame = 0
    for (const [element, isInSight] of this.news) {
      if (++this.drawnInFrame > atOnce) return this.startTurns()
      this.news.delete(element)
      this.listeners.get(element)?.(isInSight)
    }
  }

  dispose(): void {
    clearTimeout(this.timer)
    if (this.frame !== undefined) cancelAnimationFrame(this.frame)
    this.observer.disconnect()
    this.listeners.clear()
  }
}
