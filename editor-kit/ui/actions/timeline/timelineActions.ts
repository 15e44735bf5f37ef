/*
 * Passes zooming, expanding and collapsing on to the controller's bridge and writes the height
 * settings to the configuration store. The bridge is fetched once, when the table is built.
 */
import { getTimelineActionBridge } from 'editor-kit/ui/controller'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { ConfigurationStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'

interface TimelineHeight {
  /** Pixels, or growing with its tracks. */
  readonly height?: 'auto' | number
  readonly maxHeight?: number
}

/** How the timeline is looked at. */
export function timelineActions(trelvo: EditorObject, configurationStore: ConfigurationStore) {
  const bridge = getTimelineActionBridge(trelvo)
  return {
    'timeline.zoom.in': () => bridge.executeZoomIn(),
    'timeline.zoom.out': () => bridge.executeZoomOut(),
    'timeline.zoom.fit': () => bridge.executeZoomToFit(),
    'timeline.zoom.toLevel': (level: number) => bridge.executeZoomToLevel(level),
    'timeline.zoom.reset': () => bridge.executeZoomReset(),
    'timeline.expand': () => bridge.executeExpand(),
    'timeline.collapse': () => bridge.executeCollapse(),
    'timeline.setHeight'({ height, maxHeight }: TimelineHeight = {}) {
      // One action, so that observers see height, growth and limit change together.
      runInAction(() => {
        if (height !== undefined) {
          // 300 stores 300 and turns growing off; `auto` clears the height and turns growing on. A
          // height left out changes neither.
          configurationStore.timelineHeight = height === 'auto' ? undefined : height
          configurationStore.timelineAutoGrow = height === 'auto'
        }
        if (maxHeight !== undefined) configurationStore.timelineMaxHeight = maxHeight
      })
    },
  }
}
