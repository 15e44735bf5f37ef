import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock, mediumFileIn } from 'editor-kit/ui/design-rules'

const place = 'zv.zelvan.ai.placeholder'
const quickAction = 'zv.zelvan.ai.metadata'

/**
 * Takes away the places of what was still being made when these blocks were stored, or had failed by then, and the marks of those that
 * have a picture. In scenes of earlier editors blocks also say of changes that they were in.
 */
export function removeUnfinished(engine: Pick<TrelvoEngine, 'block'>, stored = allOf(engine)): void {
  const { block } = engine
  for (const id of stored)
    if (block.hasMetadata(id, place) && mediumFileIn(engine, id) === '' && !isPageBlock(engine, id)) block.destroy(id)
    else for (const key of [place, quickAction]) if (block.hasMetadata(id, key)) block.removeMetadata(id, key)
}

const allOf = ({ block }: Pick<TrelvoEngine, 'block'>): readonly BlockId[] =>
  ['graphic', 'text', 'page'].flatMap((type) => block.findByType(type))
