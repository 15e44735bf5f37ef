/*
 * Draws one list entry for a font family: a button that picks it and, when the family has several
 * variants, a second one that folds their rows out or in. It keeps no state: what is chosen, open,
 * being added or failed comes in through props, and clicks go back through onPick and onToggle. An
 * error stands below the rows as an alert.
 */
import type { ReactNode } from 'react'
import { IkIcon } from 'renderer/inspector-kit'

interface Choice {
  readonly label: ReactNode
  readonly isChosen: boolean
  readonly onPick: () => void
}

interface FontRowProps extends Choice {
  readonly family: string
  readonly disabled: boolean
  readonly isAdding: boolean
  readonly error: string | null
  readonly variants: readonly (Choice & { readonly name: string })[]
  readonly isOpen: boolean
  readonly onToggle: () => void
}

/** A typeface, and behind its second button each of its weights and slants. */
export function FontRow(props: FontRowProps) {
  const { family, disabled, isAdding, error, variants, isOpen, onToggle } = props
  // With 0 or 1 variants there is nothing to choose between, so the toggle and data-state are left
  // out; from 2 on both appear.
  const hasVariants = variants.length > 1
  // Both kinds of row get their button here. isBusy puts a spinner in the check mark's place; only
  // the family's own row passes it, so variants keep their check mark meanwhile.
  const main = ({ label, isChosen, onPick }: Choice, isBusy = false) => (
    <button type="button" className="style-font-main" aria-pressed={isChosen} disabled={disabled} onClick={onPick}>
      {label}
      {isBusy ? <span className="style-source-spinner" /> : isChosen && <IkIcon name="Check" />}
    </button>
  )
  return (
    <li>
      <div className="style-font-row" data-state={hasVariants ? (isOpen ? 'open' : 'closed') : undefined}>
        {main(props, isAdding)}
        {hasVariants && (
          <button
            type="button"
            className="style-font-toggle"
            aria-label={`Toggle ${family} variants`}
            aria-expanded={isOpen}
            disabled={disabled}
            onClick={onToggle}
          >
            <IkIcon name={isOpen ? 'ChevronDown' : 'ChevronRight'} />
          </button>
        )}
      </div>
      {isOpen &&
        variants.map((variant) => (
          <div key={variant.name} className="style-font-row is-variant">
            {main(variant)}
          </div>
        ))}
      {error && (
        <p className="style-font-error" role="alert">
          {error}
        </p>
      )}
    </li>
  )
}
