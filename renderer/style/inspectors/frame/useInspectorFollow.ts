import { clamp } from 'basics/numbers'
import { useStableCallback } from 'basics/react'
import { useLayoutEffect, useState } from 'react'

interface Place {
  readonly shown: boolean
  /** The inspector stands beside what is selected. */
  readonly follow: boolean
  /** Pixels that the panel's head covers. */
  readonly top: number
  /** Pixels to keep free below. */
  readonly bottom: number
}

const margin = 12

/**
 * Keeps the inspector beside the element that it edits, whatever is scrolled. Tells whether it would cover the classic view's bar
 * there. `changes`: whatever may move the element.
 */
export function useInspectorFollow(
  body: HTMLElement | null,
  scroller: HTMLElement | null,
  { shown, follow, top, bottom }: Place,
  changes: readonly unknown[],
): boolean {
  const [isBarAside, setBarAside] = useState(false)
  const place = useStableCallback(() => {
    const inspector = body?.querySelector<HTMLElement>('.style-inspector')
    if (!shown || !body || !inspector) return setBarAside(false)
    const lowest = top + margin
    const selected = follow ? body.querySelector('.sc .is-selected') : null
    const wanted = selected ? selected.getBoundingClientRect().top - body.getBoundingClientRect().top : lowest
    const highest = body.clientHeight - bottom - inspector.offsetHeight
    inspector.style.top = `${clamp(wanted, lowest, highest)}px`
    setBarAside(coversBar(body, inspector))
  })
  useLayoutEffect(place, [body, shown, follow, top, bottom, ...changes])
  useLayoutEffect(() => {
    const inspector = body?.querySelector('.style-inspector')
    if (!shown || !body || !inspector) return undefined
    const observer = new ResizeObserver(place)
    observer.observe(body)
    observer.observe(inspector)
    scroller?.addEventListener('scroll', place, { passive: true })
    window.addEventListener('resize', place)
    return () => {
      observer.disconnect()
      scroller?.removeEventListener('scroll', place)
      window.removeEventListener('resize', place)
    }
  }, [body, scroller, shown, place])
  return isBarAside
}

/** Whether the two would meet while the bar stands in the middle, so that its moving away doesn't change the answer. */
function coversBar(body: HTMLElement, inspector: HTMLElement): boolean {
  const bar = body.querySelector<HTMLElement>('.style-classic > .style-bar')
  if (!bar?.parentElement) return false
  const barBox = bar.getBoundingClientRect()
  const around = bar.parentElement.getBoundingClientRect()
  const box = inspector.getBoundingClientRect()
  const centredRight = around.left + (around.width + barBox.width) / 2
  return barBox.bottom > box.top && barBox.top < box.bottom && centredRight + margin > box.left
}
