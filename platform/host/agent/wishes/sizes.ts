/*
 * Reads wishes to make things larger or smaller, to give pages more air and to align texts, and
 * carries them out on the open scene. Readers split or search the message, `partsIn` names the
 * parts meant, and `blocksMeant` finds their blocks. Every change of size in the scene ends in
 * `resize`, which treats texts by font size and other blocks by frame. Only larger words for the
 * whole design go through the plan, with the scene edit as the fallback.
 */
import type { Rectangle } from 'configurations/placements'
import type { Block } from 'platform/engine-module/scene-form'
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { fitAgain, frameOfText } from '../../design/scene/fitAgain'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { blocksMeant, isText, partsIn } from './parts'
import { textsSaying } from './saying'
import { saysNothing } from './saysNothing'
import { subjectOf } from './subjectOf'
import { clauseAround, clausesOf, isMeant, placeNamed, type Reader, type Wish } from './Wish'

/** Wishes about how large things are, and to which side texts keep. */

const bigger = anyOf(
  "bigger|larger|too (?:small|tiny)|enlarge|easier to read|more (?:readable|legible)|(?:hard|difficult) to read|can[’']?t read|besser (?:zu )?les\\p{L}*|lesbarer|schlecht (?:zu )?les\\p{L}*|größere?[nrs]?|zu klein|vergrößer\\p{L}*",
)
/** Said of all that is there to be read. */
const reading = anyOf("(?:to|can[’']?t) read|readable|legible|les(?:en|bar\\p{L}*)")
const smaller = anyOf('smaller|too (?:big|large|huge)|shrink|kleinere?[nrs]?|zu groß|verkleiner\\p{L}*')
const big = anyOf('big|large|huge|riesige?[nrs]?')

const allText = [{ word: 'text', is: isText }]

const sizes: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }, index, clauses): Wish[] => {
    // Smaller wins where both match: “too large” also contains “large”, which alone would mean
    // bigger.
    const isSmaller = smaller.test(clause)
    if (!isSmaller && !bigger.test(clause) && !big.test(clause)) return []
    // "The headline in red and smaller", "make it bigger"
    const before = partsIn(clauses[index - 1]?.text ?? '')
    // With the size words taken out, “make it bigger please” leaves only filler, so nothing
    // particular is named and all text is meant.
    const isAlone = saysNothing([bigger, smaller, big].reduce((rest, words) => rest.replace(words, ''), clause))
    const isAll = isAlone || reading.test(clause) || /(?<!\p{L})(?:it|es)(?!\p{L})/iu.test(clause)
    // The first list with something in it wins: parts named in this clause, then those of the
    // clause before, then all text if the clause speaks of reading, of “it” or of nothing else.
    const meant = [partsIn(clause), before, isAll ? allText : []].find(({ length }) => length > 0)
    // A size word with nothing to apply it to makes no wish.
    if (!meant) return []
    const { en, de } = subjectOf(
      ...meant.map(({ word }) => (/^(?:everything|it all|alles)$/i.test(word) ? 'text' : word)),
    )
    // All words at once are laid out anew, so that none is in another's way.
    const isWhole = !isSmaller && meant.every(({ is }) => is === isText) && placeNamed(clause) === undefined
    // Three outcomes: false when no block was found, true when at least one changed, and a
    // sentence of its own when blocks were found but none could grow.
    const resizing: Wish['edit'] = (open) => {
      const blocks = blocksMeant(open, clause, meant)
      if (blocks.length === 0) return false
      // `map` runs through every block before the result is looked at; `some` would stop at the
      // first one that changed. The two factors undo each other: 1.25 × 0.8 = 1.
      const resized = blocks.map(({ page, block }) => resize(open, page, block, isSmaller ? 0.8 : 1.25))
      return (
        resized.includes(true) || {
          en: `${en} as large as the page allows.`,
          de: `${de} schon so groß, wie die Seite es zulässt.`,
        }
      )
    }
    const [size, größe] = isSmaller ? ['smaller', 'kleiner'] : ['larger', 'größer']
    return [
      {
        from,
        to: from + clause.length,
        ...(isWhole ? { plan: withLargerWords, otherwise: resizing } : { edit: resizing }),
        done: { en: `${en} ${size} now.`, de: `${de} jetzt ${größe}.` },
        failed: /^logo/i.test(meant[0].word)
          ? {
              en: 'There is no logo on it yet. Say “put our logo on it”, and it comes from your style.',
              de: 'Es ist noch kein Logo darauf. Sag „setz unser Logo darauf“, dann kommt es aus deinem Stil.',
            }
          : {
              en: `I found no ${meant[0].word.toLowerCase()} on it.`,
              de: `Das habe ich darauf nicht gefunden: ${meant[0].word}.`,
            },
      },
    ]
  })

