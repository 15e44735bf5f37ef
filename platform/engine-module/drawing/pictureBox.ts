import { type Block, childrenOf, subtree } from '../document'
import type { Engine } from '../Engine'
import { type Box, identity, invert, mapBox, multiply, union } from '../geometry'
import { paintOnce } from './drawPicture'
import { groundOf } from './pageGround'
import { recordInk } from './recordInk'

/**
 * What a picture of a block shows, in the block's own coordinates: pages with their bleed, scenes with all their pages.
 * `withOverhang`: letters that reach out of the frame of their text are not cut off.
 */
export function pictureBox(engine: Engine, block: Block, withOverhang = false): Box {
  const { blocks, geometry } = engine
  const size = geometry.size(block)
  if (block.type.name === 'scene' || block.type.name === 'stack') {
    const shown = childrenOf(blocks, block).filter(({ type }) => type.name !== 'camera')
    return union(shown.map((child) => geometry.boxInParent(child))) ?? { x: 0, y: 0, ...size }
  }
  const ground = groundOf(block, size)
  return withOverhang ? union([ground, ...overhangs(engine, block)]) : ground
}

function overhangs(engine: Engine, block: Block): Box[] {
  const { blocks, geometry, kit } = engine
  const texts = [...subtree(blocks, block)].filter(
    ({ type, values }) => type.supports.has('BackgroundColor') && values.visible,
  )
  const toBlock = invert(geometry.toScene(block)) ?? identity
  return texts.flatMap((text) => {
    const { picture, box } = recordInk(kit, (canvas) =>
      paintOnce(engine, canvas, 1, (painting) =>
        engine.painters.contents.get(text.type.name)?.paint(painting, text, geometry.size(text)),
      ),
    )
    picture.delete()
    return box.width > 0 && box.height > 0 ? [mapBox(multiply(toBlock, geometry.toScene(text)), box)] : []
  })
}
