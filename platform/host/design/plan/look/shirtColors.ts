import { converter, differenceEuclidean, nearest } from 'culori'
import { clothColors } from 'platform/content'
import { colorsIn, partsIn } from './colorsIn'

const toLch = converter('oklch')
const isDyed = (color: string) => (toLch(color)?.c ?? 0) > 0.075

/** How much a cloth differs from a colour: navy is nearer to blue than to black, so its lightness counts less than its hue. */
const byHue = differenceEuclidean('oklch', [0.1, 0, 1, 0])

/** The colour in which a shirt can be had that comes closest to what a message asks for, which may speak of its print, too. */
export function shirtColorIn(message: string): string | undefined {
  const colors = colorsIn(message)
  const { ground, ink } = partsIn(message, colors)
  const asked = ground ?? colors.find((color) => color !== ink)
  if (!asked) return undefined
  const { hex, shadeOf = hex } = asked
  // Else pink would be grey. Dark grey is, too, but light blue isn't blue.
  const cloths = Object.keys(clothColors).filter((cloth) => isDyed(clothColors[cloth] ?? '') === isDyed(shadeOf))
  return nearest(cloths, byHue, (cloth) => clothColors[cloth] ?? '')(isDyed(shadeOf) ? hex : shadeOf, 1)[0]
}
