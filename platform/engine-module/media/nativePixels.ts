/*
 * Keeps one image per fill and puts a painter for them in front of the usual ones, which get their
 * turn when it returns nothing. The returned function swaps an image in and asks for a redraw. An
 * image is deleted when it is replaced, when its fill is removed or gets another address, and when
 * the engine ends.
 */
import type { Image } from 'canvaskit-wasm'
import type { BlockId } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { picturePainter } from '../pictures/picturePainter'
import type { FieldName } from '../schema'

const isAddress = (field: FieldName) => /^fill\/(image|video)\/.*(URI|sourceSet)$/.test(field)

/** Lets callers show pixels of their own as a picture or video, until the next file takes their place. */
export function nativePixels(engine: Engine): (id: BlockId, source: CanvasImageSource) => void {
  const { blocks, kit, painters, screen } = engine
  const images = new Map<Block, Image>()
  const drop = (fill: Block) => {
    images.get(fill)?.delete()
    images.delete(fill)
  }
  const painter = picturePainter(engine, (fill) => images.get(fill))
  for (const type of ['fill/image', 'fill/video']) {
    const usual = painters.fills.get(type)
    painters.fills.set(type, (...parameters) => painter(...parameters) ?? usual?.(...parameters))
  }
  blocks.observe({
    removed: drop,
    changed: (block, field) => {
      if (images.size > 0 && isAddress(field)) drop(block)
    },
  })
  engine.onEnd(() => {
    for (const fill of [...images.keys()]) drop(fill)
  })

  return (id, source) => {
    const block = blocks.need(id)
    // Takes the fill itself or the block that it fills.
    const fill = block.type.group === 'fill' ? block : blocks.get(block.values.fill)
    if (!fill || !/^fill\/(image|video)$/.test(fill.type.name))
      throw new Failure('Only a picture or a video can show pixels.')
    // Setting the new image would only overwrite the entry, and the old one could no longer be
    // deleted.
    drop(fill)
    images.set(fill, kit.MakeImageFromCanvasImageSource(source))
    const host = blocks.get(fill.values.host)
    if (host) screen.redraw(host)
  }
}
