/*
 * Lists the pairings of a style in the order of their tiers, each with its elements, its name,
 * whether it was filled in, and a button that reports its id to `onEditPairing`. The list is left
 * out when there are no pairings, while the line below it stays, with a text to suit and the
 * button to add one.
 */
import { inTierOrder, isFilledIn, isPlacedItem, itemLabel, pairingName, pairingsOf } from '../../document'
import type { TypeCardProps } from './TypeCard'
import { AddButton, EditButton, SectionTitle, sampleGround } from './typeCardParts'

/**
 * Both handlers may be absent, and the buttons that need them are then disabled.
 */
type PairingsProps = Pick<TypeCardProps, 'canvas' | 'scheme' | 'busy' | 'onEditPairing' | 'onAddPairing'>

/** Which elements stand together, each pairing with the way to its inspector. */
export function Pairings({ canvas, scheme, busy, onEditPairing, onAddPairing }: PairingsProps) {
  const pairings = inTierOrder(pairingsOf(canvas))
  return (
    <section aria-label="Pairings">
      <SectionTitle hint="which elements stand together, and in which order">Pairings</SectionTitle>
      {pairings.length > 0 && (
        <div className="style-type-scale" style={sampleGround(canvas, scheme)}>
          {pairings.map((pairing) => {
            const name = pairingName(pairing)
            // Marks single elements that were placed, so a row can read "A (filled in) · B". With
            // no items the join is empty and "No elements" stands in.
            const items = pairing.items.map(
              (item) => itemLabel(item) + (isPlacedItem(pairing, item) ? ' (filled in)' : ''),
            )
            // The handler is wrapped only if there is one: a closure passed regardless would leave
            // the edit button enabled with nothing to call.
            return (
              <div key={pairing.id} className="style-pairing-row">
                <span>{items.join(' · ') || 'No elements'}</span>
                <div className="style-type-meta">
                  <b>{name}</b>
                  <span>{isFilledIn(canvas, pairing) ? 'Filled in' : "The style's own"}</span>
                </div>
                <EditButton
                  label={`Edit pairing ${name}`}
                  onClick={onEditPairing && (() => onEditPairing(pairing.id))}
                />
              </div>
            )
          })}
        </div>
      )}
      <div className="style-paragraph-row style-pairing-add">
        <span className="style-map-empty">
          {pairings.length ? 'A pairing shows its elements together on the canvas.' : 'No pairings in this style.'}
        </span>
        <AddButton text="Add pairing" disabled={busy || !onAddPairing} onClick={onAddPairing} />
      </div>
    </section>
  )
}
