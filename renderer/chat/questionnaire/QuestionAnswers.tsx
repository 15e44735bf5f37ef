/*
 * Draws the choices for one question and reports each change as a whole new draft. It keeps no
 * state: what is ticked and typed is read from `draft`, and the helpers of `questionnaireDraft`
 * work out the next draft, which comes back through the props. Options with a picture become
 * tiles, the rest become rows below them, and a field for the person's own words closes the list.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import type { KeyboardEvent, Ref } from 'react'
import type { Question } from 'renderer/bridge'
import {
  chooseOption,
  chosenOptions,
  ownAnswer,
  type QuestionnaireDraft,
  turnOwnAnswer,
  typeOwnAnswer,
} from './questionnaireDraft'

interface QuestionAnswersProps {
  /**
   * Goes to the fieldset, whose `tabIndex` of -1 lets the parent focus it from code without making
   * it a stop for the Tab key.
   */
  readonly ref: Ref<HTMLFieldSetElement>
  /** Joins the inputs of the question. */
  readonly name: string
  readonly question: Question
  readonly draft: QuestionnaireDraft
  readonly disabled: boolean
  readonly onChange: (draft: QuestionnaireDraft) => void
  /** Enter was pressed in the person's own answer. */
  readonly onEnter: () => void
}

/**
 * A limit in characters, which the browser enforces while the person types.
 */
const longestAnswer = 10_000

/** The answers of one question: pictures, rows, and the person's own words. */
export function QuestionAnswers(properties: QuestionAnswersProps) {
  const { ref, name, question, draft, disabled, onChange, onEnter } = properties
  const chosen = chosenOptions(draft, question)
  const own = ownAnswer(draft, question)
  // Pictures belong to options by position. An option without a picture gets undefined here and is
  // drawn as a row, so one question can mix both forms.
  const pictures = question.options.map((_, index) => question.images?.[index]?.url)
  const hasTiles = pictures.some(Boolean)

  // The "Other" input takes the same type and name as the options, so that with radio buttons it
  // forms one group with them.
  const type = question.multiSelect ? 'checkbox' : 'radio'
  const choice = (option: string) => ({
    type,
    name,
    checked: chosen.includes(option),
    // Ticking and unticking make the same call. The event's checked state isn't passed on, so
    // `chooseOption` has to tell the two apart from the draft.
    onChange: () => onChange(chooseOption(draft, question, option)),
  })
  const tile = (option: string, index: number, picture: string) => (
    <label key={index} className="questionnaire-tile">
      <input {...choice(option)} />
      <span className="questionnaire-picture">
        <img src={picture} alt="" draggable={false} />
        <CheckIcon className="questionnaire-check" size={12} weight="bold" aria-hidden />
      </span>
      <span>{option}</span>
    </label>
  )
  // The note goes under one option only: the one whose text equals the first entry of
  // `generative`.
  const row = (option: string, index: number) => (
    <label key={index} className="questionnaire-option">
      <input {...choice(option)} />
      <span>
        {option}
        {question.generativeNote && option === question.generative?.[0] && (
          <small className="questionnaire-option-note">{question.generativeNote}</small>
        )}
      </span>
    </label>
  )

  // A click in the text field selects "Other" again if words from earlier still stand there. An
  // empty field changes nothing, so a mere click doesn't drop the chosen option.
  const takeUpOwnAnswer = () => {
    if (!own.on && own.text) onChange(turnOwnAnswer(draft, question, true))
  }
  const confirm = (event: KeyboardEvent) => {
    // While an input method is composing, Enter confirms the composed characters and must not move
    // the questionnaire on.
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return
    // Keeps Enter from its default action in the browser, so that `onEnter` alone decides what
    // follows.
    event.preventDefault()
    onEnter()
  }

  return (
    <div className="questionnaire-scroll">
      <fieldset
        ref={ref}
        className={`questionnaire-answers${hasTiles ? ' has-tiles' : ''}`}
        aria-label={question.title}
        tabIndex={-1}
        disabled={disabled}
      >
        {hasTiles && (
          <div className="questionnaire-tiles">
            {question.options.map((option, index) => pictures[index] && tile(option, index, pictures[index]))}
          </div>
        )}
        {question.options.map((option, index) => !pictures[index] && row(option, index))}
        <div className="questionnaire-option questionnaire-other">
          <label>
            <input
              type={type}
              name={name}
              checked={own.on}
              onChange={({ target }) => onChange(turnOwnAnswer(draft, question, target.checked))}
            />
            Other
          </label>
          <input
            type="text"
            className="field"
            aria-label="Your own answer"
            placeholder="Type your own answer here"
            maxLength={longestAnswer}
            value={own.text}
            onChange={({ target }) => onChange(typeOwnAnswer(draft, question, target.value))}
            // Not by the focus alone: who goes past the field with the Tab key keeps the option that they chose.
            onClick={takeUpOwnAnswer}
            onKeyDown={confirm}
          />
        </div>
      </fieldset>
    </div>
  )
}
