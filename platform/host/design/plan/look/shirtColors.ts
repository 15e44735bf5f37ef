import { converter, differenceEuclidean, nearest } from 'culori'
import { clothColors } from 'platform/content'
import { colorsIn, partsIn } from './colorsIn'

const toLch = converter('oklch')
const isDyed = (color: string) => (toLch(color)?.c ?? 0) > 0.075

/** How much a cloth differs from a colour: navy is nearer to blue than to black, so its lightness counts less than its hue. */
const byHue = differenceEuclidean('oklch', [0.1, 0, 1, 0])

/** What a message says of the colour of a shirt, and not of its print. */
function askedIn(message: string) {
  const colors = colorsIn(message)
  const { ground, ink } = partsIn(message, colors)
  return ground ?? colors.find((color) => color !== ink)
}

/** Whether there is no such shirt: a navy one comes in blue. */
export function isOtherCloth(shirt: string, message: string): boolean {
  const { hex = '' } = askedIn(message) ?? {}
  return hex !== '' && differenceEuclidean('oklab')(hex, clothColors[shirt] ?? hex) > 0.1
}

/** The colour in which a shirt can be had that comes closest to what a message asks for. */
export function shirtColorIn(message: string): string | undefined {
  const asked = askedIn(message)
  if (!asked) return undefined
  const { hex, shadeOf = hex } = asked
  // Else pink would be grey. Dark grey is, too, but light blue isn't blue.
  const cloths = Object.keys(clothColors).filter((cloth) => isDyed(clothColors[cloth] ?? '') === isDyed(shadeOf))
  return nearest(cloths, byHue, (cloth) => clothColors[cloth] ?? '')(isDyed(shadeOf) ? hex : shadeOf, 1)[0]
}
