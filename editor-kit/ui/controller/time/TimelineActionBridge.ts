/*
 * Passes actions on to the timeline's handlers and holds them back while there are none. The
 * execute methods share one path: reach returns the handlers at once or waits until they are set,
 * cleared or the patience runs out. Each editor object has one bridge, so the side that sets
 * handlers and the side that runs actions meet by asking for the same editor.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** What a timeline does when it is asked to while it is shown. */
export interface TimelineHandlers {
  zoomIn(): void
  zoomOut(): void
  zoomToFit(): void
  zoomToLevel(level: number): void
  zoomReset(): void
  expand(): void
  collapse(): void
}

const patienceMs = 5000

/** Lets actions reach the timeline, which may still have to appear. */
export class TimelineActionBridge {
  private handlers: TimelineHandlers | undefined
  /**
   * One callback for each call that waits; it leaves through release or through its own timeout.
   */
  private readonly waiting = new Set<() => void>()

  setHandlers(handlers: TimelineHandlers): void {
    this.handlers = handlers
    this.release()
  }

  /** Whoever still waits learns that there is no timeline any more. */
  clearHandlers(): void {
    this.handlers = undefined
    this.release()
  }

  hasHandlers(): boolean {
    return this.handlers !== undefined
  }

  async executeZoomIn(): Promise<void> {
    ;(await this.reach('timeline.zoom.in')).zoomIn()
  }
  async executeZoomOut(): Promise<void> {
    ;(await this.reach('timeline.zoom.out')).zoomOut()
  }
  async executeZoomToFit(): Promise<void> {
    ;(await this.reach('timeline.zoom.fit')).zoomToFit()
  }
  async executeZoomToLevel(level: number): Promise<void> {
    ;(await this.reach('timeline.zoom.toLevel')).zoomToLevel(level)
  }
  async executeZoomReset(): Promise<void> {
    ;(await this.reach('timeline.zoom.reset')).zoomReset()
  }
  async executeExpand(): Promise<void> {
    ;(await this.reach('timeline.expand')).expand()
  }
  async executeCollapse(): Promise<void> {
    ;(await this.reach('timeline.collapse')).collapse()
  }

  private async reach(action: string): Promise<TimelineHandlers> {
    if (!this.handlers) await this.wait(action)
    // Waiting ends when handlers are cleared as well as when they are set, so they are checked
    // again. This runs after release has returned, so handlers that were set and cleared in one go
    // count as gone.
    if (!this.handlers) throw new Error(`Timeline action '${action}' failed: the timeline is no longer available.`)
    return this.handlers
  }

  private wait(action: string): Promise<void> {
    return new Promise((resolve, reject) => {
      const proceed = () => {
        // The timer is declared further down, but proceed is first called by a later release, when
        // it has its value.
        clearTimeout(timer)
        resolve()
      }
      const timer = setTimeout(() => {
        // Otherwise the callback of a call that has already failed would stay in the set until the
        // next release.
        this.waiting.delete(proceed)
        reject(
          new Error(
            `Timeline action '${action}' timed out. Ensure the scene is in Video mode and the editor has finished loading.`,
          ),
        )
      }, patienceMs)
      this.waiting.add(proceed)
    })
  }

  private release(): void {
    for (const proceed of this.waiting) proceed()
    this.waiting.clear()
  }
}

/**
 * Keys are held weakly, so a bridge doesn't keep its editor object alive.
 */
const bridges = new WeakMap<EditorObject, TimelineActionBridge>()

export function getTimelineActionBridge(trelvo: EditorObject): TimelineActionBridge {
  const bridge = bridges.get(trelvo) ?? new TimelineActionBridge()
  bridges.set(trelvo, bridge)
  return bridge
}

/** For editors that end. */
export const forgetTimelineActionBridge = (trelvo: EditorObject): boolean => bridges.delete(trelvo)
