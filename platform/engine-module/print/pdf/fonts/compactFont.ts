import { joinBytes } from 'basics/lists'

/** An outline in parts of a thousandth of the font size, counted upwards. */
export interface GlyphOutline {
  readonly width: number
  readonly segments: readonly OutlineSegment[]
}

/** Places one after the other: one for a move or a line, three for a curve. Every contour closes by itself. */
export type OutlineSegment = readonly [type: 'move' | 'line' | 'curve', ...places: number[]]

/**
 * Writes glyphs as a font program in the Compact Font Format, whose curves are those of every outline. It is made for one file
 * and knows nothing but its glyphs, which go by their numbers: no names, no letters, no hints. The first is for what is missing.
 */
export function compactFont(name: string, glyphs: readonly GlyphOutline[]): Uint8Array<ArrayBuffer> {
  const header = Uint8Array.of(1, 0, 4, 4)
  const names = index([latin(name)])
  const strings = index([latin('Adobe'), latin('Identity')])
  const shared = index([])
  const last = glyphs.length - 1
  // Every glyph has the number of its place, and all belong to the one part that the font has.
  const numbers = last > 0 ? Uint8Array.of(2, 0, 1, (last - 1) >> 8, (last - 1) & 255) : Uint8Array.of(0)
  const parts = Uint8Array.of(3, 0, 1, 0, 0, 0, glyphs.length >> 8, glyphs.length & 255)
  const programs = index(glyphs.map(program))
  const settings = Uint8Array.of(...integer(0), 21)

  const contents = (places: readonly number[]) => {
    const [numbersAt = 0, partsAt = 0, programsAt = 0, listAt = 0] = places
    return index([
      Uint8Array.from([
        ...[391, 392, 0].flatMap(integer),
        ...[12, 30],
        ...[...place(glyphs.length), 12, 34],
        ...[...place(numbersAt), 15],
        ...[...place(partsAt), 12, 37],
        ...[...place(programsAt), 17],
        ...[...place(listAt), 12, 36],
      ]),
    ])
  }
  const numbersAt = header.length + names.length + contents([]).length + strings.length + shared.length
  const partsAt = numbersAt + numbers.length
  const programsAt = partsAt + parts.length
  const settingsAt = programsAt + programs.length
  const listAt = settingsAt + settings.length
  const list = index([Uint8Array.from([...place(settings.length), ...place(settingsAt), 18])])
  const head = contents([numbersAt, partsAt, programsAt, listAt])
  return joinBytes([header, names, head, strings, shared, numbers, parts, programs, settings, list])
}

const latin = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0))

/** Several things, after a list of where each begins. */
function index(things: readonly Uint8Array[]): Uint8Array {
  if (things.length === 0) return Uint8Array.of(0, 0)
  const starts = [1]
  for (const { length } of things) starts.push(starts.at(-1)! + length)
  const head = [things.length >> 8, things.length & 255, 4, ...starts.flatMap(fourBytes)]
  return joinBytes([Uint8Array.from(head), ...things])
}

const fourBytes = (value: number) => [value >>> 24, (value >> 16) & 255, (value >> 8) & 255, value & 255]

/** As long for every value, so that places can be filled in when they are known. */
const place = (value: number) => [29, ...fourBytes(value)]

function integer(value: number): number[] {
  if (Math.abs(value) <= 107) return [value + 139]
  if (value > 0 && value <= 1131) return [((value - 108) >> 8) + 247, (value - 108) & 255]
  if (value < 0 && value >= -1131) return [((-value - 108) >> 8) + 251, (-value - 108) & 255]
  return [28, (value >> 8) & 255, value & 255]
}

/** Quarters are finer than any press, and pack well. */
const fineness = 4

/** Whole numbers are short; others have sixteen bits behind the point. */
const number = (quarters: number): number[] =>
  quarters % fineness === 0
    ? integer(quarters / fineness)
    : [255, ...fourBytes(Math.round((quarters / fineness) * 2 ** 16) | 0)]

const operators = { move: 21, line: 5, curve: 8 }
const end = 14

/** Readers hold no more numbers at a time. */
const mostNumbers = 48

function program({ width, segments }: GlyphOutline): Uint8Array {
  const bytes = number(Math.round(width * fineness))
  let [x, y] = [0, 0]
  let [open, held]: [OutlineSegment[0] | undefined, number] = [undefined, 0]
  for (const [type, ...places] of segments) {
    // Several lines or curves in a row are written as one.
    if (open && (open !== type || type === 'move' || held + places.length > mostNumbers)) {
      bytes.push(operators[open])
      held = 0
    }
    for (let at = 0; at < places.length; at += 2) {
      const [nextX, nextY] = [Math.round(places[at]! * fineness), Math.round(places[at + 1]! * fineness)]
      bytes.push(...number(nextX - x), ...number(nextY - y))
      ;[x, y] = [nextX, nextY]
    }
    held += places.length
    open = type
  }
  if (open) bytes.push(operators[open])
  bytes.push(end)
  return Uint8Array.from(bytes)
}
