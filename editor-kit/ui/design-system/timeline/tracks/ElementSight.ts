/** Pixels beyond the edges within which elements are drawn already, so that scrolling finds them there. */
const margin = 200

interface Place {
  readonly left: number
  readonly width: number
  readonly top: number
}

/** Knows which elements of a scrolling timeline can be seen, so that the others cost nothing. */
export class ElementSight {
  private readonly listeners = new Map<Element, (isInSight: boolean) => void>()
  private readonly observer: IntersectionObserver

  constructor(private readonly scroller: Element) {
    const report = (entries: readonly IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting } of entries) this.listeners.get(target)?.(isIntersecting)
    }
    this.observer = new IntersectionObserver(report, { root: scroller, rootMargin: `${margin}px` })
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

  dispose(): void {
    this.observer.disconnect()
    this.listeners.clear()
  }
}
