/*
 * Condenses the fill and text colours of the first selected block into a string that can be part
 * of a query key.
 */
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'

/** Changes with the colours of the selection, which stand first among those of the design. */
export function useSelectionColorKey(isWanted: boolean): string | undefined {
  return useEngineSelector(useEditorEngine(), ({ block }) => {
    if (!isWanted) return undefined
    const [selected] = block.findAllSelected()
    if (selected === undefined) return undefined
    const texts = isWrittenBlock({ block }, selected) ? block.getTextColors(selected) : undefined
    // Each check guards the next read: a fill is fetched only where it is supported and enabled,
    // its colour only from a valid colour fill.
    const fill = block.supportsFill(selected) && block.isFillEnabled(selected) ? block.getFill(selected) : undefined
    const isColor = fill !== undefined && block.isValid(fill) && block.getType(fill) === '//zv.zelvan.ozm/fill/color'
    const color = isColor ? block.getColor(fill, 'fill/color/value') : undefined
    if (!texts && !color) return undefined
    // The fill stands before the comma and the texts after it, so the two can't be mistaken for
    // each other.
    return [color, texts].map((value) => (value ? JSON.stringify(value) : '')).join()
  })
}
