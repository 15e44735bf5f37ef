import type { ReactNode } from 'react'
import type { StyleSelection } from '../../document'
import { useSheet, useTarget } from './SheetContext'

interface SheetRowProps {
  readonly id?: string
  readonly part: 'logo' | 'typography' | 'imagery'
  readonly target: StyleSelection
  readonly label: string
  /** How large it is beside the body text. */
  readonly factor?: string
  readonly size?: string
  readonly detail?: string
  readonly notes?: readonly string[]
  /** Another target than the row's own counts as the row, too. */
  readonly selected?: boolean
  readonly children: ReactNode
}

/** An element of the style with its name beside it. The whole row selects it. */
export function SheetRow({ part, target, label, factor, size, detail, notes = [], selected, ...row }: SheetRowProps) {
  const { relations } = useSheet()
  const { isSelected, ...activation } = useTarget(target)
  const isMarked = selected ?? isSelected
  return (
    // biome-ignore lint/a11y/useSemanticElements: a button can't hold headings, lists and further targets
    <div
      className={`sc-row${isMarked ? ' is-selected' : ''}`}
      id={row.id}
      role="button"
      tabIndex={0}
      data-part={part}
      aria-pressed={isMarked}
      aria-label={['Edit', label, factor].filter(Boolean).join(' ')}
      {...activation}
    >
      <div className="sc-el">{row.children}</div>
      <div className="sc-label" aria-hidden="true">
        <b>{relations && factor ? `${label} ${factor}${size ? ` · ${size}` : ''}` : label}</b>
        {detail && <span>{detail}</span>}
        {notes.map((note) => (
          <span key={note} className="sc-label-highlight">
            {note}
          </span>
        ))}
      </div>
    </div>
  )
}
