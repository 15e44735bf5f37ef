const air = 16

/** Scrolls the sheet to the first of `elements`, unless one of them can be seen. */
export function bringIntoSight(elements: readonly Element[], behavior: ScrollBehavior): void {
  const [first] = elements
  const scroller = first?.closest('.style-canvas-scroll')
  if (!first || !scroller) return
  const { top, bottom } = scroller.getBoundingClientRect()
  const head = top + (Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--sp-top')) || 0)
  const boxes = elements.map((element) => element.getBoundingClientRect())
  if (boxes.some((box) => box.bottom > head && box.top < bottom)) return
  scroller.scrollTo({ top: Math.max(0, scroller.scrollTop + first.getBoundingClientRect().top - head - air), behavior })
}
