/** One step of a page's drawing, with what stands before it, as it is written. */
interface Operation {
  readonly operator: string
  readonly operands: readonly string[]
  readonly start: number
  readonly end: number
}

const isSpace = (byte: number) => byte === 32 || (byte >= 9 && byte <= 13) || byte === 0
const delimiters = new Set([...'()<>[]{}/%'].map((letter) => letter.charCodeAt(0)))
const [openText, closeText, backslash, openHex, closeHex, slash, percent] = [...'()\\<>/%'].map((letter) =>
  letter.charCodeAt(0),
) as [number, number, number, number, number, number, number]

const latin = new TextDecoder('latin1')

/** Reads what a page draws, step by step. Texts and dictionaries are passed over whole. */
export function* operationsOf(bytes: Uint8Array): Generator<Operation> {
  let operands: string[] = []
  let start = -1
  let at = 0
  while (at < bytes.length) {
    const byte = bytes[at]!
    if (isSpace(byte)) {
      at++
      continue
    }
    if (byte === percent) {
      while (at < bytes.length && bytes[at] !== 10 && bytes[at] !== 13) at++
      continue
    }
    if (start < 0) start = at
    const end = endOfToken(bytes, at)
    const token = latin.decode(bytes.subarray(at, end))
    at = end
    if (!/^[A-Za-z'"]/.test(token) || token === 'true' || token === 'false' || token === 'null') {
      operands.push(token)
      continue
    }
    if (token === 'ID') at = endOfPicture(bytes, at)
    yield { operator: token, operands, start, end: at }
    operands = []
    start = -1
  }
}

function endOfToken(bytes: Uint8Array, from: number): number {
  const first = bytes[from]!
  let at = from + 1
  if (first === openText) {
    for (let depth = 1; at < bytes.length && depth > 0; at++) {
      if (bytes[at] === backslash) at++
      else if (bytes[at] === openText) depth++
      else if (bytes[at] === closeText) depth--
    }
    return at
  }
  if (first === openHex && bytes[at] !== openHex) {
    while (at < bytes.length && bytes[at] !== closeHex) at++
    return at + 1
  }
  if (first === openHex || (first === closeHex && bytes[at] === closeHex)) return at + 1
  if (delimiters.has(first) && first !== slash) return at
  while (at < bytes.length && !isSpace(bytes[at]!) && !delimiters.has(bytes[at]!)) at++
  return at
}

/** The bytes of a picture among the steps end with a word of their own. */
function endOfPicture(bytes: Uint8Array, from: number): number {
  for (let at = from + 1; at + 2 < bytes.length; at++)
    if (isSpace(bytes[at]!) && bytes[at + 1] === 69 && bytes[at + 2] === 73 && isSpace(bytes[at + 3] ?? 32)) return at
  return bytes.length
}
