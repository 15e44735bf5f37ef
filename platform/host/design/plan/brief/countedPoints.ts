import type { PlanTexts } from '../DesignPlan'
import { countOf, numberFrom } from './numbersIn'

/** What series count, by the word for one of them. */
const kinds: readonly (readonly [words: string, one: string])[] = [
  ['tips?', 'Tip'],
  ['steps?', 'Step'],
  ['reasons?', 'Reason'],
  ['rules?', 'Rule'],
  ['ideas?', 'Idea'],
  ['mistakes?', 'Mistake'],
  ['questions?', 'Question'],
  ['facts?', 'Fact'],
  ['myths?', 'Myth'],
  ['ways?|things?', 'No.'],
  ['signs?(?= (?:your?|that|it)(?!\\p{L}))', 'Sign'],
  ['tipps?', 'Tipp'],
  ['fehlern?', 'Fehler'],
  ['fragen?', 'Frage'],
  ['fakten', 'Fakt'],
  ['schritten?|schritte?', 'Schritt'],
  ['gründen?|grund', 'Grund'],
  ['regeln?', 'Regel'],
  ['ideen?', 'Idee'],
]

export const countedWords = `(?:${kinds.map(([words]) => words).join('|')})`

/** "5 tips to keep flowers fresh": a page for each, until the person tells what they are. */
export function countedPoints(brief: string): PlanTexts['points'] {
  for (const [words, one] of kinds) {
    const [, count] = countOf(words).exec(brief) ?? []
    const number = count ? Math.min(9, numberFrom(count)) : 0
    if (number > 1) return Array.from({ length: number }, (_, index) => ({ title: `${one} ${index + 1}`, text: '' }))
  }
  return []
}
