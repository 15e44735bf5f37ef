import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

const videoFillType = '//zv.zelvan.ozm/fill/video'

export function findVideoFill({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId): BlockId | undefined {
  const fill = block.supportsFill(id) ? block.getFill(id) : undefined
  return fill !== undefined && block.isValid(fill) && block.getType(fill) === videoFillType ? fill : undefined
}

/** What plays in a clip: the video that fills it, or else the block itself. */
export const mediumOf = (engine: Pick<TrelvoEngine, 'block'>, id: BlockId): BlockId => findVideoFill(engine, id) ?? id

/** Media are the content of a clip, so they change with what fills it. */
export const mayChangeMedium = (api: TrelvoEngine['block'], clip: BlockId): boolean =>
  api.isAllowedByScope(clip, 'fill/change')
