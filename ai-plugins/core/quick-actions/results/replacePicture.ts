import { cropOf } from 'editor-kit/api'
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

export function pictureUri({ block }: TrelvoEngine, id: BlockId): string {
  const fill = block.getFill(id)
  const uri = block.getSourceSet(fill, sourceSet)[0]?.uri || block.getString(fill, fileUri)
  if (!uri) throw new Error('No image URI found')
  return uri
}

/**
 * Gives a block another picture, in the form in which the old one was there. Gives what lays it into the frame once it has
 * loaded: as the old one lay there, if they have the same proportions.
 */
export function replacePicture(
  { block }: TrelvoEngine,
  id: BlockId,
  picture: Picture,
  hasOtherAspect: boolean,
): () => void {
  const fill = block.getFill(id)
  const hasSources = block.getSourceSet(fill, sourceSet).length > 0
  const layInAsBefore = cropOf(block, id)

  // What stands in for a block has its own of both from then on, whatever comes into the block itself.
  block.setString(fill, fileUri, picture.uri)
  block.setSourceSet(fill, sourceSet, [picture])
  if (hasSources) block.setString(fill, fileUri, '')
  else block.setSourceSet(fill, sourceSet, [])
  block.setString(fill, previewUri, '')
  return () => {
    if (hasOtherAspect) block.setContentFillMode(id, 'Cover')
    else layInAsBefore()
  }
}
