/*
 * Makes the typography rows of the sheet: a role's sample text, its list where that stands apart,
 * or a shimmer or message while the role can't be drawn. The role's style is looked up in the
 * drawn document and given the colour of the scheme before it reaches the sample. `SheetRow`
 * handles selection and the label beside it.
 */
import { createElement } from 'react'
import type { TextStyle } from 'renderer/bridge'
import {
  bodySize,
  defaultRatio,
  effectiveHighlight,
  effectKindLabels,
  effectsOf,
  fontDescription,
  ratioLabel,
  roleColorForScheme,
  shortNumber,
  textStyleCss,
  textStyleLabel,
  textStyleOf,
} from '../../document'
import { Placeholder } from '../sheet/Placeholder'
import { type Drawing, useSheet } from '../sheet/SheetContext'
import { SheetRow } from '../sheet/SheetRow'
import { ListSample } from './ListSample'
import { RoleText } from './RoleText'

/**
 * Roles not named here are drawn as a paragraph.
 */
const elements: Readonly<Record<string, string>> = { display: 'h2', heading: 'h3', quote: 'blockquote' }

interface TextRowProps {
  readonly role: string
  readonly drawing: Drawing
}

export function RoleRow({ role, drawing, listElsewhere }: TextRowProps & { readonly listElsewhere?: boolean }) {
  const { styleId } = useSheet()
  const { document, scheme } = drawing
  const textStyle = textStyleOf(document, role)
  // A style without fonts counts as pending, even if the role itself is there already.
  if (!textStyle || !document.fonts.length) return <PendingRow role={role} />
  // Only the sample takes the scheme's colour; label, factor and notes come from the style as
  // stored.
  const shown = roleColorForScheme(textStyle, scheme)
  return (
    <SheetRow
      id={`text-${role}`}
      part="typography"
      target={{ kind: 'text', id: role }}
      label={textStyleLabel(textStyle)}
      factor={ratioLabel(textStyle.ratio)}
      size={role === 'body' && textStyle.size ? `${shortNumber(bodySize(document))} px` : undefined}
      detail={fontDescription(textStyle, true)}
      notes={notesOf(drawing, textStyle)}
    >
      {createElement(
        elements[role] ?? 'p',
        { style: textStyleCss(shown, styleId) },
        <RoleText drawing={drawing} textStyle={shown} listElsewhere={listElsewhere} />,
      )}
    </SheetRow>
  )
}

/**
 * Two effects give one note, "Effects · " and both labels with a comma between, and a highlight
 * adds a second note. With neither, the list is empty.
 */
function notesOf({ document }: Drawing, textStyle: TextStyle): readonly string[] {
  const effects = effectsOf(textStyle).map(({ kind }) => effectKindLabels[kind])
  const highlight = effectiveHighlight(document, textStyle)
  return [
    ...(effects.length ? [`${effects.length > 1 ? 'Effects' : 'Effect'} · ${effects.join(', ')}`] : []),
    ...(highlight ? [`Highlight · ${effectKindLabels[highlight.kind]}`] : []),
  ]
}

/**
 * Other roles give undefined, which lets the placeholder fall back to 1 line.
 */
const pendingLines: Readonly<Record<string, number>> = { body: 4, quote: 2 }

export function PendingRow({ role }: { readonly role: string }) {
  return (
    <div className="sc-row is-pending" data-part="typography">
      <Placeholder part="typography" ratio={defaultRatio(role)} lines={pendingLines[role]} />
    </div>
  )
}

/** A role's list where a pairing shows it apart from the role's text. */
export function ListRow({ role, drawing }: TextRowProps) {
  const { styleId } = useSheet()
  const { document, scheme } = drawing
  const textStyle = textStyleOf(document, role)
  const list = textStyle?.details?.list
  // No placeholder here: a role without a list simply has no such row.
  if (!list) return null
  // The target is the role itself, as in its text row, so selecting either marks both.
  return (
    <SheetRow
      id={`list-${role}`}
      part="typography"
      target={{ kind: 'text', id: role }}
      label={`${textStyleLabel(textStyle)} list`}
    >
      <div style={textStyleCss(roleColorForScheme(textStyle, scheme), styleId)}>
        <ListSample list={list} scheme={scheme} />
      </div>
    </SheetRow>
  )
}
