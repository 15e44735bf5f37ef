/*
 * Turns the opacity of a picture into a ground of one spot ink and has the page draw it across the
 * bleed. The picture is drawn onto a surface of its own, made solid and grown or shrunk on the
 * way, and a snapshot of that is what the page receives.
 */
import type { Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import { makeSurface } from '../drawing'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import type { PrintedPage } from './PrintedPage'
import { printedOpacity } from './PrintedPixels'
import type { Sheet } from './Sheet'
import { spotInk } from './SpotInk'

/** A solid ground in an ink of its own, such as white on foil, beneath everything that the picture shows. */
export async function drawUnderlayer(
  { blocks, kit }: Engine,
  page: PrintedPage,
  picture: Image,
  { bleed, scale }: Sheet,
  { underlayerOffset, underlayerRenderRatio, underlayerSpotColorName }: NativeExportOptions,
): Promise<void> {
  const ratio = Math.min(1, Math.max(0.01, underlayerRenderRatio))
  const surface = makeSurface(kit, {
    width: Math.max(1, Math.round(picture.width() * ratio)),
    height: Math.max(1, Math.round(picture.height() * ratio)),
  })
  if (!surface) throw new Failure('There is not enough memory for the ground beneath the picture.')
  const paint = new kit.Paint()
  // Colour becomes black, and opacity is multiplied by 255 and capped, so even 1/255 becomes fully
  // solid.
  const solid = kit.ColorFilter.MakeMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 255, 0])
  // From the offset's unit to picture pixels: offset -2, scale 1, a picture 1000 wide and a bleed
  // 500 wide give 4. The sign only chooses between shrinking and growing.
  const reach = (Math.abs(underlayerOffset) * scale * picture.width()) / bleed.width
  const grow = underlayerOffset < 0 ? kit.ImageFilter.MakeErode : kit.ImageFilter.MakeDilate
  const grown = reach > 0 ? grow(reach, reach, null) : undefined
  try {
    const canvas = surface.getCanvas()
    paint.setColorFilter(solid)
    if (grown) paint.setImageFilter(grown)
    canvas.scale(surface.width() / picture.width(), surface.height() / picture.height())
    canvas.drawImage(picture, 0, 0, paint)
    const ground = surface.makeImageSnapshot()
    try {
      // Awaited here so that the snapshot outlives the reading of its opacity.
      page.drawInOneInk(spotInk(blocks, underlayerSpotColorName), await printedOpacity(kit, ground), bleed)
    } finally {
      ground.delete()
    }
  } finally {
    for (const thing of [grown, solid, paint, surface]) thing?.delete()
  }
}
