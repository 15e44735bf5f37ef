import { d50, type Triple } from './Press'

/** A table from one set of channels to another, as profiles have it: a curve for each channel, then a grid of mixtures. */
export interface ColorTable {
  /** Curves before the grid: a value between 0 and 1 for each of as many steps, the same number in all channels. */
  readonly curves: readonly (readonly number[])[]
  /** Points on each side of the grid, whose last channel changes first. */
  readonly side: number
  readonly outputs: number
  readonly grid: ArrayLike<number>
  /** Curves after it; straight ones if there are none. */
  readonly after?: readonly (readonly number[])[]
  /** Mixes the channels before everything else, row by row; for tables from XYZ alone. */
  readonly mix?: readonly (readonly number[])[]
}

interface ProfileContent {
  readonly name: string
  readonly space: 'CMYK' | 'RGB '
  readonly connection: 'Lab ' | 'XYZ '
  readonly white: Triple
  readonly toLight: ColorTable
  readonly fromLight: ColorTable
  /** What lies beyond the inks. */
  readonly beyond: ColorTable
}

/** In words of 16 bits, as all values of the tables. */
const most = 0xffff

/** An output profile of the International Color Consortium's second version, which every press reads. */
export function writeProfile(content: ProfileContent): Uint8Array {
  const { name, space, connection, white, toLight, fromLight, beyond } = content
  const down = tableTag(toLight)
  const up = tableTag(fromLight)
  const tags: readonly (readonly [string, Uint8Array])[] = [
    ['desc', nameTag(name)],
    ['cprt', textTag('No copyright, use freely')],
    ['wtpt', lightTag(white)],
    ...['A2B0', 'A2B1', 'A2B2'].map((key) => [key, down] as const),
    ...['B2A0', 'B2A1', 'B2A2'].map((key) => [key, up] as const),
    ['gamt', tableTag(beyond)],
  ]
  const parts = [...new Set(tags.map(([, part]) => part))]
  const places = new Map<Uint8Array, number>()
  let size = 128 + 4 + tags.length * 12
  for (const part of parts) {
    places.set(part, size)
    size += part.length
  }
  const bytes = new Uint8Array(size)
  const view = new DataView(bytes.buffer)
  const letters = (at: number, text: string) => bytes.set(new TextEncoder().encode(text), at)
  view.setUint32(0, size)
  view.setUint32(8, 0x02400000)
  letters(12, `prtr${space}${connection}`)
  for (const [index, value] of [2026, 1, 1].entries()) view.setUint16(24 + index * 2, value)
  letters(36, 'acsp')
  for (const [index, part] of d50.entries()) view.setInt32(68 + index * 4, Math.round(part * 65536))
  view.setUint32(128, tags.length)
  for (const [index, [key, part]] of tags.entries()) {
    letters(132 + index * 12, key)
    view.setUint32(136 + index * 12, places.get(part)!)
    view.setUint32(140 + index * 12, part.length)
  }
  for (const part of parts) bytes.set(part, places.get(part))
  return bytes
}

function tag(type: string, length: number): [Uint8Array, DataView] {
  const bytes = new Uint8Array(Math.ceil((length + 8) / 4) * 4)
  bytes.set(new TextEncoder().encode(type))
  return [bytes, new DataView(bytes.buffer, 8)]
}

function textTag(text: string): Uint8Array {
  const [bytes] = tag('text', text.length + 1)
  bytes.set(new TextEncoder().encode(text), 8)
  return bytes
}

function nameTag(name: string): Uint8Array {
  // After the plain name, room for two further forms of it, both empty.
  const [bytes, view] = tag('desc', 4 + name.length + 1 + 8 + 3 + 67)
  view.setUint32(0, name.length + 1)
  bytes.set(new TextEncoder().encode(name), 12)
  return bytes
}

function lightTag(light: Triple): Uint8Array {
  const [bytes, view] = tag('XYZ ', 12)
  for (const [index, part] of light.entries()) view.setInt32(index * 4, Math.round(part * 65536))
  return bytes
}

const unmixed = [
  [1, 0, 0],
  [0, 1, 0],
  [0, 0, 1],
]

function tableTag({ curves, side, outputs, grid, after, mix = unmixed }: ColorTable): Uint8Array {
  const steps = curves[0]!.length
  const ends = after ?? Array.from({ length: outputs }, () => [0, 1])
  const values = [...curves.flat(), ...Array.from(grid), ...ends.flat()]
  const [bytes, view] = tag('mft2', 44 + values.length * 2)
  for (const [index, count] of [curves.length, outputs, side].entries()) view.setUint8(index, count)
  for (const [index, part] of mix.flat().entries()) view.setInt32(4 + index * 4, Math.round(part * 65536))
  view.setUint16(40, steps)
  view.setUint16(42, ends[0]!.length)
  for (const [index, value] of values.entries())
    view.setUint16(44 + index * 2, Math.round(Math.min(1, Math.max(0, value)) * most))
  return bytes
}
