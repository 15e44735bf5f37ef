import type { Question, Questionnaire } from 'renderer/bridge'
import { skippedAnswerText } from 'renderer/rules'

/** Where a person is in a set of questions, and what they have chosen so far. */
export interface QuestionnaireDraft {
  /** The question that is shown. */
  readonly index: number
  /** By question: the chosen option, or the list of them where several may be. */
  readonly answers: Readonly<Record<string, string | readonly string[]>>
  /** By question: the person's own answer. Its text stays while another answer holds. */
  readonly other: Readonly<Record<string, OwnAnswer>>
}

interface OwnAnswer {
  readonly on: boolean
  readonly text: string
}

/** Keeps the drafts of all questionnaires, by id. */
export type QuestionnaireDrafts = Pick<Map<string, QuestionnaireDraft>, 'get' | 'set' | 'delete'>

export const emptyDraft: QuestionnaireDraft = { index: 0, answers: {}, other: {} }

const noOwnAnswer: OwnAnswer = { on: false, text: '' }

export const ownAnswer = ({ other }: QuestionnaireDraft, { id }: Question): OwnAnswer => other[id] ?? noOwnAnswer

export function chosenOptions({ answers }: QuestionnaireDraft, { id }: Question): readonly string[] {
  const chosen = answers[id] ?? []
  return typeof chosen === 'string' ? [chosen] : chosen
}

/** The chosen options, followed by the person's own answer. */
export function answerOf(draft: QuestionnaireDraft, question: Question): readonly string[] {
  const { on, text } = ownAnswer(draft, question)
  const own = on ? text.trim() : ''
  return [...chosenOptions(draft, question), ...(own ? [own] : [])]
}

/** Of several options each press adds or removes one; a single one takes the place of whatever was chosen. */
export function chooseOption(draft: QuestionnaireDraft, question: Question, option: string): QuestionnaireDraft {
  if (!question.multiSelect) return withAnswer(withOther(draft, question, { on: false }), question, option)
  const chosen = chosenOptions(draft, question)
  const others = chosen.filter((other) => other !== option)
  return withAnswer(draft, question, others.length < chosen.length ? others : [...chosen, option])
}

export function turnOwnAnswer(draft: QuestionnaireDraft, question: Question, on: boolean): QuestionnaireDraft {
  const turned = withOther(draft, question, { on })
  return on && !question.multiSelect ? withAnswer(turned, question, []) : turned
}

export function typeOwnAnswer(draft: QuestionnaireDraft, question: Question, text: string): QuestionnaireDraft {
  const typed = withOther(draft, question, { text })
  return text ? turnOwnAnswer(typed, question, true) : typed
}

export const skipQuestion = (draft: QuestionnaireDraft, question: Question): QuestionnaireDraft =>
  withAnswer(withOther(draft, question, { on: false }), question, [])

export interface Submission {
  readonly answers: Readonly<Record<string, string | readonly string[]>>
  /** No question has an answer. */
  readonly skipped: boolean
}

export function submissionOf({ questions }: Questionnaire, draft: QuestionnaireDraft): Submission {
  const given = questions.map((question) => ({ question, answer: answerOf(draft, question) }))
  if (given.every(({ answer }) => answer.length === 0)) return { answers: {}, skipped: true }
  const sent = given.map(({ question, answer }) => {
    const [first = skippedAnswerText] = answer
    return [question.id, question.multiSelect && answer.length > 0 ? answer : first] as const
  })
  return { answers: Object.fromEntries(sent), skipped: false }
}

const withAnswer = (
  draft: QuestionnaireDraft,
  { id }: Question,
  answer: string | readonly string[],
): QuestionnaireDraft => ({ ...draft, answers: { ...draft.answers, [id]: answer } })

const withOther = (draft: QuestionnaireDraft, question: Question, change: Partial<OwnAnswer>): QuestionnaireDraft => ({
  ...draft,
  other: { ...draft.other, [question.id]: { ...ownAnswer(draft, question), ...change } },
})
