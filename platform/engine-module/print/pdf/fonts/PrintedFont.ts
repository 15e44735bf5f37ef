import type { Font } from 'opentype.js'
import type { PDFRef } from 'pdf-lib'
import { identity, type Matrix, mapPoint } from '../../../geometry'
import type { PrintFile } from '../PrintFile'
import { compactFont, type GlyphOutline, type OutlineSegment } from './compactFont'

interface Outlines {
  readonly font: Font
  readonly variation: Readonly<Record<string, number>>
}

interface Glyph extends GlyphOutline {
  readonly text: string
}

/** Where a glyph stands beside the one with which it says something, such as an accent over its letter: in thousandths of the font size. */
export interface PlacedGlyph {
  readonly glyph: number
  readonly place: Matrix
}

/**
 * The letters of a file that one face has. They get numbers of their own: the same glyph may stand for two texts, such as a Latin
 * and a Greek letter, and whoever copies the text wants the right one.
 */
export class PrintedFont {
  readonly ref: PDFRef
  private readonly glyphs: Glyph[] = [{ width: 0, segments: [], text: '' }]
  private readonly codes = new Map<string, number>()

  constructor(
    private readonly file: PrintFile,
    private readonly name: string,
    /** Without one its letters can't be seen, and are there to be found and read aloud. */
    private readonly outlines?: Outlines,
  ) {
    this.ref = file.context.nextRef()
  }

  /** `width` in thousandths of the font size. Glyphs that say something together are one letter: readers take several for words of their own. */
  codeOf(glyphs: readonly PlacedGlyph[], text: string, width: number): number {
    const rounded = Math.round(width)
    const shape = glyphs.map(({ glyph, place }) => [glyph, ...Object.values(place).map(thousandths)])
    // Spaced letters are wider, so that nobody takes the space between them for one between words.
    const key = `${rounded} ${this.outlines ? shape.join() : ''} ${text}`
    const known = this.codes.get(key)
    if (known !== undefined) return known
    const code = this.glyphs.length
    const { outlines } = this
    const segments = outlines ? glyphs.flatMap(({ glyph, place }) => moved(outlineOf(outlines, glyph), place)) : []
    this.glyphs.push({ width: rounded, segments, text })
    this.codes.set(key, code)
    return code
  }

  widthOf(code: number): number {
    return this.glyphs[code]!.width
  }

  finish(): void {
    const { file, glyphs, ref } = this
    // Only the sign for what is missing: nobody has asked for a letter.
    if (glyphs.length === 1) return
    const { context } = file
    // Parts of a font have six letters before their name, which differ from part to part.
    const name = `${tagOf(ref.objectNumber)}+${this.name.replace(/[^\w-]/g, '') || 'Font'}`
    const descriptor = file.add({
      Type: 'FontDescriptor',
      FontName: name,
      // With other signs than those of Latin alone.
      Flags: 4,
      FontBBox: boxAround(glyphs),
      ItalicAngle: 0,
      Ascent: 800,
      Descent: -200,
      CapHeight: 700,
      StemV: 80,
      FontFile3: file.stream(compactFont(name, glyphs), { Subtype: 'CIDFontType0C' }),
    })
    const letters = file.add({
      Type: 'Font',
      Subtype: 'CIDFontType0',
      BaseFont: name,
      CIDSystemInfo: { Registry: file.text('Adobe'), Ordering: file.text('Identity'), Supplement: 0 },
      FontDescriptor: descriptor,
      DW: 0,
      W: [1, glyphs.slice(1).map(({ width }) => width)],
    })
    const font = {
      Type: 'Font',
      Subtype: 'Type0',
      BaseFont: name,
      Encoding: 'Identity-H',
      DescendantFonts: [letters],
      ToUnicode: file.stream(textTable(glyphs.map(({ text }) => text))),
    }
    context.assign(ref, context.obj(font))
  }
}

const tagOf = (number: number): string =>
  Array.from({ length: 6 }, (_, place) => String.fromCharCode(65 + (Math.floor(number / 26 ** place) % 26))).join('')

function boxAround(glyphs: readonly Glyph[]): number[] {
  const box = [0, 0, 0, 0] as [number, number, number, number]
  for (const { segments } of glyphs)
    for (const [, ...places] of segments)
      for (let at = 0; at < places.length; at += 2) {
        const [x, y] = [places[at]!, places[at + 1]!]
        box[0] = Math.min(box[0], Math.floor(x))
        box[1] = Math.min(box[1], Math.floor(y))
        box[2] = Math.max(box[2], Math.ceil(x))
        box[3] = Math.max(box[3], Math.ceil(y))
      }
  return box
}

const thousandths = (value: number) => Math.round(value * 1000) / 1000

function moved(segments: readonly OutlineSegment[], place: Matrix): readonly OutlineSegment[] {
  if (place === identity) return segments
  return segments.map(([kind, ...numbers]) => {
    const places = numbers.flatMap((x, at) => {
      if (at % 2 === 1) return []
      const point = mapPoint(place, { x, y: numbers[at + 1] ?? 0 })
      return [point.x, point.y]
    })
    return [kind, ...places] as unknown as OutlineSegment
  })
}

function outlineOf({ font, variation }: Outlines, glyph: number): readonly OutlineSegment[] {
  const { commands } = font.glyphs.get(glyph).getPath(0, 0, 1000, { variation }, font)
  const segments: OutlineSegment[] = []
  let [fromX, fromY] = [0, 0]
  for (const command of commands) {
    if (command.type === 'Z') continue
    const { x, y } = command
    if (command.type === 'C') segments.push(['curve', command.x1, -command.y1, command.x2, -command.y2, x, -y])
    else if (command.type === 'Q') {
      // Both controls lie on two thirds of the way to the single one.
      const towards = (from: number, control: number) => from + ((control - from) * 2) / 3
      const { x1, y1 } = command
      segments.push(['curve', towards(fromX, x1), -towards(fromY, y1), towards(x, x1), -towards(y, y1), x, -y])
    } else segments.push([command.type === 'M' ? 'move' : 'line', x, -y])
    ;[fromX, fromY] = [x, y]
  }
  return segments
}

const hex = (value: number) => value.toString(16).padStart(4, '0')

const hexText = (text: string): string =>
  Array.from({ length: text.length }, (_, at) => hex(text.charCodeAt(at))).join('')

/** Readers take no longer lists. */
const mostRows = 100

/** Tells what each letter says, for searching, copying and reading aloud. */
function textTable(texts: readonly string[]): string {
  const rows = texts.flatMap((text, code) => (text ? `<${hex(code)}> <${hexText(text)}>` : []))
  const lists = Array.from({ length: Math.ceil(rows.length / mostRows) }, (_, list) =>
    rows.slice(list * mostRows, (list + 1) * mostRows),
  )
  return [
    '/CIDInit /ProcSet findresource begin 12 dict begin begincmap',
    '/CIDSystemInfo << /Registry (Adobe) /Ordering (UCS) /Supplement 0 >> def',
    '/CMapName /Adobe-Identity-UCS def /CMapType 2 def',
    '1 begincodespacerange <0000> <ffff> endcodespacerange',
    ...lists.map((list) => `${list.length} beginbfchar\n${list.join('\n')}\nendbfchar`),
    'endcmap CMapName currentdict /CMap defineresource pop end end',
  ].join('\n')
}
