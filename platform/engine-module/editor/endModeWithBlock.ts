import type { BlockId } from 'editor-kit/module'
import type { Engine } from '../Engine'

/** Cropping and path editing are about the selected block: deselecting it ends them. Texts look after themselves. */
export function endModeWithBlock({ blocks, modes }: Pick<Engine, 'blocks' | 'modes'>): void {
  blocks.observe({
    changed: (block, field, before) => {
      if (block !== blocks.document || field !== 'selection') return
      if (modes.canvas !== 'Crop' && modes.canvas !== 'Vector') return
      const edited = before as readonly BlockId[]
      const { selection } = block.values
      if (edited.length > 0 && !edited.some((id) => selection.includes(id))) modes.set('Transform')
    },
  })
}
