/** Lists are drawn a little ahead of their scrolling. */
const rootMargin = '48px 0px'
/** The slot of a row that isn't laid out yet. */
const usualSlot = 24

interface Root {
  readonly observer: IntersectionObserver
  readonly targets: Set<Element>
}

/** Knows which elements are in sight of the scrolling area that they lie in. Those outside of any never are. */
export class VisibleTargets {
  /** With the widths of their slots, which are read when the browser has just laid them out. */
  private readonly visible = new Map<Element, number>()
  private readonly roots = new Map<Element, Root>()

  constructor(
    private readonly rootSelector: string,
    private readonly onChange: () => void,
  ) {}

  has(target: Element): boolean {
    return this.visible.has(target)
  }

  /** Of the first that has one. */
  slotWidth(targets: Iterable<Element>): number {
    return [...targets].map((target) => this.visible.get(target) ?? 0).find((width) => width > 0) ?? usualSlot
  }

  watch(target: Element): void {
    const scroller = target.closest(this.rootSelector)
    if (!scroller) return
    const root = this.roots.get(scroller) ?? this.openRoot(scroller)
    root.targets.add(target)
    root.observer.observe(target)
  }

  unwatch(target: Element): void {
    this.visible.delete(target)
    for (const [scroller, { observer, targets }] of this.roots) {
      if (!targets.delete(target)) continue
      observer.unobserve(target)
      if (targets.size > 0) continue
      observer.disconnect()
      this.roots.delete(scroller)
    }
  }

  dispose(): void {
    for (const { observer } of this.roots.values()) observer.disconnect()
    this.roots.clear()
    this.visible.clear()
  }

  private openRoot(scroller: Element): Root {
    const report = (entries: readonly IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting } of entries) {
        // A report may come after the last word on its target.
        if (isIntersecting && root.targets.has(target)) this.visible.set(target, target.parentElement?.clientWidth ?? 0)
        else this.visible.delete(target)
      }
      this.onChange()
    }
    // Pictures can wait, and there may be hundreds to look for in each frame that moves something.
    const setting: IntersectionObserverInit & { delay: number } = { root: scroller, rootMargin, delay: 100 }
    const root = {
      observer: new IntersectionObserver(report, setting),
      targets: new Set<Element>(),
    }
    this.roots.set(scroller, root)
    return root
  }
}
