import { useLayoutEffect, useState } from 'react'
import type { NotesSection } from 'renderer/bridge'
import { sectionElementId } from '../../document'
import { useActiveSection } from '../classic/useActiveSection'

/** Before it is measured. */
const usualTop = 53
/** A section shows below the bar that stays at the top. */
const barHeight = 76

/** The panel's sheet, which scrolls under its header. The elements are given to the three `set…` as they come. */
export function usePanelScroll(isClassic: boolean) {
  const [head, setHead] = useState<HTMLElement | null>(null)
  const [body, setBody] = useState<HTMLElement | null>(null)
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  const top = useHeight(head) ?? usualTop
  const sectionInView = useActiveSection(scroller, isClassic, top)

  const scrollTo = (section: NotesSection | null) => {
    const element = section && scroller?.querySelector(`#${sectionElementId(section)}`)
    if (!scroller || !element) return
    const distance = element.getBoundingClientRect().top - scroller.getBoundingClientRect().top
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
    scroller.scrollTo({ top: scroller.scrollTop + distance - top - barHeight, behavior: isCalm ? 'auto' : 'smooth' })
  }
  return { setHead, setBody, setScroller, body, scroller, top, sectionInView, scrollTo }
}

function useHeight(element: HTMLElement | null): number | undefined {
  const [height, setHeight] = useState<number>()
  useLayoutEffect(() => {
    if (!element) return undefined
    const observer = new ResizeObserver(() => setHeight(element.offsetHeight))
    setHeight(element.offsetHeight)
    observer.observe(element)
    return () => observer.disconnect()
  }, [element])
  return height
}
