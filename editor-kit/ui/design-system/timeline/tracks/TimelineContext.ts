import { createContext, type ReactNode, useContext } from 'react'
import type { TimelineLimits } from './commitTimelineDrag'
import type { TimelineDragState } from './TimelineDragState'
import type { TimelineElement, TimelineTrack } from './TimelineTrack'
import type { TimelineDragEvent } from './timelineDragReducer'

type AttachRef = (node: HTMLElement | null) => (() => void) | undefined

export interface TimelineContentProps {
  readonly element: TimelineElement
  readonly timeBegin: number
  readonly timeEnd: number
  readonly pxPerSec: number
  readonly height: number
  /** What the hand does with this element. */
  readonly action: TimelineDragState['state']
  /** For the nodes by which it is trimmed and moved; what is drawn under the pointer has none. */
  readonly trimLeftRef?: AttachRef
  readonly trimRightRef?: AttachRef
  readonly moveRef?: AttachRef
}

export interface TimelineSeamProps {
  readonly before: TimelineElement
  readonly after: TimelineElement
  readonly pxPerSec: number
  readonly height: number
}

export interface TimelineContextValue extends TimelineLimits {
  readonly pxPerSec: number
  readonly elementHeight: number
  readonly tracks: readonly TimelineTrack[]
  readonly dragState: TimelineDragState
  readonly updateState: (event: TimelineDragEvent) => void
  readonly onRelease: (event: PointerEvent) => void
  readonly allowDropOnNewTrack: boolean
  readonly renderContent: (props: TimelineContentProps) => ReactNode
  readonly renderElementSeam?: (props: TimelineSeamProps) => ReactNode
}

export const TimelineContext = createContext<TimelineContextValue | undefined>(undefined)

export function useTimeline(): TimelineContextValue {
  const value = useContext(TimelineContext)
  if (!value) throw new Error('Rows stand only within a timeline')
  return value
}
