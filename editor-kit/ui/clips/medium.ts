import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillOf } from 'editor-kit/ui/design-rules'

export function findVideoFill(engine: Pick<TrelvoEngine, 'block'>, id: BlockId): BlockId | undefined {
  const fill = fillOf(engine, id)
  return fill !== undefined && engine.block.getType(fill) === '//zv.zelvan.ozm/fill/video' ? fill : undefined
}

/** What plays in a clip: the video that fills it, or else the block itself. */
export const mediumOf = (engine: Pick<TrelvoEngine, 'block'>, id: BlockId): BlockId => findVideoFill(engine, id) ?? id

/** Media are the content of a clip, so they change with what fills it. */
export const mayChangeMedium = (api: TrelvoEngine['block'], clip: BlockId): boolean =>
  api.isAllowedByScope(clip, 'fill/change')
