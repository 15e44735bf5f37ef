/*
 * Ties the name of each align or distribute button to its texts, its icon and the engine call that
 * it makes. The table holds no engine and no selection: whoever runs an entry passes both to its
 * `align`. Apart from the table, a walk up the block tree tells whether a block is held in place
 * by its own lock or by that of a group around it.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import type { TranslationKey } from 'editor-kit/ui/translations'

type Align = (api: TrelvoEngine['block'], blocks: BlockId[]) => void

interface Alignment {
  /** Also the name of the undo step. */
  readonly label: `action.${string}` & TranslationKey
  /**
   * Left out by the two distribute entries, so a reader of the table has to cope without it.
   */
  readonly description?: TranslationKey
  readonly icon: string
  readonly align: Align
}

/** The ways to align and distribute blocks, by the names of their buttons. */
export const alignments = {
  'align.left': {
    label: 'action.align.left',
    description: 'action.align.left.description',
    icon: '@zelvan/ObjectAlignLeft',
    align: (api, blocks) => api.alignHorizontally(blocks, 'Left'),
  },
  'align.horizontalCenter': {
    label: 'action.align.horizontalCenter',
    description: 'action.align.horizontalCenter.description',
    icon: '@zelvan/ObjectAlignHorizontalCenter',
    align: (api, blocks) => api.alignHorizontally(blocks, 'Center'),
  },
  'align.right': {
    label: 'action.align.right',
    description: 'action.align.right.description',
    icon: '@zelvan/ObjectAlignRight',
    align: (api, blocks) => api.alignHorizontally(blocks, 'Right'),
  },
  'align.top': {
    label: 'action.align.top',
    description: 'action.align.top.description',
    icon: '@zelvan/ObjectAlignTop',
    align: (api, blocks) => api.alignVertically(blocks, 'Top'),
  },
  'align.verticalCenter': {
    label: 'action.align.verticalCenter',
    description: 'action.align.verticalCenter.description',
    icon: '@zelvan/ObjectAlignVerticalCenter',
    align: (api, blocks) => api.alignVertically(blocks, 'Center'),
  },
  'align.bottom': {
    label: 'action.align.bottom',
    description: 'action.align.bottom.description',
    icon: '@zelvan/ObjectAlignBottom',
    align: (api, blocks) => api.alignVertically(blocks, 'Bottom'),
  },
  'distribute.vertically': {
    label: 'action.distribute.vertically',
    icon: '@zelvan/ObjectAlignDistributedVertical',
    align: (api, blocks) => api.distributeVertically(blocks),
  },
  'distribute.horizontally': {
    label: 'action.distribute.horizontally',
    icon: '@zelvan/ObjectAlignDistributedHorizontal',
    align: (api, blocks) => api.distributeHorizontally(blocks),
  },
} as const satisfies Record<string, Alignment>

/**
 * Follows the table's keys: `as const satisfies` checks each entry against `Alignment` yet keeps
 * the literal names, so a new entry widens this union by itself.
 */
export type AlignmentName = keyof typeof alignments

/** Whether a block, or a group that holds it, is kept from being moved. */
export function isTransformLockedInPage(engine: Pick<TrelvoEngine, 'block'>, block: BlockId): boolean {
  const { block: api } = engine
  // Starts at the block itself and climbs until there is no parent. Validity is tested before the
  // engine is asked anything else about a block.
  for (let each: BlockId | null = block; each !== null && api.isValid(each); each = api.getParent(each)) {
    // Has to come before the lock test: a locked page doesn't count as locking what lies on it.
    // For a block in a locked group the walk returns true at the group, before it gets to the
    // page.
    if (isPageBlock(engine, each)) return false
    if (api.isTransformLocked(each)) return true
  }
  // Reached when the chain ends without a page or a lock, or at once for a block that is no longer
  // valid.
  return false
}
