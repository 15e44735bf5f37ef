/*
 * Draws the gradient as a bar with a handle per stop, and turns pointer places into positions from
 * 0 to 1. The stops and the changes to them belong to `gradient`; only the marker's place and the
 * start of a drag are kept here. A press on a handle goes through `follow` to `startDrag`, then
 * `dragTo` with the moves and `endDrag`. A press on the background inserts where `placeUnder`
 * says. Handles are drawn by id, so that passing a neighbour doesn't reorder the elements.
 */
import { classNames, useDrawnElement } from 'basics/react'
import { checkerPatternImage, placeUnderPointer, type RankedStop, stopsToGradientCss } from 'editor-kit/ui/design-rules'
import { type MouseEvent, useRef, useState } from 'react'
import { Icon } from '../../icon'
import { useFollowedPointer } from '../useFollowedPointer'
import styles from './GradientControls.module.css'
import { GradientStopHandle } from './GradientStopHandle'
import type { useGradientStops } from './useGradientStops'

export interface StopDescription {
  readonly isActive: boolean
  /** By position, from 0. */
  readonly index: number
  readonly total: number
  readonly position: number
  readonly color: RankedStop['color']
}

interface GradientBarProps {
  readonly gradient: ReturnType<typeof useGradientStops>
  readonly activeStopId: string | undefined
  readonly getStopAriaLabel: (stop: StopDescription) => string
  readonly isDisabled: boolean
  /**
   * Stops only presses on the bar; the button that adds a stop doesn't look at it.
   */
  readonly isInsertDisabled: boolean
}

/** `left` of a handle, which never leaves the bar. */
const placeOnBar = (position: number) => `calc(${position} * (100% - var(--ozm_internal-GradientControls-handle)))`

/** The gradient with its stops, which are dragged along it. A press between them adds one. */
export function GradientBar({
  gradient,
  activeStopId,
  getStopAriaLabel,
  isDisabled,
  isInsertDisabled,
}: GradientBarProps) {
  const { stops, dragTarget } = gradient
  const bar = useDrawnElement<HTMLDivElement>()
  // Where the stop and the pointer were at the press. Both stay fixed during the drag, so each
  // move is reckoned from the start.
  const drag = useRef({ stop: 0, x: 0 })
  const [newPlace, setNewPlace] = useState<number>()

  const measure = () => {
    const { left, width } = bar.current.getBoundingClientRect()
    // A handle lies wholly on the bar, so its left edge travels the width less one handle: 216
    // with a handle of 16 leaves a track of 200.
    const handle = bar.current.querySelector('button')?.offsetWidth ?? 0
    return { left, handle, track: width - handle }
  }
  const follow = useFollowedPointer(({ clientX }) => {
    const { track } = measure()
    // With a track of 200, a stop pressed at 0.25 and pulled 50 pixels to the right goes to 0.25 +
    // 50 / 200 = 0.5. A bar no wider than its handle has no track to divide by.
    if (track > 0) gradient.dragTo(drag.current.stop + (clientX - drag.current.x) / track)
  }, gradient.endDrag)
  /** Where a press would add a stop. */
  const placeUnder = ({ clientX }: MouseEvent) => {
    if (isDisabled || isInsertDisabled || dragTarget) return undefined
    const { left, ...size } = measure()
    return placeUnderPointer(clientX - left, stops, activeStopId, size)
  }
  // Takes the active stop even when another handle has the focus. The focus moves only if its own
  // handle goes, to that of the heir, which is already drawn. The name must match the one
  // GradientStopHandle gives.
  const deleteActive = (focused: string) => {
    if (!gradient.deleteActive) return
    const heir = gradient.deleteActive()
    if (focused === activeStopId) {
      bar.current.querySelector<HTMLElement>(`[name="${CSS.escape(`color-stop-${heir}`)}"]`)?.focus()
    }
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: shows the pointer what a press would do; the keyboard has a button for it.
    <div
      ref={bar}
      className={classNames(styles.gradientBar, isDisabled && styles.disabled)}
      onMouseMove={(event) => setNewPlace(placeUnder(event))}
      onMouseLeave={() => setNewPlace(undefined)}
    >
      {/* biome-ignore lint/a11y/useKeyWithClickEvents lint/a11y/noStaticElementInteractions: as above. */}
      <div
        className={classNames(styles.gradientBackground, newPlace !== undefined && styles.add)}
        style={{ background: `${stopsToGradientCss(stops)}, ${checkerPatternImage} var(--ozm-elevation-3)` }}
        onClick={(event) => {
          const place = placeUnder(event)
          if (place !== undefined) gradient.insert(place)
          // A handle comes to lie here, and the marker would otherwise stay until the mouse moves.
          setNewPlace(undefined)
        }}
      />
      {inFixedOrder(stops).map((stop) => (
        <GradientStopHandle
          key={stop.id}
          stop={stop}
          left={placeOnBar(stop.stop)}
          isActive={stop.id === activeStopId}
          isDragged={stop.id === dragTarget}
          isDisabled={isDisabled}
          aria-label={getStopAriaLabel({
            isActive: stop.id === activeStopId,
            index: stop.index,
            total: stops.length,
            position: stop.stop,
            color: stop.color,
          })}
          onPress={(press) => {
            // A declined press must not begin a drag, as no end would follow it.
            if (!follow(press)) return
            drag.current = { stop: stop.stop, x: press.clientX }
            gradient.startDrag(stop.id)
          }}
          onActivate={() => gradient.activate(stop.id)}
          onMove={(by) => gradient.nudge(stop.id, stop.stop + by)}
          onDelete={() => deleteActive(stop.id)}
          onBlur={gradient.endNudges}
        />
      ))}
      {newPlace !== undefined && (
        <span className={styles.addMarker} style={{ left: placeOnBar(newPlace) }}>
          <Icon icon="@zelvan/Plus" />
        </span>
      )}
    </div>
  )
}

/** Elements that change places while one is dragged would lose the focus. */
const inFixedOrder = (stops: readonly RankedStop[]) => [...stops].sort((a, b) => (a.id < b.id ? -1 : 1))
