import type { TextCase } from 'editor-kit/module'
import type { CharacterLook } from '../../schema'
import type { Stretch } from './paragraphs'
import type { Reference } from './references'

/** A stretch of a paragraph as it is laid out: in its case, and with the values of variables. */
interface ShownPiece extends Stretch {
  readonly text: string
  /** Where it begins in the laid-out text. */
  readonly at: number
  readonly look: CharacterLook
}

/** A paragraph as a person reads it. Its positions are those of the laid-out text, the others those of the kept one. */
export class ShownText {
  readonly text: string
  readonly pieces: readonly ShownPiece[]

  /** Where the paragraph begins in the kept text. */
  private readonly start: number

  constructor(start: number, pieces: readonly ShownPiece[]) {
    this.start = start
    this.pieces = pieces
    this.text = pieces.map(({ text }) => text).join('')
  }

  toShown(position: number): number {
    const piece = this.pieces.find(({ to }) => position <= to)
    if (!piece) return this.text.length
    if (isLiteral(piece)) return piece.at + Math.max(0, position - piece.from)
    return position === piece.to ? piece.at + piece.text.length : piece.at
  }

  toKept(shown: number): number {
    const piece = this.pieces.find(({ at, text }) => shown <= at + text.length) ?? this.pieces.at(-1)
    if (!piece) return this.start
    if (isLiteral(piece)) return piece.from + (shown - piece.at)
    return shown - piece.at < piece.text.length / 2 ? piece.from : piece.to
  }

  lookAt(shown: number): CharacterLook | undefined {
    return this.pieces.findLast(({ at }) => at <= shown)?.look
  }

  /** Where the kept character begins that a shown one belongs to. All of a variable's value belongs to its reference. */
  keptCharacterAt(shown: number): number {
    const piece = this.pieces.find(({ at, text }) => shown < at + text.length)
    if (!piece) return this.start
    return isLiteral(piece) ? piece.from + (shown - piece.at) : piece.from
  }
}

/** What nobody has typed, such as the number of a list's item. */
export const addedText = (text: string, look: CharacterLook): ShownText =>
  new ShownText(0, [{ from: 0, to: 0, text, at: 0, look }])

const isLiteral = ({ from, to, text }: ShownPiece) => text.length === to - from

export interface LookedStretch extends Stretch {
  readonly look: CharacterLook
}

/** Puts a paragraph together from its runs; `references` are those of the whole text, and `tab` stands for each of its tabs. */
export function showParagraph(
  text: string,
  paragraph: Stretch,
  runs: readonly LookedStretch[],
  references: readonly Reference[],
  tab = '    ',
): ShownText {
  const pieces: ShownPiece[] = []
  let at = 0
  const add = (from: number, to: number, shown: string, look: CharacterLook) => {
    pieces.push({ from, to, text: shown, at, look })
    at += shown.length
  }
  const replaced = references.flatMap(({ from, to, value }) =>
    value !== undefined && from >= paragraph.from && to <= paragraph.to ? [{ from, to, value }] : [],
  )
  for (const { from, to, look } of runs) {
    let start = from
    for (const reference of replaced) {
      if (reference.to <= start || reference.from >= to) continue
      if (reference.from >= start) {
        addLiteral(start, reference.from, look)
        add(reference.from, reference.to, cased(reference.value, look.textCase), look)
      }
      start = reference.to
    }
    addLiteral(start, to, look)
  }
  return new ShownText(paragraph.from, pieces)

  function addLiteral(from: number, to: number, look: CharacterLook): void {
    if (from >= to) return
    const kept = text.slice(from, to)
    const shown = cased(kept, look.textCase, isInWord(from))
    if (shown.length === kept.length && !/[\t\r]/.test(kept)) {
      add(from, to, shown, look)
      return
    }
    // Some letters are two in capitals: each of them is a piece of its own, so that positions can be told apart. So are tabs.
    let place = from
    let literal = ''
    const addBefore = () => {
      if (literal) add(place - literal.length, place, literal, look)
      literal = ''
    }
    for (const character of kept) {
      const shown = character === '\t' ? tab : shownCharacter(character, look.textCase, isInWord(place))
      if (shown.length === character.length && character !== '\t') literal += shown
      else {
        addBefore()
        add(place, place + character.length, shown, look)
      }
      place += character.length
    }
    addBefore()
  }

  function isInWord(position: number): boolean {
    return position > paragraph.from && /[\p{L}\p{M}\p{N}'’]/u.test(text.charAt(position - 1))
  }
}

function shownCharacter(character: string, textCase: TextCase, continuesWord: boolean): string {
  if (character === '\r') return ''
  return cased(character, textCase, continuesWord)
}

/** `continuesWord`: the text goes on with a word of which the beginning stands before it. */
function cased(text: string, textCase: TextCase, continuesWord = false): string {
  switch (textCase) {
    case 'Normal':
      return text
    case 'Uppercase':
      return text.toUpperCase()
    case 'Lowercase':
      return text.toLowerCase()
    case 'Titlecase':
      return text.replace(/[\p{L}\p{N}][\p{L}\p{M}\p{N}'’]*/gu, (word, index) =>
        index === 0 && continuesWord ? word : word.replace(/^./u, (first) => first.toUpperCase()),
      )
    default:
      return textCase satisfies never
  }
}
