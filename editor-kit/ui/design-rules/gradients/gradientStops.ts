import type { RGBA } from 'editor-kit/module'
import { clampBetween } from '../ranges'

export interface GradientStop {
  readonly id: string
  /** 0 to 1. */
  readonly stop: number
  readonly color: RGBA
}

/** A stop that knows its rank by position. */
export interface RankedStop extends GradientStop {
  readonly index: number
}

interface GradientState {
  /** The stop being dragged; empty when there is none. */
  readonly dragTarget: string
  readonly internalGradientStops: readonly RankedStop[]
}

/** Closer than this, two stops are one place. */
const leastDistance = 0.001
const fewestStops = 2

let stopCount = 0
/** Unique among all gradients of the page. */
export const newGradientStopId = (): string => `gs-${stopCount++}`

export const normalizeStops = (stops: readonly GradientStop[]): RankedStop[] =>
  [...stops].sort((a, b) => a.stop - b.stop).map((stop, index) => ({ ...stop, index }))

export const publicStops = (stops: readonly GradientStop[]): GradientStop[] =>
  stops.map(({ id, stop, color }) => ({ id, stop, color }))

export const initialGradientState = (stops: readonly GradientStop[]): GradientState => ({
  dragTarget: '',
  internalGradientStops: normalizeStops(stops),
})

export const hasStopNear = (stops: readonly GradientStop[], position: number): boolean =>
  stops.some(({ stop }) => Math.abs(stop - position) < leastDistance)

export enum StopAction {
  DragTo,
  MoveTo,
  StartDrag,
  EndDrag,
  Sync,
  Add,
  Remove,
}

export type GradientAction =
  | { readonly type: StopAction.DragTo; readonly position: number }
  | { readonly type: StopAction.MoveTo; readonly id: string; readonly position: number }
  | { readonly type: StopAction.StartDrag; readonly id: string }
  | { readonly type: StopAction.EndDrag }
  | { readonly type: StopAction.Sync; readonly stops: readonly GradientStop[] }
  | { readonly type: StopAction.Add; readonly id: string; readonly position: number; readonly color: RGBA }
  | { readonly type: StopAction.Remove; readonly id: string }

/** A refused change gives the very same state, so that callers see that there is nothing to tell. */
export function gradientStopsReducer(state: GradientState, action: GradientAction): GradientState {
  const stops = state.internalGradientStops
  const change = (changed: readonly GradientStop[]) => ({ ...state, internalGradientStops: normalizeStops(changed) })
  switch (action.type) {
    case StopAction.DragTo:
      return moveGradientStop(state, state.dragTarget, action.position)
    case StopAction.MoveTo:
      return moveGradientStop(state, action.id, action.position)
    case StopAction.StartDrag:
      return { ...state, dragTarget: action.id }
    case StopAction.EndDrag:
      return { ...state, dragTarget: '' }
    case StopAction.Sync:
      return change(action.stops)
    case StopAction.Add: {
      const { id, color } = action
      const stop = clampBetween(action.position, 0, 1)
      return hasStopNear(stops, stop) ? state : change([...stops, { id, stop, color }])
    }
    case StopAction.Remove: {
      const rest = stops.filter(({ id }) => id !== action.id)
      return stops.length <= fewestStops || rest.length === stops.length ? state : change(rest)
    }
    default:
      return state
  }
}

/**
 * Only the moved stop needs room: two others that share a place, as in a stored gradient with a hard edge, must not hold it.
 */
function moveGradientStop(state: GradientState, id: string, position: number): GradientState {
  const moved = state.internalGradientStops.find((stop) => stop.id === id)
  const others = state.internalGradientStops.filter((stop) => stop !== moved)
  const stop = clampBetween(position, 0, 1)
  if (!moved || moved.stop === stop || hasStopNear(others, stop)) return state
  return { ...state, internalGradientStops: normalizeStops([...others, { ...moved, stop }]) }
}
