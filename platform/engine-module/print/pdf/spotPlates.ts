import type { Image } from 'canvaskit-wasm'
import { colorsOf } from '../../assets/provided/documentColors'
import { type Block, withEverything } from '../../document'
import { withPixels } from '../../drawing'
import type { Engine } from '../../Engine'
import { type BlockValues, colorSpaces, type SpotColorForms } from '../../schema'
import { type PlainPixels, plainPixels } from '../plainPixels'
import { type SpotInk, spotInk } from './SpotInk'

type SpotColors = BlockValues['spotColors']

const unprinted: SpotColorForms = { rgb: [1, 1, 1], cmyk: [0, 0, 0, 0] }
const printed: SpotColorForms = { rgb: [0, 0, 0], cmyk: [0, 0, 0, 1] }

/** Old programs take eight inks at the most, with the four common ones. */
const mostSpots = 4

/** The inks of their own that a block is painted with. */
export function spotsOf(engine: Engine, block: Block): SpotInk[] {
  const names = new Set<string>()
  for (const part of withEverything(engine.blocks, block))
    for (const { colorSpace, spotColorName } of colorsOf(engine, part))
      if (colorSpace === colorSpaces.SpotColor) names.add(spotColorName)
  return [...names].slice(0, mostSpots).map((name) => spotInk(engine.blocks, name))
}

export const withoutSpots = (spots: readonly SpotInk[]): SpotColors =>
  Object.fromEntries(spots.map(({ name }) => [name, unprinted]))

/**
 * The picture's pixels with a plate for each spot ink. `picture` was drawn without them; how much of one a pixel has is what
 * changes when it is drawn in black, whatever lies above it, is mixed with it or lets it through.
 */
export async function withPlates(
  { kit }: Engine,
  picture: Image,
  spots: readonly SpotInk[],
  draw: (colors: SpotColors) => Promise<Image>,
): Promise<PlainPixels> {
  const [width, height] = [picture.width(), picture.height()]
  const depth = 4 + spots.length
  const bytes = new Uint8Array(width * height * depth)
  const light = withPixels(kit, picture, (pixels) => {
    const common = plainPixels(pixels, { width, height }, 'DeviceCMYK').bytes
    for (let index = 0; index < width * height; index++)
      for (let ink = 0; ink < 4; ink++) bytes[index * depth + ink] = common[index * 4 + ink]!
    return pixels.slice()
  })
  for (const [spot, { name }] of spots.entries()) {
    const inked = await draw({ ...withoutSpots(spots), [name]: printed })
    try {
      withPixels(kit, inked, (pixels) => {
        for (let index = 0; index < width * height; index++) {
          let change = 0
          for (let channel = index * 4; channel < index * 4 + 3; channel++)
            change = Math.max(change, light[channel]! - pixels[channel]!)
          bytes[index * depth + 4 + spot] = change
        }
      })
    } finally {
      inked.delete()
    }
  }
  return { bytes, width, height, depth }
}
