import { makeAutoObservable } from 'mobx'

/** How high the person wants the timeline: as its rows need, as high as it was pulled, or not at all. */
export class TimelineHeight {
  isCollapsed = false
  /** Pixels; without them it grows with its rows. */
  manual: number | undefined

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  expand(): void {
    this.isCollapsed = false
  }

  collapse(): void {
    this.isCollapsed = true
  }

  toggle(): void {
    this.isCollapsed = !this.isCollapsed
  }

  setManual(height: number | undefined): void {
    this.manual = height
  }
}
