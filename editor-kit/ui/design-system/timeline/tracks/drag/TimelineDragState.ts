import type { TimelineElementId } from '../TimelineTrack'

interface Pressed {
  readonly trackIndex: number
  readonly elementIndex: number
  readonly elementId: TimelineElementId
  /** How far the pointer has gone, in seconds, with what it snapped to. */
  readonly deltaT: number
  /** The time under the pointer at the press: that of the timeline goes on counting when one scrolls or zooms meanwhile. */
  readonly grabbedAt: number
  /** Read once, at the press. */
  readonly snapTimes: readonly number[]
}

export interface MovingState extends Pressed {
  readonly state: 'start-moving' | 'moving'
  readonly initialMouseY: number
  readonly currentMouseY: number
  /** Where the element is drawn, in pixels of the window. */
  readonly elementX: number
  readonly initialElementY: number
  readonly initialStart: number
  readonly elementDuration: number
  readonly sourceTypeId?: string
  /** One more than there are rows for a new one below them. */
  readonly toTrackIndex: number
  /** Counted without the dragged element. */
  readonly toElementIndex: number
  readonly dropStart: number
  /** How far those that follow must make room. */
  readonly dropOverflow: number
  /** From which element on they do, as they are drawn. */
  readonly dropElementIndex: number
  /** Into a row, or as a row of its own. */
  readonly insertMode: 'element' | 'track'
}

export interface TrimmingState extends Pressed {
  readonly state: 'start-trimming' | 'trimming'
  readonly trimPosition: 'start' | 'end'
  readonly elementStart: number
  readonly elementDuration: number
}

export type TimelineDragState = { readonly state: 'idle' } | MovingState | TrimmingState

export const idle: TimelineDragState = { state: 'idle' }

export const isMoving = (drag: TimelineDragState): drag is MovingState =>
  drag.state === 'moving' || drag.state === 'start-moving'

export const isTrimming = (drag: TimelineDragState): drag is TrimmingState =>
  drag.state === 'trimming' || drag.state === 'start-trimming'
