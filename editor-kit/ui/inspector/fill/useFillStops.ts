import { itemAt } from 'basics/lists'
import { type Color, type GradientColorStop, isCMYKColor } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type GradientStop, getColorSpace, newGradientStopId, toSRGBColors } from 'editor-kit/ui/design-rules'
import { useRef, useState } from 'react'
import { fillColorProperties, stopsPath } from './fillProperties'

type Stops = readonly GradientColorStop[]

/** The stops of a gradient by names of their own, and the one of them that the person works on. */
export function useFillStops(engine: TrelvoEngine, block: BlockId, stops: Stops) {
  const { block: api, editor } = engine
  const ids = useStopIds(stops.length)
  const [chosenId, setChosenId] = useState<string>()
  const findActive = () => Math.max(ids.current.indexOf(chosenId ?? ''), 0)
  const active = findActive()

  /** Places, and stops that came or went. The colours shown are approximations, so that those of known stops stay the engine's. */
  const changeStops = (edited: readonly GradientStop[]) => {
    const { fill, gradientStops: present } = fillColorProperties(engine, block)
    if (fill === undefined || !present?.[0]) return
    const space = isCMYKColor(present[0].color) ? 'CMYK' : 'sRGB'
    const placed = edited.map(({ id, stop, color: added }) => ({
      stop,
      color: present[ids.current.indexOf(id)]?.color ?? editor.convertColorToColorSpace(added, space),
    }))
    ids.current = edited.map(({ id }) => id)
    api.setGradientColorStops(fill, stopsPath, placed)
  }

  return {
    activeColor: stops[active]?.color,
    /** All stops of a gradient have colours of one space. */
    recolorActive: (present: Stops, next: Color): Stops =>
      present.map(({ stop, color }, index) => ({
        stop,
        color: index === findActive() ? next : editor.convertColorToColorSpace(color, getColorSpace(next)),
      })),
    gradientStops: stops.map(({ color, stop }, index) => ({
      id: itemAt(ids.current, index),
      stop,
      color: toSRGBColors(color, editor),
    })),
    onGradientStopsChange: changeStops,
    activeGradientStopId: ids.current[active],
    onActiveGradientStopChange: setChosenId,
  }
}

/**
 * Names for the stops of the engine, which knows them by place only. They hold while their number does. A drag may write again
 * before the next render, so they are no state.
 */
function useStopIds(count: number) {
  const ids = useRef<readonly string[]>([])
  if (ids.current.length !== count) ids.current = Array.from({ length: count }, newGradientStopId)
  return ids
}
