import { createContext, type ReactNode, useContext } from 'react'
import type { TimelineDragState } from './drag/TimelineDragState'
import type { TimelineDragEvent } from './drag/timelineDragReducer'
import type { ElementSight } from './ElementSight'
import type { TimelineElement } from './TimelineTrack'

type AttachRef = (node: HTMLElement | null) => (() => void) | undefined

/**
 * How much of an element can be seen: nothing where it lies now, none of its signs, since it is too thin for them, or the one that
 * matters most.
 */
export type TimelineDetail = 'none' | 'thin' | 'narrow' | 'full'

/** All that an element's content can depend on. The scale isn't part of it, so that zooming draws no content anew. */
export interface TimelineContentProps {
  readonly element: TimelineElement
  readonly timeBegin: number
  readonly timeEnd: number
  readonly height: number
  /** What the hand does with this element. */
  readonly action: TimelineDragState['state']
  readonly detail: TimelineDetail
  /** For the nodes by which it is trimmed and moved; what is drawn under the pointer has none. */
  readonly trimLeftRef?: AttachRef
  readonly trimRightRef?: AttachRef
  readonly moveRef?: AttachRef
}

export interface TimelineSeamProps {
  readonly before: TimelineElement
  readonly after: TimelineElement
  readonly height: number
}

/** What stays the same for all rows while something is dragged. */
export interface TimelineContextValue {
  readonly pxPerSec: number
  readonly sight: ElementSight | undefined
  readonly send: (event: TimelineDragEvent) => void
  readonly onRelease: (event: PointerEvent) => void
  readonly renderContent: (props: TimelineContentProps) => ReactNode
  readonly renderElementSeam?: (props: TimelineSeamProps) => ReactNode
}

export const TimelineContext = createContext<TimelineContextValue | undefined>(undefined)

export function useTimeline(): TimelineContextValue {
  const value = useContext(TimelineContext)
  if (!value) throw new Error('Rows stand only within a timeline')
  return value
}
