import { briefText } from '../../design/plan/brief/briefText'
import { hasKind } from '../../design/plan/brief/instructions'
import { languageOf } from '../../design/plan/brief/languageOf'
import type { DesignPlan, Language, Translated } from '../../design/plan/DesignPlan'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { placesIn, textAt } from '../../design/plan/texts/rewritten'
import { plainly, readParts } from './asked'
import { type Declined, type Edit, isEdit, type Reader, type Shown, type ShownRow } from './Edit'
import { elsewhere } from './elsewhere'
import { lookReaders } from './looks'
import { pageReaders } from './pages'
import { pictureReaders, tone } from './pictures'
import { size } from './sizes'
import { picturesInColors, styleReader } from './styles'
import { wordReaders } from './words'

export interface ReadRequest {
  readonly edits: readonly AskedEdit[]
  /** What there is to say about the others. */
  readonly answers: readonly Translated<string>[]
  /** The parts of the message that nothing explains. */
  readonly other: readonly string[]
  readonly language: Language
}

export interface AskedEdit extends Edit {
  /** The words that ask for it. */
  readonly said: string
}

const readers: readonly Reader[] = [
  ...pageReaders,
  picturesInColors,
  styleReader,
  size,
  tone,
  ...lookReaders,
  ...wordReaders,
  ...pictureReaders,
]

/** "Delete slide 4. Wait, no": only what follows counts. */
const takenBack =
  /^.*(?<!\p{L})(?:wait,? no|no,? wait|actually no|halt,? nein|nein,? halt|ach nein)(?!\p{L})[,.!]? ?/isu

/** "In the story the hours are too small": said of the story. */
const here = /^(?:in|on|auf|im) (?:the |der |dem |dieser |this )?(\p{L}+),? (?=\p{L})/iu
const isKindOf = (kind: string, { setup }: DesignPlan): boolean =>
  hasKind(kind) && planFromMessage(kind).setup === setup

/** What a later message asks for. Whatever has no reader is left as it is, and said. */
export function readRequest(message: string, shown: Shown): ReadRequest {
  const text = briefText(message)
    .replace(takenBack, '')
    .replace(here, (said, kind) => (isKindOf(kind, shown.plan) ? '' : said))
  const read = (asked: string) => {
    for (const reader of readers) {
      const found = asked ? reader(asked, shown) : undefined
      if (found) return found
    }
    return undefined
  }
  const { found, other } = readParts<Edit | Declined>(text, read)
  const declined = other.map((part) => ({ part, answer: elsewhere(plainly(part), shown) }))
  return {
    edits: found.flatMap(({ said, means }) => (isEdit(means) ? [{ ...means, said }] : [])),
    answers: [
      ...found.flatMap(({ means }) => (isEdit(means) ? [] : [means.said])),
      ...declined.flatMap(({ answer }) => (answer && !isEdit(answer) ? [answer.said] : [])),
    ],
    other: declined.flatMap(({ part, answer }) => (answer ? [] : [part])),
    language: languageOf(text, shown.plan.texts.language),
  }
}

/** All that a plan says, for when there is no scene to look into. */
export function rowsOf({ texts }: DesignPlan): readonly ShownRow[] {
  return placesIn(texts).map((place) => {
    const group = place === 'headline' ? undefined : texts.groups[place.group]
    const isRow = place !== 'headline' && place.row !== undefined
    return { text: textAt(texts, place), page: group?.page ?? 0, heading: isRow ? group?.heading : undefined }
  })
}
