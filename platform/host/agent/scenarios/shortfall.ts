import { composePages } from '../../design/composePages'
import { thingsIn } from '../../design/motifs'
import { readLedger, toldIn } from '../../design/plan/brief/ledger'
import { numberFrom } from '../../design/plan/brief/numbersIn'
import { doubtfulIn } from '../../design/plan/brief/reading/doubtfulIn'
import {
  drawings,
  formats,
  kinds,
  largeWords,
  says,
  sides,
  sounds,
  undone,
  unprintable,
  usualPlacing,
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted, severalSheets, wantedPages } from '../../design/plan/format/planPages'
import { mostSeconds, secondsSaid, secondsWanted } from '../../design/plan/format/secondsIn'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { speechIn } from '../answers/speech'
import { fillers } from '../requests/vocabulary'
import type { Shortfall } from '../Turn'

/** What the agent says in the end of all that the brief wanted and didn't get. */
export function shortfall(brief: string, plan: DesignPlan): Shortfall {
  const { say, quoted, list } = speechIn(plan.texts.language)
  const unheeded = unheededIn(brief, plan)
  const missing = doubtfulIn(brief).filter(
    (text) => !unheeded.some((wish) => text.includes(wish) || wish.includes(text)),
  )
  const [left, lost] = [unheeded, missing].map((said) => list(said.map(quoted)))
  const said = [
    left && say(`I couldn’t do this: ${left}.`, `Das konnte ich nicht umsetzen: ${left}.`),
    lost &&
      say(
        `Not on the page: ${lost}. Tell me if it should be.`,
        `Nicht auf der Seite steht: ${lost}. Sag Bescheid, falls doch.`,
      ),
  ]
    .filter(Boolean)
    .join(' ')
  return { shortfall: said, missing: missing[0] }
}

/** The wishes that a design doesn't follow, in the person's own words. */
function unheededIn(brief: string, plan: DesignPlan): readonly string[] {
  const ledger = readLedger(brief)
  const told = toldIn(brief, ledger)
  const drawn = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [])),
  )
  return ledger.flatMap(({ fate, text }) => {
    if (fate !== 'wished' || refusal.test(text)) return []
    const isDone = thingsIn(text).some((motif) => drawn.includes(motif)) || follows(plan, text, told)
    // Of "a purple gradient" the rest is done.
    return isDone ? impossibleIn(text, plan) : [text.replace(/[!?]+$/, '')]
  })
}

/** What isn't to be there, isn't. */
const refusal =
  /^(?:please |bitte )?(?:no|none|not|nothing|never|don[’']?t|without|avoid|kein\p{L}*|nichts?|nie|ohne)(?!\p{L})/iu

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
  ].flatMap((words) => (words && said.match(words)?.[0]) || [])
}

/** Whether the plan has understood these words, which are among all that it was `told`. */
function follows({ pages, isPlain }: DesignPlan, said: string, told: string): boolean {
  // Of what people have, there is only what came along.
  if (/(?<!\p{L})(?:own|eigene[mnrs]?)(?!\p{L})/iu.test(said)) return false
  const { turned } = sizeIn(said) ?? {}
  if (turned) return pages.some(({ width, height }) => width > height === (turned === 'landscape'))
  // "In our club's colours, blue and yellow" has them named behind the comma.
  const colors = /colou?rs|farben/i.test(said) ? told : said
  return (
    says(said, ...formats, largeWords, withoutPictures, ...sounds.map(([, words]) => words)) ||
    consistsOf(said, usualPlacing, ...kinds, ...sides, ...(isPlain ? [] : [drawings]), fillers) ||
    (colorsWished(colors) ?? themeIn(said) ?? typefaceIn(said)) !== undefined
  )
}
