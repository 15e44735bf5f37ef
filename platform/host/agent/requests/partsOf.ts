import { masked, sentencesOf } from '../../design/plan/brief/reading/wordsOf'
import type { Span } from '../../design/values/valuesIn'

/** What may part two wishes; within quotations and brackets nothing does. */
const joints = /[,;–]\s+(?:(?:and|but|then|und|aber|dann) )?| (?:and|but|then|und|aber|dann) /giu

/** A message in the parts that may each be about something else. */
export const partsOf = (message: string): readonly Span[] =>
  sentencesOf(message).flatMap(({ text, from }) => {
    const cuts = [...masked(text).matchAll(joints)]
    const starts = [0, ...cuts.map(({ index, 0: joint }) => index + joint.length)]
    return starts.map((start, at) => ({ from: from + start, to: from + (cuts[at]?.index ?? text.length) }))
  })

export const overlaps =
  (one: Span) =>
  (other: Span): boolean =>
    one.from < other.to && other.from < one.to
