import { PrintFailure } from '../PrintFailure'

export interface Profile {
  readonly bytes: Uint8Array
  readonly name: string
  /** The channels that it speaks of, such as CMYK. */
  readonly space: string
  /** Whether it belongs to a press or printer, as print files want it, and not to a screen or camera. */
  readonly isPrinter: boolean
  /** Channels for a colour seen under the profile's light, all between 0 and 1 (`Lab` as l ÷ 100 and a, b as they are). */
  readonly inksFor?: (lab: readonly [number, number, number]) => number[]
}

const latin = new TextDecoder('latin1')

/** Reads what the converter needs of a colour profile: whose it is, and its way from colours to inks. */
export function readProfile(bytes: Uint8Array): Profile {
  const text = (at: number, length: number) => latin.decode(bytes.subarray(at, at + length))
  if (bytes.length < 132 || text(36, 4) !== 'acsp')
    throw new PrintFailure('The colour profile is damaged or no profile.')
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const tags = new Map<string, DataView>()
  for (let index = 0; index < view.getUint32(128); index++) {
    const at = 132 + index * 12
    if (at + 12 > bytes.length) break
    const [start, length] = [view.getUint32(at + 4), view.getUint32(at + 8)]
    if (start + length <= bytes.length)
      tags.set(text(at, 4), new DataView(bytes.buffer, bytes.byteOffset + start, length))
  }
  const table = tags.get('B2A0') ?? tags.get('B2A1')
  return {
    bytes,
    name: nameOf(tags.get('desc')),
    space: text(16, 4).trim(),
    isPrinter: text(12, 4) === 'prtr',
    ...(table && text(20, 4) === 'Lab ' && { inksFor: readTable(table) }),
  }
}

function nameOf(tag: DataView | undefined): string {
  if (!tag || tag.byteLength < 12) return ''
  const bytes = new Uint8Array(tag.buffer, tag.byteOffset, tag.byteLength)
  if (latin.decode(bytes.subarray(0, 4)) === 'desc')
    return latin.decode(bytes.subarray(12, 12 + tag.getUint32(8))).replace(/\0.*$/s, '')
  // The fourth version writes it in several languages, of which the first will do.
  if (tag.byteLength < 28) return ''
  const [length, start] = [tag.getUint32(20), tag.getUint32(24)]
  return new TextDecoder('utf-16be').decode(bytes.subarray(start, start + length))
}

/** Tables of 8 or 16 bits; those that the fourth version added are rare in print. */
function readTable(tag: DataView): Profile['inksFor'] {
  const type = latin.decode(new Uint8Array(tag.buffer, tag.byteOffset, 4))
  if (type !== 'mft1' && type !== 'mft2') return undefined
  const isWide = type === 'mft2'
  const [inputs, outputs, side] = [tag.getUint8(8), tag.getUint8(9), tag.getUint8(10)]
  if (inputs !== 3) return undefined
  const [steps, endSteps] = isWide ? [tag.getUint16(48), tag.getUint16(50)] : [256, 256]
  let at = isWide ? 52 : 48
  const read = (count: number) => {
    const values = new Float32Array(count)
    for (let index = 0; index < count; index++, at += isWide ? 2 : 1)
      values[index] = isWide ? tag.getUint16(at) / 0xffff : tag.getUint8(at) / 0xff
    return values
  }
  const curves = read(steps * inputs)
  const grid = read(side ** inputs * outputs)
  const ends = read(endSteps * outputs)
  const along = (values: Float32Array, from: number, count: number, part: number) => {
    const place = Math.min(1, Math.max(0, part)) * (count - 1)
    const low = Math.min(count - 2, Math.floor(place))
    const [start, end] = [values[from + low]!, values[from + low + 1]!]
    return start + (end - start) * (place - low)
  }
  // 100 is not quite the end of the wide tables' scale, nor 128.
  const [lightness, middle, range] = isWide ? [0xff00 / 0xffff, 0x8000 / 0xffff, 256 / 0xffff] : [1, 128 / 255, 1 / 255]
  return ([l, a, b]) => {
    const parts = [(l / 100) * lightness, middle + a * range, middle + b * range]
    const places = parts.map((part, channel) => along(curves, channel * steps, steps, part) * (side - 1))
    const low = places.map((place) => Math.min(side - 2, Math.floor(place)))
    const inks = Array.from({ length: outputs }, () => 0)
    for (let corner = 0; corner < 8; corner++) {
      let weight = 1
      let node = 0
      for (let channel = 0; channel < 3; channel++) {
        const isFar = (corner >> channel) & 1
        const rest = places[channel]! - low[channel]!
        weight *= isFar ? rest : 1 - rest
        node = node * side + low[channel]! + isFar
      }
      if (weight > 0) for (let ink = 0; ink < outputs; ink++) inks[ink]! += weight * grid[node * outputs + ink]!
    }
    return inks.map((part, ink) => along(ends, ink * endSteps, endSteps, part))
  }
}
