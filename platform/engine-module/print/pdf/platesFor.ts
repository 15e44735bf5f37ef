import type { Image } from 'canvaskit-wasm'
import { colorsOf } from '../../assets/provided/documentColors'
import { type Block, withEverything } from '../../document'
import { type PictureInks, withPixels } from '../../drawing'
import type { Engine } from '../../Engine'
import { colorSpaces, type ProcessInk, processInks, type SpotColorForms } from '../../schema'
import { type PlainPixels, plainPixels } from '../plainPixels'
import { type SpotInk, spotInk } from './SpotInk'

const unprinted: SpotColorForms = { rgb: [1, 1, 1], cmyk: [0, 0, 0, 0] }
const printed: SpotColorForms = { rgb: [0, 0, 0], cmyk: [0, 0, 0, 1] }

/** Old programs take eight inks at the most, with the four common ones. */
const mostSpots = 4

/** What a block is painted with beside colours of the screen. */
export interface PaintedInks {
  readonly spots: readonly SpotInk[]
  /** Of the four common inks, those of which a colour says how much it has. */
  readonly common: readonly ProcessInk[]
}

export function inksOf(engine: Engine, block: Block): PaintedInks {
  const spots = new Set<string>()
  const common = new Set<ProcessInk>()
  for (const part of withEverything(engine.blocks, block))
    for (const { colorSpace, components, spotColorName } of colorsOf(engine, part)) {
      if (colorSpace === colorSpaces.SpotColor) spots.add(spotColorName)
      if (colorSpace !== colorSpaces.CMYK) continue
      const { x, y, z, w } = components
      for (const [index, amount] of [x, y, z, w].entries()) if (amount > 0) common.add(processInks[index]!)
    }
  return {
    spots: [...spots].slice(0, mostSpots).map((name) => spotInk(engine.blocks, name)),
    common: [...common],
  }
}

/** For a picture of what is left without them. */
export const withoutInks = ({ common, spots }: PaintedInks): PictureInks => ({
  spotColors: Object.fromEntries(spots.map(({ name }) => [name, unprinted])),
  inkShown: common.length > 0 ? 'None' : 'All',
})

export interface Plates {
  /** The four common inks, then a plate for each spot ink. */
  readonly pixels: PlainPixels
  /** What colours name of the four common inks. It is in `pixels` as well, whose other colours only a press can mix. */
  readonly named?: PlainPixels
}

/**
 * `picture` was drawn without the inks. How much of one a pixel has is what changes when it is drawn in black, whatever lies above
 * it, is mixed with it or lets it through.
 */
export async function platesOf(
  { kit }: Engine,
  picture: Image,
  inks: PaintedInks,
  draw: (inks: PictureInks) => Promise<Image>,
): Promise<Plates> {
  const { common, spots } = inks
  const [width, height] = [picture.width(), picture.height()]
  const depth = 4 + spots.length
  const bytes = new Uint8Array(width * height * depth)
  const light = withPixels(kit, picture, (pixels) => {
    const mixed = plainPixels(pixels, { width, height }, 'DeviceCMYK').bytes
    for (let index = 0; index < width * height; index++)
      for (let ink = 0; ink < 4; ink++) bytes[index * depth + ink] = mixed[index * 4 + ink]!
    return pixels.slice()
  })
  const lightWhole = wholePixels(light)
  const bare = withoutInks(inks)
  const measure = async (shown: PictureInks, write: (index: number, amount: number) => void) => {
    const inked = await draw(shown)
    try {
      withPixels(kit, inked, (pixels) => {
        const whole = wholePixels(pixels)
        for (let index = 0; index < lightWhole.length; index++) {
          // Most of a page has nothing of an ink.
          if (whole[index] === lightWhole[index]) continue
          let change = 0
          for (let channel = index * 4; channel < index * 4 + 3; channel++)
            change = Math.max(change, light[channel]! - pixels[channel]!)
          write(index, change)
        }
      })
    } finally {
      inked.delete()
    }
  }
  for (const [spot, { name }] of spots.entries())
    await measure({ ...bare, spotColors: { ...bare.spotColors, [name]: printed } }, (index, amount) => {
      bytes[index * depth + 4 + spot] = amount
    })
  const pixels = { bytes, width, height, depth }
  if (common.length === 0) return { pixels }
  const named = new Uint8Array(width * height * 4)
  for (const inkShown of common) {
    const ink = processInks.indexOf(inkShown)
    await measure({ ...bare, inkShown }, (index, amount) => {
      named[index * 4 + ink] = amount
      bytes[index * depth + ink] = Math.min(255, bytes[index * depth + ink]! + amount)
    })
  }
  return { pixels, ...(named.some(Boolean) && { named: { bytes: named, width, height, depth: 4 } }) }
}

/** Each pixel as one number. */
const wholePixels = ({ buffer, byteOffset, length }: Uint8Array) => new Uint32Array(buffer, byteOffset, length / 4)
