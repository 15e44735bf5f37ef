import { type RefCallback, useCallback } from 'react'
import { revealFocused } from './revealFocused'
import './ScrollFade.module.css'

type ScrollAxis = 'block' | 'inline'

/** Marks the edges behind which content lies hidden; the style sheet fades them. */
export function setScrollFadeEdges(element: HTMLElement, axis: ScrollAxis): void {
  const [position, visible, whole] =
    axis === 'block'
      ? [element.scrollTop, element.clientHeight, element.scrollHeight]
      : [Math.abs(element.scrollLeft), element.clientWidth, element.scrollWidth]
  element.toggleAttribute('data-ozm-scroll-fade-start', position > 1)
  element.toggleAttribute('data-ozm-scroll-fade-end', position + visible < whole - 1)
}

/** A reference for an element that scrolls, whose edges fade out while more lies behind them. */
export function useScrollFadeMarkers(axis: ScrollAxis = 'block'): RefCallback<HTMLElement> {
  return useCallback((element) => (element ? keepMarked(element, axis) : undefined), [axis])
}

function keepMarked(element: HTMLElement, axis: ScrollAxis): () => void {
  const mark = () => setScrollFadeEdges(element, axis)
  let known: number | undefined
  const measure = () => {
    const scrollbar = element.offsetWidth - element.clientWidth
    mark()
    // All that is inside takes this over, so it is written last and only where it is another one.
    if (axis !== 'block' || scrollbar === known) return
    known = scrollbar
    element.style.setProperty('--ozm_internal-scroll-fade-scrollbar', `${scrollbar}px`)
  }
  // It reports at once, when the browser has arranged the page anyway.
  const sizes = new ResizeObserver(measure)
  const observeContent = () => {
    sizes.disconnect()
    for (const observed of [element, ...element.children]) sizes.observe(observed)
  }
  const content = new MutationObserver(observeContent)
  element.dataset.ozmScrollFade = axis
  content.observe(element, { childList: true })
  element.addEventListener('scroll', mark, { passive: true })
  if (axis === 'inline') element.addEventListener('focusin', revealFocused)
  observeContent()
  return () => {
    sizes.disconnect()
    content.disconnect()
    element.removeEventListener('scroll', mark)
    element.removeEventListener('focusin', revealFocused)
  }
}
