import type { CanvasKit } from 'canvaskit-wasm'
import type { NativeColor, NativeGradientColorStop } from 'editor-kit/module'
import type { Blocks } from '../document'
import { shownColor } from '../properties'
import type { FillPainter, Painters } from './Painters'

export const paintColor = (kit: CanvasKit, blocks: Blocks, color: NativeColor): Float32Array => {
  const { r, g, b, a } = shownColor(blocks, color)
  return kit.Color4f(r, g, b, a)
}

/** Plain colours and gradients; whoever loads pictures enters their fills beside these. */
export function addFillPainters(painters: Painters, blocks: Blocks): void {
  /** The library wants the stops in order; callers keep theirs. */
  const colorsOf = (kit: CanvasKit, stops: readonly NativeGradientColorStop[]) => {
    const ordered = stops.toSorted((a, b) => a.stop - b.stop)
    return {
      colors: ordered.map(({ color }) => paintColor(kit, blocks, color)),
      places: ordered.map(({ stop }) => stop),
    }
  }
  const gradient =
    (paint: (kit: CanvasKit, ...parameters: Parameters<FillPainter>) => ReturnType<FillPainter>): FillPainter =>
    (painting, fill, host, size) =>
      fill.values['fill/gradient/colors'].length > 0 ? paint(painting.kit, painting, fill, host, size) : undefined

  painters.fills.set('fill/color', ({ kit }, { values }) =>
    kit.Shader.MakeColor(paintColor(kit, blocks, values['fill/color/value']), kit.ColorSpace.SRGB),
  )
  painters.fills.set(
    'fill/gradient/linear',
    gradient((kit, _painting, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      const start = [
        values['fill/gradient/linear/startPointX'] * width,
        values['fill/gradient/linear/startPointY'] * height,
      ]
      const end = [values['fill/gradient/linear/endPointX'] * width, values['fill/gradient/linear/endPointY'] * height]
      return kit.Shader.MakeLinearGradient(start, end, colors, places, kit.TileMode.Clamp)
    }),
  )
  painters.fills.set(
    'fill/gradient/radial',
    gradient((kit, _painting, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      const center = [
        values['fill/gradient/radial/centerPointX'] * width,
        values['fill/gradient/radial/centerPointY'] * height,
      ]
      const radius = values['fill/gradient/radial/radius'] * Math.max(width, height)
      return kit.Shader.MakeRadialGradient(center, Math.max(radius, 1e-3), colors, places, kit.TileMode.Clamp)
    }),
  )
  painters.fills.set(
    'fill/gradient/conical',
    gradient((kit, _painting, { values }, _host, { width, height }) => {
      const { colors, places } = colorsOf(kit, values['fill/gradient/colors'])
      const x = values['fill/gradient/conical/centerPointX'] * width
      const y = values['fill/gradient/conical/centerPointY'] * height
      return kit.Shader.MakeSweepGradient(x, y, colors, places, kit.TileMode.Clamp)
    }),
  )
}
