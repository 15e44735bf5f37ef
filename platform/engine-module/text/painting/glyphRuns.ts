import type { Font, Paragraph } from 'canvaskit-wasm'
import type { Painting } from '../../drawing'
import type { CharacterLook } from '../../schema'
import type { Marker } from '../layout/LaidParagraph'
import { riseOf } from '../layout/scripts'
import { type FramedText, placeGlyph } from '../textInFrame'

/** Glyphs of one font in a row; `positions` are x and y in turn, in the paragraph's coordinates. */
interface ShapedRun {
  readonly glyphs: Uint16Array
  readonly positions: Float32Array
  /** Where each glyph's text begins, in bytes of the paragraph in UTF-8. */
  readonly offsets: Uint32Array
  readonly font: Font
  /** What the font calls itself. */
  readonly family: string
}

/** The library makes the fonts of shaped lines anew for each asker, who has to delete them. */
export function eachRun({ kit }: Pick<Painting, 'kit'>, paragraph: Paragraph, visit: (run: ShapedRun) => void): void {
  for (const { runs } of paragraph.getShapedLines())
    for (const { typeface, size, fakeBold, glyphs, positions, offsets } of runs.toSorted(
      (one, other) => startOf(one) - startOf(other),
    )) {
      const font = new kit.Font(typeface, size)
      font.setSubpixel(true)
      font.setEmbolden(fakeBold)
      font.setHinting(kit.FontHinting.None)
      const family = typeface.getFamilyName()
      visit({ glyphs, positions: positions.subarray(0, glyphs.length * 2), offsets, font, family })
      font.delete()
      typeface.delete()
    }
}

/** In the order in which they are read: the library gives those of a line from the left. */
const startOf = ({ offsets }: Pick<ShapedRun, 'offsets'>) => Math.min(offsets[0] ?? 0, offsets.at(-1) ?? 0)

/** Glyphs of one font that look alike, each in its place in the block. */
export interface GlyphRun {
  readonly look: CharacterLook
  readonly font: Font
  readonly family: string
  readonly glyphs: readonly number[]
  /** How far each takes the writing on, in the block's measures. */
  readonly widths: readonly number[]
  /** Four numbers for each glyph: the cosine and sine of its turn, and where it begins on its line. */
  readonly forms: readonly number[]
  /** What each says: letters that became one glyph together, or nothing where another glyph has said it. */
  readonly texts: () => readonly string[]
}

/** Leads through all letters that a text shows, with the numbers and bullets of its lists, in the order in which they are read. */
export function eachGlyphRun(
  painting: Pick<Painting, 'kit'>,
  framed: FramedText,
  visit: (run: GlyphRun) => void,
): void {
  const { layout } = framed
  const { lines, unit, paragraphs } = layout
  const [first, last] = [framed.lines[0], framed.lines.at(-1)]
  // Lines are hidden as a whole.
  const isHidden = (y: number) =>
    framed.lines.length < lines.length && !(first && last && y > first.y && y < last.y + last.height)
  for (const laid of paragraphs) {
    const top = laid.drawnTop
    if (laid.marker) visitParagraph(laid.marker, laid.markerX, top)
    // Between letters, but not after a list's number.
    const spacing = laid.form.pieces[0]?.style.letterSpacing ?? 0
    visitParagraph(laid, laid.x, top, spacing)
  }

  function visitParagraph(
    { paragraph, shown }: Pick<Marker, 'paragraph' | 'shown'>,
    left: number,
    top: number,
    spacing = 0,
  ) {
    const positionOf = positionsByByte(shown.text)
    let said: Map<number, string> | undefined
    eachRun(painting, paragraph, ({ glyphs, positions, offsets, font, family }) => {
      const widths = font.getGlyphWidths(glyphs)
      font.setSize(font.getSize() * unit)
      const runs = new Map<CharacterLook, { [Field in 'glyphs' | 'widths' | 'forms' | 'starts']: number[] }>()
      // Letters that are read from the right lie the other way round.
      const isTurned = (offsets[0] ?? 0) > (offsets[glyphs.length - 1] ?? 0)
      const order = isTurned ? [...glyphs.keys()].reverse() : [...glyphs.keys()]
      order.forEach((index) => {
        const glyph = glyphs[index]!
        const origin = { x: (left + positions[index * 2]!) * unit, y: (top + positions[index * 2 + 1]!) * unit }
        const width = widths[index]! * unit
        const start = positionOf[offsets[index]!] ?? 0
        const look = shown.lookAt(start)
        if (!look || isHidden(origin.y)) return
        const place = placeGlyph(framed, { ...origin, y: origin.y - riseOf(look, layout.sizeOf(look)) }, width)
        // A path may end before its text.
        if (!place) return
        const run = runs.get(look) ?? { glyphs: [], widths: [], forms: [], starts: [] }
        runs.set(look, run)
        run.glyphs.push(glyph)
        run.widths.push(width + spacing * unit)
        run.forms.push(place.cos, place.sin, place.x, place.y)
        run.starts.push(start)
      })
      for (const [look, { starts, ...run }] of runs) {
        const texts = () => {
          const left = said ?? textsByStart(painting, paragraph, shown.text, positionOf)
          said = left
          return starts.map((start) => {
            const text = left.get(start) ?? ''
            left.delete(start)
            return text
          })
        }
        visit({ look, font, family, texts, ...run })
      }
    })
  }
}

/** The library says where the text of a glyph begins. It ends where that of any other one does. */
function textsByStart(
  painting: Pick<Painting, 'kit'>,
  paragraph: Paragraph,
  text: string,
  positionOf: readonly number[],
): Map<number, string> {
  const starts = new Set<number>()
  eachRun(painting, paragraph, ({ glyphs, offsets }) => {
    for (const offset of offsets.subarray(0, glyphs.length)) starts.add(positionOf[offset] ?? 0)
  })
  const inOrder = [...starts].sort((one, other) => one - other)
  return new Map(inOrder.map((start, index) => [start, text.slice(start, inOrder[index + 1])]))
}

/** Shaped lines count the bytes of the text in UTF-8. */
export function positionsByByte(text: string): readonly number[] {
  const positions: number[] = []
  let byte = 0
  let unit = 0
  for (const character of text) {
    positions[byte] = unit
    const code = character.codePointAt(0)!
    byte += code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4
    unit += character.length
  }
  return positions
}
