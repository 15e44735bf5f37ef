/** Lists are drawn a little ahead of their scrolling. */
const rootMargin = '48px 0px'

interface Root {
  readonly observer: IntersectionObserver
  readonly targets: Set<Element>
}

/** Knows which elements are in sight of the scrolling area that they lie in. Those outside of any never are. */
export class VisibleTargets {
  private readonly visible = new Set<Element>()
  private readonly roots = new Map<Element, Root>()

  constructor(
    private readonly rootSelector: string,
    private readonly onChange: () => void,
  ) {}

  has(target: Element): boolean {
    return this.visible.has(target)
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
        if (isIntersecting && root.targets.has(target)) this.visible.add(target)
        else this.visible.delete(target)
      }
      this.onChange()
    }
    const root = {
      observer: new IntersectionObserver(report, { root: scroller, rootMargin }),
      targets: new Set<Element>(),
    }
    this.roots.set(scroller, root)
    return root
  }
}
