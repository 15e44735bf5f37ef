/*
 * Runs short sequences of draft changes from `emptyDraft` and compares what `submissionOf` makes
 * of the end result. Each row gives a name, the steps, the expected answers and, where nothing was
 * answered, a true flag for the `skipped` field. The steps are curried, so a row names the
 * question and value while the test passes the draft from one step to the next.
 */
import type { Questionnaire } from 'renderer/bridge'
import { expect, test } from 'vitest'
import {
  chooseOption,
  emptyDraft,
  type QuestionnaireDraft,
  skipQuestion,
  submissionOf,
  typeOwnAnswer,
} from './questionnaireDraft'

const one = { id: 'one', title: 'One?', options: ['A', 'B'] }
const many = { id: 'many', title: 'Many?', options: ['A', 'B', 'C'], multiSelect: true }
const questionnaire: Questionnaire = { id: 'q', questions: [one, many] }
/**
 * Written out here, so the rows also pin the text that `submissionOf` puts in for one unanswered
 * question among answered ones.
 */
const skipped = 'Skipped — no preference.'

type Step = (draft: QuestionnaireDraft) => QuestionnaireDraft
const choose =
  (question: typeof one, option: string): Step =>
  (draft) =>
    chooseOption(draft, question, option)
const type =
  (question: typeof one, text: string): Step =>
  (draft) =>
    typeOwnAnswer(draft, question, text)

test.each<[what: string, steps: Step[], answers: object, skipped?: boolean]>([
  ['nothing', [], {}, true],
  ['a single choice takes the last one', [choose(one, 'A'), choose(one, 'B')], { one: 'B', many: skipped }],
  ['an option replaces the own answer', [type(one, 'Mine'), choose(one, 'A')], { one: 'A', many: skipped }],
  ['the own answer replaces an option', [choose(one, 'A'), type(one, ' Mine ')], { one: 'Mine', many: skipped }],
  [
    'several choices keep both',
    [choose(many, 'C'), choose(many, 'A'), type(many, 'Mine')],
    { one: skipped, many: ['C', 'A', 'Mine'] },
  ],
  [
    'a second press takes back',
    [choose(many, 'C'), choose(many, 'A'), choose(many, 'C')],
    { one: skipped, many: ['A'] },
  ],
  ['a blank own answer is none', [choose(many, 'B'), type(many, '  ')], { one: skipped, many: ['B'] }],
  ['skipped after all', [type(one, 'Mine'), (draft) => skipQuestion(draft, one)], {}, true],
])('answers: %s', (_, steps, answers, allSkipped = false) => {
  // For C, A, C on `many` the list goes [C], [C, A], [A].
  const draft = steps.reduce((current, step) => step(current), emptyDraft)
  expect(submissionOf(questionnaire, draft)).toEqual({ answers, skipped: allSkipped })
})
