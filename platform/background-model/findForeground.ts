import { type Picture, shrunkColors } from './Colors'
import { coverEdges } from './coverEdges'
import { grown, type Region } from './Plane'
import type { Network } from './people/readNetwork'
import { findSubject } from './subject/findSubject'

/** What stands where is decided on a picture of at most this many pixels a side; only edges are looked at in full size. */
const longestSide = 400

/**
 * How much each pixel belongs to what the picture is about, 0 to 255; nothing where no clear subject is in it. What is clear
 * already stays clear.
 */
export function findForeground(given: Picture, people: Network): Uint8Array | undefined {
  const picture = laidOnGreen(given)
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  const width = Math.max(1, Math.round(picture.width * scale))
  const height = Math.max(1, Math.round(picture.height * scale))
  const colors = shrunkColors(picture, width, height)
  const subject = findSubject(colors, people)
  if (!subject) return undefined
  const mask = endsInClear(subject, given)
    ? new Uint8Array(given.width * given.height).fill(255)
    : coverEdges(picture, colors, subject)
  return mask.map((own, index) => Math.min(own, given.data[index * 4 + 3]!))
}

/** Whether what surrounds a thing is mostly clear already. Then all that is left belongs to it, as a shirt does to a drawn face. */
function endsInClear(thing: Region, { width, height, data }: Picture): boolean {
  const around = grown(thing, 3).values
  let [clear, all] = [0, 0]
  for (let index = 0; index < around.length; index++) {
    if (!around[index] || thing.values[index]) continue
    const column = Math.floor((((index % thing.width) + 0.5) * width) / thing.width)
    const row = Math.floor(((Math.floor(index / thing.width) + 0.5) * height) / thing.height)
    all++
    if (data[(row * width + column) * 4 + 3] === 0) clear++
  }
  return clear > all / 2
}

/** Clear pixels are stored as black, like many a thing. Hardly one is as green as this. */
function laidOnGreen({ width, height, data: given }: Picture): Picture {
  const data = new Uint8ClampedArray(given)
  for (let from = 0; from < data.length; from += 4) {
    if (data[from + 3] === 255) continue
    const share = data[from + 3]! / 255
    data[from]! *= share
    data[from + 1] = data[from + 1]! * share + 255 * (1 - share)
    data[from + 2]! *= share
  }
  return { width, height, data }
}
