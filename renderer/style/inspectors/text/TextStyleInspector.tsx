/*
 * Shows the inspector for one text role, looked up by id in the canvas, either as a stack of
 * sections or as one subpanel that takes their place. A section calls open with a view,
 * viewContent renders the matching picker, and close brings the sections back. Field edits go
 * through edit to sendAnew, which clears an earlier font error and passes them to onEdit. A font
 * variant whose file is missing goes to the font service instead. The shared inputs object gives
 * the sections the same style and edit function.
 */
import { messageOf } from 'basics/words'
import { useState } from 'react'
import type { StyleEdit, TextStyle } from 'renderer/bridge'
import { IkHeader, IkSubpanel, useIkScrollKeeper } from 'renderer/inspector-kit'
import {
  fontWeightChoices,
  isItalic,
  optionalRoles,
  ratioLabel,
  textRoleLabel,
  textStyleLabel,
  textStyleOf,
} from '../../document'
import { useRelations } from '../../panel/relations'
import { DetailColorPicker } from '../details/DetailColorPicker'
import { type DetailPick, detailPickTitle } from '../details/details'
import { TextDetailsInspector } from '../details/TextDetailsInspector'
import { EffectColorSwatches } from '../effects/EffectColorSwatches'
import { type EffectPick, effectPickTitles } from '../effects/effectColors'
import { FontCatalogueList } from '../fonts/FontCatalogueList'
import { DeleteButton } from '../frame/DeleteButton'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { KitInspector } from '../frame/StyleInspectorPanel'
import { CharacterSection } from './CharacterSection'
import { ColorSection } from './ColorSection'
import { EffectsSection } from './EffectsSection'
import { HighlightScopeSection } from './HighlightScopeSection'
import { PaintPicker } from './PaintPicker'
import type { PaintPart } from './paints'

/**
 * The fields of an edit without op and role, because edit below fills those in for the inspected
 * role.
 */
type TextStyleFields = Omit<Extract<StyleEdit, { readonly op: 'textStyle' }>, 'op' | 'role'>

/** What the sections of a text role's inspector share. */
export interface TextSectionProps extends InspectorInputs {
  readonly textStyle: TextStyle
  readonly edit: (fields: TextStyleFields) => void
}

/** A choice that takes the place of the whole inspector until it is closed. */
type View =
  | { readonly kind: 'paint'; readonly part: PaintPart }
  | { readonly kind: 'effect'; readonly index: number; readonly role?: string; readonly pick: EffectPick }
  | { readonly kind: 'detail'; readonly pick: DetailPick }
  | { readonly kind: 'fonts' }

function viewTitle(view: View): string {
  if (view.kind === 'paint') return 'Color'
  if (view.kind === 'effect') return effectPickTitles[view.pick]
  return view.kind === 'detail' ? detailPickTitle(view.pick) : 'Typefaces'
}

export function TextStyleInspector({ id, ...given }: InspectorInputs & { readonly id: string }) {
  const { canvas, busy, error, fonts, onSelect, onEdit } = given
  const relations = useRelations()
  // Held here and not in EffectsSection, because that section is unmounted while a view is shown.
  // On return the same effect is still open.
  const [openEffect, setOpenEffect] = useState<number | null>(null)
  const [fontError, setFontError] = useState('')
  const { root, view, open, close } = useIkScrollKeeper<View>()
  const textStyle = textStyleOf(canvas, id)
  // Stands after the hooks, which must run in the same order on each render. Everything below can
  // rely on a style being there.
  if (!textStyle) return null

  // A font error belongs to the last choice from the catalogue, so it is cleared with the next
  // edit and doesn't linger beside a change it has nothing to do with.
  const sendAnew = (change: StyleEdit) => {
    setFontError('')
    onEdit(change)
  }
  const edit = (fields: TextStyleFields) => sendAnew({ op: 'textStyle', role: id, ...fields })
  const inputs: TextSectionProps = { ...given, textStyle, edit }
  const title = textStyleLabel(textStyle) + (relations ? ` ${ratioLabel(textStyle.ratio)}` : '')

  /** Gets the file from the catalogue where the style doesn't have it. */
  const chooseVariant = (weight: number, italic: boolean) => {
    const font = canvas.fonts.find(({ face }) => face === textStyle.font)
    // Only a font with a catalogue entry can be fetched, and only for a variant that it lacks.
    // Otherwise one field is edited, and the slant goes first: for an upright style at 400, (400,
    // true) sends italic true, while (700, false) sends weight 700.
    if (fonts && font?.catalogue && fontWeightChoices(canvas, textStyle).missing(weight, italic)) {
      setFontError('')
      const wanted = { family: font.family, ...font.catalogue, role: id, weight, italic }
      // Nothing awaits this promise, so its rejection is caught here and shown in the panel,
      // unless the error from the props is set, which takes precedence.
      fonts.choose(wanted).catch((failure) => setFontError(messageOf(failure)))
    } else if (italic !== isItalic(textStyle)) edit({ italic })
    else edit({ weight })
  }

  const viewContent = (shown: View) => {
    switch (shown.kind) {
      case 'paint':
        return <PaintPicker {...inputs} part={shown.part} onEditStyle={edit} />
      case 'effect':
        // The view brings index and pick along. It has a role only when EffectsSection opened it;
        // HighlightScopeSection leaves the role out.
        return <EffectColorSwatches {...inputs} {...shown} />
      case 'detail':
        // The onEdit after the spread replaces the plain one from inputs, so that edits made here
        // clear the font error too.
        return <DetailColorPicker {...inputs} onEdit={sendAnew} style={textStyle} pick={shown.pick} onClose={close} />
      case 'fonts':
        return (
          <FontCatalogueList
            kitId={given.kitId}
            fonts={canvas.fonts}
            value={textStyle.font}
            weight={textStyle.weight}
            italic={isItalic(textStyle)}
            busy={busy}
            search={fonts?.search}
            choose={fonts && ((font) => fonts.choose({ ...font, role: id }))}
            onPick={(face, variant) => edit({ font: face, ...variant })}
          />
        )
    }
  }

  return (
    <KitInspector label={`Text style: ${title}`} error={error ?? fontError} root={root}>
      {view ? (
        <IkSubpanel title={viewTitle(view)} onClose={close}>
          {viewContent(view)}
        </IkSubpanel>
      ) : (
        <>
          <IkHeader title={title} onClose={() => onSelect(null)} />
          <ColorSection {...inputs} onPick={(part) => open({ kind: 'paint', part })} />
          <CharacterSection {...inputs} onFont={() => open({ kind: 'fonts' })} onVariant={chooseVariant} />
          <EffectsSection
            {...inputs}
            open={openEffect}
            onOpen={setOpenEffect}
            onPick={(index, pick) => open({ kind: 'effect', index, role: id, pick })}
          />
          <HighlightScopeSection {...inputs} onPick={(index, pick) => open({ kind: 'effect', index, pick })} />
          <TextDetailsInspector
            {...inputs}
            onEdit={sendAnew}
            style={textStyle}
            onPick={(pick) => open({ kind: 'detail', pick })}
          />
          {(optionalRoles as readonly string[]).includes(id) && (
            <div className="style-inspector-foot">
              <DeleteButton
                className="style-remove"
                disabled={busy}
                onClick={() => {
                  // The selection is cleared along with the removal, so that it doesn't go on
                  // pointing at a role that is meant to be gone.
                  onEdit({ op: 'textStyleRemove', role: id })
                  onSelect(null)
                }}
              >
                Remove {textRoleLabel(id)}
              </DeleteButton>
            </div>
          )}
        </>
      )}
    </KitInspector>
  )
}
