import { composePages } from '../../design/composePages'
import { denied, motifsIn } from '../../design/motifs'
import { isPlaced, readLedger, toldIn } from '../../design/plan/brief/ledger'
import { countOf, numberFrom } from '../../design/plan/brief/numbersIn'
import { sentencesOf } from '../../design/plan/brief/phrases'
import { doubtfulIn } from '../../design/plan/brief/reading/doubtfulIn'
import {
  drawings,
  formats,
  hasKind,
  kinds,
  largeWords,
  looks,
  says,
  sides,
  sounds,
  undone,
  unprintable,
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted } from '../../design/plan/format/planPages'
import { mostSeconds, secondsWanted } from '../../design/plan/format/secondsIn'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { speechIn } from '../answers/speech'
import { partsOf } from '../requests/clauses'
import { fillers, pleasantries, sizes, vague } from '../requests/vocabulary'

const severalSheets = countOf('posters|flyers|signs|versions|designs|plakate|schilder|varianten|entwürfe')
/** More of them than these are copies. */
const mostSheets = 5

/** What the agent says in the end of all that the brief asked for and didn't get. */
export function shortfall(brief: string, plan: DesignPlan): string {
  const { setup, pages, texts, seconds } = plan
  const asked = toldIn(readLedger(brief))
  const wanted = pagesWanted(asked, setup, pages.length) ?? 0
  const isOne = pages.length === 1 || setup === 'two-sides'
  const sheets = isOne ? numberFrom(severalSheets.exec(brief)?.[1] ?? 'one') : 1
  const { say, quoted, list } = speechIn(texts.language)
  const { unheeded, missing } = notDone(brief, plan)
  const [left, lost] = [unheeded, missing].map((said) => list(said.map(quoted)))
  return [
    wanted > pages.length &&
      say(
        `You asked for ${wanted} pages; I made ${pages.length}.`,
        `Du wolltest ${wanted} Seiten; ${pages.length} sind da.`,
      ),
    seconds !== undefined &&
      (secondsWanted(asked) ?? 0) > mostSeconds &&
      say(`A film takes ${mostSeconds} seconds at most.`, `Ein Film dauert höchstens ${mostSeconds} Sekunden.`),
    sheets > 1 &&
      sheets <= mostSheets &&
      say(
        'I made one of them; the others need a chat of their own.',
        'Eines davon ist da; die anderen brauchen je einen eigenen Chat.',
      ),
    setup === 'product-mockup' &&
      says(brief, unprintable) &&
      say('I can only show it on a T-shirt.', 'Ich kann es nur auf einem T-Shirt zeigen.'),
    left && say(`I left this out: ${left}.`, `Das habe ich nicht umgesetzt: ${left}.`),
    lost &&
      say(
        `Not on the page: ${lost}. Tell me if it should be.`,
        `Nicht auf der Seite steht: ${lost}. Sag Bescheid, falls doch.`,
      ),
  ]
    .filter(Boolean)
    .join(' ')
}

/** The wishes that the design doesn't follow, and what may have been meant for its pages but stands on none. */
function notDone(brief: string, plan: DesignPlan) {
  const ledger = readLedger(brief)
  const blocks = composePages(plan).flatMap((page) => page.blocks)
  const drawn = blocks.flatMap((block) =>
    block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [],
  )
  const isDrawn = (said: string) => motifsIn(said).some((motif) => drawn.includes(motif))
  const isHeeded = (said: string) => isDrawn(said) || follows(plan, said, toldIn(ledger))
  const end = ledger.findLastIndex(isPlaced)
  const unheeded = ledger.flatMap(({ fate, text }, place) => {
    if (fate === 'leftOut') return isDrawn(text) && !says(text, undone) ? [] : [text]
    if (fate !== 'followed') return []
    return partsIn(text).flatMap((said) => {
      if (said.search(denied) === 0) return []
      // Of "a round sticker" and "a purple gradient" the rest is done.
      if (says(said, undone)) return hasKind(said) || isHeeded(said) ? (said.match(undone) ?? []) : [said]
      return isWish(said, place > end) && !isHeeded(said) ? [said] : []
    })
  })
  const told = [...unheeded, ...blocks.map((block) => (block.kind === 'text' ? block.text : ''))]
    .join('\n')
    .toLowerCase()
  const missing = doubtfulIn(brief).filter(
    (text) =>
      !told.includes(text.toLowerCase()) &&
      !unheeded.some((wish) => text.includes(wish)) &&
      !partsIn(text).every((said) => said.search(denied) === 0 || isVague(said) || isHeeded(said)),
  )
  return { unheeded, missing }
}

/** With what people take their leave, and their names behind it. */
const farewell =
  /(?<=^|[.,!?\n] ?)(?:many thanks|thanks|thank you(?! (?:card|note))|thx|cheers|best wishes|regards|love,|danke|vielen dank|(?:liebe |viele )?grüße|gruß|lg|vg)(?!\p{L}).*/isu

/** What is listed in a phrase, and what comes with it. */
const partsIn = (phrase: string): readonly string[] =>
  sentencesOf(phrase.replace(farewell, '')).flatMap(({ text }) => {
    const { starts, ends } = partsOf(text)
    return starts.flatMap((start, part) => text.slice(start, ends[part]).split(/ (?=(?:with|mit) )/i))
  })

/** "Grungy", "sympathisch": nobody could say whether a design is so. */
const mood =
  /(?<!\p{L})\p{L}{2,}(?:y|ic|ful|ish|ive|[ai]ble|looking|ig|isch|lich|haft|voll|sam|bar)(?:e[nrs]?)?(?!\p{L})/giu
/** What a design is for, and why. */
const aside = /^(?:for|to|so|because|as|about|from|für|zum?|zur|weil|damit|denn|über|von)(?!\p{L})/iu
const sizeWords = sizes.map(([words]) => words)
const order = /^(?:(?:please|bitte) )?(?:make|keep|use|put|add|leave|show|include|mach|nimm|zeig)e? /iu

/** Whether a part of what was said to the agent asks for something. Behind all that stands on the pages, most does. */
function isWish(said: string, isClosing: boolean): boolean {
  if (isVague(said) || aside.test(said)) return false
  if (/^(?:with|mit|like|wie) /i.test(said)) return true
  const asks = isClosing || says(said, looks) || sizeIn(said) !== undefined
  return asks && !hasKind(said) && !isSpoken(said.replace(order, ''))
}

const isVague = (said: string): boolean => consistsOf(said, pleasantries, vague, mood, ...sizeWords, ...sides, fillers)

/** Whether the plan has understood these words, which are among all that it was `told`. */
function follows({ pages, isPlain }: DesignPlan, said: string, told: string): boolean {
  const { turned } = sizeIn(said) ?? {}
  if (turned) return pages.some(({ width, height }) => width > height === (turned === 'landscape'))
  // "In our club's colours, blue and yellow" has them named behind the comma.
  const colors = /colou?rs|farben/i.test(said) ? told : said
  return (
    says(said, ...formats, largeWords, withoutPictures, ...sounds.map(([, words]) => words)) ||
    consistsOf(said, ...kinds, ...(isPlain ? [] : [drawings]), fillers) ||
    (colorsWished(colors) ?? themeIn(said) ?? typefaceIn(said)) !== undefined
  )
}
