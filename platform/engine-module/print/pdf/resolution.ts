import type { Engine } from '../../Engine'
import { pointsPerInch, type Sheet } from './Sheet'

/** Pixels to the inch below which prints look coarse. */
const leastResolution = 300

/** Where texts are sharp that are pictures, on pages that stay below so many pixels with it: a card, but not a poster. */
const lettering = { sharp: 600, pixels: 1e7 }

/** As many as two posters of A0 have at 300 to the inch. Files with more get too large; such prints are seen from farther away. */
const mostPixels = 2.8e8

/** For one design unit, in the pictures on a sheet. `hasLetters`: they show some, or a logo. */
export const pixelsPerUnit = (engine: Engine, sheet: Sheet, hasLetters = false): number =>
  ((sheet.scale * sheet.unit) / pointsPerInch) * resolutionOf(engine, sheet, hasLetters)

/** Pixels to the inch. */
function resolutionOf({ scene }: Engine, { bleed, unit }: Sheet, hasLetters: boolean): number {
  const squareInches = (bleed.width * bleed.height * unit ** 2) / pointsPerInch ** 2
  const within = (pixels: number) => Math.sqrt(pixels / (squareInches || 1))
  const sharp = hasLetters ? Math.min(lettering.sharp, within(lettering.pixels)) : 0
  const { designUnit, 'scene/dpi': dpi = 0, 'scene/pixelScaleFactor': factor = 1 } = scene?.values ?? {}
  const wanted = designUnit === 'Pixel' ? dpi * factor : dpi
  return Math.min(Math.max(leastResolution, sharp, wanted), within(mostPixels))
}
