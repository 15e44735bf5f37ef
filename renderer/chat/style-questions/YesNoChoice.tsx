/*
 * Draws a question with a yes and a no button that act as a radio group. The pick is held by the
 * parent: a click only reports the side through `onPick`, and the mark comes back as `picked`.
 */
import type { KeyboardEvent } from 'react'
import type { StyleQuestion, YesNo } from 'renderer/bridge'
import { CardButton } from '../cards/CardButton'

interface YesNoChoiceProps {
  readonly question: StyleQuestion
  readonly picked?: YesNo
  readonly disabled: boolean
  readonly onPick: (answer: YesNo) => void
}

/**
 * Gives the order of the buttons. Each value is also the key under which the question holds its
 * wording for that answer.
 */
const sides: readonly YesNo[] = ['yes', 'no']

/** One question with its two answers. The arrow keys only move: where a pick is sent at once, looking must not answer. */
export function YesNoChoice({ question, picked, disabled, onPick }: YesNoChoiceProps) {
  const moveToOther = (event: KeyboardEvent<HTMLElement>) => {
    if (!event.key.startsWith('Arrow')) return
    // Keeps the arrow keys from scrolling the timeline while focus moves.
    event.preventDefault()
    const buttons = [...event.currentTarget.querySelectorAll('button')]
    // Takes the first button without focus, which is the other one only because there are two:
    // from yes it finds no, from no it finds yes. With a third button, the last could never be
    // reached.
    buttons.find((button) => button !== document.activeElement)?.focus()
  }
  return (
    <>
      <p className="style-suggest-title">{question.title}</p>
      {question.note && <p className="style-suggest-note">{question.note}</p>}
      <div className="style-suggest-choice" role="radiogroup" aria-label={question.title} onKeyDown={moveToOther}>
        {sides.map((side) => (
          <CardButton
            key={side}
            role="radio"
            aria-checked={picked === side}
            primary={picked === side}
            disabled={disabled}
            onClick={() => onPick(side)}
          >
            {question[side]}
          </CardButton>
        ))}
      </div>
    </>
  )
}
