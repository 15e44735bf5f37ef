/** A number as people type it, also with a decimal comma; nothing for an empty text and for what is no number. */
export function readNumber(text: string): number | undefined {
  const number = text.trim() === '' ? Number.NaN : Number(text.replace(',', '.'))
  return Number.isFinite(number) ? number : undefined
}
