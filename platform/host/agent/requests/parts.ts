/*
 * Turns words such as "the logo" or "the date on the last page" into a test that tells, block by
 * block, whether it is meant. The test is built from the plan and rows as shown, and is put to the
 * blocks of an open scene only later. Readings are tried from the narrowest to the loosest, and
 * compound phrases are split and read again by the same function. Undefined means that the words
 * could not be placed.
 */
import type { Block } from 'platform/engine-module/scene-form'
import { anyOf } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { Shown } from './Edit'
import { foundIn } from './found'
import { pageMeant } from './pageMeant'

/** What is on a page beside its words, and where somebody means it. */

interface Layer {
  readonly words: RegExp
  /**
   * Names that the blocks carry in the scene, compared exactly.
   */
  readonly names: readonly string[]
}

/**
 * The patterns must fit the whole phrase, so "headline" is not taken for a line.
 */
const layers: readonly Layer[] = (
  [
    ['logos?', ['Logo']],
    ['circles?|dots?|suns?|accents?|shapes?|kreise?|punkte?|sonne|form(?:en)?', ['Sun', 'Accent', 'Mark']],
    ['lines?|linien?|striche?', ['Line']],
    [
      'pictures?|images?|photos?|illustrations?|drawings?|bild(?:er)?|fotos?|zeichnung(?:en)?',
      ['Picture', 'Background'],
    ],
    ['music|soundtrack|musik', ['Music']],
    ['voice(?:-?over)?|narrator|stimme|sprecher(?:in)?', ['Voice']],
  ] as const
).map(([words, names]) => ({ words: new RegExp(`^(?:${words})$`, 'iu'), names }))

const allText =
  /^(?:(?:all |the |whole )*(?:texts?|words|letters|type|print|everything|it|this|that|them|those|writing)|es|alles|(?:der |die |das |den )?(?:schrift|texte?|wörter|buchstaben|aufdruck))$/iu
const headings = /^(?:the |die )?(?:headlines|headings|titles|überschriften|titel)$/iu
/**
 * Takes off one article, and only when a word follows: "the logo" becomes "logo", "all the words"
 * becomes "the words".
 */
const article = /^(?:the|our|my|a|an|all|der|die|das|den|dem|alle|unser[en]?) (?=\S)/i

export type IsMeant = (open: OpenScene, page: Block, block: Block) => boolean

const isText = ({ type }: Block) => type.name === 'text'

/** The logo, the circle, the picture: what is no text. */
export function layerMeant(said: string): IsMeant | undefined {
  const layer = layers.find(({ words }) => words.test(said.replace(article, '')))
  return layer && ((_, __, { values }) => layer.names.includes(values.name))
}

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const onPage = /^(.+?) (?:on|of|auf|in|im|from) (.+)$/iu.exec(said)
  // A text that itself contains such a preposition, say "Made in Berlin", is found whole and must
  // not be split into a part and a page.
  if (onPage && foundIn(said, shown).length === 0) {
    const place = pageMeant(onPage[2], shown)
    const part = place === undefined ? undefined : partMeant(onPage[1], shown)
    // Both halves have to be understood. A page that isn't found gives undefined, not the same
    // part on all pages.
    return part && place !== undefined
      ? (open, page, block) => pagesIn(open)[place] === page && part(open, page, block)
      : undefined
  }
  const bare = said.replace(article, '')
  const layer = layerMeant(said)
  if (layer) return layer
  if (allText.test(said) || allText.test(bare)) return (_, __, block) => isText(block)
  if (headings.test(said))
    return (_, __, { values }) => /^Heading/i.test(values.name) || /^headline$/i.test(values.name)
  const found = foundIn(said, shown)
  // Split only after the search for the whole phrase, so that a text like "Bed and breakfast"
  // stays one thing.
  if (found.length === 0) return eachMeant(said.split(/ (?:and|und) /i), shown)
  const texts = found.map(({ row }) => row.text)
  return (_, __, block) => {
    const own = isText(block) ? plain(block.values['text/text']) : ''
    // An empty block is ruled out first, because every text includes the empty string. A block may
    // also hold just a piece of a row: one whose name starts with "Value" and that reads "£5"
    // belongs to the row "Soup £5".
    return (
      own !== '' &&
      texts.some((text) => text === own || (text.includes(own) && /^(?:Text|Value)/.test(block.values.name)))
    )
  }
}

/** "The headline and the date" */
function eachMeant(said: readonly string[], shown: Shown): IsMeant | undefined {
  // A phrase that doesn't split gives a single undefined and so fails below, which ends the
  // recursion with partMeant. One part that isn't understood makes the whole list fail.
  const meant = said.length > 1 ? said.map((part) => partMeant(part, shown)) : [undefined]
  return meant.every((isMeant) => isMeant !== undefined)
    ? (open, page, block) => meant.some((isMeant) => isMeant(open, page, block))
    : undefined
}

export const blocksMeant = (open: OpenScene, isMeant: IsMeant) =>
  pagesIn(open).flatMap((page) =>
    contentsOf(open, page).flatMap((block) => (isMeant(open, page, block) ? [{ page, block }] : [])),
  )

const little = anyOf(
  "it’s|it's|" +
    'that|this|these|those|there|them|wrong|right|correct|the|a|an|and|or|it|is|are|in|on|to|with|of|for|some|more|much|bit|little|very|really|please|make|turn|instead|rather|than|statt|use|set|give|change|have|let|be|all|whole|different|der|die|das|den|dem|ein|eine|einen|einem|und|oder|es|ist|sind|in|auf|mit|für|etwas|mehr|viel|sehr|bitte|mach|mache|nimm|nutze|gib|ändere|alles|machen|haben|lieber|doch|rather',
  'giu',
)

/** Whether these words and small ones are all there is. */
export const isAll = (asked: string, ...words: readonly RegExp[]): boolean => consistsOf(asked, ...words, little)
