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

interface Watched {
  readonly onChange: (isInSight: boolean) => void
  isInSight: boolean
  /** What was told last. */
  told?: boolean
}

/** Knows which elements of a scrolling timeline can be seen, so that the others cost nothing. */
export class ElementSight {
  private readonly watched = new Map<Element, Watched>()
  private readonly observer: IntersectionObserver
  private timer: ReturnType<typeof setTimeout> | undefined
  /** In the order of their turns. */
  private readonly waiting = new Set<Element>()
  private frame: number | undefined
  private drawnInFrame = 0

  constructor(private readonly scroller: Element) {
    const report = (entries: readonly IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting } of entries) {
        const watched = this.watched.get(target)
        if (watched) watched.isInSight = isIntersecting
        if (isIntersecting) this.waiting.add(target)
      }
      this.awaitTurn()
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
    this.awaitTurn()
    return this.drawnInFrame++ < atOnce
  }

  watch(element: Element, onChange: (isInSight: boolean) => void): () => void {
    this.watched.set(element, { onChange, isInSight: false })
    this.observer.observe(element)
    return () => {
      this.watched.delete(element)
      this.waiting.delete(element)
      this.observer.unobserve(element)
    }
  }

  private readonly forgetLeft = () => {
    for (const [element, { isInSight }] of this.watched) if (!isInSight) this.waiting.add(element)
    this.awaitTurn()
  }

  private awaitTurn(): void {
    this.frame ??= requestAnimationFrame(this.takeTurn)
  }

  private readonly takeTurn = () => {
    this.frame = undefined
    this.drawnInFrame = 0
    for (const element of this.waiting) {
      if (this.drawnInFrame === atOnce) return this.awaitTurn()
      this.waiting.delete(element)
      const watched = this.watched.get(element)
      if (!watched || watched.told === watched.isInSight) continue
      this.drawnInFrame++
      watched.told = watched.isInSight
      watched.onChange(watched.isInSight)
    }
  }

  dispose(): void {
    clearTimeout(this.timer)
    if (this.frame !== undefined) cancelAnimationFrame(this.frame)
    this.observer.disconnect()
    this.watched.clear()
  }
}
