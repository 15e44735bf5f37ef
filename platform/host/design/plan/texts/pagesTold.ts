import type { SetupId } from 'configurations'
import { numberFrom, numberWords } from '../../values/numbersIn'
import { isPlaced, type Ledger } from '../brief/ledger'

/** A page that the person speaks of: all that is said for it has the same. */
export interface PageTold {
  /** Which page it is, from 0 on. The last one is -1, and the next one has no number. */
  readonly page?: number
}

const orders = [
  'first|erste',
  'second|zweite',
  'third|dritte',
  'fourth|vierte',
  'fifth|fünfte',
  'sixth|sechste',
  'seventh|siebte',
  'eighth|achte',
]
const things =
  '\\p{L}*(?:slide|page|post|card|story|screen|picture|image|part|panel|board|sign|week|folie|seite|karte|bild|teil|tafel|blatt|feld|vorlage|beitrag|schild|plakat|innen|woche|s\\.)'
/** "Last week there were three" is said of no page. */
const noTime = '(?! (?:one was|time|year|week|month|summer|mal|woche|jahr|monat|sommer|class|klasse|grade)(?!\\p{L}))'
/** "Slide 2", "the third one says", "title and my name", "at the end", "eine zu den Kosten", "then" */
const mentions = new RegExp(
  `^(?:(?:and|und|on|in|for|auf|für|the|der|die|das|dem|den|im|folie|slide) )*(?:(?:(${orders.join('|')})[nrs]?|${things} (\\d+|${numberWords})|(cover|title|titel\\p{L}*)|((?:one )?(?:last|final)|letzte[nrs]?|at the end|am ende|zum schluss|back|rückseite))${noTime}|(next|(?:one|another|eine[nrs]?) (?:with|for|about|to|that|at|says?|mit|für|zu[mr]?|über|als))|(then|dann|danach))(?![\\p{L}\\d])`,
  'iu',
)
/** For which page each phrase is, as far as that can be told. */
export function pagesTold(ledger: Ledger, setup: SetupId): readonly (PageTold | undefined)[] {
  const opening: PageTold = { page: 0 }
  const titled = ledger.findIndex(({ fate }) => fate === 'headline')
  const isDeck = setup === 'slide-deck'
  let told: PageTold | undefined
  /** The only sentence that speaks of it. */
  let within: number | undefined
  let fact: PageTold & { readonly sentence?: number } = {}
  return ledger.map((entry, place) => {
    const { text, sentence, section } = entry
    if (!isPlaced(entry)) {
      const [said, order = '', number, cover, last, next, then] = mentions.exec(text) ?? []
      if (!said) return undefined
      const nth = orders.findIndex((words) => words.split('|').includes(order.toLowerCase()))
      const page = number ? numberFrom(number) - 1 : last ? -1 : cover ? 0 : nth
      told = then ? undefined : next ? {} : page === 0 && setup !== 'store-listing' ? opening : { page }
      if (!then) within = cover || next ? sentence : undefined
      return undefined
    }
    if (within !== undefined && within !== sentence) told = undefined
    if (told || ledger.some((each) => each.fate === 'heading' && each.section === section)) return told
    const isOfTitle = entry.list === ledger[titled]?.list
    const isWho = isDeck && place < titled
    if (entry.isItem || (!isDeck && setup !== 'vertical-stack')) return undefined
    if (isOfTitle || isWho) return opening
    // "Problem, solution" are two facts, and so are two sentences.
    if (fact.sentence !== sentence || text.split(' ').length < 4) fact = { sentence }
    return isDeck ? fact : undefined
  })
}
