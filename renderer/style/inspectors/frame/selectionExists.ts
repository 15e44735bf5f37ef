/*
 * Looks a selection up in the style document, kind by kind, so that one whose target is gone can
 * be told from one that still holds. As a type guard, a true answer also rules out null.
 */
import type { StyleDocument } from 'renderer/bridge'
import { generalHighlightOf, pairingsOf, type StyleSelection, textStyleOf } from '../../document'

/** Whether a selection still names something of the style. */
export function selectionExists(style: StyleDocument, selection: StyleSelection | null): selection is StyleSelection {
  if (!selection) return false
  // Compares each entry's own index, not its place in the list: among entries 0 and 2, index 1
  // isn't found. A missing list has nothing.
  const hasIndex = (list: readonly { readonly index: number }[] | undefined, index: number) =>
    !!list?.some((entry) => entry.index === index)
  switch (selection.kind) {
    // Nothing is looked up for these two; they count as there in every style.
    case 'logo':
    case 'cta':
      return true
    case 'swatch':
      return style.swatches.some(({ id }) => id === selection.id)
    case 'text':
      return !!textStyleOf(style, selection.id)
    case 'graphic':
      return hasIndex(style.graphics, selection.index)
    case 'image':
      return hasIndex(style.imagery?.images, selection.index)
    case 'highlight':
      return hasIndex(style.highlights, selection.index)
    case 'generalHighlight':
      return !!generalHighlightOf(style)
    case 'pairing':
      return pairingsOf(style).some(({ id }) => id === selection.id)
    default:
      return false
  }
}
