/*
 * Works out which highlight applies to a text role and offers the ways to change that. The cases
 * are tried in order: the role's own highlight, then the style's where it covers the role, then
 * none. Each case yields a note and its controls, which are rendered in the same section. While
 * the role has no highlight of its own, the section's header also offers to set one.
 */
import type { StyleEdit } from 'renderer/bridge'
import { IkActionMenu, IkMenuButton, IkSection, IkTextButton } from 'renderer/inspector-kit'
import {
  effectKindTitle,
  generalHighlightCovers,
  generalHighlightOf,
  generalRoles,
  highlightKinds,
  ownHighlight,
} from '../../document'
import { highlightAddEdit } from '../../edits'
import { EffectEditor } from '../effects/EffectEditor'
import type { EffectPick } from '../effects/effectColors'
import type { TextSectionProps } from './TextStyleInspector'

interface HighlightScopeSectionProps extends TextSectionProps {
  readonly onPick: (index: number, pick: EffectPick) => void
}

const kindOptions = highlightKinds.map((id) => ({ id, label: effectKindTitle(id) }))

/** Which highlight sets words of the role apart: its own, the style's, or none. */
export function HighlightScopeSection({ onPick, ...inputs }: HighlightScopeSectionProps) {
  const { canvas, scheme, busy, textStyle, onEdit, onSelect } = inputs
  const role = textStyle.id
  const own = ownHighlight(canvas, textStyle)
  const general = generalHighlightOf(canvas)
  // For these roles the style's highlight applies without being asked for; other roles have to opt
  // in through a scope edit.
  const isGeneralRole = generalRoles.includes(role)
  const send = (edit: StyleEdit, text: string) => (
    <IkTextButton disabled={busy} onClick={() => onEdit(edit)}>
      {text}
    </IkTextButton>
  )
  // Opts the role in to the style's highlight, or out of it with false.
  const scope = (isGeneral: boolean): StyleEdit => ({ op: 'highlightScope', role, general: isGeneral })

  const content = () => {
    // Comes first because an own highlight takes precedence over the style's, even when both
    // exist.
    if (own) {
      // Removing serves two buttons. In a general role with a style's highlight it means falling
      // back to that one, so "No highlight" isn't offered there. In other roles removal leaves
      // none, and using the style's goes through the scope edit instead. If the style has no
      // highlight, "No highlight" is the one button.
      const remove: StyleEdit = { op: 'highlightRemove', index: own.index, role }
      const note = 'A word in this text style is set apart in its own highlight.'
      return [
        note,
        <>
          <EffectEditor {...inputs} index={own.index} onPick={(pick) => onPick(own.index, pick)} />
          {general && send(isGeneralRole ? remove : scope(true), "Use the style's highlight")}
          {!(general && isGeneralRole) && send(remove, 'No highlight')}
        </>,
      ]
    }
    // A role that is covered without being a general one has opted in, so just that kind can opt
    // out here.
    if (general && generalHighlightCovers(canvas, role)) {
      return [
        "Uses the style's highlight.",
        <>
          <IkMenuButton label="Open the style's highlight" onClick={() => onSelect({ kind: 'generalHighlight' })}>
            Highlight · {effectKindTitle(general.kind)}
          </IkMenuButton>
          {!isGeneralRole && send(scope(false), 'No highlight')}
        </>,
      ]
    }
    // Nothing covers this general role, so a highlight for the whole style can be set from here;
    // the null in place of a role marks it as the style's.
    if (isGeneralRole) {
      return [
        'No highlight.',
        <IkActionMenu
          key="set"
          label="Set the style's highlight"
          options={kindOptions}
          disabled={busy}
          onPick={(kind) => onEdit(highlightAddEdit(canvas, null, kind, scheme))}
        />,
      ]
    }
    // Without a general highlight there is nothing to opt in to, and the controls stay empty.
    return ['No highlight in this text style.', general && send(scope(true), "Use the style's highlight")]
  }
  const [note, controls] = content()
  return (
    <IkSection
      title="Highlight"
      action={
        !own && (
          <IkActionMenu
            label="Set own highlight"
            options={kindOptions}
            disabled={busy}
            onPick={(kind) => onEdit(highlightAddEdit(canvas, role, kind, scheme))}
          />
        )
      }
    >
      <p className="style-inspector-note">{note}</p>
      {controls}
    </IkSection>
  )
}
