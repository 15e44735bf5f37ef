import { itemAt } from 'basics/lists'
import { paragraphAt, paragraphsOf, type Stretch } from '../content/paragraphs'
import { characterEnd, characterStart, deletionStart, wordAt, wordEnd, wordStart } from '../content/positions'
import type { Reference } from '../content/references'
import type { Place } from '../layout/LaidParagraph'
import type { TextLayout } from '../layout/TextLayout'

export type Direction = 'left' | 'right' | 'up' | 'down'
/** How far one press of an arrow goes: by characters and lines, by words, or to the end of the line or text. */
export type Reach = 'step' | 'word' | 'end'

/** A text as the caret moves in it: the value of a variable is one character, whatever its name. */
export interface CaretGround {
  readonly text: string
  readonly references: readonly Reference[]
  readonly layout: TextLayout
}

interface Movement {
  readonly place: Place
  /** Where the caret would like to be across lines that are shorter. */
  readonly wantedX?: number
}

export function moveCaret(
  ground: CaretGround,
  from: Place,
  direction: Direction,
  reach: Reach,
  wantedX?: number,
): Movement {
  if (direction === 'up' || direction === 'down') return moveAcrossLines(ground, from, direction, reach, wantedX)
  if (reach === 'end') return { place: lineEnd(ground, from, direction) }
  const isForwards = (direction === 'right') !== ground.layout.isRightToLeftAt(from.position)
  return { place: at(neighbour(ground, from.position, isForwards, reach)) }
}

function moveAcrossLines(
  { text, layout }: CaretGround,
  from: Place,
  direction: 'up' | 'down',
  reach: Reach,
  wantedX?: number,
): Movement {
  const edge = at(direction === 'up' ? 0 : text.length)
  if (reach === 'end') return { place: edge }
  const caret = layout.caretAt(from)
  const x = wantedX ?? caret.x
  const lineOf = (place: Place) => {
    const { top, bottom } = layout.caretAt(place)
    return layout.lineAt((top + bottom) / 2)
  }
  const index = lineOf(from)
  const others = direction === 'up' ? layout.lines.slice(0, index).reverse() : layout.lines.slice(index + 1)
  for (const line of others) {
    const place = layout.placeAt(x, line.y + line.height / 2)
    // The value of a variable may go on over several lines: the caret passes all of it.
    const isFarther = direction === 'up' ? lineOf(place) < index : lineOf(place) > index
    if (isFarther) return { place, wantedX: x }
  }
  return { place: edge, wantedX: x }
}

/** As far as the line goes to one side. */
function lineEnd({ layout }: CaretGround, from: Place, direction: 'left' | 'right'): Place {
  const { top, bottom } = layout.caretAt(from)
  return layout.placeAt(direction === 'left' ? -farAway : farAway, (top + bottom) / 2)
}

const farAway = 1e6

function neighbour({ text, references }: CaretGround, position: number, isForwards: boolean, reach: Reach): number {
  if (isForwards) {
    const next = reach === 'word' ? wordEnd(text, position) : characterEnd(text, position)
    return outside(references, next).to
  }
  const next = reach === 'word' ? wordStart(text, position) : characterStart(text, position)
  return outside(references, next).from
}

/** What the backspace or delete key takes away next to the caret. */
export function deletion(ground: CaretGround, caret: Place, isForwards: boolean, reach: Reach): Stretch {
  const { text, references } = ground
  const { position } = caret
  if (isForwards) {
    const to = reach === 'end' ? lineEnd(ground, caret, 'right').position : neighbour(ground, position, true, reach)
    return { from: position, to: Math.max(position, to) }
  }
  if (reach === 'step') return { from: outside(references, deletionStart(text, position)).from, to: position }
  const from = reach === 'end' ? lineEnd(ground, caret, 'left').position : neighbour(ground, position, false, reach)
  return { from: Math.min(position, from), to: position }
}

export function paragraphUnder(text: string, { position }: Place): Stretch {
  return itemAt(paragraphsOf(text), paragraphAt(text, position))
}

/** The word, space or sign that the pointer is on. Nothing in an empty paragraph. */
export function wordUnder({ text, references }: CaretGround, place: Place): Stretch {
  const paragraph = paragraphUnder(text, place)
  const [from, to] = wordAt(text, place.isBehind ? place.position - 1 : place.position)
  return {
    from: outside(references, Math.max(from, paragraph.from)).from,
    to: outside(references, Math.min(to, paragraph.to)).to,
  }
}

/** A position in the middle of a variable's name is at both ends of its value. */
function outside(references: readonly Reference[], position: number): Stretch {
  const reference = references.find(({ from, to, value }) => value !== undefined && position > from && position < to)
  return reference ?? { from: position, to: position }
}

const at = (position: number): Place => ({ position, isBehind: false })
