/** Pixels beyond the edges within which elements are drawn already, so that scrolling finds them there. */
const margin = 200

/** Milliseconds of rest after which elements that have left are let go: whoever scrolls or zooms often comes back to them. */
const patience = 1000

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

  constructor(private readonly scroller: Element) {
    const report = (entries: readonly IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting } of entries) {
        if (isIntersecting) this.listeners.get(target)?.(true)
        if (isIntersecting) this.left.delete(target)
        else this.left.add(target)
      }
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

  /** A guess for the first picture, before the browser has told. */
  expects({ left, width, top }: Place): boolean {
    const { scrollLeft, clientWidth, scrollTop, clientHeight } = this.scroller
    const isBeside = left > scrollLeft + clientWidth + margin || left + width < scrollLeft - margin
    return !isBeside && top < scrollTop + clientHeight + margin
  }

  watch(element: Element, onChange: (isInSight: boolean) => void): () => void {
    this.listeners.set(element, onChange)
    this.observer.observe(element)
    return () => {
      this.listeners.delete(element)
      this.observer.unobserve(element)
    }
  }

  private readonly forgetLeft = () => {
    for (const element of this.left) this.listeners.get(element)?.(false)
    this.left.clear()
  }

  dispose(): void {
    clearTimeout(this.timer)
    this.observer.disconnect()
    this.listeners.clear()
  }
}
