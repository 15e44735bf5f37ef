/*
 * Picks the icon that stands for a block in the list. Three tables are asked in turn, by type, by
 * kind and by fill, and the first hit wins; the shape decides what is left.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillTypeOf } from 'editor-kit/ui/design-rules'

const iconsByType: Readonly<Record<string, string>> = {
  '//zv.zelvan.ozm/page': '@zelvan/File',
  '//zv.zelvan.ozm/group': '@zelvan/Group',
  '//zv.zelvan.ozm/text': '@zelvan/Text',
  '//zv.zelvan.ozm/caption': '@zelvan/Caption',
  '//zv.zelvan.ozm/audio': '@zelvan/Audio',
  '//zv.zelvan.ozm/track': '@zelvan/Timeline',
  '//zv.zelvan.ozm/captionTrack': '@zelvan/Timeline',
}
const iconsByKind: Readonly<Record<string, string>> = {
  sticker: '@zelvan/Sticker',
  animatedSticker: '@zelvan/Sticker',
}
const iconsByFill: Readonly<Record<string, string>> = {
  '//zv.zelvan.ozm/fill/video': '@zelvan/Video',
  '//zv.zelvan.ozm/fill/image': '@zelvan/Image',
}

export function blockTypeIcon(engine: Pick<TrelvoEngine, 'block'>, id: BlockId): string {
  const { block } = engine
  // A row can outlast its block, so an id that is gone gets an icon instead of reaching the calls
  // below.
  if (!block.isValid(id)) return '@zelvan/None'
  // A function, so the shape is looked up just for blocks that no table knows. supportsShape has
  // to come before getShape.
  const hasShape = () => block.supportsShape(id) && block.isValid(block.getShape(id))
  return (
    iconsByType[block.getType(id)] ??
    iconsByKind[block.getKind(id)] ??
    iconsByFill[fillTypeOf(engine, id) ?? ''] ??
    (hasShape() ? '@zelvan/Shapes' : '@zelvan/ColorFill')
  )
}
