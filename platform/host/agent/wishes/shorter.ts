/*
 * Reads requests for shorter headlines or less text and answers each matching clause with a wish
 * that changes only the plan. The reader first looks for “less text”, then for several headlines,
 * and otherwise takes the one headline. Shortening itself is left to `shortened`.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan, PlanTexts } from '../../design/plan/DesignPlan'
import { shortened } from '../../design/plan/texts/shortened'
import { clausesOf, closed, type Reader, type Wish } from './Wish'

/** "Make the headline shorter", "shorter titles", "less text" */

const shorter = anyOf('shorter|snappier|shorten|too long|kürzere?[nrs]?|knapper|kürz\\p{L}*|zu lang')
const headlines = anyOf('headlines?|headings?|titles?|texts?|words|überschrift(?:en)?|titel|texte?|it|them|es|sie')
/**
 * These words ask for the titles of all points as well, not just for the headline.
 */
const severalHeadlines = anyOf('headlines|headings|titles|überschriften|them|all|alle|every|each')
const lessText = anyOf(
  'less (?:text|words)|fewer words|too (?:much text|many words)|weniger (?:text|worte|wörter)|zu viel text',
)

/**
 * Only the titles of the points are shortened; the text below them stays.
 */
const withShortTitles = (texts: PlanTexts): PlanTexts => ({
  ...texts,
  headline: shortened(texts.headline),
  points: texts.points.map(({ title, text }) => ({ title: shortened(title), text })),
})

export const shorterWords: Reader = ({ asked, plan }) =>
  clausesOf(asked).flatMap(({ from, text }): Wish[] => {
    const range = { from, to: from + text.length }
    // Asked before the rest, so “shorter, with less text” in one clause empties the small texts
    // and leaves the headline.
    if (lessText.test(text)) return [{ ...range, ...withLessText }]
    // A clause needs both a word for shorter and something that can be shortened. One with a colon
    // or the `closed` mark is left to other readers.
    if (!shorter.test(text) || !headlines.test(text) || text.includes(closed) || text.includes(':')) return []
    // With a single page, “shorter headlines” falls through to the one headline below.
    if (severalHeadlines.test(text) && plan.pages.length > 1)
      return [
        {
          ...range,
          plan: (before) => ({ ...before, texts: withShortTitles(before.texts) }),
          done: { en: 'The headlines are shorter now.', de: 'Die Überschriften sind jetzt kürzer.' },
          failed: asking(plan),
        },
      ]
    // Worked out while reading, not when the wish is carried out, since the reply quotes it. The
    // plan function writes this same value, so the reply and the design agree.
    const short = shortened(plan.texts.headline)
    return [
      {
        ...range,
        plan: (before) => ({ ...before, texts: { ...before.texts, headline: short } }),
        done: { en: `The headline now reads “${short}”.`, de: `Die Überschrift lautet jetzt „${short}“.` },
        failed: asking(plan),
      },
    ]
  })

/**
 * Quotes the headline as it was when the message was read.
 */
const asking = ({ texts: { headline } }: DesignPlan) => ({
  en: `I find nothing to leave out of “${headline}”. Give me the words, and I put them in.`,
  de: `An „${headline}“ finde ich nichts, was ich weglassen könnte. Gib mir die Worte, und ich setze sie ein.`,
})

/**
 * Has no range of its own; the reader adds that of the clause.
 */
const withLessText: Omit<Wish, 'from' | 'to'> = {
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, kicker: '', detail: '' } }),
  done: { en: 'Only the headline and the facts are left.', de: 'Nur die Überschrift und die Angaben sind noch da.' },
  failed: { en: 'There is only what has to be said.', de: 'Es steht nur da, was gesagt werden muss.' },
}
