// How numbers are written into fields and read from what people type there.

/** The decimal separator of the person's own number format. */
const separator = new Intl.NumberFormat().formatToParts(1.5).find(({ type }) => type === 'decimal')?.value ?? '.'

/** Without trailing zeros and always with a point, as style sheets and rules want it. */
export function formatFixedTrimmed(value: number | undefined, decimals: number): string {
  if (value === undefined || !Number.isFinite(value)) return ''
  const rounded = Number(value.toFixed(decimals)).toFixed(decimals)
  return rounded.includes('.') ? rounded.replace(/\.?0+$/, '') : rounded
}

/** As people read it. */
export const formatNumber = (value: number | undefined, { precision }: { readonly precision: number }): string =>
  formatFixedTrimmed(value, precision).replace('.', separator)

/** NaN for what isn't a number yet, or too long a one. Point and comma both part the decimals, whatever the person's format. */
export function parseNumberText(text: string): number {
  const trimmed = text.trim()
  const number = /^-?(\d+[.,]?\d*|[.,]\d+)$/.test(trimmed) ? Number(trimmed.replace(',', '.')) : Number.NaN
  return Number.isFinite(number) ? number : Number.NaN
}

export const isNumberText = (text: string): boolean => !Number.isNaN(parseNumberText(text))

export const numberOf = (text: string): number | undefined => (isNumberText(text) ? parseNumberText(text) : undefined)

/** Whether a number may still come of it. */
export const isPartialNumberText = (text: string): boolean => /^-?\d*[.,]?\d*$/.test(text)

/** Reads the minus signs and full-width characters of input methods and documents as plain ones. */
export const normalizeNumberInput = (text: string): string =>
  text
    .replace(/[\u2212\uFE63\uFF0D]/g, '-')
    .replace(/[\uFF10-\uFF19\uFF0E\uFF0C]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))

/** What an input would hold with this text in place of its selection. */
export function textAfterInsert(input: HTMLInputElement, text: string): string {
  const { value, selectionStart, selectionEnd } = input
  const start = selectionStart ?? value.length
  return value.slice(0, start) + text + value.slice(selectionEnd ?? start)
}

/** The keyboard that a phone should offer. The plain numeric one of an iPhone has no minus, the decimal one of Android neither. */
export function numberInputMode({
  allowsNegative,
  allowsDecimals,
}: {
  allowsNegative: boolean
  allowsDecimals: boolean
}) {
  if (/iPhone/.test(navigator.userAgent)) return allowsNegative ? 'text' : allowsDecimals ? 'decimal' : 'numeric'
  if (/Android/.test(navigator.userAgent)) return allowsDecimals && !allowsNegative ? 'decimal' : 'numeric'
  return 'numeric'
}
