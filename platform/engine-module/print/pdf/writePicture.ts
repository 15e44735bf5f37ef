import { drawReadyPicture, type PictureInks } from '../../drawing'
import type { Engine } from '../../Engine'
import { pictureSize } from '../exportPicture'
import { printedColors, printedOpacity, printedPlates } from './PrintedPixels'
import { inksOf, platesOf, withoutInks } from './plates'
import { pixelsPerUnit } from './resolution'
import { mostAtOnce, placeOfStrip, stripsOf } from './strips'
import type { PageOrder } from './writePage'

/** Writes a page as one picture, or as a few strips where it is large. What is printed in inks of its own is drawn beside it. */
export async function writePicture(
  engine: Engine,
  { block, box, options, page, pictures, sheet }: PageOrder,
): Promise<void> {
  const { kit } = engine
  // Flattened onto white, as every program and printer takes it, unless something is to show through.
  const isFlat = options.exportPdfWithHighCompatibility && !options.exportPdfWithUnderlayer
  const size = pictureSize(box, pixelsPerUnit(engine, sheet, true), options)
  const inks = options.exportPdfWithDeviceCMYK ? inksOf(engine, block) : { spots: [], common: [] }
  const hasPlates = inks.spots.length + inks.common.length > 0
  // Plates need several pictures of a strip at the same time.
  const pixelsAtOnce = hasPlates ? mostAtOnce / 4 : mostAtOnce
  // Where something shows through, two strips would be seen where they lie on one another.
  for (const strip of isFlat ? stripsOf(size, pixelsAtOnce) : [{ from: 0, rows: size.height }]) {
    const draw = (shown: PictureInks) =>
      drawReadyPicture(engine, block, placeOfStrip(box, strip, size.height), {
        size: { width: size.width, height: strip.rows },
        leavesOut: ({ type }) => type.name === 'cutout',
        inks: shown,
        ...(isFlat && { ground: kit.WHITE }),
      })
    const picture = await draw(withoutInks(inks))
    try {
      const colors = hasPlates
        ? await printedPlates(await platesOf(engine, picture, inks, draw), inks.spots)
        : await printedColors(kit, picture, options)
      const place = placeOfStrip(sheet.bleed, strip, size.height, true)
      page.drawPicture(colors, place, pictures.isSolid(picture) ? undefined : await printedOpacity(kit, picture))
    } finally {
      picture.delete()
    }
  }
}
