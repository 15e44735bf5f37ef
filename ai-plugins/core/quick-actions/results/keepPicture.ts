/*
 * Reads the picture, fill mode and crop of a block once, when called, and returns functions that
 * write to the same block later. They rely on those first values, so it has to be called before
 * the picture changes.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

interface Picture {
  readonly uri: string
  readonly width: number
  readonly height: number
}

const sourceSet = 'fill/image/sourceSet'
const fileUri = 'fill/image/imageFileURI'
const previewUri = 'fill/image/previewFileURI'

/** Remembers the picture of a block with its crop, and puts others in its place. */
export function keepPicture({ block }: TrelvoEngine, id: BlockId) {
  const fill = block.getFill(id)
  const sources = block.getSourceSet(fill, sourceSet)
  const uris = [fileUri, previewUri].map((property) => [property, block.getString(fill, property)] as const)
  // The first source wins over the file URI; `||` also passes over an empty one.
  const uri = sources[0]?.uri || block.getString(fill, fileUri)
  if (!uri) throw new Error('No image URI found')
  const fillMode = block.getContentFillMode(id)
  const [scaleX, scaleY] = [block.getCropScaleX(id), block.getCropScaleY(id)]
  const [x, y] = [block.getCropTranslationX(id), block.getCropTranslationY(id)]
  const rotation = block.getCropRotation(id)

  const restoreCrop = () => {
    block.setCropScaleX(id, scaleX)
    block.setCropScaleY(id, scaleY)
    block.setCropTranslationX(id, x)
    block.setCropTranslationY(id, y)
    block.setCropRotation(id, rotation)
    block.setContentFillMode(id, fillMode)
  }
  return {
    fill,
    uri,
    restoreCrop,
    /** The new one comes in the form in which the old one was there. */
    replace(picture: Picture) {
      block.setString(fill, fileUri, sources.length > 0 ? '' : picture.uri)
      if (sources.length > 0) block.setSourceSet(fill, sourceSet, [picture])
      // A preview left here would still be that of the old picture.
      block.setString(fill, previewUri, '')
    },
    restore() {
      // Without sources at the start, `replace` has not touched the source set, so there is none
      // to put back.
      if (sources.length > 0) block.setSourceSet(fill, sourceSet, sources)
      for (const [property, value] of uris) block.setString(fill, property, value)
      restoreCrop()
    },
  }
}
