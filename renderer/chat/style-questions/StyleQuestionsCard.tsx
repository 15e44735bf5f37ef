/*
 * Shows a set of yes-or-no questions and collects one pick for each until they can be sent
 * together. Picks live in local state, while `card.answers` comes from outside: once it is there,
 * the choices give way to a read-only list and the picks no longer matter. A pick goes from
 * `YesNoChoice` through `pick` into the state, and from there to `send`, either at once for a lone
 * question or by the Send button for several.
 */
import { useState } from 'react'
import type { TimelineItem, YesNo } from 'renderer/bridge'
import { CardButton } from '../cards/CardButton'
import { useSubmission } from '../cards/useSubmission'
import './style-questions.css'
import { YesNoChoice } from './YesNoChoice'

type Answers = Readonly<Record<string, YesNo>>

interface StyleQuestionsCardProps {
  readonly card: Extract<TimelineItem, { type: 'styleQuestions' }>
  readonly disabled?: boolean
  /** Without it the card only shows. */
  readonly onAnswer?: (answers: Answers) => Promise<unknown>
}

/** Yes-or-no questions that the agent asks while it reads a style. */
export function StyleQuestionsCard({ card, disabled = false, onAnswer }: StyleQuestionsCardProps) {
  // Keyed by question id, and an id without an entry is a question not yet picked. Both 'yes' and
  // 'no' are non-empty strings, so a plain truth test tells picked from unpicked.
  const [picks, setPicks] = useState<Answers>({})
  const { sending, error, submit } = useSubmission('Could not send your answers.')
  const { questions, answers } = card
  // One flag for the buttons and for `send`, so a card that can't be pressed can't submit either.
  const inactive = disabled || sending || !onAnswer

  // Takes the answers as an argument because `picks` still holds the old value right after
  // `setPicks`. For a lone question q, `pick` hands over { q: 'yes' } while `picks` is still {}.
  const send = (given: Answers) => {
    if (!inactive) void submit(() => onAnswer(given))
  }
  const pick = (id: string, answer: YesNo) => {
    const given = { ...picks, [id]: answer }
    setPicks(given)
    if (questions.length === 1) send(given)
  }

  return (
    <section className="chat-card style-suggest" aria-label="Suggestions" data-answered={answers ? 'true' : undefined}>
      <header className="chat-card-header">
        <h2 className="chat-card-title">Suggestions</h2>
        {answers && <span className="chat-card-status">Answered</span>}
      </header>
      <ol className="chat-card-rows">
        {answers
          ? questions.map((question) => {
              // A question that has no entry in the answers is left out of the list.
              const answer = answers[question.id]
              return (
                answer && (
                  <li key={question.id}>
                    <p className="style-suggest-title">{question.title}</p>
                    <p className="style-suggest-answer">{question[answer]}</p>
                  </li>
                )
              )
            })
          : questions.map((question) => (
              <li key={question.id}>
                <YesNoChoice
                  question={question}
                  picked={picks[question.id]}
                  disabled={inactive}
                  onPick={(answer) => pick(question.id, answer)}
                />
              </li>
            ))}
      </ol>
      {!answers && questions.length > 1 && (
        <footer className="chat-card-footer">
          <CardButton primary disabled={inactive || questions.some(({ id }) => !picks[id])} onClick={() => send(picks)}>
            Send
          </CardButton>
        </footer>
      )}
      {error && (
        <p className="questionnaire-error" role="alert">
          {error}
        </p>
      )}
    </section>
  )
}
