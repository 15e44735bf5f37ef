import type { Pairing, PairingEdit } from 'renderer/bridge'
import {
  IkColorRow,
  IkField,
  IkHeader,
  IkRow,
  IkSection,
  IkSegmented,
  IkSelect,
  IkSubpanel,
  useIkScrollKeeper,
} from 'renderer/inspector-kit'
import {
  activeSwatches,
  isFilledIn,
  isPlacedItem,
  itemLabel,
  pairingName,
  pairingsOf,
  pairingTiers,
  schemeIds,
  schemeLabel,
} from '../../document'
import { DeleteButton } from '../../pickers/DeleteButton'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { KitInspector } from '../frame/StyleInspectorPanel'
import { SwatchChoice } from '../frame/SwatchChoice'
import { PairingElements } from './PairingElements'
import { PairingSurface } from './PairingSurface'

type PairingInputs = Pick<InspectorInputs, 'canvas' | 'scheme' | 'busy' | 'error' | 'onSelect' | 'onEdit'>
type PairingPart = 'ground' | 'surface' | 'border'
type PairingFields = Omit<PairingEdit, 'op' | 'id'>

/** What the sections of a pairing's inspector share. */
export interface PairingSectionProps extends PairingInputs {
  readonly pairing: Pairing
  readonly edit: (fields: PairingFields) => void
  readonly onPick: (part: PairingPart) => void
}

const partTitles: Readonly<Record<PairingPart, string>> = { ground: 'Ground', surface: 'Surface', border: 'Line' }
const alignments = [
  { id: 'left', label: 'Left', content: 'Left' },
  { id: 'center', label: 'Centred', content: 'Centre' },
] as const
const tierOptions = pairingTiers.map(({ id, name }) => ({ id, label: name }))

const partOf = ({ ground, surface }: Pairing, part: PairingPart) => ({ ground, surface, border: surface?.border })[part]

function partEdit(part: PairingPart, color: string | null): PairingFields {
  if (part === 'ground') return { ground: color }
  if (part === 'surface') return { surface: color === null ? null : { ground: color } }
  return { surface: { border: color === null ? null : { color } } }
}

export function PairingInspector({ id, ...inputs }: PairingInputs & { readonly id: string }) {
  const { canvas, busy, error, onSelect, onEdit } = inputs
  const { root, view: part, open, close } = useIkScrollKeeper<PairingPart>()
  const pairing = pairingsOf(canvas).find((candidate) => candidate.id === id)
  if (!pairing) return null
  const edit = (fields: PairingFields) => onEdit({ op: 'pairing', id, ...fields })
  const name = pairingName(pairing)
  const isFilled = isFilledIn(canvas, pairing)
  const sections: PairingSectionProps = { ...inputs, pairing, edit, onPick: open }
  const schemes = schemeIds(canvas)

  const colours = (chosen: PairingPart) => {
    const { color, colorRef } = partOf(pairing, chosen) ?? {}
    return (
      <IkSubpanel title={partTitles[chosen]} onClose={close}>
        <SwatchChoice
          swatches={activeSwatches(canvas)}
          swatchId={colorRef}
          hex={color}
          disabled={busy}
          onPick={(swatch) => edit(partEdit(chosen, swatch.id))}
        >
          {color && (
            <button
              type="button"
              className="style-text-button"
              disabled={busy}
              onClick={() => {
                edit(partEdit(chosen, null))
                close()
              }}
            >
              None
            </button>
          )}
        </SwatchChoice>
      </IkSubpanel>
    )
  }
  return (
    <KitInspector label={`Pairing: ${name}`} error={error} root={root}>
      {part ? (
        colours(part)
      ) : (
        <>
          <IkHeader
            title={name}
            kind={isFilled ? 'Pairing · filled in' : "Pairing · the style's own"}
            onClose={() => onSelect(null)}
          />
          <IkSection title="Pairing">
            {isFilled && <p className="style-inspector-note">{filledNote(pairing)}</p>}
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
          <PairingElements {...sections} />
          <IkSection title="Ground">
            <IkColorRow
              label="Ground"
              name="Ground"
              hex={pairing.ground?.color}
              disabled={busy}
              eyeGap={false}
              onOpen={() => open('ground')}
            />
            {schemes.length > 1 && (
              <IkRow label="Scheme">
                <IkSelect
                  label="Scheme"
                  value={pairing.scheme ?? 'shown'}
                  options={[
                    { id: 'shown', label: 'As shown' },
                    ...schemes.map((scheme) => ({ id: scheme, label: schemeLabel(scheme) })),
                  ]}
                  disabled={busy}
                  onChange={(scheme) => edit({ scheme: scheme === 'shown' ? null : scheme })}
                />
              </IkRow>
            )}
          </IkSection>
          <PairingSurface {...sections} />
          {!isFilled && (
            <div className="style-inspector-foot">
              <DeleteButton
                className="style-remove"
                disabled={busy}
                onClick={() => {
                  onEdit({ op: 'pairingRemove', id })
                  onSelect(null)
                }}
              >
                Remove pairing
              </DeleteButton>
            </div>
          )}
        </>
      )}
    </KitInspector>
  )
}

const filledNote = ({ derived }: Pairing) =>
  derived
    ? "Filled in for the elements none of the style's own pairings holds. A change makes it the style's own."
    : "Filled in from the style's elements. A change makes the pairings the style's own."

/** Elements that a rule has put beside the pairing's own. */
function PlacedNote({ pairing }: { readonly pairing: Pairing }) {
  const placed = pairing.items.filter((item) => isPlacedItem(pairing, item)).map(itemLabel)
  if (!placed.length) return null
  const [are, them] = placed.length > 1 ? ['are', 'them'] : ['is', 'it']
  return (
    <p className="style-inspector-note">
      {placed.join(' and ')} {are} filled in here: no pairing of the style holds {them}. A change to this pairing's
      elements or spaces makes {them} the pairing's own.
    </p>
  )
}
