/*
 * Builds the items shown at a prompt from two sources: the addresses already attached, and the
 * image fills of the selected blocks. It holds no state; a click calls `attach` or `detach`, and
 * the list is built again at the next drawing.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { PromptAttachmentItem } from 'editor-kit/ui/frame'

interface Attaching {
  readonly maxCount: number
  readonly attach: (uri: string) => void
  readonly detach: (uri: string) => void
}

/** The attached pictures, and those of the selected blocks as long as there is room. */
export function referenceImageAttachments(
  engine: TrelvoEngine,
  attached: readonly string[],
  { maxCount, attach, detach }: Attaching,
): readonly PromptAttachmentItem[] {
  // One list of addresses for each selected block that has a usable image fill.
  const selected = engine.block
    .findAllSelected()
    .map((block) => imageFillUris(engine, block))
    .filter((uris) => uris.length > 0)
  // A block counts as attached if any of its sizes is: with sizes `s` and `l` and `l` attached,
  // `s` isn't suggested. Otherwise its first address stands for the block.
  const others = selected
    .filter((uris) => !uris.some((uri) => attached.includes(uri)))
    .flatMap(([first]) => first ?? [])
  // Never below zero, since a negative end would make `slice` count from the back and still offer
  // something. Blocks that show the same picture take up one place, as duplicates go before the
  // cut.
  const room = Math.max(0, maxCount - attached.length)
  return [
    ...attached.map((uri) => ({
      id: uri,
      thumbnailUri: uri,
      label: 'zv.zelvan.ai.prompt.referenceImage',
      isHighlighted: selected.flat().includes(uri),
      removeLabel: 'zv.zelvan.ai.prompt.removeImage',
      onRemove: () => detach(uri),
    })),
    ...[...new Set(others)].slice(0, room).map((uri) => ({
      id: uri,
      thumbnailUri: uri,
      label: 'zv.zelvan.ai.prompt.attachSelectedImage',
      isSuggested: true,
      onClick: () => attach(uri),
    })),
  ]
}

/** Where the picture of a block lies, in all its sizes. Files that only the engine has are left out. */
function imageFillUris({ block }: TrelvoEngine, id: BlockId): readonly string[] {
  if (!block.isValid(id) || !block.supportsFill(id)) return []
  const fill = block.getFill(id)
  if (!block.isValid(fill) || block.getType(fill) !== '//zv.zelvan.ozm/fill/image') return []
  // The source set comes first, so a suggestion takes its first entry and falls back to the single
  // file address only if the set gives none.
  const sources = block.getSourceSet(fill, 'fill/image/sourceSet').map(({ uri }) => uri)
  return [...sources, block.getString(fill, 'fill/image/imageFileURI')].filter(
    (uri) => uri && !uri.startsWith('buffer:'),
  )
}
