/*
 * Chooses one of three buttons from the state of the conversation. The two stop buttons call their
 * callbacks directly, while the send button has no click handler and works by submitting the form
 * around it. The distinct keys make React replace the element when the state changes, so a focused
 * stop button never turns into a send button under the person's finger.
 */
import { ArrowUpIcon } from '@phosphor-icons/react/dist/csr/ArrowUp'
import { StopIcon } from '@phosphor-icons/react/dist/csr/Stop'

interface ComposerActionProps {
  /**
   * Wins over questions: when both are true, the agent is what gets stopped.
   */
  readonly busy: boolean
  readonly questions: boolean
  /** There is nothing to send, or no way to. */
  readonly disabled: boolean
  /**
   * Also reached by Escape, which the form handles. This button merely names the key in its title
   * and aria-keyshortcuts.
   */
  readonly onStop: () => void
  readonly onStopQuestions: () => void
}

/** The one button at the composer's end: stops the agent, else its questions, else sends. */
export function ComposerAction({ busy, questions, disabled, onStop, onStopQuestions }: ComposerActionProps) {
  if (busy)
    return (
      <button
        key="stop"
        type="button"
        className="chat-composer-action round-button is-small stop"
        aria-label="Stop agent"
        aria-keyshortcuts="Escape"
        title="Stop (Esc)"
        onClick={onStop}
      >
        <StopIcon size={12} weight="fill" />
      </button>
    )
  if (questions)
    return (
      <button
        key="questions"
        type="button"
        className="chat-composer-action round-button is-small stop"
        aria-label="Stop questions and reply directly"
        title="Stop and reply directly"
        onClick={onStopQuestions}
      >
        <StopIcon size={12} weight="fill" />
      </button>
    )
  // The one button of the three that can be disabled: stopping stays possible even when there is
  // nothing to send.
  return (
    <button
      key="send"
      type="submit"
      className="chat-composer-action round-button is-small send"
      aria-label="Send message"
      title="Send message"
      disabled={disabled}
    >
      <ArrowUpIcon size={16} weight="bold" />
    </button>
  )
}
