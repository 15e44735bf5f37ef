/*
 * Turns edits of effects and highlights into changed style documents. Effects of one text style go
 * through withEffects by role, while shared highlights sit in one list on the document and are
 * pointed at by index, from a text style's highlight or from generalHighlight. The handlers keep
 * these pointers and the list in step, and withoutUnusedHighlight drops an entry once neither kind
 * of pointer names it.
 */
import type { StyleDocument, TextStyle } from 'renderer/bridge'
import { generalHighlightOf } from 'renderer/style/document'
import { applyStyleEdit } from 'renderer/style/edits'
import { Refusal } from '../../Refusal'
import { found, refuse } from '../refusals'
import { changedEffects, newEffect, withEffects, withHighlight } from './effects'
import type { HostEditTable } from './HostEditTable'

/** Effects of single text styles, and the highlights that they share. */
export const highlightEdits: HostEditTable<
  'effect' | 'effectAdd' | 'effectRemove' | 'highlight' | 'highlightAdd' | 'highlightRemove' | 'highlightScope'
> = {
  effect: (document, { op: _, role, index, ...fields }) =>
    withEffects(document, role, (effects) => changedEffects(document, effects, index, fields)),
  effectAdd: (document, { op: _, role, ...fields }) =>
    withEffects(document, role, (effects) => [...effects, newEffect(document, effects, [role], fields)]),
  effectRemove: (document, { role, index }) =>
    withEffects(document, role, (effects) => {
      const gone = found(effects, (effect) => effect.index === index, 'effect')
      // Compares by identity, so just the effect that was found goes, even if another one carried
      // the same index.
      return effects.filter((effect) => effect !== gone)
    }),
  highlight: (document, { op: _, index, ...fields }) => ({
    ...document,
    highlights: changedEffects(document, document.highlights, index, fields),
  }),
  highlightAdd: (document, { op: _, role, ...fields }) => {
    if (role !== undefined) found(document.textStyles, ({ id }) => id === role, 'text style')
    // Without a role the new highlight becomes the general one; the former general highlight loses
    // that pointer but stays in the list.
    const added = newEffect(document, document.highlights, role === undefined ? [] : [role], fields)
    return {
      ...document,
      highlights: [...document.highlights, added],
      ...(role === undefined
        ? { generalHighlight: added.index }
        : { textStyles: withHighlight(document.textStyles, role, added.index) }),
    }
  },
  highlightRemove: (document, { index, role }) => {
    found(document.highlights, (highlight) => highlight.index === index, 'highlight')
    // With a role, just that style lets go, and the highlight stays while something else points at
    // it. If styles A and B share highlight 2, removing it for A keeps it for B; removing it
    // without a role sets both to null and drops the entry.
    const isOf = (style: TextStyle) => style.highlight === index && (role === undefined || style.id === role)
    const textStyles = document.textStyles.map((style) => (isOf(style) ? { ...style, highlight: null } : style))
    if (role !== undefined) return withoutUnusedHighlight({ ...document, textStyles }, index)
    return {
      ...document,
      textStyles,
      highlights: document.highlights.filter((highlight) => highlight.index !== index),
      generalHighlight: document.generalHighlight === index ? null : document.generalHighlight,
    }
  },
  highlightScope: (document, edit) => {
    if (!generalHighlightOf(document)) throw new Refusal('This style has no highlight of its own.')
    const { highlight: own } = found(document.textStyles, ({ id }) => id === edit.role, 'text style')
    // The style must let go of its own highlight before the check for use, or it would still count
    // as a user itself.
    const cleared = { ...document, textStyles: withHighlight(document.textStyles, edit.role, null) }
    return applyStyleEdit(own === null ? cleared : withoutUnusedHighlight(cleared, own), edit) ?? refuse()
  },
}

/** A highlight goes with the last text style whose own it was. */
export function withoutUnusedHighlight(document: StyleDocument, index: number): StyleDocument {
  // The general highlight counts as used even when no text style points at it.
  const isUsed = document.generalHighlight === index || document.textStyles.some(({ highlight }) => highlight === index)
  return isUsed ? document : { ...document, highlights: document.highlights.filter((each) => each.index !== index) }
}
