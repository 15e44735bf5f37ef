/*
 * Finds one pairing by its id and shows either its sections or, while a part is open, the colour
 * picker for that part. The open part is held by the scroll keeper hook: sections open it through
 * onPick and the picker closes it. Sections share one set of props, among them an edit function
 * that adds the operation and the id to the fields they send. The pairing is looked up again on
 * each render, so the sections show the canvas as it is now.
 */
import type { Pairing, PairingEdit } from 'renderer/bridge'
import { IkHeader, useIkScrollKeeper } from 'renderer/inspector-kit'
import { isFilledIn, pairingName, pairingsOf } from '../../document'
import { DeleteButton } from '../frame/DeleteButton'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { KitInspector } from '../frame/StyleInspectorPanel'
import { PairingColorPicker } from './PairingColorPicker'
import { PairingElements } from './PairingElements'
import { PairingGround } from './PairingGround'
import { PairingNature } from './PairingNature'
import { PairingSurface } from './PairingSurface'

type PairingInputs = Pick<InspectorInputs, 'canvas' | 'scheme' | 'busy' | 'error' | 'onSelect' | 'onEdit'>
export type PairingPart = 'ground' | 'surface' | 'border'
/**
 * Leaves out the operation and the id because the inspector fills these in; a section states just
 * the fields it changes.
 */
export type PairingFields = Omit<PairingEdit, 'op' | 'id'>

/** What the sections of a pairing's inspector share. */
export interface PairingSectionProps extends PairingInputs {
  readonly pairing: Pairing
  readonly edit: (fields: PairingFields) => void
  readonly onPick: (part: PairingPart) => void
}

export function PairingInspector({ id, ...inputs }: PairingInputs & { readonly id: string }) {
  const { canvas, busy, error, onSelect, onEdit } = inputs
  const { root, view: part, open, close } = useIkScrollKeeper<PairingPart>()
  const pairing = pairingsOf(canvas).find((candidate) => candidate.id === id)
  // The pairing may no longer be in the canvas, as after its removal. The hook is called above
  // this return, which keeps the order of hooks the same on each render.
  if (!pairing) return null
  const edit = (fields: PairingFields) => onEdit({ op: 'pairing', id, ...fields })
  const name = pairingName(pairing)
  const isFilled = isFilledIn(canvas, pairing)
  // The original inputs go along too, so a section can send a whole edit through onEdit when it
  // has to build one itself.
  const sections: PairingSectionProps = { ...inputs, pairing, edit, onPick: open }
  return (
    <KitInspector label={`Pairing: ${name}`} error={error} root={root}>
      {part ? (
        <PairingColorPicker {...sections} part={part} onClose={close} />
      ) : (
        <>
          <IkHeader
            title={name}
            kind={isFilled ? 'Pairing · filled in' : "Pairing · the style's own"}
            onClose={() => onSelect(null)}
          />
          <PairingNature {...sections} />
          <PairingElements {...sections} />
          <PairingGround {...sections} />
          <PairingSurface {...sections} />
          {!isFilled && (
            <div className="style-inspector-foot">
              <DeleteButton
                className="style-remove"
                disabled={busy}
                onClick={() => {
                  // The edit is sent first, then the selection is cleared, since the selected id
                  // is about to stand for nothing. Filled-in pairings don't get this button.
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
