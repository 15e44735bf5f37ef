import { makeAutoObservable, observableRef, observableStruct } from 'mobx'
import { createContext, useContext } from 'react'
import type { TimelineMetrics } from './useTimelineMetrics'
import { isZoomLevel } from './zoom/zoomLevels'

/** How a timeline is looked at: what reads the scale here is drawn again with it, and nothing else. */
export class TimelineView {
  zoomLevel = 1
  /** What is drawn still has its former scale, and is only seen at the new one. */
  isStretched = false
  scrollContainer: HTMLElement | null = null
  /**
   * From where to where the content is seen, in pixels, with as much again on both sides. It changes by half a view at once, so that
   * scrolling seldom draws anything.
   */
  seen: readonly [from: number, to: number] = [0, 4000]

  constructor(public metrics: TimelineMetrics) {
    makeAutoObservable(
      this,
      { metrics: observableRef, scrollContainer: observableRef, seen: observableStruct, follow: false },
      { autoBind: true },
    )
    this.follow = this.follow.bind(this)
  }

  /** Pixels a second. */
  get pixelRatio(): number {
    return this.metrics.basePixelRatio * this.zoomLevel
  }

  setMetrics(metrics: TimelineMetrics): void {
    this.metrics = metrics
  }

  /** For the reference to the scrolling box. */
  follow(element: HTMLElement | null): (() => void) | undefined {
    if (!element) return undefined
    let width = element.clientWidth
    const look = () => this.setSeen(element.scrollLeft, Math.max(1, Math.ceil(width / 2)))
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new ResizeObserver((reports) => {
      for (const { contentRect } of reports) width = contentRect.width
      clearTimeout(timer)
      // Not within the report, since what is drawn then may change sizes again.
      timer = setTimeout(look)
    })
    observer.observe(element)
    element.addEventListener('scroll', look, { passive: true })
    this.setScrollContainer(element)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
      element.removeEventListener('scroll', look)
      this.setScrollContainer(null)
    }
  }

  private setScrollContainer(element: HTMLElement | null): void {
    this.scrollContainer = element
  }

  private setSeen(scrollLeft: number, step: number): void {
    const first = Math.floor(scrollLeft / step)
    this.seen = [(first - 2) * step, (first + 5) * step]
  }

  setStretched(isStretched: boolean): void {
    this.isStretched = isStretched
  }

  setZoomLevel(level: number): void {
    if (isZoomLevel(level)) this.zoomLevel = level
  }
}

export const TimelineViewContext = createContext<TimelineView | undefined>(undefined)

export function useTimelineView(): TimelineView {
  const view = useContext(TimelineViewContext)
  if (!view) throw new Error('Clips stand only within a timeline')
  return view
}
