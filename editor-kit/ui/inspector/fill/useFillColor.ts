/*
 * Turns a block's fill into the state that the colour controls show, with the functions that write
 * changes back. Values for display are read once per render through fillColorProperties, while the
 * setters ask the engine again, as the fill may have been replaced meanwhile. For a line without a
 * visible gradient, the stroke takes the fill's place. The stops and the active one come from
 * useFillStops.
 */
import type { Color } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGradientFillType, stopsToGradientCss, toSRGBColors } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { captureIfValid, toPlainData } from 'editor-kit/ui/frame'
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
import { useFillStops } from './useFillStops'

/** The colour or gradient of a block. To be read by a part that follows the design. */
export function useFillColor(engine: TrelvoEngine, block: BlockId): ColorPropertyState {
  const { feature } = useEditorSDK()
  const { block: api, editor } = engine
  const shown = fillColorProperties(engine, block)
  const { colorMode, gradientControlPoints, isPropertyEnabled } = shown
  const { activeColor, recolorActive, ...gradient } = useFillStops(engine, block, shown.gradientStops ?? [])
  // In a gradient the active stop's colour is the one shown; without one it is the fill's or the
  // stroke's.
  const color = activeColor ?? shown.color

  /** Reads the fill anew, which may have become another since it was shown. */
  const setColor = (next: Color) => {
    // This must come first: a line may also have a colour fill, which would otherwise take the
    // colour unseen.
    if (fillEditsLineStroke(api, block)) return api.setStrokeColor(block, next)
    const { fill, gradientStops: present } = fillColorProperties(engine, block)
    if (fill === undefined) return
    if (present) api.setGradientColorStops(fill, stopsPath, recolorActive(present, next))
    else if (readFill(api, block)?.type === 'color') api.setColor(fill, 'fill/color/value', next)
  }

  // Guards the aspect ratio below: 200 wide by 100 high gives 2, and a height of 0 gives 1 instead
  // of a division by zero.
  const height = api.getFrameHeight(block)
  return {
    color,
    setColor,
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:fill`]: toPlainData(fillColorProperties(engine, block)) })),
    previewColor:
      isGradientFillType(colorMode) && gradient.gradientStops.length > 0
        ? stopsToGradientCss(gradient.gradientStops, colorMode)
        : toSRGBColors(color, editor),
    isPropertyEnabled,
    setIsPropertyEnabled: (isEnabled) => {
      // While the stroke stands for the fill, isPropertyEnabled is fixed at true and this switch
      // does nothing.
      if (!fillEditsLineStroke(api, block)) api.setFillEnabled(block, isEnabled)
    },
    colorMode,
    setColorMode(mode) {
      switchFillColorMode(block, engine, mode)
      // A line's fill may be off. Left so, fillEditsLineStroke would stay true and the controls
      // would go on showing the stroke instead of the new gradient.
      if (isGradientFillType(mode) && api.isLineOrigin(block) && !api.isFillEnabled(block))
        api.setFillEnabled(block, true)
    },
    ...gradient,
    gradientAspectRatio: height === 0 ? 1 : api.getFrameWidth(block) / height,
    gradientControlPoints,
    setGradientControlPoints: (points) => {
      // Points that arrive after the fill has become another kind are dropped, since just a linear
      // gradient has them.
      const { fill, colorMode: mode } = fillColorProperties(engine, block)
      if (fill !== undefined && mode === 'Linear') writeControlPoints(api, fill, points)
    },
    isAllowedByScope: api.isAllowedByScope(block, fillColorScope(api, block)),
    ...offeredColors(feature, 'zv.zelvan.fill'),
    showGradientControls: feature.isEnabled('zv.zelvan.fill.color.picker.gradient'),
  }
}
