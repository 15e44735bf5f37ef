import type { MouseEvent } from 'react'
import type { PermissionOutcome, PermissionRequest } from 'renderer/bridge'
import { CardButton } from '../cards/CardButton'
import './permission.css'

interface PermissionCardProps {
  readonly card: PermissionRequest
  /** How many further requests wait behind this one. */
  readonly more: number
  readonly onAnswer: (outcome: PermissionOutcome) => void
}

/** The agent asks whether it may use a tool of a connected server. */
export function PermissionCard({ card: { server, tool, fields, raw, hints }, more, onAnswer }: PermissionCardProps) {
  const answering = (outcome: PermissionOutcome) => (event: MouseEvent) => {
    // The second press of a double click was meant for the card before, which this one has replaced.
    if (event.detail < 2) onAnswer(outcome)
  }
  return (
    <section className="chat-card permission-card" aria-label={`Allow ${server} to run ${tool}?`}>
      <header className="chat-card-header">
        <h2 className="chat-card-title">
          {server} · {tool}
        </h2>
        {more > 0 && <span className="chat-card-status">{more} more waiting</span>}
      </header>
      {fields.length > 0 ? (
        <>
          <dl className="permission-card-fields">
            {fields.map(({ name, value }, index) => (
              <div key={index}>
                <dt className="permission-card-name">{name}</dt>
                <dd className="permission-card-value">{value}</dd>
              </div>
            ))}
          </dl>
          <details className="permission-card-raw">
            <summary>Show raw arguments</summary>
            <pre>{raw}</pre>
          </details>
        </>
      ) : (
        <p className="permission-card-empty">No arguments</p>
      )}
      <footer className="chat-card-footer">
        <span className="permission-card-note">{hintText(hints)}</span>
        <div className="chat-card-actions">
          <CardButton onClick={answering('deny')}>Deny</CardButton>
          <CardButton onClick={answering('always')}>Always allow this tool</CardButton>
          <CardButton primary onClick={answering('allow')}>
            Allow once
          </CardButton>
        </div>
      </footer>
    </section>
  )
}

/** The server's own word for it, which nobody has checked. */
function hintText(hints: PermissionRequest['hints']): string {
  if (hints?.destructiveHint) return 'Can change or delete data, as the server says'
  return hints?.readOnlyHint ? 'Reads only, as the server says' : ''
}
