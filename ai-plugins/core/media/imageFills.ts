/*
 * Answers questions about blocks filled with a picture: whether a block has such a fill, whether
 * the selection is exactly one such block, and from where its picture can be loaded. The selection
 * rule builds on the fill check, and all of it reads the engine without changing the design.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EnableRule } from '../contract'
import { createObjectAddress } from './objectAddress'

const imageFill = '//zv.zelvan.ozm/fill/image'
const picturedTypes: readonly string[] = ['//zv.zelvan.ozm/graphic', '//zv.zelvan.ozm/page']

/**
 * The order matters: the fill is fetched only from a block that supports one and has one.
 */
export const hasImageFill = ({ block }: TrelvoEngine, id: BlockId): boolean =>
  block.supportsFill(id) && block.hasFill(id) && block.getType(block.getFill(id)) === imageFill

/** For quick actions on one picture. */
export const enableForSingleImageBlock =
  (): EnableRule =>
  ({ engine }) => {
    const { block } = engine
    // With nothing selected `selected` is undefined; with two blocks `others` holds one. Either
    // way the rule says no.
    const [selected, ...others] = block.findAllSelected()
    return (
      selected !== undefined &&
      others.length === 0 &&
      hasImageFill(engine, selected) &&
      block.getKind(selected) !== 'sticker' &&
      picturedTypes.includes(block.getType(selected))
    )
  }

/** Where the picture of a block can be loaded from. One that only the engine has gets an address for the window's life. */
export async function getImageFillUri(
  block: BlockId,
  engine: TrelvoEngine,
  { throwErrorIfSvg = false }: { readonly throwErrorIfSvg?: boolean } = {},
): Promise<string> {
  const fill = engine.block.getFill(block)
  // The first entry of the source set wins; the single file address counts only if the set is
  // empty.
  const [source] = engine.block.getSourceSet(fill, 'fill/image/sourceSet')
  const uri = source?.uri ?? engine.block.getString(fill, 'fill/image/imageFileURI')
  if (!uri) throw new Error('No image source/uri found')
  if (throwErrorIfSvg && (await engine.editor.getMimeType(uri)) === 'image/svg+xml')
    throw new Error('SVG images are not supported')
  // Only the engine can read a `buffer:` address, so its bytes are copied into an object URL;
  // other addresses are returned unchanged.
  return uri.startsWith('buffer:') ? createObjectAddress(engine, uri) : uri
}
