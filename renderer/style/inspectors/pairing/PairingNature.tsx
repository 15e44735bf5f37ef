/*
 * Edits the name, tier and alignment of a pairing, and explains above these fields where it comes
 * from. One note concerns the pairing as a whole and appears when it is filled in; the other
 * concerns single elements placed in it. Each control sends its own field alone through the shared
 * edit function. An emptied name is sent as null, and the placeholder then shows the name that
 * follows from the tier.
 */
import type { Pairing } from 'renderer/bridge'
import { IkField, IkRow, IkSection, IkSegmented, IkSelect } from 'renderer/inspector-kit'
import { isFilledIn, isPlacedItem, itemLabel, pairingName, pairingTiers } from '../../document'
import type { PairingSectionProps } from './PairingInspector'

const alignments = [
  { id: 'left', label: 'Left', content: 'Left' },
  { id: 'center', label: 'Centred', content: 'Centre' },
] as const
/**
 * Built once when the module loads, as the tiers don't depend on the canvas.
 */
const tierOptions = pairingTiers.map(({ id, name }) => ({ id, label: name }))

/** What a pairing is called, how much it weighs, and whose it is. */
export function PairingNature({ canvas, busy, pairing, edit }: PairingSectionProps) {
  return (
    <IkSection title="Pairing">
      {isFilledIn(canvas, pairing) && <p className="style-inspector-note">{filledNote(pairing)}</p>}
      <PlacedNote pairing={pairing} />
      <IkRow label="Name">
        <IkField
          label="Name"
          value={pairing.name ?? ''}
          placeholder={pairingName({ name: null, tier: pairing.tier })}
          allowEmpty
          disabled={busy}
          onCommit={(text) => edit({ name: text || null })}
        />
      </IkRow>
      <IkRow label="Tier">
        <IkSelect
          label="Tier"
          value={pairing.tier}
          options={tierOptions}
          disabled={busy}
          onChange={(tier) => edit({ tier })}
        />
      </IkRow>
      <IkRow label="Alignment">
        <IkSegmented
          label="Alignment"
          value={pairing.align}
          options={alignments}
          disabled={busy}
          onChange={(align) => edit({ align })}
        />
      </IkRow>
    </IkSection>
  )
}

/**
 * A derived pairing covers leftover elements beside the style's own pairings, so a change affects
 * it alone; otherwise the wording speaks of the pairings together.
 */
const filledNote = ({ derived }: Pairing) =>
  derived
    ? "Filled in for the elements none of the style's own pairings holds. A change makes it the style's own."
    : "Filled in from the style's elements. A change makes the pairings the style's own."

/** Elements that a rule has put beside the pairing's own. */
function PlacedNote({ pairing }: { readonly pairing: Pairing }) {
  // The filter passes the pairing along because being placed is judged for an item within its
  // pairing, not for the item by itself.
  const placed = pairing.items.filter((item) => isPlacedItem(pairing, item)).map(itemLabel)
  if (!placed.length) return null
  // Grammar for the sentence below: one label gives "Button is filled in … holds it", two give
  // "are … them".
  const [are, them] = placed.length > 1 ? ['are', 'them'] : ['is', 'it']
  return (
    <p className="style-inspector-note">
      {placed.join(' and ')} {are} filled in here: no pairing of the style holds {them}. A change to this pairing's
      elements or spaces makes {them} the pairing's own.
    </p>
  )
}
