/*
 * Registers, by fill type, painters that turn plain colours and gradients into CanvasKit shaders.
 * Their colours pass through paintColor, which makes the array to paint with and notes beside it
 * the colour it came from unless that is sRGB. Inks and overprint marks both hang on the identity
 * of that array: a copy of it has neither, and the weak tables let them go with it. The plain,
 * linear and radial painters also tell a listener, if there is one, what their shader is made of.
 */
import type { CanvasKit } from 'canvaskit-wasm'
import type { NativeColor, NativeGradientColorStop } from 'editor-kit/module'
import type { Blocks } from '../document'
import { shownColor } from '../properties'
import { colorSpaces } from '../schema'
import type { FillPainter, Painters } from './Painters'

/** What the inks are called that a colour was mixed from, for printing. */
const inks = new WeakMap<Float32Array, NativeColor>()

/** Colours that a press lays over the inks beneath, instead of leaving them out there. */
const overprinting = new WeakSet<Float32Array>()

/**
 * Marks the array itself and hands the same one back, so the call fits into an expression. With
 * false an earlier mark stays.
 */
export function overprinted(color: Float32Array, isSo: boolean): Float32Array {
  if (isSo) overprinting.add(color)
  return color
}

export const isOverprinted = (color: Float32Array): boolean => overprinting.has(color)

/** How much a colour of the drawing library covers, from 0 to 1. */
// biome-ignore lint/style/noNonNullAssertion: its fourth part
export const alphaOf = (color: Float32Array): number => color[3]!

export const paintColor = (kit: CanvasKit, blocks: Blocks, color: NativeColor): Float32Array => {
  const { r, g, b, a } = shownColor(blocks, color)
  const shown = kit.Color4f(r, g, b, a)
  if (color.colorSpace !== colorSpaces.sRGB) inks.set(shown, color)
  return shown
}

/** Nothing for a colour of the screen. */
export const inkOf = (shown: Float32Array): NativeColor | undefined => inks.get(shown)

/** Plain colours and gradients; whoever loads pictures enters their fills beside these. */
export function addFillPainters(painters: Painters, blocks: Blocks): void {
  /** The library wants the stops in order; callers keep theirs. */
  const colorsOf = (kit: CanvasKit, stops: readonly NativeGradientColorStop[]) => {
    // The sort is stable: two stops at the same place keep their given order, and so each colour
    // its side of the hard edge.
    const ordered = stops.toSorted((a, b) => a.stop - b.stop)
    return {
      colors: ordered.map(({ color }) => paintColor(kit, blocks, color)),
      places: ordered.map(({ stop }) => stop),
    }
  }
  // Without stops the painter returns undefined before any shader is made, and fillOf then gives
  // no paint.
  const gradient =
    (paint: (kit: CanvasKit, ...parameters: Parameters<FillPainter>) => ReturnType<FillPainter>): FillPainter =>
    (painting, fill, host, size) =>
      fill.values['fill/gradient/colors'].length > 0 ? paint(painting.kit, painting, fill, host, size) : undefined

  painters.fills.set('fill/color', ({ kit, tell }, { values }) => {
    const color = paintColor(kit, blocks, values['fill/color/value'])
    const shader = kit.Shader.MakeColor(color, kit.ColorSpace.SRGB)
    // The very array from paintColor is passed on, so inkOf still finds its ink.
    tell?.(shader, { type: 'color', color })
    return shader
  })
  painters.fills.set(
    'fill/gradient/linear',
    gradient((kit, { tell }, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      // Points are shares of the frame: 0.25 in a width of 200 lies at 50.
      const from = {
        x: values['fill/gradient/linear/startPointX'] * width,
        y: values['fill/gradient/linear/startPointY'] * height,
      }
      const to = {
        x: values['fill/gradient/linear/endPointX'] * width,
        y: values['fill/gradient/linear/endPointY'] * height,
      }
      const shader = kit.Shader.MakeLinearGradient([from.x, from.y], [to.x, to.y], colors, places, kit.TileMode.Clamp)
      tell?.(shader, { type: 'gradient', from, to, colors, places })
      return shader
    }),
  )
  painters.fills.set(
    'fill/gradient/radial',
    gradient((kit, { tell }, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      const center = {
        x: values['fill/gradient/radial/centerPointX'] * width,
        y: values['fill/gradient/radial/centerPointY'] * height,
      }
      // A share of the longer side: 0.5 in a frame of 200 by 100 gives 100. The lower bound keeps
      // the radius above zero.
      const radius = Math.max(values['fill/gradient/radial/radius'] * Math.max(width, height), 1e-3)
      const shader = kit.Shader.MakeRadialGradient([center.x, center.y], radius, colors, places, kit.TileMode.Clamp)
      tell?.(shader, { type: 'gradient', from: center, to: center, radius, colors, places })
      return shader
    }),
  )
  painters.fills.set(
    'fill/gradient/conical',
    gradient((kit, _painting, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      const x = values['fill/gradient/conical/centerPointX'] * width
      const y = values['fill/gradient/conical/centerPointY'] * height
      // With no angles given, the sweep is a full turn that starts to the right of the centre.
      return kit.Shader.MakeSweepGradient(x, y, colors, places, kit.TileMode.Clamp)
    }),
  )
}
