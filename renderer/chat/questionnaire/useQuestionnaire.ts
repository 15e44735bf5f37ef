import { itemAt } from 'basics/lists'
import { useState } from 'react'
import type { Questionnaire } from 'renderer/bridge'
import { useSubmission } from '../cards/useSubmission'
import {
  emptyDraft,
  type QuestionnaireDraft,
  type QuestionnaireDrafts,
  type Submission,
  submissionOf,
} from './questionnaireDraft'

export interface QuestionnaireInputs {
  readonly questionnaire: Questionnaire
  /** Nothing can be answered now. */
  readonly disabled: boolean
  /** The agent is still busy: everything but the last step can be done. */
  readonly waiting?: boolean
  readonly onSubmit: (answers: Submission['answers'], skipped: boolean) => Promise<unknown>
  /** A card that is built anew goes on where the person was. */
  readonly drafts: QuestionnaireDrafts
}

/** The person's way through the questions, up to sending the answers. */
export function useQuestionnaire({ questionnaire, disabled, waiting = false, onSubmit, drafts }: QuestionnaireInputs) {
  const { id, questions } = questionnaire
  const [draft, setDraft] = useState(() => drafts.get(id) ?? emptyDraft)
  const { sending, error, submit } = useSubmission('Could not submit your answers.')
  const index = Math.min(draft.index, questions.length - 1)
  const isLast = index === questions.length - 1
  const busy = disabled || sending
  const held = isLast && waiting

  const change = (next: QuestionnaireDraft) => {
    drafts.set(id, next)
    setDraft(next)
  }
  const send = async (final: QuestionnaireDraft) => {
    const { answers, skipped } = submissionOf(questionnaire, final)
    if (await submit(() => onSubmit(answers, skipped))) drafts.delete(id)
  }
  /** On to the next question, or away with the answers after the last one. */
  const goOn = (from: QuestionnaireDraft) => {
    if (busy || held) return
    change(isLast ? from : { ...from, index: index + 1 })
    if (isLast) void send(from)
  }
  const question = itemAt(questions, index)
  return { draft, change, question, index, isLast, busy, held, error, goOn }
}