/**
 * The plan's word size stops here, at twice the usual 1.
 */
const largestWords = 2

const withLargerWords = (plan: DesignPlan): DesignPlan => {
  const { wordSize = 1 } = plan
  // Asking again and again gives 1, 1.25, 1.5625, about 1.95 and then 2. After that the very same
  // plan comes back, as there is nothing left to change.
  return wordSize < largestWords ? { ...plan, wordSize: Math.min(largestWords, wordSize * 1.25) } : plan
}

/**
 * Returns whether the block changed; false means that it could not grow. `factor` is above 1 to
 * grow and below 1 to shrink.
 */
function resize(open: OpenScene, page: Block, block: Block, factor: number): boolean {
  const { blocks } = open
  if (isText(block)) {
    // A growing text can run out of room, so `fitAgain` decides how far it gets. A shrinking one
    // needs no such check, and only its font size is written.
    if (factor > 1) return fitAgain(open, page, block, { largest: factor })
    blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return true
  }
  const texts = contentsOf(open, page).filter(isText)
  // Counts the texts that a frame would lie on or under. Texts the block overlaps already are
  // counted too, so a background picture behind a title may still grow.
  const covered = (frame: Rectangle) => texts.filter((text) => overlap(frame, frameOfText(text))).length
  // Growing tries smaller steps when the full one would reach another text: 1.25, then 1.15, then
  // 1.08. Shrinking has one step and is accepted without counting.
  const steps = factor > 1 ? [factor, 1.15, 1.08] : [factor]
  const frame = steps
    .map((step) => scaled(block.values, step, page.values))
    .find((grown) => factor < 1 || covered(grown) <= covered(block.values))
  // Nothing has been written up to here, so a block that cannot grow keeps its frame.
  if (!frame) return false
  for (const side of ['x', 'y', 'width', 'height'] as const) blocks.write(block, side, frame[side])
  return true
}

/** It grows and shrinks about its middle, or from the edge of the page at which it stands. */
function scaled({ x, y, width, height }: Rectangle, factor: number, page: Pick<Rectangle, 'width' | 'height'>) {
  // On a side of 1000, a length of 200 grown by 1.25 leaves 750 of room. Starting at 0 it stays at
  // 0, starting at 800 it moves to 750 and still ends at 1000, and starting at 300 it moves to
  // 275, which keeps its middle at 400.
  const within = (start: number, length: number, side: number) => {
    // Within one unit of the edge counts as standing at it, so small rounding doesn't matter.
    const [isAtStart, isAtEnd] = [start < 1, start + length > side - 1]
    const room = side - length * factor
    // A block that touches both edges skips this and shrinks about its middle: 1000 wide at 0.8
    // becomes 800, starting at 100.
    if (isAtStart !== isAtEnd) return isAtStart ? Math.min(0, room) : Math.max(0, room)
    return Math.max(0, Math.min(room, start - (length * (factor - 1)) / 2))
  }
  return {
    x: within(x, width, page.width),
    y: within(y, height, page.height),
    width: width * factor,
    height: height * factor,
  }
}

/**
 * Frames that merely touch do not overlap, as the comparisons are strict.
 */
const overlap = (a: Rectangle, b: Rectangle) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

/**
 * The value written to the block, the words that ask for it, and how the replies put it in English
 * and German.
 */
const alignments = [
  ['Center', /(?<!\p{L})(?:cent(?:er|re)(?:ed|d)?|zentrier\w*|mittig)(?!\p{L})/iu, 'centred', 'in der Mitte'],
  [
    'Left',
    /(?<!\p{L})(?:left[- ]align\w*|align\w* (?:\p{L}+ ){0,3}left|to the left|linksbündig)(?!\p{L})/iu,
    'aligned left',
    'links',
  ],
  [
    'Right',
    /(?<!\p{L})(?:right[- ]align\w*|align\w* (?:\p{L}+ ){0,3}right|to the right|rechtsbündig)(?!\p{L})/iu,
    'aligned right',
    'rechts',
  ],
] as const

