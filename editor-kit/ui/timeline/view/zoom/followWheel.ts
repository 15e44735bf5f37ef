import { flushSync } from 'react-dom'
import type { TimelineView } from '../TimelineView'
import { zoomByWheel } from './zoomLevels'

/** Milliseconds without a turn of the wheel after which the timeline is drawn at its new scale. */
const rest = 150
/** A picture stretched further than this would look odd. */
const furthestStretch = 1.5
/** Pixels that a pointer may shake while its wheel turns. */
const shaking = 4

/**
 * Zooms by the wheel around the pointer. Between two drawings the picture that there is gets stretched, since hundreds of clips can't
 * be laid out for each turn.
 */
export function followWheel(scroller: HTMLElement, view: TimelineView, hasPage: () => boolean): () => void {
  let next: { readonly level: number; readonly scrollX: number; readonly turnedAt: WheelEvent } | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const content = () => scroller.firstElementChild as HTMLElement | null

  const draw = () => {
    clearTimeout(timer)
    if (!next) return
    const { level, scrollX } = next
    next = undefined
    Object.assign(content()?.style ?? {}, { transform: '', transformOrigin: '' })
    // The content has to be as wide as it will be before it can be scrolled there.
    flushSync(() => {
      view.setStretched(false)
      view.setZoomLevel(level)
    })
    scroller.scrollLeft = scrollX
  }
  const turn = (event: WheelEvent) => {
    if (!event.ctrlKey && !event.metaKey) return
    event.preventDefault()
    event.stopPropagation()
    const element = content()
    if (!element || !hasPage()) return
    const { zeroPointOffset } = view.metrics
    const turned = zoomByWheel({
      ...(next ?? { level: view.zoomLevel, scrollX: scroller.scrollLeft }),
      deltaY: event.deltaY,
      pointerX: event.clientX - scroller.getBoundingClientRect().left,
      zeroPointOffset,
    })
    if (!turned) return
    next = { ...turned, turnedAt: event }
    const stretch = turned.level / view.zoomLevel
    Object.assign(element.style, {
      transform: `translateX(${scroller.scrollLeft - turned.scrollX}px) scaleX(${stretch})`,
      transformOrigin: `${zeroPointOffset}px 0`,
    })
    view.setStretched(true)
    clearTimeout(timer)
    if (Math.max(stretch, 1 / stretch) > furthestStretch) draw()
    else timer = setTimeout(draw, rest)
  }
  /** The stretched picture lies over the whole window, and would take the press of whoever goes on elsewhere. */
  const goOn = ({ clientX, clientY }: PointerEvent) => {
    if (next && Math.hypot(clientX - next.turnedAt.clientX, clientY - next.turnedAt.clientY) > shaking) draw()
  }
  scroller.addEventListener('wheel', turn, { passive: false })
  scroller.addEventListener('pointermove', goOn)
  return () => {
    clearTimeout(timer)
    view.setStretched(false)
    scroller.removeEventListener('wheel', turn)
    scroller.removeEventListener('pointermove', goOn)
  }
}
