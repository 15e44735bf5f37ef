import { factsIn } from './factsIn'
import { capitalised } from './phrases'

const counted = /^(\p{L}[^\d\n]{1,40}?):? (\d{1,9}(?:[.,]\d{1,3})*(?: ?%| \p{L}{1,12})?)$/u
const weekday = /^\p{L}+$/u

/** Whether a line tells how much there is of something: "Tuesday 18 cups", "Rent 34 %". */
export const isFigure = (line: string): boolean => {
  const plain = line.replaceAll('\u00a0', ' ')
  return (
    counted.test(plain) &&
    factsIn(plain).every(({ kind, text }) => kind === 'amount' || (kind === 'date' && weekday.test(text)))
  )
}

/** The rows of a table, or what a brief counts one after the other. */
export function figuresIn(brief: string): readonly string[] {
  const rows = brief
    .replace(/^[^:,\n]{1,60}: +/, '')
    .split(/[,;:\n]\s+|\n| (?:and|und) /i)
    .map((part) => part.replace(/[.!?]$/, '').trim())
    .filter(isFigure)
    .map((row) => capitalised(row).replaceAll(' ', '\u00a0'))
  return rows.length > 2 ? rows : []
}
