import { getImageFillUri } from 'ai-plugins/core'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Where a provider finds the picture of a block. Models can't read drawings. */
export const pictureOf = (engine: TrelvoEngine, id: BlockId): Promise<string> =>
  getImageFillUri(id, engine, { throwErrorIfSvg: true })
