import type { Letters } from '../../../drawing'
import { identity, type Matrix, multiply } from '../../../geometry'
import type { PrintedPage } from '../PrintedPage'
import { matrixNumbers, numbers } from '../pathOperators'
import type { PlacedGlyph, PrintedFont } from './PrintedFont'

/** Where letters stand in a row, in thousandths of the font size from its beginning. */
interface Row {
  readonly cos: number
  readonly sin: number
  readonly x: number
  readonly y: number
  /** Up to where the letters before reach. */
  pen: number
}

/** Letters that are farther aside stand in a row of their own. */
const tolerance = 0.5

/** Writes letters where they stand, those of a straight row together. `isUnseen`: for reading alone. */
export function writeLetters(
  page: PrintedPage,
  font: PrintedFont,
  { forms, glyphs, size, texts, widths }: Letters,
  toPaper: Matrix,
  isUnseen: boolean,
): string {
  const unit = 1000 / size
  const scale = Math.hypot(toPaper.a, toPaper.b)
  const operators = [`BT /${page.nameOf('Font', font.ref)} ${numbers(size * scale)} Tf ${isUnseen ? 3 : 0} Tr`]
  let row: Row | undefined
  let codes = ''
  const write = () => {
    // Letters without a gap are one text.
    if (codes) operators.push(`[${codes.replaceAll('><', '')}] TJ`)
    codes = ''
  }
  const formAt = (index: number) => {
    const [cos = 1, sin = 0, x = 0, y = 0] = forms.slice(index * 4, index * 4 + 4)
    return { cos, sin, x, y }
  }
  for (const { from, to } of saidTogether(texts)) {
    const { cos, sin, x, y } = formAt(from)
    const [right, down] = row ? [(x - row.x) * unit, (y - row.y) * unit] : [0, 0]
    if (!row || cos !== row.cos || sin !== row.sin || Math.abs(down * cos - right * sin) > tolerance) {
      write()
      // Fonts count upwards, as paper does.
      const { a, b, c, d, e, f } = multiply(toPaper, { a: cos, b: sin, c: sin, d: -cos, e: x, f: y })
      operators.push(`${matrixNumbers({ a: a / scale, b: b / scale, c: c / scale, d: d / scale, e, f })} Tm`)
      row = { cos, sin, x, y, pen: 0 }
    } else {
      const gap = Math.round((right * cos + down * sin - row.pen) * 10) / 10
      if (Math.abs(gap) > tolerance) {
        codes += ` ${numbers(-gap)} `
        row.pen += gap
      }
    }
    const parts = glyphs.slice(from, to).map((glyph, index): PlacedGlyph => {
      const part = formAt(from + index)
      return { glyph, place: index === 0 ? identity : beside({ cos, sin, x, y }, part, unit) }
    })
    const width = widths.slice(from, to).reduce((sum, each) => sum + each, 0)
    const code = font.codeOf(parts, texts[from] ?? '', width * unit)
    codes += `<${code.toString(16).padStart(4, '0')}>`
    row.pen += font.widthOf(code)
  }
  write()
  return `${operators.join('\n')} ET`
}

/** Glyphs of which the first says what all of them do. */
function saidTogether(texts: readonly string[]): readonly { readonly from: number; readonly to: number }[] {
  const starts = texts.flatMap((text, index) => (text || index === 0 ? index : []))
  return starts.map((from, place) => ({ from, to: starts[place + 1] ?? texts.length }))
}

type Form = Pick<Row, 'cos' | 'sin' | 'x' | 'y'>

/** From a glyph's own outline to where it stands beside another one, counted upwards. */
function beside(first: Form, part: Form, unit: number): Matrix {
  const [right, down] = [(part.x - first.x) * unit, (part.y - first.y) * unit]
  const cos = first.cos * part.cos + first.sin * part.sin
  const sin = first.sin * part.cos - first.cos * part.sin
  return {
    a: cos,
    b: -sin,
    c: sin,
    d: cos,
    e: right * first.cos + down * first.sin,
    f: right * first.sin - down * first.cos,
  }
}
