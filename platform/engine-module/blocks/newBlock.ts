import { attach, type Block } from '../document'
import type { Engine } from '../Engine'
import { unitFactor } from '../geometry'
import { Failure } from '../native/Failure'
import { scaleLengths } from '../placement'
import { type BlockGroup, findBlockType, white } from '../schema'

/** A block that stands alone. Its first lengths are meant in pixels, whatever unit the scene has. */
export function newBlock(engine: Engine, typeName: string, group?: BlockGroup): Block {
  const type = findBlockType(typeName, group)
  if (!type) throw new Failure(`There is no ${group ?? 'block'} type "${typeName}".`)
  const { blocks } = engine
  const block = blocks.create(type)
  const factor = engine.scene ? lengthOfPixel(engine.scene) : 1
  if (factor !== 1) scaleLengths(blocks, block, factor)
  // First font sizes are meant in the unit in which callers name them.
  for (const path of fontSizes)
    if (type.properties.includes(path)) engine.properties.show(block, path, type.initial[path])
  if (type.name === 'page') {
    const fill = newBlock(engine, 'color', 'fill')
    blocks.write(fill, 'fill/color/value', white)
    attach(blocks, block, 'fill', fill)
  }
  return block
}

const fontSizes = ['text/fontSize', 'text/minAutomaticFontSize', 'text/maxAutomaticFontSize'] as const

const lengthOfPixel = (scene: Block): number => 1 / unitFactor(scene, 'Pixel')
