import { composePages } from '../../design/composePages'
import { plainThings, thingsIn } from '../../design/motifs'
import { anyOf } from '../../design/plan/brief/briefText'
import { type Entry, readLedger, toldIn } from '../../design/plan/brief/ledger'
import { readBrief } from '../../design/plan/brief/reading/readBrief'
import { clauseEnds, runsOf } from '../../design/plan/brief/reading/wordsOf'
import {
  drawings,
  hasKind,
  heeded,
  languages,
  ownFiles,
  reason,
  refused,
  says,
  undone,
  undoneInDrawings,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { namedBesides } from '../../design/plan/format/formatsTogether'
import { pagesWanted } from '../../design/plan/format/planPages'
import { hueName } from '../../design/plan/look/colorName'
import { colorsIn, partsIn, type SaidColor } from '../../design/plan/look/colorsIn'
import { colorWordsIn } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { isOtherCloth } from '../../design/plan/look/shirtColors'
import { lookWords } from '../../design/plan/look/themes'
import { typefaceWords } from '../../design/plan/look/typefaceIn'
import { missingIn } from '../../design/plan/texts/promisedIn'
import { mostSeconds, secondsWanted } from '../../design/values/secondsIn'
import { valuesIn } from '../../design/values/valuesIn'
import { speechIn } from '../answers/speech'
import { fillers } from '../requests/vocabulary'

/** More than this nobody reads at the end of a message. */
const mostNamed = 3

/** What the agent says in the end of all that the person will look for on the design and not find. */
export function shortfall(brief: string, plan: DesignPlan, chosen?: readonly string[]): string {
  const { say, list, short } = speechIn(plan.texts.language)
  const ledger = readLedger(brief, chosen)
  const saidAs = (wanted: Entry['fate']) =>
    ledger.flatMap(({ fate, text }) => (fate === wanted ? text.replace(/[!?]+$/, '') : []))
  const { isHeeded, isThere } = seenOn(plan)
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
    // "It has to pull people in" can't be seen or missed.
    else if (!isSpoken(text)) unsure.push(text)
  }
  const besides = namedBesides(toldIn(brief, ledger))
  const later = say(
    `${list(besides)}: a design of its own, so ask for it once you like this one.`,
    `${list(besides)}: ein eigenes Design, also sag Bescheid, sobald dir dieses gefällt.`,
  )
  let left = mostNamed
  const told = [
    [undoable, say('I couldn’t do this', 'Das konnte ich nicht umsetzen')],
    [saidAs('withheld'), say('Kept off the page, as you wished', 'Nicht gedruckt, wie gewünscht')],
    [missedIn(brief), say('Taken as said to me, not as text', 'Als Hinweis an mich verstanden, nicht als Text')],
    [unsure, say('I’m not sure I got this right', 'Hier bin ich nicht sicher, ob es so passt')],
  ] as const
  const sentences = told.flatMap(([texts, said]) => {
    const named = texts.filter((text) => !besides.some((kind) => text.includes(kind))).slice(0, left)
    left -= named.length
    return named.length > 0 ? `${said}: ${list(named.map(short))}.` : []
  })
  const missing = missingIn(brief, plan.texts)
  const wanted = say(
    `Still missing: ${list(missing)}. Tell me, and I’ll put them in.`,
    `Es fehlt noch: ${list(missing)}. Sag es mir, und ich setze es ein.`,
  )
  return [...(missing.length > 0 ? [wanted] : []), ...(besides.length > 0 ? [later] : []), ...sentences].join(' ')
}

/** What was taken as said to the agent as a whole, though it has a value that may be meant for the page. */
function missedIn(brief: string): readonly string[] {
  const { words, unsure } = readBrief(brief)
  return [...new Set(runsOf(words, clauseEnds))].flatMap(({ from, to }) => {
    const own = words.slice(from, to)
    const text = brief.slice(own[0]?.from, own.at(-1)?.to)
    const isTold =
      own.every(({ role }) => role === 'told') && own.filter(({ isDoubtful }) => isDoubtful).length > own.length / 2
    const isAsked = unsure.some((phrase) => phrase.text.includes(text))
    return isTold && valuesIn(text).length > 0 && !errand.test(text) && !isAsked && !hasKind(text) ? text : []
  })
}

/** "I need it by Monday" */
const errand = anyOf('need|by|until|brauch\\p{L}*|bis|hurry|eilt')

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
  const own = [
    languages[texts.language],
    ...(drawn.length > 0 ? [drawings] : []),
    ...(plan.ownPictures?.length ? [ownFiles] : []),
  ]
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
