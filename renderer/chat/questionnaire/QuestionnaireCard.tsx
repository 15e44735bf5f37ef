/*
 * Shows one question of a questionnaire with its answers, a way back and forth, and buttons to
 * skip or go on. The state comes from `useQuestionnaire`; this component passes changed drafts to
 * `change` and finished steps to `goOn`. After a change of question it moves the keyboard focus to
 * the new answers. `busy` locks the answers and the navigation, while `held` marks just the footer
 * buttons, so the person can still answer and look around.
 */
import { useId, useLayoutEffect, useRef } from 'react'
import { CardButton } from '../cards/CardButton'
import { QuestionAnswers } from './QuestionAnswers'
import { answerOf, skipQuestion } from './questionnaireDraft'
import { type QuestionnaireInputs, useQuestionnaire } from './useQuestionnaire'
import './questionnaire.css'

const agentBusyTitle = 'The agent is still responding'

/** The agent's questions about a design, one at a time. */
export function QuestionnaireCard(inputs: QuestionnaireInputs) {
  const { id, questions } = inputs.questionnaire
  const { draft, change, question, index, isLast, busy, held, error, goOn } = useQuestionnaire(inputs)
  const countId = useId()
  const answerArea = useRef<HTMLFieldSetElement>(null)
  // Gates both ways forward: at 0 the main button is disabled and Enter in the text field does
  // nothing. "Skip" stays available.
  const count = answerOf(draft, question).length

  // The question is said anew, and the keyboard goes on from it, wherever the person came from.
  const shownIndex = useRef(index)
  // Runs once the new question is in the page. The answers are keyed by question and so built
  // anew, and the ref already points at the new fieldset.
  useLayoutEffect(() => {
    // On the first draw both are equal, so a card that merely appears doesn't take the focus from
    // where the person is typing.
    if (shownIndex.current === index) return
    shownIndex.current = index
    // Focus would otherwise scroll the chat to bring the answers into view.
    answerArea.current?.focus({ preventScroll: true })
  }, [index])

  // Shared by "Skip" and the main button. Unlike `disabled`, `aria-disabled` leaves a button
  // focusable but doesn't block presses by itself. `undefined` leaves the attribute out
  // altogether.
  const step = {
    'aria-disabled': busy || held || undefined,
    title: held ? agentBusyTitle : undefined,
  }
  return (
    <section className="questionnaire chat-card" aria-label="Design questions">
      <header className="questionnaire-heading chat-card-header">
        <h2 className="chat-card-title">{question.title}</h2>
        {questions.length > 1 && (
          <QuestionSteps
            index={index}
            count={questions.length}
            disabled={busy}
            onStep={(next) => change({ ...draft, index: next })}
          />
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

interface QuestionStepsProps {
  /**
   * Counts from zero and is shown plus one: index 1 of 2 questions reads "2 of 2", with the next
   * button disabled.
   */
  readonly index: number
  readonly count: number
  readonly disabled: boolean
  /**
   * Receives the index to go to, not a distance. The disabled ends keep it between 0 and `count -
   * 1`.
   */
  readonly onStep: (index: number) => void
}

const QuestionSteps = ({ index, count, disabled, onStep }: QuestionStepsProps) => (
  <div className="questionnaire-navigation chat-card-status">
    <button
      type="button"
      aria-label="Previous question"
      disabled={disabled || index === 0}
      onClick={() => onStep(index - 1)}
    >
      ‹
    </button>
    <span>
      {index + 1} of {count}
    </span>
    <button
      type="button"
      aria-label="Next question"
      disabled={disabled || index === count - 1}
      onClick={() => onStep(index + 1)}
    >
      ›
    </button>
  </div>
)
