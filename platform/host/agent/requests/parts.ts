import type { Block } from 'platform/engine-module/scene-form'
import { anyOf } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { Shown } from './Edit'
import { foundIn } from './found'

/** What is on a page beside its words, and where somebody means it. */

export const pageWords =
  '(?:pages?|slides?|cards?|screens?|screenshots?|scenes?|captions?|frames?|seiten?|folien?|karten?|szenen?|texte?)'
const ordinals = [
  'first|1st|erste[nrs]?',
  'second|2nd|zweite[nrs]?',
  'third|3rd|dritte[nrs]?',
  'fourth|4th|vierte[nrs]?',
  'fifth|5th|fünfte[nrs]?',
  'sixth|6th|sechste[nrs]?',
  'seventh|7th|siebte[nrs]?',
  'eighth|8th|achte[nrs]?',
]
const last = 'last|final|letzte[nrs]?'

/** The place that words give by counting: "the second", "slide 3". -1 is the last. */
export function placeIn(said: string, things = pageWords): number | undefined {
  const [, digits] =
    new RegExp(`^(?:the |die |der |das )?(?:${things} )?(?:no\\.? |nr\\.? )?(\\d{1,2})$`, 'iu').exec(said) ?? []
  if (digits) return Number(digits) - 1
  const counted = (words: string) =>
    new RegExp(`^(?:the |die |der |das |den )?(?:${words})(?: (?:one|${things}))?$`, 'iu').test(said)
  if (counted(last)) return -1
  const place = ordinals.findIndex(counted)
  return place < 0 ? undefined : place
}

/** The page that somebody speaks of: by its place, or by what stands on it. */
export function pageMeant(said: string, { plan, rows }: Shown): number | undefined {
  const count = plan.pages.length
  const place = placeIn(said)
  if (place !== undefined) return place < 0 ? count - 1 : place < count ? place : undefined
  if (/^(?:the |die |das )?(?:cover|front|title (?:page|slide)|titelseite|titelblatt|vorderseite|vorne)$/i.test(said))
    return 0
  if (/^(?:the |die )?(?:back|reverse|rückseite|hinten)$/i.test(said) && count > 1) return 1
  const named = new RegExp(
    `^(?:the |die |den |der )?(?:${pageWords} (?:on |about |“|„|")?)?(.+?)(?:”|“|")?(?: ${pageWords}| one)?$`,
    'iu',
  ).exec(said)?.[1]
  const titles = rows.filter(
    ({ heading, text }, index) => !heading && rows.findIndex((row) => row.page === rows[index].page) === index && text,
  )
  const wanted = named?.toLowerCase()
  const found = titles.filter(
    ({ text }) =>
      wanted &&
      (text.toLowerCase() === wanted ||
        text
          .toLowerCase()
          .split(/[^\p{L}\d]+/u)
          .includes(wanted)),
  )
  if (found.length !== 1) return undefined
  const at = plan.pages.findIndex((page, index) => (page.slot ?? index) === found[0].page)
  return at < 0 ? undefined : at
}

interface Layer {
  readonly words: RegExp
  readonly names: readonly string[]
}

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
  /^(?:(?:all |the |whole )*(?:texts?|words|letters|type|print|everything|it|this|that|writing)|es|alles|(?:der |die |das |den )?(?:schrift|texte?|wörter|buchstaben|aufdruck))$/iu
const headings = /^(?:the |die )?(?:headlines|headings|titles|überschriften|titel)$/iu
const article = /^(?:the|our|my|a|an|all|der|die|das|den|dem|alle|unser[en]?) (?=\S)/i

export type IsMeant = (open: OpenScene, page: Block, block: Block) => boolean

const isText = ({ type }: Block) => type.name === 'text'

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const onPage = /^(.+?) (?:on|of|auf|in|im|from) (.+)$/iu.exec(said)
  if (onPage && foundIn(said, shown).length === 0) {
    const place = pageMeant(onPage[2], shown)
    const part = place === undefined ? undefined : partMeant(onPage[1], shown)
    return part && place !== undefined
      ? (open, page, block) => pagesIn(open)[place] === page && part(open, page, block)
      : undefined
  }
  const bare = said.replace(article, '')
  const layer = layers.find(({ words }) => words.test(bare))
  if (layer) return (_, __, { values }) => layer.names.includes(values.name)
  if (allText.test(said) || allText.test(bare)) return (_, __, block) => isText(block)
  if (headings.test(said))
    return (_, __, { values }) => /^Heading/i.test(values.name) || /^headline$/i.test(values.name)
  const found = foundIn(said, shown)
  if (found.length === 0) return undefined
  const texts = found.map(({ row }) => row.text)
  return (_, __, block) => {
    const own = isText(block) ? plain(block.values['text/text']) : ''
    return (
      own !== '' &&
      texts.some((text) => text === own || (text.includes(own) && /^(?:Text|Value)/.test(block.values.name)))
    )
  }
}

export const blocksMeant = (open: OpenScene, isMeant: IsMeant) =>
  pagesIn(open).flatMap((page) =>
    contentsOf(open, page).flatMap((block) => (isMeant(open, page, block) ? [{ page, block }] : [])),
  )

const little = anyOf(
  'the|a|an|and|or|it|is|are|in|on|to|with|of|for|some|more|much|bit|little|very|really|please|make|turn|use|set|give|change|have|let|be|all|whole|different|der|die|das|den|dem|ein|eine|einen|einem|und|oder|es|ist|sind|in|auf|mit|für|etwas|mehr|viel|sehr|bitte|mach|mache|nimm|nutze|gib|ändere|alles|machen|haben|lieber|doch|rather',
  'giu',
)

/** Whether these words and small ones are all there is. */
export const isAll = (asked: string, ...words: readonly RegExp[]): boolean => consistsOf(asked, ...words, little)
