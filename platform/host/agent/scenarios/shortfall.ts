import { composePages } from '../../design/composePages'
import { denied, thingsIn } from '../../design/motifs'
import { isPlaced, type Ledger, readLedger, toldIn } from '../../design/plan/brief/ledger'
import { numberFrom } from '../../design/plan/brief/numbersIn'
import { sentencesOf } from '../../design/plan/brief/phrases'
import { doubtfulIn } from '../../design/plan/brief/reading/doubtfulIn'
import {
  drawings,
  formats,
  hasKind,
  kinds,
  largeWords,
  says,
  sides,
  sounds,
  undone,
  unprintable,
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted, severalSheets, wantedPages } from '../../design/plan/format/planPages'
import { mostSeconds, secondsSaid, secondsWanted } from '../../design/plan/format/secondsIn'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { speechIn } from '../answers/speech'
import { partsOf } from '../requests/clauses'
import { fillers, pleasantries, vague } from '../requests/vocabulary'

/** What the agent says in the end of all that the brief wanted and didn't get. */
export function shortfall(brief: string, plan: DesignPlan): string {
  const { say, quoted, list } = speechIn(plan.texts.language)
  const unheeded = unheededIn(readLedger(brief), plan)
  const missing = doubtfulIn(brief).filter(
    (text) => !unheeded.some((wish) => text.includes(wish) || wish.includes(text)),
  )
  const [left, lost] = [unheeded, missing].map((said) => list(said.map(quoted)))
  return [
    left && say(`I couldn’t do this: ${left}.`, `Das konnte ich nicht umsetzen: ${left}.`),
    lost &&
      say(
        `Not on the page: ${lost}. Tell me if it should be.`,
        `Nicht auf der Seite steht: ${lost}. Sag Bescheid, falls doch.`,
      ),
  ]
    .filter(Boolean)
    .join(' ')
}

/** The wishes that a design doesn't follow, in the person's own words. */
export function unheededIn(ledger: Ledger, plan: DesignPlan): readonly string[] {
  const told = toldIn(ledger)
  const drawn = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [])),
  )
  const isDrawn = (said: string) => thingsIn(said).some((motif) => drawn.includes(motif))
  const isDone = (said: string) => isDrawn(said) || follows(plan, said, told)
  const unheededOf = (sentence: string, isClosing: boolean): readonly string[] => {
    const parts = partsIn(sentence)
    const isTalk = isSpoken(sentence.replace(order, '').replace(/please|bitte/i, ''))
    return parts.flatMap((said) => {
      const impossible = impossibleIn(said, plan)
      // Of "a round sticker" and "a purple gradient" the rest is done.
      if (impossible.length > 0) return isRequest(said) || isDone(said) ? impossible : [said]
      // Most wishes stand behind all that the pages say, others in the company of some that are understood.
      const isWish = !isTalk && (isClosing || (company.test(said) && parts.some(isDone)))
      return isWish && !isRequest(said) && !isAside(said) && !isDone(said) ? [said] : []
    })
  }
  const end = ledger.findLastIndex(isPlaced)
  return ledger.flatMap(({ fate, text }, place) => {
    if (fate === 'leftOut') return isDrawn(text) && !says(text, undone) ? [] : [text]
    if (fate !== 'followed') return []
    return sentencesOf(text.replace(farewell, '')).flatMap((sentence) => unheededOf(sentence.text, place > end))
  })
}

/** More of them than these are copies. */
const mostSheets = 5

/** Words for what no design has here, or not in this number or length. */
function impossibleIn(said: string, { setup, pages, seconds }: DesignPlan): readonly string[] {
  const isOne = pages.length === 1 || setup === 'two-sides'
  const sheets = isOne ? numberFrom(severalSheets.exec(said)?.[1] ?? 'one') : 1
  return [
    undone,
    setup === 'product-mockup' && unprintable,
    (pagesWanted(said, setup, pages.length) ?? 0) > pages.length && wantedPages,
    sheets > 1 && sheets <= mostSheets && severalSheets,
    seconds !== undefined && (secondsWanted(said) ?? 0) > mostSeconds && secondsSaid,
  ].flatMap((words) => {
    const [found] = (words && said.match(words)) || []
    // "Space for the names"
    return found ? (/ (?:for|to|where|at|für|zum)$/i.test(found) ? said.slice(said.indexOf(found)) : found) : []
  })
}

/** With what people take their leave, and their names behind it. */
const farewell =
  /(?<=^|[.,!?\n] ?)(?:many thanks|thanks|ta|thank you(?! (?:card|note))|thx|cheers|best wishes|best,|regards|yours|love,|danke|vielen dank|(?:\p{L}+ )?grüße|gruß|lg|vg)(?!\p{L}).*/isu

const company = /^(?:with|mit|like|wie) /i

/** What is listed in a sentence, and what comes with it, but for what is not to be there. */
function partsIn(sentence: string): readonly string[] {
  const { starts, ends } = partsOf(sentence)
  const listed = starts.map((start, part) => sentence.slice(start, ends[part]).replace(/^(?:please|bitte) /i, ''))
  return listed.flatMap((said) => said.split(/ (?=(?:with|mit) )/i)).filter((said) => said.search(denied) !== 0)
}

/** "Grungy", "sympathisch": nobody could say whether a design is so. */
const mood =
  /(?<!\p{L})\p{L}*(?:y|al|ic|ful|ish|ive|[ai]ble|looking|ig|isch|lich|haft|voll|sam|bar|iv|end|neat|fast|short|kurz|small|big|large|huge|klein|groß|leicht|gern|liebsten|echt|einfach|weich|süß|still|klar|schnell)(?:e[nrs]?)?(?!\p{L})/giu
/** What a design is for, and why, or anything that is told besides. */
const aside =
  /^(?:silent|not|nothing|for|to|so|because|as|about|from|just|oh|that|there|good luck|god bless|leave (?:that|it|them)|die leute|stumm|nicht|für|zum?|zur|weil|damit|denn|über|von|also|das|es)(?!\p{L})/iu
const order = /^(?:make|keep|use|put|add|leave|show|include|mach|nimm|zeig)e? /iu

/** "A poster for us", but not "like a treasure map" */
const isRequest = (said: string): boolean => hasKind(said) && !/^(?:(?:looks? )?like|wie|im stil) /i.test(said)

/** Whether people speak of something else, or want something not to be there. */
const isAside = (said: string): boolean =>
  aside.test(said) || consistsOf(said, pleasantries, vague, mood, ...sides, fillers)

/** Whether the plan has understood these words, which are among all that it was `told`. */
function follows({ pages, isPlain }: DesignPlan, said: string, told: string): boolean {
  const { turned } = sizeIn(said) ?? {}
  if (turned) return pages.some(({ width, height }) => width > height === (turned === 'landscape'))
  // "In our club's colours, blue and yellow" has them named behind the comma.
  const colors = /colou?rs|farben/i.test(said) ? told : said
  return (
    says(said, ...formats, largeWords, withoutPictures, ...sounds.map(([, words]) => words)) ||
    consistsOf(said, ...kinds, ...(isPlain ? [] : [drawings]), mood, fillers) ||
    (colorsWished(colors) ?? themeIn(said) ?? typefaceIn(said)) !== undefined
  )
}
