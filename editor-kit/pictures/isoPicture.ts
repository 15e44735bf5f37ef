import type { Size } from 'basics/geometry'

/** What an AVIF or HEIC file says of the picture that it is about; it may hold others, and pieces of them. */
export interface IsoPicture {
  /** The right way up. */
  readonly size: Size
  readonly profile?: Uint8Array
  /** The number that stands for its red, green and blue where it has no profile. */
  readonly primaries?: number
}

interface Box {
  readonly type: string
  /** Where its contents begin and end. */
  readonly start: number
  readonly end: number
}

/** Throws where the file ends too soon. */
export function isoPicture(data: DataView): IsoPicture | undefined {
  const meta = find(boxesIn(data, 0, data.byteLength), 'meta')
  if (!meta) return undefined
  // These begin with a version and flags.
  const parts = [...boxesIn(data, meta.start + 4, meta.end)]
  const properties = find(parts, 'iprp')
  const primary = find(parts, 'pitm')
  if (!properties || !primary) return undefined
  const item =
    data.getUint8(primary.start) === 0 ? data.getUint16(primary.start + 4) : data.getUint32(primary.start + 4)
  const groups = [...boxesIn(data, properties.start, properties.end)]
  const [all, links] = [find(groups, 'ipco'), find(groups, 'ipma')]
  if (!all || !links) return undefined
  const known = [...boxesIn(data, all.start, all.end)]
  const own = propertiesOf(data, links, item).flatMap((index) => known[index - 1] ?? [])

  const extent = find(own, 'ispe')
  if (!extent) return undefined
  const [width, height] = [data.getUint32(extent.start + 4), data.getUint32(extent.start + 8)]
  const turn = find(own, 'irot')
  const isTurned = turn !== undefined && data.getUint8(turn.start) % 2 === 1
  return { size: isTurned ? { width: height, height: width } : { width, height }, ...colorsIn(data, own) }
}

const find = (boxes: Iterable<Box>, type: string): Box | undefined => [...boxes].find((box) => box.type === type)

const textAt = (data: DataView, at: number) =>
  String.fromCharCode(...[0, 1, 2, 3].map((index) => data.getUint8(at + index)))

function* boxesIn(data: DataView, start: number, end: number): Generator<Box> {
  for (let at = start; at + 8 <= end; ) {
    const short = data.getUint32(at)
    const isLong = short === 1
    const size = isLong ? Number(data.getBigUint64(at + 8)) : short || end - at
    if (size < 8) return
    yield { type: textAt(data, at + 4), start: at + (isLong ? 16 : 8), end: Math.min(at + size, end) }
    at += size
  }
}

/** The places of an item's properties in the list of all, counted from 1. */
function propertiesOf(data: DataView, { start, end }: Box, wanted: number): readonly number[] {
  const [hasLongIds, hasLongPlaces] = [data.getUint8(start) > 0, data.getUint8(start + 3) % 2 === 1]
  for (let at = start + 8; at < end; ) {
    const item = hasLongIds ? data.getUint32(at) : data.getUint16(at)
    at += hasLongIds ? 4 : 2
    const count = data.getUint8(at++)
    const step = hasLongPlaces ? 2 : 1
    // The first bit says how much the property matters.
    if (item === wanted)
      return Array.from({ length: count }, (_, index) =>
        hasLongPlaces ? data.getUint16(at + index * 2) & 0x7fff : data.getUint8(at + index) & 0x7f,
      )
    at += count * step
  }
  return []
}

function colorsIn(data: DataView, properties: readonly Box[]): Pick<IsoPicture, 'profile' | 'primaries'> {
  const colors = properties
    .filter(({ type }) => type === 'colr')
    .map((box) => ({ ...box, kind: textAt(data, box.start) }))
  const profile = colors.find(({ kind }) => kind === 'prof' || kind === 'rICC')
  const named = colors.find(({ kind }) => kind === 'nclx')
  return {
    ...(profile && {
      profile: new Uint8Array(data.buffer, data.byteOffset + profile.start + 4, profile.end - profile.start - 4),
    }),
    ...(named && { primaries: data.getUint16(named.start + 4) }),
  }
}
