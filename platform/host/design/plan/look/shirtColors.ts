import { differenceEuclidean, nearest } from 'culori'
import { clothColors } from 'platform/content'
import { colorsIn, partsIn } from './colorsIn'

/** How much a cloth differs from a colour: navy is nearer to blue than to black, so its lightness counts less than its hue. */
const byHue = differenceEuclidean('oklab', [0.1, 1, 1, 0])
const nearestCloth = nearest(Object.keys(clothColors), byHue, (cloth) => clothColors[cloth] ?? '')

/** The colour in which a shirt can be had that comes closest to what a message asks for, which may speak of its print, too. */
export function shirtColorIn(message: string): string | undefined {
  const colors = colorsIn(message)
  const { ground, ink } = partsIn(message, colors)
  const asked = ground ?? colors.find((color) => color !== ink)
  return asked && nearestCloth(asked.shadeOf ?? asked.hex, 1)[0]
}
