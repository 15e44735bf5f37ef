/*
 * Lists the steps and milestones of a turn as one sequence by time. Both are first turned into
 * rows with a time, then merged and sorted. A click on a step reports its index to the owner,
 * while a milestone with pictures unfolds in place, which is state kept here.
 */
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image'
import { clockTime } from 'basics/words'
import { useState } from 'react'
import { formatSeconds } from '../usage/formatSeconds'
import type { ActivityMilestone, ActivityStep } from '../viewer/messages/viewerMessages'

interface Properties {
  readonly steps: readonly ActivityStep[]
  /**
   * May be left out, in which case the list consists of steps alone.
   */
  readonly milestones?: readonly ActivityMilestone[]
  /** The place of the step that is looked at. */
  readonly selected?: number
  readonly onSelect: (index: number) => void
}

/** All that happened in a turn, in its order. */
export function TurnStepList({ steps, milestones = [], selected, onSelect }: Properties) {
  // Holds the milestone object itself and is compared by identity. As there is one value, opening
  // a milestone closes the one open before.
  const [open, setOpen] = useState<ActivityMilestone>()
  // `onSelect` gets the index within `steps`, captured here before the rows are mixed. The place
  // in the sorted list would be wrong as soon as a milestone came earlier.
  const rows = [
    ...steps.map((step, index) => ({
      at: step.at,
      row: (
        <button
          type="button"
          data-kind={step.cat}
          aria-current={index === selected ? 'step' : undefined}
          onClick={() => onSelect(index)}
        >
          <i className="flow-turn-marker" aria-hidden="true" />
          <span>{step.label}</span>
          {step.picture && <ImageIcon size={14} weight="bold" role="img" aria-label="has a picture" />}
          <small className="muted tabular">{formatSeconds(step.ms)}</small>
        </button>
      ),
    })),
    ...milestones.map((milestone) => ({
      at: milestone.at,
      row: (
        <MilestoneRow
          milestone={milestone}
          isOpen={milestone === open}
          onToggle={() => setOpen(milestone === open ? undefined : milestone)}
        />
      ),
    })),
  ]
  // Rows are numbered before sorting, which settles ties and gives keys that don't depend on the
  // sorted place. With steps at 100 and 300 and a milestone at 100, the numbers are 0, 1 and 2 and
  // the order becomes 0, 2, 1: at equal times the step precedes the milestone.
  return (
    <fieldset className="flow-turn-steps">
      <legend>All steps in this turn</legend>
      <ol>
        {rows
          .map(({ at, row }, number) => ({ at, row, number }))
          .sort((a, b) => a.at - b.at || a.number - b.number)
          .map(({ row, number }) => (
            <li key={number}>{row}</li>
          ))}
      </ol>
    </fieldset>
  )
}

interface MilestoneProperties {
  readonly milestone: ActivityMilestone
  readonly isOpen: boolean
  readonly onToggle: () => void
}

/**
 * Whether it is open is decided by the list, so that opening one row can close another.
 */
function MilestoneRow({ milestone: { label, at, pictures }, isOpen, onToggle }: MilestoneProperties) {
  const content = (
    <>
      <i className="flow-milestone-mark" aria-hidden="true" />
      <span>{label}</span>
      <small className="muted tabular">{clockTime(at)}</small>
    </>
  )
  // With no pictures there is nothing to unfold, so the row is plain text and not a button that
  // would do nothing.
  if (pictures.length === 0) return <div className="flow-turn-milestone">{content}</div>
  return (
    <>
      <button type="button" className="flow-turn-milestone" aria-expanded={isOpen} onClick={onToggle}>
        {content}
      </button>
      {isOpen && (
        <div className="flow-milestone-pictures">
          {pictures.map((src) => (
            <img key={src} src={src} alt="" />
          ))}
        </div>
      )}
    </>
  )
}
