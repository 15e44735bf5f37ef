import type { Letters } from '../../../drawing'
import { type Matrix, multiply } from '../../../geometry'
import type { PrintedPage } from '../PrintedPage'
import { matrixNumbers, numbers } from '../pathOperators'
import { hexText, type PrintedFont } from './PrintedFont'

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
  for (const [index, glyph] of glyphs.entries()) {
    const [cos = 1, sin = 0, x = 0, y = 0] = forms.slice(index * 4, index * 4 + 4)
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
    const text = texts[index]!
    const isShared = texts[index + 1] === ''
    // Several glyphs that say something together, such as a letter and its accent.
    if (text && isShared) {
      write()
      operators.push(`/Span <</ActualText <feff${hexText(text)}>>> BDC`)
    }
    const code = font.codeOf(glyph, text, widths[index]! * unit)
    codes += `<${code.toString(16).padStart(4, '0')}>`
    row.pen += font.widthOf(code)
    if (!text && index > 0 && !isShared) {
      write()
      operators.push('EMC')
    }
  }
  write()
  return `${operators.join('\n')} ET`
}
