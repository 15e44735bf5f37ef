import type { SetupId } from 'configurations'
import { numberFrom } from '../../values/numbersIn'
import { isPlaced, type Ledger } from '../brief/ledger'
import { markedList } from '../brief/phrasesRead'

/** A page that the person speaks of: all that is said for it has the same. */
export interface PageTold {
  /** Which page it is, from 0 on. The last one is -1, and the next one has no number. */
  readonly page?: number
}

const [english, german] = [
  ['first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh', 'eighth'],
  ['erste', 'zweite', 'dritte', 'vierte', 'fünfte', 'sechste', 'siebte', 'achte'],
]
const things =
  '\\p{L}*(?:slide|page|post|card|story|screen|picture|image|part|panel|board|sign|week|folie|seite|karte|bild|teil|tafel|blatt|feld|vorlage|beitrag|schild|plakat|innen|woche|s\\.)'
const small = '(?:and|und|on|in|for|auf|für|the|der|die|das|dem|den|im|folie|slide)'
/** "Last week there were three" is said of no page. */
const noTime = '(?! (?:one was|time|year|week|month|summer|mal|woche|jahr|monat|sommer|class|klasse|grade)(?!\\p{L}))'
/** "Slide 2", "the third one says", "title and my name", "at the end", "eine zu den Kosten" */
const mentions = new RegExp(
  `^(?:${small} )*(?:(?:(${[...english, ...german].join('|')})[nrs]?|${things} (\\d+|one|two|three|four|five|six|eins|zwei|drei|vier|fünf|sechs)|(cover|title|titel\\p{L}*)|((?:one )?(?:last|final)|letzte[nrs]?|at the end|am ende|zum schluss|back|rückseite))${noTime}|(next|(?:one|another|eine[nrs]?) (?:with|for|about|to|that|at|says?|mit|für|zu[mr]?|über|als)))(?![\\p{L}\\d])`,
  'iu',
)
/** "One post per scent", "one tip per post", "one for each day" */
const forEach = new RegExp(
  `(?<!\\p{L})(?:one|eine?) (?:(?:${things} )?(?:per|pro|each|for (?:each|every))(?!\\p{L})|\\p{L}+ (?:per|pro) ${things})`,
  'iu',
)
/** "Slide 1 is the title, then …" */
const goesOn = /^(?:and |und )?(?:then|dann|danach)(?!\p{L})/iu

/** "My name is Ada", "Class: 9a" */
const beforeWho =
  /(?:my name(?:[’']s| is)|i(?:[’']m| am)(?: from| in)?|(?:ich|und) bin|ich heiße|mein name ist|^(?:name|by|von|speaker|referent(?:in)?|class|klasse))$/i
/** "Emre Kaplan, 10c", at the end of all */
const signature =
  /^(?!.*(?:dank|thank|frage|question))(?:\p{Lu}[\p{L}.’'-]*|and|und|&|of|the|von)(?: (?:\p{Lu}[\p{L}.’'-]*|and|und|&|of|the|von))+(?:,.*)?$/u

/** For which page each phrase is, as far as that can be told. What a line of a list says stays together, and on slides what a sentence does. */
export function pagesTold(ledger: Ledger, setup: SetupId): readonly (PageTold | undefined)[] {
  const opening: PageTold = { page: 0 }
  const titled = ledger.findIndex(({ fate }) => fate === 'headline')
  const headed = new Set(ledger.flatMap(({ fate, section }) => (fate === 'heading' ? section : [])))
  const end = ledger.findLast(isPlaced)?.sentence
  const isDeck = setup === 'slide-deck'
  const isForEach = !isDeck && ledger.some((entry) => !isPlaced(entry) && forEach.test(entry.text))
  let told: PageTold | undefined
  /** The only sentence that speaks of it. */
  let within: number | undefined
  let fact: PageTold & { readonly sentence?: number } = {}
  return ledger.map((entry, place) => {
    const { text, sentence, list, isItem } = entry
    if (isPlaced(entry)) {
      if (within !== undefined && within !== sentence) told = undefined
      if (told || headed.has(entry.section)) return told
      const isWho = beforeWho.test(ledger[place - 1]?.text ?? '') || (sentence === end && signature.test(text))
      const isOfTitle = list === ledger[titled]?.list || (isDeck && (place < titled || isWho))
      if ((isDeck || setup === 'vertical-stack') && !isItem && isOfTitle) return opening
      if (isForEach && (isItem || text.includes(': '))) return {}
      const isLine = setup !== 'vertical-stack' && list === markedList
      if (!isLine && (!isDeck || isItem)) return undefined
      // "Problem, solution" are two, and so are two sentences.
      if (fact.sentence !== sentence || (!isLine && text.split(' ').length < 4)) fact = { sentence }
      return fact
    }
    const [said, order = '', number, cover, last, next] = mentions.exec(text) ?? []
    if (said || goesOn.test(text)) told = undefined
    const nth = Math.max(...[english, german].map((orders) => orders.indexOf(order.toLowerCase())))
    const page = number ? numberFrom(number) - 1 : last ? -1 : cover ? 0 : nth
    if (said) told = next ? {} : page === 0 && setup !== 'store-listing' ? opening : { page }
    if (said) within = cover || next ? sentence : undefined
    return undefined
  })
}
