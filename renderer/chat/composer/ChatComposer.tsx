/*
 * Joins the text field, the attachments and the action button into one form through which a
 * message goes out. The prompt belongs to the parent, while the attachment rows and their lock
 * come from useComposerAttachments. Enter in the field and the submit button both end in the same
 * send function, which hands the rows to onSend. Attachments are locked while the agent works or
 * another attachment operation runs, but the text stays editable throughout.
 */
import type { KeyboardEvent, ReactNode, RefObject } from 'react'
import type { AttachmentRow } from 'renderer/bridge'
import { announce, sendByKey, useAutosizeTextarea, useHeldFocus } from 'renderer/interface'
import { takingFiles, useDropArea } from '../attachments/fileDrops'
import { ComposerAction } from './ComposerAction'
import { ComposerAttachment } from './ComposerAttachment'
import { attachItems, PlusMenu } from './PlusMenu'
import { useComposerAttachments } from './useComposerAttachments'
import './composer.css'

interface ChatComposerProps {
  /** The design whose attachments are shown and sent. */
  readonly id: string
  /** Through which others focus the field. */
  readonly input: RefObject<HTMLTextAreaElement | null>
  /**
   * Controlled from outside: typing shows up only once the parent has taken the new text from
   * onChange and passed it back.
   */
  readonly prompt: string
  readonly onChange: (prompt: string) => void
  readonly placeholder: string
  readonly modelSelect?: ReactNode
  readonly brandSelect?: ReactNode
  readonly brandIndicator?: ReactNode
  readonly modeSelect?: ReactNode
  /** Sending is not possible now. */
  readonly disabled: boolean
  /** The agent works on this design. */
  readonly busy: boolean
  /**
   * The attachments stay locked until the promise settles. A rejection is shown as the form's
   * error, and the rows are then loaded again.
   */
  readonly onSend: (attachments: readonly AttachmentRow[]) => Promise<unknown>
  readonly onStop: () => void
  /** The agent's questions are open. */
  readonly questions: boolean
  readonly onStopQuestions: () => void
}

const leastHeight = 62

/** Where the person writes to the agent of a design. */
export function ChatComposer(properties: ChatComposerProps) {
  const { id, input, prompt, placeholder, disabled, busy, questions } = properties
  // Besides refusing changes while busy, this loads the rows anew whenever busy flips, so files
  // that went out with a message disappear.
  const attachments = useComposerAttachments(id, busy)
  useAutosizeTextarea(input, prompt, leastHeight)
  // Each control of the toolbar stands for itself: who has stopped the agent goes on writing, not at the button that now sends.
  const form = useHeldFocus<HTMLFormElement>('.chat-attachments, .chat-composer-toolbar > *', () => input.current)
  // Narrower than what blocks sending: an empty prompt disables the send button but still lets
  // files be added and removed.
  const attachmentsLocked = busy || attachments.working
  const { isDragging, drops } = useDropArea(takingFiles(attachments.drop, attachmentsLocked))

  // Enter does not go through the submit button, so its disabled state is checked again here. An
  // attachment operation under way is not checked: attachments.send itself does nothing then.
  const send = () => {
    // Busy comes first, so a person who presses Enter meanwhile hears why nothing goes out. An
    // empty prompt or open questions end silently.
    if (busy) announce('The agent is still working')
    else if (!disabled && !questions) void attachments.send(properties.onSend)
  }
  // Listens on the whole form, so Escape works from the field as well as from a chip or the
  // toolbar.
  const stopByKey = (event: KeyboardEvent) => {
    // A held key counts once, and an Escape that an inner control has already used, with its
    // default prevented, does not also stop the agent.
    if (!busy || event.key !== 'Escape' || event.repeat || event.defaultPrevented) return
    // During composition Escape belongs to the input method, and inside a dialog it belongs to the
    // dialog.
    if (event.nativeEvent.isComposing || (event.target as Element).closest('dialog, [role="dialog"]')) return
    // Marks the key as used for handlers further out that look at defaultPrevented, as this one
    // does.
    event.preventDefault()
    properties.onStop()
  }

  return (
    <form
      ref={form}
      className={`chat-compose${isDragging && !attachmentsLocked ? ' is-dragging' : ''}`}
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load a page.
        event.preventDefault()
        send()
      }}
      onKeyDown={stopByKey}
      {...drops}
    >
      {properties.brandIndicator && <div className="chat-brand">{properties.brandIndicator}</div>}
      {attachments.rows.length > 0 && (
        <ul className="chat-attachments" aria-label="Attached files">
          {attachments.rows.map((row) => (
            <li key={row.id}>
              <ComposerAttachment
                row={row}
                designId={id}
                disabled={attachmentsLocked}
                onRemove={() => attachments.remove(row.id)}
                onIntent={(intent) => attachments.setIntent(row.id, intent)}
              />
            </li>
          ))}
        </ul>
      )}
      <textarea
        ref={input}
        className="chat-composer-text"
        aria-label="Message your agent"
        rows={2}
        data-waiting={busy ? '' : undefined}
        placeholder={placeholder}
        value={prompt}
        onChange={({ target }) => properties.onChange(target.value)}
        onKeyDown={(event) => sendByKey(event, send)}
      />
      <div className="chat-composer-toolbar">
        <PlusMenu
          className="attach-button"
          disabled={attachmentsLocked}
          items={attachItems(attachments.chooseFiles, attachments.addFolder)}
        />
        {properties.brandSelect}
        <span className="chat-composer-spacer" />
        {properties.modeSelect}
        {properties.modelSelect}
        <ComposerAction
          busy={busy}
          questions={questions}
          disabled={disabled || attachments.working}
          onStop={properties.onStop}
          onStopQuestions={properties.onStopQuestions}
        />
      </div>
      {attachments.error && (
        <p className="chat-attachment-error" role="alert">
          {attachments.error}
        </p>
      )}
    </form>
  )
}