/**
 * Searches the whole message once per alignment, so “centre the headline and right-align the date”
 * gives two wishes. Each covers only the matched words, not the clause around them.
 */
const alignment: Reader = ({ asked }) =>
  alignments.flatMap(([value, words, en, de]): Wish[] => {
    const match = words.exec(asked)
    if (!match) return []
    const clause = clauseAround(asked, match.index).text
    const named = partsIn(clause)
    // Where the clause names no part, all texts are aligned.
    const meant = named.length > 0 ? named : allText
    return [
      {
        from: match.index,
        to: match.index + match[0].length,
        edit: (open) => {
          // Named parts may include pictures, which have no text alignment, so they are dropped
          // before writing.
          const texts = blocksMeant(open, clause, meant).filter(({ block }) => isText(block))
          for (const { block } of texts) open.blocks.write(block, 'text/horizontalAlignment', value)
          return texts.length > 0
        },
        done: { en: `The text is ${en} now.`, de: `Der Text steht jetzt ${de}.` },
        failed: { en: 'I can only align texts.', de: 'Ich kann nur Texte ausrichten.' },
      },
    ]
  })

const airWords = anyOf(
  '(?:more|extra|mehr) (?:air|space|white ?space|room|breathing room|luft|platz|weißraum)|(?:too|zu) (?:crowded|full|busy|tight|voll|eng)|less crowded|airier|luftiger',
)

/** "Use more whitespace on the other slides" */
const air: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    if (!airWords.test(clause)) return []
    return [
      {
        from,
        to: from + clause.length,
        edit: (open) => {
          const pages = pagesIn(open)
          const meant = pages.filter((_, index) => isMeant(clause, index, pages.length))
          for (const page of meant)
            for (const block of contentsOf(open, page)) {
              // Texts shrink only if their font size is above a sixteenth of the page height, more
              // than 100 on a page 1600 high. Small print stays as it is, so that it can still be
              // read.
              const isLarge = isText(block) ? block.values['text/fontSize'] > page.values.height / 16 : true
              if (block.type.name !== 'audio' && isLarge) resize(open, page, block, 0.85)
            }
          // Reports whether a page was meant, not whether anything on it was large enough to
          // shrink.
          return meant.length > 0
        },
        done: {
          en: 'There is more air now: pictures and headlines are a little smaller.',
          de: 'Es hat jetzt mehr Luft: Bilder und Überschriften sind etwas kleiner.',
        },
        failed: { en: 'There is no such page.', de: 'Diese Seite gibt es nicht.' },
      },
    ]
  })

/**
 * Starts with a space because it is matched against what directly follows the quoted words.
 */
const pop = /^ (?:pop|stand out|bigger|larger|more visible|größer|auffälliger|deutlicher)(?!\p{L})/iu

/** "Make “only $129” pop": these words, wherever they stand. */
export function emphasised(said: string, from: number, to: number, after: string): Wish | undefined {
  // `after` is the rest of the message behind `to`. The wish's range is then stretched over the
  // matched words, so that they belong to this wish.
  const match = pop.exec(after)
  if (!match) return undefined
  return {
    from,
    to: to + match[0].length,
    edit: (open) => {
      const found = textsSaying(open, said)
      if (found.length === 0) return false
      // Every place with the words is tried; one that grew is enough for success.
      const isLarger = found.map(({ page, text }) => resize(open, page, text, 1.25)).includes(true)
      return (
        isLarger || {
          en: `“${said}” is as large as the page allows.`,
          de: `„${said}“ ist schon so groß, wie die Seite es zulässt.`,
        }
      )
    },
    done: { en: `“${said}” is larger now.`, de: `„${said}“ ist jetzt größer.` },
    failed: { en: `I found “${said}” nowhere in the design.`, de: `„${said}“ steht nirgends im Design.` },
  }
}

export const sizeReaders: readonly Reader[] = [air, sizes, alignment]
