import type { TrelvoEngine } from 'editor-kit'

const placeholder = 'zv.zelvan.ai.placeholder'
const quickAction = 'zv.zelvan.ai.metadata'

/**
 * Takes away what stood for something in the making when the scene was stored, or had failed by then. In scenes of earlier editors
 * blocks also say of changes that they were in.
 */
export function removeUnfinished({ block }: Pick<TrelvoEngine, 'block'>): void {
  for (const id of ['graphic', 'text', 'page'].flatMap((type) => block.findByType(type)))
    if (block.hasMetadata(id, placeholder)) block.destroy(id)
    else if (block.hasMetadata(id, quickAction)) block.removeMetadata(id, quickAction)
}
