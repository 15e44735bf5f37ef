import { tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Design = Pick<TrelvoEngine, 'block'>

const isPicture = ({ block }: Design, id: BlockId): boolean =>
  block.getType(id) === '//zv.zelvan.ozm/graphic' &&
  tryOrUndefined(
    () =>
      block.supportsFill(id) &&
      block.isFillEnabled(id) &&
      block.getType(block.getFill(id)) === '//zv.zelvan.ozm/fill/image',
  ) === true

/** The blocks of a page that show a picture, in document order. */
export const pagePictures = (design: Design, page: BlockId): readonly BlockId[] =>
  design.block.getChildren(page).flatMap((id) => (isPicture(design, id) ? [id] : pagePictures(design, id)))

/** The same for all blocks that show the same picture. */
export function imageFillKey({ block }: Design, id: BlockId): string | undefined {
  const fill = tryOrUndefined(() => block.getFill(id))
  if (fill === undefined) return undefined
  const text = (property: string) => tryOrUndefined(() => block.getString(fill, property))
  const uri = text('fill/image/imageFileURI')
  if (uri) return `uri:${uri}`
  const addresses = tryOrUndefined(() => block.getSourceSet(fill, 'fill/image/sourceSet'))?.map((entry) => entry.uri)
  const set = addresses?.filter(Boolean).sort().join('|')
  if (set) return `set:${set}`
  const reference = text('fill/image/externalReference')
  return reference ? `ref:${reference}` : undefined
}

/** What a picture is called, if it has been given a name. */
export const pictureName = ({ block }: Design, id: BlockId): string | undefined =>
  tryOrUndefined(() => block.getName(id))?.trim() ||
  tryOrUndefined(() => block.getMetadata(id, 'fallback-name'))?.trim() ||
  undefined
