/*
 * Answers a double click by what was hit. If the hit stands for a group, only the selection
 * changes, one level down or straight to the block. If it is the block itself, its type, fill and
 * shape decide on an editing mode, and without one nothing happens.
 */
import { select } from '../../blocks'
import { isPage } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { CanvasMode } from '../../editor'
import type { Hands } from '../Hands'
import type { Pointer } from '../ModeInput'
import { groupsAround, type Met } from '../targets'

/** What a double click does: it leads into a group, then to what the block holds. */
export function openBlock(engine: Engine, hands: Hands, { target, block }: Met, pointer: Pointer): void {
  const { blocks, modes, settings } = engine
  if (target !== block) {
    const inner = groupsAround(engine, block)
    // Groups are listed from the inside out: with [A, B, C] and target C this is B. For A the
    // index is -1, which finds nothing and gives the block.
    const below = inner[inner.indexOf(target) - 1] ?? block
    select(blocks, [settings.get('doubleClickSelectionMode') === 'Hierarchical' ? below : block])
    return
  }
  const mode = modeFor(engine, block)
  if (!mode) return
  select(blocks, [block])
  modes.set(mode)
  hands.modes.get(mode)?.enter?.(pointer)
}

function modeFor({ blocks, permissions, settings }: Engine, block: Block): CanvasMode | undefined {
  const { type, values } = block
  if (type.name === 'text' || type.name === 'caption')
    return permissions.allows(block, 'text/edit') ? 'Text' : undefined
  const fill = blocks.get(values.fill)?.type.name
  // An image or video fill settles the matter: if cropping is denied, a vector path with such a
  // fill doesn't fall through to Vector.
  if (fill === 'fill/image' || fill === 'fill/video') {
    const isOpen = isPage(block) ? settings.get('page/allowCropInteraction') : true
    return isOpen && settings.get('doubleClickToCropEnabled') && permissions.allows(block, 'layer/crop')
      ? 'Crop'
      : undefined
  }
  const isPath = blocks.get(values.shape)?.type.name === 'shape/vector_path'
  return isPath && permissions.allows(block, 'shape/change') ? 'Vector' : undefined
}
