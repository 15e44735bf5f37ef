import { denied } from '../../design/motifs'
import { isPlaced, type Ledger } from '../../design/plan/brief/ledger'
import { sentencesOf } from '../../design/plan/brief/phrases'
import {
  formats,
  hasKind,
  largeWords,
  says,
  serifs,
  sides,
  sounds,
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { colorWordsIn } from '../../design/plan/look/palettes'
import { themeIn } from '../../design/plan/look/themes'
import { saysNothing } from '../requests/answer'
import { wherever } from '../requests/vocabulary'

/** With what people take their leave; their names come after it. */
const greetings = wherever(
  'thanks?, thx, ta, cheers, best, regards, yours, love',
  'danke, dank, grüße?n?, gruß, lg, vg, mfg',
)
/** What the agent keeps to in any case, and what it asks or does on the way. */
const kept = wherever(
  "simple, plain, friendly, clear, neutral, not, don’t, don't, never, ask me, my tools, try again, hard cuts?",
  'einfach, freundlich, nett, neutral, nicht, frage? mich, fragt mich, harte schnitte',
)
const heeded = [...formats, withoutPictures, largeWords, serifs, sounds, ...sides, ...colorWordsIn, denied, kept]
const mostWords = 5

/**
 * Short wishes behind all that stands on the pages, of which no part of a plan takes notice: "With stars". Whoever says more tells of
 * the occasion.
 */
export function unheededIn(brief: string, ledger: Ledger): readonly string[] {
  const end = Math.max(0, ...ledger.filter(isPlaced).map(({ to }) => to))
  const isTold = (from: number) =>
    ledger.some((entry) => entry.fate === 'followed' && entry.from <= from && from < entry.to)
  const closing = sentencesOf(brief).filter(({ from }) => end > 0 && from >= end)
  const leave = closing.findIndex(({ text }) => says(text, greetings))
  return closing
    .slice(0, leave < 0 ? undefined : leave)
    .filter(({ text, from }) => isTold(from) && text.split(' ').length <= mostWords)
    .map(({ text }) => text)
    .filter((text) => !isHeeded(text) && !saysNothing(text))
}

const isHeeded = (wish: string): boolean => hasKind(wish) || says(wish, ...heeded) || themeIn(wish) !== undefined
