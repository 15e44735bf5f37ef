import { useContainerSize } from 'editor-kit/ui/design-system'
import { createContext, useContext } from 'react'

/** The timeline that the bar belongs to. Without one there is nothing to zoom or to collapse. */
export interface TimelineHandles {
  readonly isExplicitlyCollapsed: boolean
  readonly toggleExpanded?: () => void
  readonly zoomIn?: () => void
  readonly zoomOut?: () => void
  readonly zoomToFit?: () => void
}

export const TimelineControlsContext = createContext<TimelineHandles>({ isExplicitlyCollapsed: false })

export const useTimelineHandles = () => useContext(TimelineControlsContext)

/** Name of the container whose width decides how much the bar says. */
export const timelineControlsViewport = 'timelineControlsViewport'

/** A narrow bar keeps its icons and drops its words. */
export function useIsNarrow(): boolean {
  const { width } = useContainerSize(timelineControlsViewport)
  return width > 0 && width < 780
}
