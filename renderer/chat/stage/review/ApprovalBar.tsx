import { type KeyboardEvent, useEffect, useState } from 'react'
import { announce } from 'renderer/interface'
import './ApprovalBar.css'

interface ApprovalBarProps {
  /** What waits for approval; nothing closes the bar. */
  readonly status?: string | null
  /** Answers whether the approval went out, unless there is nothing to wait for. */
  readonly onApprove: (note: string) => Promise<boolean> | undefined
  readonly disabled: boolean
  /** The note as it was left, and where it is kept while the bar is away. */
  readonly draft?: string
  readonly onDraft?: (note: string) => void
}

/** The bar at the foot of the canvas with which the person lets the agent go on. */
export function ApprovalBar({ status, onApprove, disabled, draft = '', onDraft }: ApprovalBarProps) {
  const [note, setNote] = useState(draft)
  const [shownStatus, setShownStatus] = useState(status)
  // A closing bar still says what it was about.
  if (status && status !== shownStatus) setShownStatus(status)
  useEffect(() => {
    if (status) announce(status)
  }, [status])
  const isOpen = !!status
  const isEnabled = isOpen && !disabled

  const write = (text: string) => {
    setNote(text)
    onDraft?.(text)
  }
  const approve = async () => {
    if (!isEnabled) return
    const sent = onApprove(note.trim())
    // A refused approval keeps the note; whoever refused it has said why.
    if (!sent || (await sent.catch(() => false))) write('')
  }

  const approveByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return
    event.preventDefault()
    approve()
  }

  return (
    <div className="approval-bar" data-open={isOpen} inert={!isOpen} aria-hidden={!isOpen}>
      <div className="approval-panel">
        <p role="status" aria-live="off">
          {shownStatus}
        </p>
        <input
          className="approval-note"
          value={note}
          maxLength={500}
          placeholder="Add a note — e.g. use more whitespace on the other slides"
          aria-label="Note for the agent"
          disabled={!isEnabled}
          onChange={({ target }) => write(target.value)}
          onKeyDown={approveByKey}
        />
        <button type="button" className="review-approve primary" disabled={!isEnabled} onClick={approve}>
          Approve & continue
        </button>
      </div>
    </div>
  )
}
