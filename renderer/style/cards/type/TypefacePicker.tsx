/*
 * Lets a person replace one typeface in the text styles that use it. A face the style already has
 * goes through `pick` and becomes edits, while one from the catalogue goes through the fonts
 * service.
 */
import { flushSync } from 'react-dom'
import type { TextStyle } from 'renderer/bridge'
import { IkSubpanel } from 'renderer/inspector-kit'
import { FontCatalogueList } from '../../inspectors/fonts/FontCatalogueList'
import type { TypeCardProps } from './TypeCard'

interface TypefacePickerProps extends TypeCardProps {
  readonly openFace: string
  readonly stated: readonly TextStyle[]
  readonly onClose: () => void
}

const mainFaces = ['display', 'body']

/** Another typeface for all text styles that are set in this one. */
export function TypefacePicker(props: TypefacePickerProps) {
  const { kitId, canvas, busy, fonts, preview, openFace, stated, onClose, onEdit, onEditAll } = props
  const roles = stated.filter(({ font }) => font === openFace).map(({ id }) => id)
  const pick = (face: string) => {
    // The button that led here takes the focus back before the edit disables it for a moment.
    flushSync(onClose)
    if (face === openFace) return
    // Between display and body a single `fontSwap` is sent. For other picks each role that used
    // the open face gets its own edit, all in one call.
    if (mainFaces.includes(face) && mainFaces.includes(openFace)) {
      onEdit({ op: 'fontSwap', from: openFace, to: face })
    } else onEditAll(roles.map((role) => ({ op: 'textStyle', role, font: face })))
  }
  return (
    <IkSubpanel title="Typefaces" onClose={onClose}>
      <FontCatalogueList
        kitId={kitId}
        fonts={canvas.fonts}
        value={openFace}
        busy={busy}
        search={fonts?.search}
        preview={preview}
        choose={
          fonts &&
          (async ({ family, weights, italics }) => {
            // The roles are served one after another, and the picker closes after the last. If one
            // fails, the rest are not tried and it stays open.
            for (const role of roles) await fonts.choose({ family, weights, italics, role })
            onClose()
          })
        }
        onPick={pick}
      />
    </IkSubpanel>
  )
}
