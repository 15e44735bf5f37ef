/*
 * Finds out which parts of a page a clause talks about, and which blocks those are. `partsIn`
 * matches the clause against a table of English and German words and returns the word that was
 * said with a test for blocks. `blocksMeant` then runs those tests over the pages that the clause
 * means and pairs a matching block with its page.
 */
import type { Block } from 'platform/engine-module/scene-form'
import { anyOf } from '../../design/plan/brief/briefText'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { isMeant } from './Wish'

interface Part {
  readonly words: string
  readonly is: (block: Block) => boolean
}

export const isText = ({ type }: Block): boolean => type.name === 'text'
/**
 * Compares the block's name exactly, capitals included, so 'Headline' and 'headline' are both
 * listed in the table.
 */
const named =
  (...names: readonly string[]) =>
  ({ values }: Block) =>
    names.includes(values.name)

/** What people call the parts of a page. */
const parts: readonly Part[] = [
  {
    words: 'headlines?|headings?|titles?|names?|überschrift(?:en)?|titel|namen?',
    is: named('Headline', 'headline', 'Title'),
  },
  {
    words: 'subtitles?|sublines?|details?|untertitel|small text|kleine[rn]? text',
    is: named('Detail', 'subtitle', 'Text'),
  },
  {
    words:
      'facts|phone(?: number)?|contact|dates?|times?|hours?|prices?|address|place|angaben|datum|uhrzeit|preise?|adresse',
    is: named('Facts'),
  },
  { words: 'circles?|dots?|suns?|accents?|kreise?|punkte?|sonne', is: named('Sun', 'Accent', 'Mark') },
  { words: 'lines?|linien?|striche?', is: named('Line') },
  { words: 'logos?', is: named('Logo') },
  { words: '(?<!phone )numbers?|nummern?|zahlen', is: named('Number') },
  { words: 'pictures?|images?|photos?|bild(?:er)?|fotos?', is: named('Picture', 'Background') },
  {
    words: 'texts?|words|letters|fonts?|type|print|aufdruck|everything|it all|schrift|texte?|wörter|alles',
    is: isText,
  },
]

export interface NamedPart {
  /** As the person said it. */
  readonly word: string
  readonly is: Part['is']
}

/** "The text on the picture" is a text. */
const places = / (?:on|over|in|under|below|above|beside|next to|auf|über|im|unter|neben) /i

/** The parts that a clause is about: those with names of their own, else all text. */
export function partsIn(clause: string): readonly NamedPart[] {
  // The words before the first place word are tried first, then the whole clause. "The text on the
  // picture" is cut to "The text", so the picture is not taken for a part that is meant.
  const found = [clause.split(places)[0], clause].map((words) =>
    parts.flatMap((part): NamedPart[] => {
      const word = anyOf(part.words).exec(words)?.[0]
      return word ? [{ word, is: part.is }] : []
    }),
  )
  const all = found.find(({ length }) => length > 0) ?? []
  // Compares the function itself, so the general entry in the table must hold `isText` and not a
  // wrapper around it. "The headline text" matches two entries, and the headline alone is kept.
  const own = all.filter(({ is }) => is !== isText)
  return own.length > 0 ? own : all
}

/** The blocks of the pages that a clause means. */
export function blocksMeant(open: OpenScene, clause: string, meant: readonly NamedPart[]) {
  const pages = pagesIn(open)
  return pages
    .filter((_, index) => isMeant(clause, index, pages.length))
    .flatMap((page) =>
      contentsOf(open, page)
        .filter((block) => meant.some(({ is }) => is(block)))
        .map((block) => ({ page, block })),
    )
}
