import type { RGBA } from 'editor-kit/module'
import { clampBetween } from '../ranges'
import { type GradientStop, hasStopNear } from './gradientStops'

/** The colour that a gradient has at a position. Here and below, stops come in the order of their positions. */
export function interpolateStopColor(stops: readonly GradientStop[], position: number): RGBA | undefined {
  const left = stops.findLast(({ stop }) => stop <= position)
  const right = stops.find(({ stop }) => stop > position)
  if (!left || !right) return (left ?? right)?.color
  const share = (position - left.stop) / (right.stop - left.stop)
  const mix = (channel: keyof RGBA) => left.color[channel] + (right.color[channel] - left.color[channel]) * share
  return { r: mix('r'), g: mix('g'), b: mix('b'), a: mix('a') }
}

/** The room between two stops that a new one needs. */
const openGap = 0.1

/** Halfway to the next stop, or else to the previous one; nothing where both are close. */
export function placeBesideStop(stops: readonly GradientStop[], id: string | undefined): number | undefined {
  const at = stops.findIndex((each) => each.id === id)
  const stop = stops[at]?.stop
  if (stop === undefined) return undefined
  const next = stops[at + 1]?.stop ?? 1
  const previous = stops[at - 1]?.stop ?? 0
  if (next - stop > openGap) return (stop + next) / 2
  if (stop - previous > openGap) return (previous + stop) / 2
  return undefined
}

export const flipStops = (stops: readonly GradientStop[]): GradientStop[] =>
  stops.map((stop) => ({ ...stop, stop: 1 - stop.stop })).reverse()

/** In pixels. A handle's left edge goes from 0 to `track`. */
interface GradientBar {
  readonly track: number
  readonly handle: number
}

/** The wider frame of the active handle. */
const activeFrame = 2

/** Where a press on the bar, so far from its left edge, would put a stop; nothing close to a handle. */
export function placeUnderPointer(
  x: number,
  stops: readonly GradientStop[],
  activeStopId: string | undefined,
  { track, handle }: GradientBar,
): number | undefined {
  if (!(track > 0)) return undefined
  const position = clampBetween((x - handle / 2) / track, 0, 1)
  const isNearHandle = stops.some(({ id, stop }) => {
    const left = Math.round(stop * track)
    const room = handle + (id === activeStopId ? activeFrame : 0)
    return x >= left - room && x <= left + handle + room
  })
  return isNearHandle || hasStopNear(stops, position) ? undefined : position
}
