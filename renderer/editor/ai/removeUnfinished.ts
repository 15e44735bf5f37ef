import type { TrelvoEngine } from 'editor-kit'

/** Takes away what stood for something in the making when the scene was stored, or had failed by then: nobody will fill it. */
export function removeUnfinished({ block }: Pick<TrelvoEngine, 'block'>): void {
  for (const id of block.findByType('graphic')) if (block.hasMetadata(id, 'zv.zelvan.ai.placeholder')) block.destroy(id)
}
