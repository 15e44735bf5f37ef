/*
 * Works out which library entries to offer as a replacement for the selection. The selected blocks
 * are first reduced to plain descriptions, from which a default entry is derived by intent, block
 * type and fill; a chooser in the store, if there is one, then gets that default and decides.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillTypeOf } from 'editor-kit/ui/design-rules'
import type { LibraryEntryReference, UserInterfaceStore } from 'editor-kit/ui/stores'

export const assetLibraryPanelId = '//zv.zelvan.panel/assetLibrary'
export const replacePanelId = '//zv.zelvan.panel/assetLibrary.replace'

/** What of a block an asset takes the place of. */
export type ReplaceIntent = 'fill' | 'shape' | 'textStyle' | 'captionStyle'

export interface ReplaceableBlock {
  readonly id: BlockId
  readonly blockType: string
  readonly fillType?: string
  readonly supportsShape: boolean
}

export function selectedBlocksForReplace({ block }: Pick<TrelvoEngine, 'block'>): readonly ReplaceableBlock[] {
  return block
    .findAllSelected()
    .filter((id) => block.isValid(id))
    .map((id) => {
      const fillType = fillTypeOf({ block }, id)
      return {
        id,
        blockType: block.getType(id),
        ...(fillType !== undefined && { fillType }),
        supportsShape: block.supportsShape(id),
      }
    })
}

const mediaEntries: Readonly<Record<string, string>> = {
  '//zv.zelvan.ozm/fill/image': 'zv.zelvan.image',
  '//zv.zelvan.ozm/fill/video': 'zv.zelvan.video',
}

function defaultEntry(block: ReplaceableBlock, intent: ReplaceIntent): LibraryEntryReference | undefined {
  const { blockType, fillType = '', supportsShape } = block
  if (intent === 'shape' && supportsShape) return 'zv.zelvan.shape.replace'
  if (intent === 'textStyle' && blockType === '//zv.zelvan.ozm/text')
    return { entry: 'zv.zelvan.text', excludeSourceIds: ['zv.zelvan.text.components'] }
  if (intent === 'captionStyle' && blockType === '//zv.zelvan.ozm/caption') return 'zv.zelvan.library.captionPresets'
  // An intent that doesn't suit the block ends up here as well: 'shape' on a block with an image
  // fill but no shape support gives the image entry. The fill goes before the block type, and
  // other fills give nothing unless the block is audio.
  return mediaEntries[fillType] ?? (blockType === '//zv.zelvan.ozm/audio' ? 'zv.zelvan.audio' : undefined)
}

/** The library's entries with assets that can take the place of what is selected; the host has the last word. */
export function replaceEntriesForSelection(
  { replaceAssetLibraryEntries: choose }: Pick<UserInterfaceStore, 'replaceAssetLibraryEntries'>,
  {
    selectedBlocks,
    replaceIntent = 'fill',
  }: { readonly selectedBlocks: readonly ReplaceableBlock[]; readonly replaceIntent?: ReplaceIntent },
): readonly LibraryEntryReference[] {
  const [only, ...others] = selectedBlocks
  // With two or more blocks selected there is no default, even if they are alike.
  const entry = only && others.length === 0 ? defaultEntry(only, replaceIntent) : undefined
  const defaultEntryIds = entry === undefined ? [] : [entry]
  // The chooser is asked even when there is no default. If it returns null or undefined, nothing
  // is offered; the default doesn't come back.
  return choose ? (choose({ selectedBlocks, defaultEntryIds, replaceIntent }) ?? []) : defaultEntryIds
}
