import { useId, useLayoutEffect, useRef, useState } from 'react'
import type { Questionnaire } from 'renderer/bridge'
import { CardButton } from '../cards/CardButton'
import { useSubmission } from '../cards/useSubmission'
import { QuestionAnswers } from './QuestionAnswers'
import {
  answerOf,
  emptyDraft,
  type QuestionnaireDraft,
  type QuestionnaireDrafts,
  type Submission,
  skipQuestion,
  submissionOf,
} from './questionnaireDraft'
import './questionnaire.css'

const agentBusyTitle = 'The agent is still responding'

interface QuestionnaireCardProps {
  readonly questionnaire: Questionnaire
  /** Nothing can be answered now. */
  readonly disabled: boolean
  /** The agent is still busy: everything but the last step can be done. */
  readonly waiting?: boolean
  readonly onSubmit: (answers: Submission['answers'], skipped: boolean) => Promise<unknown>
  /** A card that is built anew goes on where the person was. */
  readonly drafts: QuestionnaireDrafts
}

/** The agent's questions about a design, one at a time. */
export function QuestionnaireCard({
  questionnaire,
  disabled,
  waiting = false,
  onSubmit,
  drafts,
}: QuestionnaireCardProps) {
  const { id, questions } = questionnaire
  const [draft, setDraft] = useState(() => drafts.get(id) ?? emptyDraft)
  const { sending, error, submit } = useSubmission('Could not submit your answers.')
  const countId = useId()
  const answerArea = useRef<HTMLFieldSetElement>(null)

  const index = Math.min(draft.index, questions.length - 1)
  const question = questions[index]
  const isLast = index === questions.length - 1
  const busy = disabled || sending
  const held = isLast && waiting
  const count = answerOf(draft, question).length

  const change = (next: QuestionnaireDraft) => {
    drafts.set(id, next)
    setDraft(next)
  }
  const send = async (final: QuestionnaireDraft) => {
    if (busy || waiting) return
    const { answers, skipped } = submissionOf(questionnaire, final)
    if (await submit(() => onSubmit(answers, skipped))) drafts.delete(id)
  }
  /** On to the next question, or away with the answers after the last one. */
  const goOn = (from: QuestionnaireDraft) => {
    if (busy || held) return
    change(isLast ? from : { ...from, index: index + 1 })
    if (isLast) void send(from)
  }

  // The question is said anew, and the keyboard goes on from it, wherever the person came from.
  const shownIndex = useRef(index)
  useLayoutEffect(() => {
    if (shownIndex.current === index) return
    shownIndex.current = index
    answerArea.current?.focus({ preventScroll: true })
  }, [index])

  const step = {
    'aria-disabled': busy || held || undefined,
    title: held ? agentBusyTitle : undefined,
  }
  return (
    <section className="questionnaire chat-card" aria-label="Design questions">
      <header className="questionnaire-heading chat-card-header">
        <h3 className="chat-card-title">{question.title}</h3>
        {questions.length > 1 && (
          <div className="questionnaire-navigation chat-card-status">
            <button
              type="button"
              aria-label="Previous question"
              disabled={busy || index === 0}
              onClick={() => change({ ...draft, index: index - 1 })}
            >
              ‹
            </button>
            <span>
              {index + 1} of {questions.length}
            </span>
            <button
              type="button"
              aria-label="Next question"
              disabled={busy || isLast}
              onClick={() => change({ ...draft, index: index + 1 })}
            >
              ›
            </button>
          </div>
        )}
      </header>
      <QuestionAnswers
        key={question.id}
        ref={answerArea}
        name={`${id}-${question.id}`}
        question={question}
        draft={draft}
        disabled={busy}
        onChange={change}
        onEnter={() => count > 0 && goOn(draft)}
      />
      <footer className="questionnaire-footer chat-card-footer">
        <span className="questionnaire-count" id={countId}>
          {count > 0 ? `${count} selected` : question.multiSelect ? 'Select all that apply' : 'Choose one'}
        </span>
        <div className="chat-card-actions">
          <CardButton {...step} onClick={() => goOn(skipQuestion(draft, question))}>
            Skip
          </CardButton>
          <CardButton
            {...step}
            primary
            className="questionnaire-submit"
            disabled={count === 0}
            aria-describedby={countId}
            onClick={() => goOn(draft)}
          >
            {isLast ? 'Submit' : 'Next'}
          </CardButton>
        </div>
      </footer>
      {error && (
        <p className="questionnaire-error" role="alert">
          {error}
        </p>
      )}
    </section>
  )
}
