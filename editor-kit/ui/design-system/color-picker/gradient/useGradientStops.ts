import { useStableCallback } from 'basics/react'
import {
  flipStops,
  type GradientAction,
  type GradientStop,
  gradientStopsReducer,
  hasStopNear,
  initialGradientState,
  interpolateStopColor,
  newGradientStopId,
  placeBesideStop,
  publicStops,
  StopAction,
} from 'editor-kit/ui/design-rules'
import { useEffect, useRef, useState } from 'react'

type StopsChange = 'drag' | 'nudge' | 'commit'

/** Whoever holds the gradient. */
export interface GradientOwner {
  readonly stops: readonly GradientStop[]
  readonly onStopsChange: (stops: readonly GradientStop[], change: StopsChange) => void
  readonly activeStopId?: string
  readonly onActiveStopChange: (id: string) => void
  /** One or more changes belong together and are over: the place to close an undo step. */
  readonly onStopsChangeEnd?: () => void
  readonly isDisabled?: boolean
}

/** A working copy of the stops that follows the owner's but while one is dragged, and all that a person can do with them. */
export function useGradientStops({
  stops: owned,
  onStopsChange,
  activeStopId,
  onActiveStopChange,
  onStopsChangeEnd,
  isDisabled = false,
}: GradientOwner) {
  const [state, setState] = useState(() => initialGradientState(owned))
  const [followed, setFollowed] = useState<readonly GradientStop[] | null>(owned)
  const { dragTarget, internalGradientStops: stops } = state
  if (followed !== owned && !dragTarget) {
    setFollowed(owned)
    setState(gradientStopsReducer(state, { type: StopAction.Sync, stops: owned }))
  }

  const isNudging = useRef(false)
  const endNudges = useStableCallback(() => {
    if (isNudging.current) onStopsChangeEnd?.()
    isNudging.current = false
  })
  useEffect(() => endNudges, [endNudges])

  /** Refused changes give the same state, and nobody hears of them. */
  const change = (action: GradientAction, kind: StopsChange) => {
    const next = gradientStopsReducer(state, action)
    if (next === state) return false
    setState(next)
    onStopsChange(publicStops(next.internalGradientStops), kind)
    return true
  }
  const activate = (id: string | undefined) => {
    if (id !== undefined && id !== activeStopId) onActiveStopChange(id)
  }

  const insert = (position: number) => {
    const color = interpolateStopColor(stops, position)
    if (!color || hasStopNear(stops, position)) return
    const id = newGradientStopId()
    endNudges()
    activate(id)
    change({ type: StopAction.Add, id, position, color }, 'commit')
    onStopsChangeEnd?.()
  }
  const remove = (id: string) => {
    const index = stops.findIndex((stop) => stop.id === id)
    const heir = stops[index + 1] ?? stops[index - 1]
    endNudges()
    activate(heir?.id)
    change({ type: StopAction.Remove, id }, 'commit')
    onStopsChangeEnd?.()
    return heir?.id
  }

  const active = isDisabled ? undefined : stops.find(({ id }) => id === activeStopId)
  const placeToAdd = placeBesideStop(stops, active?.id)
  return {
    stops,
    dragTarget,
    endNudges,
    insert,
    /** Missing while there is no room beside the active stop. */
    addBesideActive: placeToAdd === undefined ? undefined : () => insert(placeToAdd),
    /** Answers which stop is the active one then. Missing while none may go. */
    deleteActive: active && stops.length > 2 ? () => remove(active.id) : undefined,

    activate(id: string) {
      endNudges()
      activate(id)
    },
    startDrag(id: string) {
      endNudges()
      setState({ ...state, dragTarget: id })
      activate(id)
    },
    dragTo: (position: number) => change({ type: StopAction.DragTo, position }, 'drag'),
    endDrag() {
      setState({ ...state, dragTarget: '' })
      // Whatever the owner has made of it is what counts from here on.
      setFollowed(null)
      onStopsChange(publicStops(stops), 'commit')
      onStopsChangeEnd?.()
    },
    nudge(id: string, position: number) {
      if (change({ type: StopAction.MoveTo, id, position }, 'nudge')) isNudging.current = true
    },
    flip() {
      endNudges()
      change({ type: StopAction.Sync, stops: flipStops(stops) }, 'commit')
      onStopsChangeEnd?.()
    },
  }
}
