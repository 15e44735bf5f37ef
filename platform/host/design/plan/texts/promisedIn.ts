/*
 * Finds what a text announces by number or by kind, so that what a design still lacks can be
 * named. countedIn reads a count out of a text, and missingIn holds the headline's count against
 * the headings and rows of the plan. Dates, prices and times work the other way round: the brief
 * announces them, and the plan's texts have to hold a value of that kind.
 */
import { capitalized } from 'basics/words'
import { countOf, numberFrom } from '../../values/numbersIn'
import { type Kind, valuesIn } from '../../values/valuesIn'
import { anyOf } from '../brief/briefText'
import type { PlanTexts, Translated } from '../DesignPlan'

/** What a text announces and a design has to keep. */

const counted = countOf(
  'tips?|reasons|ways|steps|signs|ideas|facts|mistakes|rules|tricks|questions|recipes|tipps|gründe|wege|schritte|anzeichen|ideen|fakten|fehler|regeln|fragen|rezepte',
)

/** "5 tips for better sleep": so many, and what each is called. */
export function countedIn(
  text: string,
): { readonly said: string; readonly count: number; readonly one: string } | undefined {
  const [said = '', number = ''] = counted.exec(text) ?? []
  // The last word of the match is cut down to its singular: "tips" gives "Tip", "Fragen" gives
  // "Frage". "Gründe" changes its vowel too, so it is replaced as a whole afterwards.
  const one = capitalized(said.split(/[ -]/).at(-1) ?? '').replace(/(?<=schritt|weg)e$|(?<=idee|regel|frage)n$|s$/i, '')
  return numberFrom(number) > 1 ? { said, count: numberFrom(number), one: one.replace('Gründe', 'Grund') } : undefined
}

const withAll = (things: string) => anyOf(`(?:with|mit) (?:(?:all|the|our|allen|den|unseren) )*(?:${things})`)
/** "With all dates", and the values that such a page has. */
const announced: readonly (Translated<string> & { readonly said: RegExp; readonly kinds: readonly Kind[] })[] = [
  {
    said: withAll('dates|terminen'),
    kinds: ['date', 'dates', 'day', 'days', 'month'],
    en: 'the dates',
    de: 'die Termine',
  },
  { said: withAll('prices|preisen'), kinds: ['price', 'number'], en: 'the prices', de: 'die Preise' },
  {
    said: withAll('(?:opening )?(?:hours|times)|öffnungszeiten|uhrzeiten'),
    kinds: ['hours', 'time'],
    en: 'the times',
    de: 'die Zeiten',
  },
]

/** What is announced and not there yet. */
export function missingIn(brief: string, { headline, groups, language }: PlanTexts): readonly string[] {
  // A filler group counts with its heading alone, so its rows can't keep a promise. Empty texts
  // drop out, and headings count like rows: five announced against four of them is reported.
  const rows = groups
    .flatMap(({ heading, rows, isFiller }) => (isFiller ? [heading] : [heading, ...rows]))
    .filter(Boolean)
  const list = countedIn(headline)
  const values = valuesIn([headline, ...rows].join('\n'))
  return [
    ...(list && rows.length < list.count ? [list.said] : []),
    ...announced.flatMap(({ said, kinds, ...names }) =>
      said.test(brief) && !values.some(({ kind }) => kinds.includes(kind)) ? names[language] : [],
    ),
  ]
}
