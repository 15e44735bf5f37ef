/*
 * Lists designs as buttons in the order given, marks the selected one, and reports a click by the
 * design's id.
 */
import { type PlaygroundDesign, setupLabel } from './PlaygroundDesign'

/**
 * Made once and shared by the rows, and without a time zone of its own it shows local time.
 */
const replayDateFormat = new Intl.DateTimeFormat('en', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
})

interface Properties {
  readonly designs: readonly PlaygroundDesign[]
  /** A design's id. */
  readonly selected: string | undefined
  readonly onSelect: (id: string) => void
}

export function FlowDesignList({ designs, selected, onSelect }: Properties) {
  if (designs.length === 0) return <p className="flow-nav-note muted">No designs yet.</p>
  return (
    <nav aria-label="Your designs">
      {designs.map(({ id, title, setup, createdAt }) => {
        // `createdAt` has to be a valid time, since toISOString throws a RangeError for an invalid
        // date and the list would fail to draw. A time of 0 is valid.
        const created = new Date(createdAt)
        return (
          <button key={id} type="button" aria-pressed={id === selected} onClick={() => onSelect(id)}>
            <span className="truncate">{title}</span>
            <small className="muted">
              {setup && <span title="Editor setup">{setupLabel(setup)}</span>}
              <time dateTime={created.toISOString()}>{replayDateFormat.format(created)}</time>
            </small>
          </button>
        )
      })}
    </nav>
  )
}
