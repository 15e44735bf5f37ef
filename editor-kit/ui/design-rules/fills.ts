import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = Pick<TrelvoEngine, 'block'>

/** What fills a block, where it can be filled and its fill is still there. */
export function fillOf({ block }: Blocks, id: BlockId): BlockId | undefined {
  const fill = block.supportsFill(id) ? block.getFill(id) : undefined
  return fill !== undefined && block.isValid(fill) ? fill : undefined
}

export function fillTypeOf(engine: Blocks, id: BlockId): string | undefined {
  const fill = fillOf(engine, id)
  return fill === undefined ? undefined : engine.block.getType(fill)
}

const media: Readonly<Record<string, { readonly address: string; readonly sources: string }>> = {
  '//zv.zelvan.ozm/fill/image': { address: 'fill/image/imageFileURI', sources: 'fill/image/sourceSet' },
  '//zv.zelvan.ozm/fill/video': { address: 'fill/video/fileURI', sources: 'fill/video/sourceSet' },
}

/** The file of the picture or video that fills a block. While there is none, all that may be seen is a preview. */
export function mediumFileIn(engine: Blocks, id: BlockId): string | undefined {
  const { block } = engine
  const fill = fillOf(engine, id)
  const medium = fill !== undefined && media[block.getType(fill)]
  if (!medium) return undefined
  return block.getSourceSet(fill, medium.sources)[0]?.uri || block.getString(fill, medium.address)
}

/** Whether a block shows a picture or a video. */
export const hasMediaFill = (engine: Blocks, id: BlockId): boolean =>
  /\/fill\/(image|video)$/.test(fillTypeOf(engine, id) ?? '')
