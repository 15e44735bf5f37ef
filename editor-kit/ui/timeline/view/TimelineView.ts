import { makeAutoObservable, observableRef } from 'mobx'
import { createContext, useContext } from 'react'
import type { TimelineMetrics } from './useTimelineMetrics'
import { isZoomLevel } from './zoom/zoomLevels'

/** How a timeline is looked at: what reads the scale here is drawn again with it, and nothing else. */
export class TimelineView {
  zoomLevel = 1

  scrollContainer: HTMLElement | null = null

  constructor(public metrics: TimelineMetrics) {
    makeAutoObservable(this, { metrics: observableRef, scrollContainer: observableRef }, { autoBind: true })
  }

  /** Pixels a second. */
  get pixelRatio(): number {
    return this.metrics.basePixelRatio * this.zoomLevel
  }

  setMetrics(metrics: TimelineMetrics): void {
    this.metrics = metrics
  }

  setScrollContainer(element: HTMLElement | null): void {
    this.scrollContainer = element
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
