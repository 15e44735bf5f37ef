/** What stands between two semicolons, or before a pair of braces with what is in them. */
interface Piece {
  readonly text: string
  readonly block?: string
}

const token =
  /\/\*[\s\S]*?(?:\*\/|$)|"(?:\\[\s\S]|[^"\\])*"?|'(?:\\[\s\S]|[^'\\])*'?|url\([^)]*\)?|[{};]|[^/"'u{};]+|[\s\S]/g

/** Takes a style sheet, or the declarations of one rule, apart. */
export function* piecesOf(css: string): Generator<Piece> {
  let text = ''
  let depth = 0
  let blockStart = 0
  for (const { 0: found, index } of css.matchAll(token)) {
    if (found === '{' && depth++ === 0) blockStart = index + 1
    else if (found === '}' && depth > 0 && --depth === 0) {
      yield { text: text.trim(), block: css.slice(blockStart, index) }
      text = ''
    } else if (depth === 0 && found === ';') {
      yield { text: text.trim() }
      text = ''
    } else if (depth === 0 && !found.startsWith('/*')) text += found
  }
  if (text.trim()) yield { text: text.trim() }
}

export interface Declaration {
  readonly property: string
  readonly value: string
  readonly isImportant: boolean
}

export function declarationIn(text: string): Declaration | undefined {
  const colon = text.indexOf(':')
  if (colon < 0) return undefined
  const name = text.slice(0, colon).trim()
  const value = text.slice(colon + 1).trim()
  const plain = value.replace(/\s*!\s*important$/i, '')
  return { property: name.startsWith('--') ? name : name.toLowerCase(), value: plain, isImportant: plain !== value }
}
