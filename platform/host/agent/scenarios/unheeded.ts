import { composePages } from '../../design/composePages'
import { denied, motifsIn } from '../../design/motifs'
import { isPlaced, type Ledger, toldIn } from '../../design/plan/brief/ledger'
import { sentencesOf } from '../../design/plan/brief/phrases'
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
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { partsOf } from '../requests/clauses'
import { fillers, pleasantries, sizes, vague } from '../requests/vocabulary'

/** The wishes that a design doesn't follow, in the person's own words. */
export function unheededIn(ledger: Ledger, plan: DesignPlan): readonly string[] {
  const drawn = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [])),
  )
  const isDrawn = (said: string) => motifsIn(said).some((motif) => drawn.includes(motif))
  const isDone = (said: string) => isDrawn(said) || follows(plan, said, toldIn(ledger))
  const end = ledger.findLastIndex(isPlaced)
  return ledger.flatMap(({ fate, text }, place) => {
    if (fate === 'leftOut') return isDrawn(text) && !says(text, undone) ? [] : [text]
    if (fate !== 'followed') return []
    return sentencesOf(text.replace(farewell, '')).flatMap((sentence) => {
      const parts = partsIn(sentence.text)
      const isTalk = isSpoken(sentence.text.replace(order, ''))
      return parts.flatMap((said) => {
        if (said.search(denied) === 0) return []
        // Of "a round sticker" and "a purple gradient" the rest is done.
        if (says(said, undone)) return isRequest(said) || isDone(said) ? (said.match(undone) ?? []) : [said]
        // Most wishes stand behind all that the pages say, others in the company of some that are understood.
        const isWish = !isTalk && (place > end || (company.test(said) && parts.some(isDone)))
        return isWish && !isRequest(said) && !isAside(said) && !isDone(said) ? [said] : []
      })
    })
  })
}

/** With what people take their leave, and their names behind it. */
const farewell =
  /(?<=^|[.,!?\n] ?)(?:many thanks|thanks|ta|thank you(?! (?:card|note))|thx|cheers|best wishes|best,|regards|yours|love,|danke|vielen dank|(?:\p{L}+ )?grüße|gruß|lg|vg)(?!\p{L}).*/isu

const company = /^(?:with|mit|like|wie) /i

/** What is listed in a sentence, and what comes with it. */
function partsIn(sentence: string): readonly string[] {
  const { starts, ends } = partsOf(sentence)
  return starts.flatMap((start, part) => sentence.slice(start, ends[part]).split(/ (?=(?:with|mit) )/i))
}

/** "Grungy", "sympathisch": nobody could say whether a design is so. */
const mood =
  /(?<!\p{L})\p{L}*(?:y|al|ic|ful|ish|ive|[ai]ble|looking|ig|isch|lich|haft|voll|sam|bar|iv|end|neat|fast|gern|liebsten|echt|einfach|weich|süß|still|klar|schnell)(?:e[nrs]?)?(?!\p{L})/giu
const sizeWords = sizes.map(([words]) => words)
/** What a design is for, and why, or anything that is told besides. */
const aside =
  /^(?:silent|not|for|to|so|because|as|about|from|just|oh|that|there|good luck|god bless|stumm|für|zum?|zur|weil|damit|denn|über|von|also|das|es)(?!\p{L})/iu
const order = /^(?:(?:please|bitte) )?(?:make|keep|use|put|add|leave|show|include|mach|nimm|zeig)e? /iu

/** "A poster for us", but not "like a treasure map" */
const isRequest = (said: string): boolean => hasKind(said) && !/^(?:(?:looks? )?like|wie|im stil) /i.test(said)

/** Whether people speak of something else, or want something not to be there. */
const isAside = (said: string): boolean =>
  aside.test(said) || consistsOf(said, pleasantries, vague, mood, ...sizeWords, ...sides, fillers)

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
