import type { CanvasKit, Image, Path } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import { traceOutline } from '../../appearance/traceOutline'
import { makeSurface, opacityOf } from '../../drawing'
import { grown, transformed } from '../../drawing/pathSpace'
import type { Engine } from '../../Engine'
import { multiply, scaling, translation } from '../../geometry'
import { Failure } from '../../native/Failure'
import type { PrintedPage } from './PrintedPage'
import { pathOperators } from './pathOperators'
import type { Sheet } from './Sheet'
import { spotInk } from './SpotInk'

/** A solid ground in an ink of its own, such as white on foil, beneath everything that the picture shows. */
export function drawUnderlayer(
  { blocks, kit }: Engine,
  page: PrintedPage,
  picture: Image,
  { bleed, scale }: Sheet,
  { underlayerMaxError, underlayerOffset, underlayerRenderRatio, underlayerSpotColorName }: NativeExportOptions,
): void {
  const outline = outlineOf(kit, picture, Math.min(1, Math.max(0.01, underlayerRenderRatio)), underlayerMaxError)
  if (!outline) return
  // Points of the sheet count upwards, pixels downwards.
  const toSheet = multiply(
    translation(bleed.x, bleed.y + bleed.height),
    scaling(bleed.width / picture.width(), -bleed.height / picture.height()),
  )
  const ground = grown(kit, transformed(kit, outline, toSheet), underlayerOffset * scale)
  page.fillArea(spotInk(blocks, underlayerSpotColorName), pathOperators(kit, ground), bleed)
  ground.delete()
}

/** In the picture's pixels. It lies at most `maxError` of them beside the edge of what is drawn. Nothing for a clear picture. */
function outlineOf(kit: CanvasKit, picture: Image, ratio: number, maxError: number): Path | undefined {
  const drawn = ratio < 1 ? reduced(kit, picture, ratio) : picture
  try {
    const { values, ...size } = opacityOf(kit, drawn)
    // Ink lies beneath everything that can be seen, however faint.
    const solid = { ...size, values: values.map((value) => Math.min(255, value * 8)) }
    // Half of the error for evening out the steps of pixels, half for leaving out points.
    const part = (Math.max(0, maxError) * ratio) / 2
    const data = traceOutline(solid, { smoothing: part, deviation: part })
    const outline = data && kit.Path.MakeFromSVGString(data)
    return outline
      ? transformed(kit, outline, scaling(picture.width() / drawn.width(), picture.height() / drawn.height()))
      : undefined
  } finally {
    if (drawn !== picture) drawn.delete()
  }
}

function reduced(kit: CanvasKit, picture: Image, ratio: number): Image {
  const fewer = (pixels: number) => Math.max(1, Math.round(pixels * ratio))
  const [width, height] = [fewer(picture.width()), fewer(picture.height())]
  const surface = makeSurface(kit, { width, height })
  if (!surface) throw new Failure('There is not enough memory for the ground beneath the picture.')
  try {
    const whole = kit.LTRBRect(0, 0, picture.width(), picture.height())
    const { Linear } = kit.FilterMode
    surface
      .getCanvas()
      .drawImageRectOptions(picture, whole, kit.LTRBRect(0, 0, width, height), Linear, kit.MipmapMode.None)
    return surface.makeImageSnapshot()
  } finally {
    surface.delete()
  }
}
