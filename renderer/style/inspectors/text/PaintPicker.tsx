/*
 * Offers the colours for one paint of a text role: the style's swatches, scheme colours for the
 * fill, and a free colour picker. The choices meet in one function that turns a swatch id, a
 * scheme colour, a custom colour or null into an edit of the text style. A custom colour is
 * previewed first and becomes an edit when committed.
 */
import type { StyleEdit, TextStyle } from 'renderer/bridge'
import { IkSection } from 'renderer/inspector-kit'
import { ColorPicker } from '../../pickers/ColorPicker'
import { SchemeSwatches, StyleSwatches } from '../../pickers/StyleSwatches'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { type PaintPart, paintEdit, paintPreview, shownPaint } from './paints'

interface PaintPickerProps extends Pick<InspectorInputs, 'canvas' | 'scheme' | 'busy' | 'onPreviewText'> {
  readonly textStyle: TextStyle
  readonly part: PaintPart
  readonly onEditStyle: (fields: Omit<Extract<StyleEdit, { readonly op: 'textStyle' }>, 'op' | 'role'>) => void
}

/** Chooses one of a text role's colours: the style's, one that follows the scheme, or any other. */
export function PaintPicker(props: PaintPickerProps) {
  const { canvas, scheme, busy, textStyle, part, onEditStyle, onPreviewText } = props
  // At most one kind of source counts as pressed: a scheme role rules out the style swatches, a
  // reference is matched by swatch id, and the hex is compared just when there is no reference.
  const paint = shownPaint(canvas, textStyle, scheme, part)
  const choose = (color: string | null) => onEditStyle(paintEdit(part, color))
  // Part of the picker's key: another role or part mounts a fresh picker, so no half-made colour
  // carries over.
  const { id } = textStyle
  return (
    <>
      <IkSection title="Style Colors">
        <StyleSwatches
          swatches={canvas.swatches}
          isPressed={(swatch) => !paint.role && (paint.ref ? swatch.id === paint.ref : swatch.hex === paint.hex)}
          disabled={busy}
          onPick={(swatch) => choose(swatch.id)}
        />
        {part === 'fill' && (
          <SchemeSwatches canvas={canvas} scheme={scheme} pressed={paint.role} disabled={busy} onPick={choose} />
        )}
        {part === 'fill' && textStyle.color && (
          <button type="button" className="style-text-button" disabled={busy} onClick={() => choose(null)}>
            Use the text color
          </button>
        )}
      </IkSection>
      <IkSection title="Custom">
        <ColorPicker
          key={`${id} ${part}`}
          hex={paint.hex}
          disabled={busy}
          onPreview={(hex) => onPreviewText(hex === null ? null : { id, patch: paintPreview(part, hex, textStyle) })}
          onCommit={choose}
        />
      </IkSection>
    </>
  )
}
