import { composePages } from '../../design/composePages'
import { thingsIn } from '../../design/motifs'
import { readLedger } from '../../design/plan/brief/ledger'
import { asidesIn } from '../../design/plan/brief/reading/asidesIn'
import {
  aspects,
  drawings,
  formats,
  kinds,
  languages,
  largeWords,
  plainWords,
  sides,
  sounds,
  strong,
  undone,
  usualPlacing,
  withoutPictures,
  withoutWords,
} from '../../design/plan/brief/vocabulary'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted } from '../../design/plan/format/planPages'
import { mostSeconds, secondsWanted } from '../../design/plan/format/secondsIn'
import { colorWordsIn } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { lookWords } from '../../design/plan/look/themes'
import { typefaceWords } from '../../design/plan/look/typefaceIn'
import { speechIn } from '../answers/speech'
import { fillers, saysNothing } from '../requests/vocabulary'
import type { Shortfall } from '../Turn'

/** What the agent says in the end of all that it didn't print: every phrase that it hasn't surely followed is named. */
export function shortfall(brief: string, plan: DesignPlan): Shortfall {
  const { say, quoted, list } = speechIn(plan.texts.language)
  const wishes = readLedger(brief).flatMap(({ fate, text }) => (fate === 'wished' ? text.replace(/[!?]+$/, '') : []))
  const isHeeded = heededBy(plan)
  const [undoable, unsure]: [string[], string[]] = [[], []]
  for (const text of wishes) {
    const impossible = text.match(undone) ?? []
    // Of "a purple gradient" the rest is done.
    const isRestHeeded = isHeeded(text.replace(undone, ''))
    if (isTooMuch(plan, text) || (impossible.length > 0 && !isRestHeeded)) undoable.push(text)
    else if (isRestHeeded) undoable.push(...impossible)
    else unsure.push(text)
  }
  const [, signature = ''] = signed.exec(brief) ?? []
  const asides = asidesIn(brief).filter(
    ({ text }) => !signature.includes(text) && !saysNothing(text) && !isHeeded(text),
  )
  const told = [
    [undoable, say('I couldn’t do this', 'Das konnte ich nicht umsetzen')],
    [unsure, say('I’m not sure I got this right', 'Hier bin ich nicht sicher, ob es so passt')],
    [
      asides.map(({ text }) => text),
      say('Taken as said to me, not as text', 'Als Hinweis an mich verstanden, nicht als Text'),
    ],
  ] as const
  return {
    shortfall: told
      .flatMap(([texts, said]) => (texts.length > 0 ? `${said}: ${list(texts.map(quoted))}.` : []))
      .join(' '),
    missing: asides.find(({ isDoubtful }) => isDoubtful)?.text,
  }
}

/** "Thank you in advance, Claudia" */
const signed = /(?:thank|danke?|grü(?:ße?|ss)|regards|wishes)[^,.!?\n]*[,.!?\n]+([^.!?\n]{2,40})[.!)]*$/iu

/** What every design here is, or becomes as soon as somebody asks for it. */
const heeded = [
  ...[...formats, ...kinds, ...sides, ...sounds.map(([, words]) => words)],
  ...[...colorWordsIn, ...lookWords, ...typefaceWords],
  ...[largeWords, plainWords, strong, usualPlacing, withoutPictures, withoutWords, aspects],
]

/** Tells of words whether the plan explains them to the last one. */
function heededBy(plan: DesignPlan): (said: string) => boolean {
  const drawn = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [])),
  )
  const own = [languages[plan.texts.language], ...(plan.isPlain ? [] : [drawings])]
  return (said) => thingsIn(said).some((motif) => drawn.includes(motif)) || consistsOf(said, ...heeded, ...own, fillers)
}

/** "Twelve slides", "two minutes" */
const isTooMuch = ({ setup, pages }: DesignPlan, said: string): boolean =>
  (pagesWanted(said, setup, pages.length) ?? 1) > pages.length || (secondsWanted(said) ?? 0) > mostSeconds
