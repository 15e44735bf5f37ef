import { type Color, isCMYKColor } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  type FillMode,
  type GradientStop,
  getColorSpace,
  isGradientFillType,
  newGradientStopId,
  stopsToGradientCss,
  toSRGBColors,
} from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { captureIfValid, toPlainData } from 'editor-kit/ui/frame'
import { useRef, useState } from 'react'
import { type ColorPropertyState, offeredColors } from '../color'
import {
  fillColorProperties,
  fillColorScope,
  fillEditsLineStroke,
  readFill,
  stopsPath,
  writeControlPoints,
} from './fillProperties'
import { switchFillColorMode } from './switchFillColorMode'

/** The colour or gradient of a block. To be read by a part that follows the design. */
export function useFillColor(engine: TrelvoEngine, block: BlockId): ColorPropertyState {
  const { feature } = useEditorSDK()
  const { block: api, editor } = engine
  const shown = fillColorProperties(engine, block)
  const { colorMode, gradientControlPoints, isPropertyEnabled } = shown
  const stops = shown.gradientStops ?? []
  const ids = useStopIds(stops.length)
  const [chosenId, setChosenId] = useState<string>()
  const findActive = () => Math.max(ids.current.indexOf(chosenId ?? ''), 0)
  const active = findActive()
  const gradientStops = stops.map(({ color, stop }, index) => ({
    id: ids.current[index]!,
    stop,
    color: toSRGBColors(color, editor),
  }))
  const color = stops[active]?.color ?? shown.color

  /** Reads the fill anew, which may have become another since it was shown. */
  const setColor = (next: Color) => {
    if (fillEditsLineStroke(api, block)) return api.setStrokeColor(block, next)
    const { fill, gradientStops: present } = fillColorProperties(engine, block)
    if (fill === undefined) return
    if (!present) {
      if (readFill(api, block)?.type === 'color') api.setColor(fill, 'fill/color/value', next)
      return
    }
    const space = getColorSpace(next)
    const recolored = present.map((each, index) => ({
      stop: each.stop,
      color: index === findActive() ? next : editor.convertColorToColorSpace(each.color, space),
    }))
    api.setGradientColorStops(fill, stopsPath, recolored)
  }

  const setColorMode = (mode: FillMode) => {
    switchFillColorMode(block, engine, mode)
    if (isGradientFillType(mode) && api.isLineOrigin(block) && !api.isFillEnabled(block))
      api.setFillEnabled(block, true)
  }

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

  const height = api.getFrameHeight(block)
  return {
    color,
    setColor,
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:fill`]: toPlainData(fillColorProperties(engine, block)) })),
    previewColor:
      isGradientFillType(colorMode) && stops.length > 0
        ? stopsToGradientCss(gradientStops, colorMode)
        : toSRGBColors(color, editor),
    isPropertyEnabled,
    setIsPropertyEnabled: (isEnabled) => {
      if (!fillEditsLineStroke(api, block)) api.setFillEnabled(block, isEnabled)
    },
    colorMode,
    setColorMode,
    gradientStops,
    onGradientStopsChange: changeStops,
    activeGradientStopId: ids.current[active],
    onActiveGradientStopChange: setChosenId,
    gradientAspectRatio: height === 0 ? 1 : api.getFrameWidth(block) / height,
    gradientControlPoints,
    setGradientControlPoints: (points) => {
      const { fill, colorMode: mode } = fillColorProperties(engine, block)
      if (fill !== undefined && mode === 'Linear') writeControlPoints(api, fill, points)
    },
    isAllowedByScope: api.isAllowedByScope(block, fillColorScope(api, block)),
    ...offeredColors(feature, 'zv.zelvan.fill'),
    showGradientControls: feature.isEnabled('zv.zelvan.fill.color.picker.gradient'),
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
