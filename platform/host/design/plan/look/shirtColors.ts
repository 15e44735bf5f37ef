import { differenceEuclidean, nearest } from 'culori'
import { clothColors } from 'platform/content'
import { colorPrintedOn } from './palettes'

/** "White print on a navy shirt", "Druck dunkelrot" */
const print =
  /(?:(?:dark|light) )?\p{L}+ (?:print|type|text|letters|lettering|(?:auf)?druck|schrift)(?!\p{L})|(?:druck|schrift|print) \p{L}+/giu

/** How much a cloth differs from a colour: navy is nearer to blue than to black, so its lightness counts less than its hue. */
const byHue = differenceEuclidean('oklab', [0.1, 1, 1, 0])
const nearestCloth = nearest(Object.keys(clothColors), byHue, (cloth) => clothColors[cloth] ?? '')

/** The colour in which a shirt can be had that comes closest to what a message asks for. */
export function shirtColorIn(message: string): string | undefined {
  const asked = colorPrintedOn(message.replace(print, ' '))
  return asked && nearestCloth(asked, 1)[0]
}
