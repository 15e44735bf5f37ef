/*
 * Sets the colour of one text detail for the current scheme. The pick says which detail is meant,
 * and its present paint decides which swatch appears pressed. A choice goes through send, which
 * wraps the fields from fieldsOf in a textDetail edit. Sending null takes the colour away.
 */
import type { StyleDocument, StyleEdit, TextDetailEdit, TextStyle } from 'renderer/bridge'
import { IkSection } from 'renderer/inspector-kit'
import { SchemeSwatches, StyleSwatches } from '../../pickers/StyleSwatches'
import { DeleteButton } from '../frame/DeleteButton'
import { type DetailPick, detailPaintsOf, paintIn } from './details'

interface DetailColorPickerProps {
  readonly canvas: StyleDocument
  readonly style: TextStyle
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  readonly pick: DetailPick
  readonly onClose: () => void
}

/** Chooses the colour of a link, a list marker, a surface or a run: one of the style's, or one that follows the scheme. */
export function DetailColorPicker({ canvas, style, scheme, busy, onEdit, pick, onClose }: DetailColorPickerProps) {
  // A paint that follows a scheme role is marked among the scheme swatches only, even if it has a
  // ref too.
  const paint = paintIn(detailPaintsOf(style.details, pick), scheme)
  // The scheme is named only when a colour is set and the canvas has more than one scheme; a
  // removal carries no scheme.
  const send = (value: string | null) =>
    onEdit({
      op: 'textDetail',
      role: style.id,
      ...(value !== null && canvas.schemes.length > 1 && { scheme }),
      ...fieldsOf(style, pick, value),
    })
  return (
    <IkSection title="Style Colors">
      <StyleSwatches
        swatches={canvas.swatches}
        isPressed={({ id }) => !paint?.role && paint?.ref === id}
        disabled={busy}
        onPick={({ id }) => send(id)}
      />
      <SchemeSwatches canvas={canvas} scheme={scheme} pressed={paint?.role} disabled={busy} onPick={send} />
      {(pick.part === 'link' || pick.part === 'list') && paint && (
        <button type="button" className="style-text-button" disabled={busy} onClick={() => send(null)}>
          Use the text color
        </button>
      )}
      {pick.part === 'run' && (
        <DeleteButton
          className="style-remove"
          disabled={busy}
          onClick={() => {
            send(null)
            onClose()
          }}
        >
          Remove color
        </DeleteButton>
      )}
    </IkSection>
  )
}

function fieldsOf({ details }: TextStyle, pick: DetailPick, color: string | null): Partial<TextDetailEdit> {
  if (pick.part === 'run') return { run: { name: pick.name, color } }
  if (pick.part === 'fill' || pick.part === 'border') return { surface: { [pick.part]: color } }
  // A link that only had a colour is a link detail no more.
  const isBare = pick.part === 'link' && details?.link?.underline == null && details?.link?.weight == null
  // Removing the colour of a link with a weight of 600 sends a null colour and keeps the weight.
  // Without weight or underline, the whole link becomes null. An underline of false still counts
  // as set.
  return color === null && isBare ? { link: null } : { [pick.part]: { color } }
}
