import { PDFArray, PDFDict, PDFName, PDFNumber, type PDFObject, PDFRawStream } from 'pdf-lib'

/** Short ways to what a dictionary holds, whatever somebody else's file has put there. */

export const key = (text: string): PDFName => PDFName.of(text)

export const entry = (dict: PDFDict, name: string): PDFObject | undefined => dict.lookup(key(name))

export function dictIn(dict: PDFDict, name: string): PDFDict | undefined {
  const value = entry(dict, name)
  if (value instanceof PDFRawStream) return value.dict
  return value instanceof PDFDict ? value : undefined
}

export const nameIn = (dict: PDFDict, name: string): string | undefined => nameOf(entry(dict, name))

export const nameOf = (value: PDFObject | undefined): string | undefined =>
  value instanceof PDFName ? value.decodeText() : undefined

export function numberIn(dict: PDFDict, name: string): number | undefined {
  const value = entry(dict, name)
  return value instanceof PDFNumber ? value.asNumber() : undefined
}

export const listOf = (value: PDFObject | undefined): PDFObject[] =>
  value instanceof PDFArray ? value.asArray().map((item, index) => value.lookup(index) ?? item) : []

export const numbersOf = (value: PDFObject | undefined): number[] =>
  listOf(value).map((item) => (item instanceof PDFNumber ? item.asNumber() : Number.NaN))

/** The entries of a dictionary in a dictionary, such as the pictures among what a page draws with. The last is the inner one. */
export const entriesIn = (dict: PDFDict, name: string): [PDFName, PDFObject | undefined, PDFDict][] => {
  const inner = dictIn(dict, name)
  return inner ? inner.entries().map(([name, value]) => [name, inner.context.lookup(value), inner]) : []
}
