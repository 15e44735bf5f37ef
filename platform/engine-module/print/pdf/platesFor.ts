import type { PictureInks } from '../../drawing'
import { processInks, type SpotColorForms } from '../../schema'
import { type DrawnPixels, type PlainPixels, plainPixels } from '../plainPixels'
import type { PaintedInks } from './inksOf'
import type { SpotInk } from './SpotInk'

/** A picture in inks. */
export interface Plates {
  /** The four common inks, then a plate for each spot ink. */
  readonly pixels: PlainPixels
  readonly spots: readonly SpotInk[]
  /** What colours name of the four common inks. It is in `pixels` as well, whose other colours only a press can mix. */
  readonly named?: PlainPixels
}

const unprinted: SpotColorForms = { rgb: [1, 1, 1], cmyk: [0, 0, 0, 0] }
const printed: SpotColorForms = { rgb: [0, 0, 0], cmyk: [0, 0, 0, 1] }

/**
 * Puts pictures into inks; `draw` gives all of them as they look with some inks. How much of one a pixel has is what changes when
 * it is drawn in black, whatever lies above it, is mixed with it or lets it through.
 */
export async function platesFor<Picture extends DrawnPixels>(
  { common, spots }: PaintedInks,
  draw: (shown: PictureInks) => Promise<readonly (Picture | undefined)[]>,
): Promise<readonly (Inked<Picture> | undefined)[]> {
  const bare = {
    spotColors: Object.fromEntries(spots.map(({ name }) => [name, unprinted])),
    inkShown: common.length > 0 ? ('None' as const) : ('All' as const),
  }
  const pictures = await draw(bare)
  const amounts = pictures.map((): Amounts => ({ common: new Map(), spots: new Map() }))
  const measure = async (shown: PictureInks, note: (amounts: Amounts, found: Uint8Array) => void) => {
    for (const [index, inked] of (await draw(shown)).entries()) {
      const found = inked && pictures[index] && changeIn(pictures[index], inked)
      if (found) note(amounts[index]!, found)
    }
  }
  for (const spot of spots)
    await measure({ ...bare, spotColors: { ...bare.spotColors, [spot.name]: printed } }, (amounts, found) =>
      amounts.spots.set(spot, found),
    )
  for (const inkShown of common)
    await measure({ ...bare, inkShown }, (amounts, found) => amounts.common.set(processInks.indexOf(inkShown), found))
  return pictures.map((picture, index) => picture && { picture, plates: platesOf(picture, amounts[index]!) })
}

export interface Inked<Picture> {
  /** Without the inks that were measured. */
  readonly picture: Picture
  readonly plates: Plates
}

/** How much of each ink the pixels have; those that none has are missing. */
interface Amounts {
  /** By their place among the four. */
  readonly common: Map<number, Uint8Array>
  readonly spots: Map<SpotInk, Uint8Array>
}

/** Nothing where both are the same. */
function changeIn({ pixels }: DrawnPixels, inked: DrawnPixels): Uint8Array | undefined {
  // The page may have changed between the two.
  if (pixels.length !== inked.pixels.length) return undefined
  const [light, dark] = [wholePixels(pixels), wholePixels(inked.pixels)]
  let amounts: Uint8Array | undefined
  for (let index = 0; index < light.length; index++) {
    // Most of a page has nothing of an ink.
    if (dark[index] === light[index]) continue
    amounts ??= new Uint8Array(light.length)
    for (let channel = index * 4; channel < index * 4 + 3; channel++)
      amounts[index] = Math.max(amounts[index]!, pixels[channel]! - inked.pixels[channel]!)
  }
  return amounts
}

/** Each pixel as one number. */
const wholePixels = ({ buffer, byteOffset, length }: Uint8Array) => new Uint32Array(buffer, byteOffset, length / 4)

function platesOf(picture: DrawnPixels, { common, spots }: Amounts): Plates {
  const { height, width } = picture
  const mixed = plainPixels(picture, 'DeviceCMYK').bytes
  const depth = 4 + spots.size
  const bytes = spots.size > 0 ? new Uint8Array(width * height * depth) : mixed
  if (bytes !== mixed) for (let at = 0; at < mixed.length; at++) bytes[(at >> 2) * depth + (at & 3)] = mixed[at]!
  for (const [spot, amounts] of [...spots.values()].entries())
    for (const [index, amount] of amounts.entries()) bytes[index * depth + 4 + spot] = amount
  const named = common.size > 0 ? new Uint8Array(width * height * 4) : undefined
  for (const [ink, amounts] of common)
    for (const [index, amount] of amounts.entries()) {
      named![index * 4 + ink] = amount
      bytes[index * depth + ink] = Math.min(255, bytes[index * depth + ink]! + amount)
    }
  return {
    pixels: { bytes, width, height, depth },
    spots: [...spots.keys()],
    ...(named && { named: { bytes: named, width, height, depth: 4 } }),
  }
}
