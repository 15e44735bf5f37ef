import { type BlockAPI, tryOrUndefined } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'

type Blocks = Pick<BlockAPI, 'getFill' | 'getString' | 'getSourceSet'>

/** Wide enough for the tile on a dense screen. */
const enoughPixels = 240

/** The address of a picture that shows the block: the smallest that is sharp enough and that a page can load. */
export function dragPreviewSource(blocks: Blocks, block: BlockId): string | undefined {
  const fill = tryOrUndefined(() => blocks.getFill(block))
  if (fill === undefined) return undefined
  const candidates = [
    () => blocks.getString(fill, 'fill/image/previewFileURI'),
    () => {
      const byWidth = [...blocks.getSourceSet(fill, 'fill/image/sourceSet')].sort((a, b) => a.width - b.width)
      return (byWidth.find(({ width }) => width >= enoughPixels) ?? byWidth.at(-1))?.uri
    },
    () => blocks.getString(fill, 'fill/image/imageFileURI'),
  ]
  return candidates.map(tryOrUndefined).find((uri) => uri && isLoadable(uri))
}

export const isBufferUri = (uri: string): boolean => /^buffer:/i.test(uri)
export const isInlineUri = (uri: string): boolean => /^(blob|data):/i.test(uri)
const hasScheme = (uri: string) => /^[a-z][a-z\d+.-]*:/i.test(uri)
const isLoadable = (uri: string) => !hasScheme(uri) || /^(https?|blob|data|buffer):/i.test(uri)
