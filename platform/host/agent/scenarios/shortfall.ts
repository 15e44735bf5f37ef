import { composePages } from '../../design/composePages'
import { plainThings, thingsIn } from '../../design/motifs'
import { type Entry, type Ledger, readLedger } from '../../design/plan/brief/ledger'
import {
  besideKind,
  drawings,
  heeded,
  languages,
  reason,
  refused,
  says,
  undone,
  undoneInDrawings,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted } from '../../design/plan/format/planPages'
import { hueName } from '../../design/plan/look/colorName'
import { colorsIn, partsIn, type SaidColor } from '../../design/plan/look/colorsIn'
import { colorWordsIn } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { isOtherCloth } from '../../design/plan/look/shirtColors'
import { lookWords } from '../../design/plan/look/themes'
import { typefaceWords } from '../../design/plan/look/typefaceIn'
import { placesIn, textAt } from '../../design/plan/texts/rewritten'
import { mostSeconds, secondsWanted } from '../../design/values/secondsIn'
import { speechIn } from '../answers/speech'
import { saysNothing } from '../requests/grammar'
import { fillers } from '../requests/vocabulary'

/** What the agent says in the end of all that it didn't print: every phrase that it hasn't surely followed is named. */
export function shortfall(brief: string, plan: DesignPlan, chosen?: readonly string[]): string {
  const { say, list, short } = speechIn(plan.texts.language)
  const ledger = readLedger(brief, chosen)
  const saidAs = (wanted: Entry['fate']) =>
    ledger.flatMap(({ fate, text }) => (fate === wanted ? text.replace(/[!?]+$/, '') : []))
  const { isHeeded, isThere } = seenOn(plan)
  const onPages = placesIn(plan.texts).map((place) => textAt(plan.texts, place).toLowerCase())
  const beyond = plan.ownPictures?.length ? undone : undoneInDrawings
  const [undoable, unsure]: [string[], string[]] = [[], []]
  for (const text of saidAs('wished')) {
    // What isn't wanted isn't there, as long as the design doesn't have it by itself.
    const wanted = text.replace(refused, ' ').replace(reason, '')
    const impossible = wanted.match(beyond) ?? []
    // Of "a purple gradient" the rest is done.
    const isRestHeeded = isHeeded(wanted.replace(beyond, '')) && !text.match(refused)?.some(isThere)
    if (
      isTooMuch(plan, text) ||
      (plan.shirt && isOtherCloth(plan.shirt, text)) ||
      (impossible.length > 0 && !isRestHeeded)
    )
      undoable.push(text)
    else if (isRestHeeded) undoable.push(...impossible)
    else unsure.push(text)
  }
  const told = [
    [undoable, say('I couldn’t do this', 'Das konnte ich nicht umsetzen')],
    [unsure, say('I’m not sure I got this right', 'Hier bin ich nicht sicher, ob es so passt')],
    [
      asidesIn(brief, ledger).filter((text) => !isHeeded(text) && !onPages.includes(text.toLowerCase())),
      say('Taken as said to me, not as text', 'Als Hinweis an mich verstanden, nicht als Text'),
    ],
    [saidAs('withheld'), say('Kept off the page, as you wished', 'Nicht gedruckt, wie gewünscht')],
  ] as const
  return told.flatMap(([texts, said]) => (texts.length > 0 ? `${said}: ${list(texts.map(short))}.` : [])).join(' ')
}

/** What was taken as said to the agent, without what only leads up to a text or a wish: "It's called …", "He loves …" */
const asidesIn = (brief: string, ledger: Ledger): readonly string[] =>
  ledger.flatMap(({ fate, text, from, to }, place) => {
    if (fate !== 'told') return []
    const [before, next] = [ledger[place - 1], ledger[place + 1]]
    const isPart = [brief.slice(before?.to ?? from, from), brief.slice(to, next?.from ?? to)].some((gap) =>
      /^:? $/.test(gap),
    )
    return besideKind(text).filter(
      (said) =>
        !saysNothing(said) && !(isPart && (leadsUp.test(said) || (isSpoken(said) && said.split(' ').length < 4))),
    )
  })

const leadsUp =
  /(?:called|named?|is|are|about|that|saying|says|run|own|heiß(?:t|en|e)|ist|sind|dass|soll|habe eine?n?)$/i

/** What can be seen of a design: whether it explains words to the last one, and whether it has something that they name. */
function seenOn(plan: DesignPlan) {
  const { palette, pages, setup, texts } = plan
  const blocks = composePages(plan).flatMap((page) => page.blocks)
  const drawn = blocks.flatMap((block) =>
    block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [],
  )
  // What is printed on a shirt lies on its garment.
  if (plan.shirt) drawn.push(drawingOf(plan, 0).motif)
  const inks = blocks.flatMap((block) => (block.kind === 'text' ? hueName(block.color) : []))
  const hues = [palette.ground, palette.ink, palette.accent, palette.second, palette.soft].map(hueName)
  const hasColor = ({ hex }: SaidColor) => hues.includes(hueName(hex))
  // "Orange letters" may have become black, to be read on grey.
  const hasLetters = (said: string) => {
    const { ink } = partsIn(said, colorsIn(said))
    return !ink || inks.includes(hueName(ink.hex))
  }
  const isDrawn = (said: string) => thingsIn(said).some((motif) => drawn.includes(motif))
  const own = [languages[texts.language], ...(drawn.length > 0 ? [drawings] : [])]
  return {
    isHeeded: (said: string) =>
      colorsIn(said).every(hasColor) &&
      hasLetters(said) &&
      (pagesWanted(said, setup, pages.length) ?? pages.length) === pages.length &&
      consistsOf(
        said.replace(plainThings, (thing) => (isDrawn(thing) ? ' ' : thing)),
        ...[...colorWordsIn, ...lookWords, ...typefaceWords, ...heeded, ...own, fillers],
      ),
    isThere: (said: string) => colorsIn(said).some(hasColor) || isDrawn(said) || says(said, ...own),
  }
}

/** "Twelve slides", "two minutes" */
const isTooMuch = ({ setup, pages }: DesignPlan, said: string): boolean =>
  (pagesWanted(said, setup, pages.length) ?? 1) > pages.length || (secondsWanted(said) ?? 0) > mostSeconds
