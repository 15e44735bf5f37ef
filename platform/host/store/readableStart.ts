import { parsedJson } from 'basics/records'

/** What stands in a JSON text before the place where it breaks off, or makes no sense any more. */
export function readableStart(text: string): unknown {
  let closing = ''
  /** Where the text could end, with what would be missing then. */
  const ends: [end: number, closing: string][] = []
  for (const { 0: token, index } of text.matchAll(/"[^"\\]*(?:\\.[^"\\]*)*"|[{}[\],]/gs)) {
    if (token === '{') closing = `}${closing}`
    else if (token === '[') closing = `]${closing}`
    else if (token === ',') ends.push([index, closing])
    else if (token === closing[0]) {
      closing = closing.slice(1)
      ends.push([index + 1, closing])
    }
  }
  let found: unknown = {}
  let [from, to] = [0, ends.length]
  while (from < to) {
    const middle = (from + to) >> 1
    const [end, missing] = ends[middle] ?? [0, '']
    const value = parsedJson(text.slice(0, end) + missing)
    if (value === undefined) to = middle
    else {
      found = value
      from = middle + 1
    }
  }
  return found
}
