/*
 * Lists a pairing's elements as rows that can be moved, removed and added to, with a stepper for
 * the space between neighbours. Changes to the elements build a whole new list and go through one
 * helper, which hands it to the edit builder together with the old pairing. A change of space
 * takes its own path, by the index of the upper element. Nothing is changed in place: the rows
 * show the new order once the edited pairing comes back as a prop.
 */
import { Fragment } from 'react'
import type { PairingItem } from 'renderer/bridge'
import { IkActionMenu, IkIcon, IkIconButton, IkRow, IkSection, IkStepper } from 'renderer/inspector-kit'
import { ctaNote, ctaPlacements } from '../../canvas/pairings/ctaPlacements'
import { addableItems, isPlacedItem, itemKey, itemLabel } from '../../document'
import { pairingGapEdit, pairingItemsEdit } from '../../edits'
import type { PairingSectionProps } from './PairingInspector'

/** The elements of a pairing in their order, with the spaces between them. */
export function PairingElements({ canvas, scheme, busy, pairing, onEdit }: PairingSectionProps) {
  // The gap at index i lies between items i and i + 1, so n elements have n - 1 gaps in use; a
  // missing one shows as 0.
  const { items, gaps } = pairing
  const addable = addableItems(canvas, pairing)
  const note = ctaNote(ctaPlacements(canvas, scheme), pairing)
  // Takes the complete next list, not a difference, so callers must include the items that stay.
  const send = (next: readonly PairingItem[]) => onEdit(pairingItemsEdit(pairing, next))
  // Swaps an item with its follower: for [a, b, c] and index 1 the two items from there are
  // replaced by their reverse, giving [a, c, b]. Moving up is the same swap begun one row higher,
  // hence index - 1 in that button. The disabled states of the first and last rows keep the index
  // within the list.
  const swapWithNext = (index: number) => send(items.toSpliced(index, 2, ...items.slice(index, index + 2).toReversed()))
  return (
    <IkSection
      title="Elements"
      action={
        <IkActionMenu
          label="Add element"
          options={addable.map((item) => ({ id: idOf(item), label: itemLabel(item) }))}
          disabled={busy || !addable.length}
          onPick={(id) => send([...items, ...addable.filter((item) => idOf(item) === id)])}
        />
      }
    >
      {items.length === 0 && <p className="style-inspector-note">No elements in this pairing.</p>}
      {items.map((item, index) => {
        const label = itemLabel(item)
        // Undefined for the last element, which disables its move down and leaves out the space
        // row after it.
        const next = items[index + 1]
        // Parts that don't apply are false or empty and are filtered out, so the separator appears
        // just between real texts.
        const text = [label, isPlacedItem(pairing, item) && 'filled in', 'cta' in item && note].filter(Boolean)
        return (
          <Fragment key={itemKey(item)}>
            {/* biome-ignore lint/a11y/useSemanticElements: no form */}
            <div className="style-pairing-item" role="group" aria-label={label}>
              <span>{text.join(' · ')}</span>
              <IkIconButton
                label={`Move ${label} up`}
                disabled={busy || index === 0}
                onClick={() => swapWithNext(index - 1)}
              >
                <IkIcon name="ChevronUp" />
              </IkIconButton>
              <IkIconButton label={`Move ${label} down`} disabled={busy || !next} onClick={() => swapWithNext(index)}>
                <IkIcon name="ChevronDown" />
              </IkIconButton>
              <IkIconButton
                label={`Remove ${label} from the pairing`}
                title="Remove from the pairing"
                disabled={busy}
                onClick={() => send(items.toSpliced(index, 1))}
              >
                <IkIcon name="Cross" />
              </IkIconButton>
            </div>
            {next && (
              <IkRow label="Space">
                <IkStepper
                  label={`Space between ${label} and ${itemLabel(next)}`}
                  value={gaps[index] ?? 0}
                  step={0.1}
                  min={0}
                  max={12}
                  unit="× body"
                  disabled={busy}
                  onCommit={(value) => onEdit(pairingGapEdit(pairing, index, value))}
                />
              </IkRow>
            )}
          </Fragment>
        )
      })}
    </IkSection>
  )
}

/** Of buttons, there are several to choose from. */
const idOf = (item: PairingItem) => JSON.stringify(item)
