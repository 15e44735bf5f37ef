import { composePages } from '../../design/composePages'
import { denied, thingsIn } from '../../design/motifs'
import { readLedger } from '../../design/plan/brief/ledger'
import { asidesIn } from '../../design/plan/brief/reading/asidesIn'
import {
  drawings,
  formats,
  kinds,
  largeWords,
  plainWords,
  says,
  sides,
  sounds,
  undone,
  usualPlacing,
  withoutPictures,
  withoutWords,
} from '../../design/plan/brief/vocabulary'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted } from '../../design/plan/format/planPages'
import { mostSeconds, secondsWanted } from '../../design/plan/format/secondsIn'
import { colorsIn } from '../../design/plan/look/colorsIn'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { loudIn } from '../../design/plan/look/loudIn'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { soundsIn } from '../../design/plan/planFromMessage'
import { speechIn } from '../answers/speech'
import { fillers, saysNothing } from '../requests/vocabulary'
import type { Shortfall } from '../Turn'

/** What the agent says in the end of all that the brief wanted and didn't get, and of what it took for no text. */
export function shortfall(brief: string, plan: DesignPlan): Shortfall {
  const { say, quoted, list } = speechIn(plan.texts.language)
  const wishes = readLedger(brief).flatMap(({ fate, text }) => (fate === 'wished' ? text : []))
  const asides = asidesIn(brief).filter(({ text }) => !saysNothing(text) && !follows(plan, text))
  const [unheeded, heard] = [
    unheededIn(wishes, plan),
    [...wishes.filter(isOfLife), ...asides.map(({ text }) => text)],
  ].map((said) => list(said.map(quoted)))
  const said = [
    unheeded && say(`I couldn’t do this: ${unheeded}.`, `Das konnte ich nicht umsetzen: ${unheeded}.`),
    heard &&
      say(`Taken as said to me, not as text: ${heard}.`, `Als Hinweis an mich verstanden, nicht als Text: ${heard}.`),
  ]
  return {
    shortfall: said.filter(Boolean).join(' '),
    missing: asides.find(({ isDoubtful }) => isDoubtful)?.text,
  }
}

/** The wishes that a design doesn't follow, in the person's own words. */
function unheededIn(wishes: readonly string[], plan: DesignPlan): readonly string[] {
  const blocks = composePages(plan).flatMap((page) => page.blocks)
  const drawn = blocks.flatMap((block) =>
    block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [],
  )
  const written = blocks.flatMap((block) => (block.kind === 'text' ? block.text.toLowerCase() : [])).join('\n')
  return wishes.flatMap((text) => {
    if (refusal.test(text)) return []
    const isWritten = written.includes(text.toLowerCase().replace(/^(?:just|only|nur) /, ''))
    const isDone = isWritten || thingsIn(text).some((motif) => drawn.includes(motif)) || follows(plan, text)
    // Of "a purple gradient" the rest is done.
    return isDone ? (text.match(undone) ?? []) : [text.replace(/[!?]+$/, '')]
  })
}

/** What isn't to be there, isn't. */
const refusal =
  /^(?:(?:please|i|we|bitte) )?(?:no|none|not|nothing|never|do not|don[’']?t|without|avoid|skip|leave out|kein\p{L}*|nichts?|nie|ohne)(?!\p{L})|(?<!\p{L})weglassen$/iu

/** "No early birds" may be said to the people, "no pink" and "no photos" never are. */
const isOfLife = (said: string): boolean =>
  refusal.test(said) &&
  colorsIn(said).length + thingsIn(said.match(denied)?.[0] ?? said).length === 0 &&
  !says(said, withoutPictures, withoutWords, drawings, undone, ...formats, ...sounds.map(([, words]) => words))

/** Whether the plan has understood these words. */
const follows = (plan: DesignPlan, said: string): boolean =>
  !isTooMuch(plan, said) &&
  (says(said, ...formats, largeWords) ||
    soundsIn(said).some((sound) => plan.sounds?.includes(sound)) ||
    consistsOf(said, usualPlacing, ...kinds, ...sides, ...(plan.isPlain ? [] : [drawings]), fillers) ||
    (plan.isPlain && says(said, plainWords, withoutPictures)) ||
    ['headline', plan.loud ?? ''].includes(loudIn(said) ?? 'none') ||
    (colorsWished(said) ?? themeIn(said.replace(undone, '')) ?? typefaceIn(said)) !== undefined)

/** "Twelve slides", "two minutes" */
const isTooMuch = ({ setup, pages }: DesignPlan, said: string): boolean =>
  (pagesWanted(said, setup, pages.length) ?? 1) > pages.length || (secondsWanted(said) ?? 0) > mostSeconds
