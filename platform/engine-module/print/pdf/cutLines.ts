import { type Block, subtree } from '../../document'
import { cutLineOf } from '../../drawing'
import { transformed } from '../../drawing/pathSpace'
import type { Engine } from '../../Engine'
import { identity, invert, type Matrix, multiply } from '../../geometry'
import { pathOperators } from './pathOperators'
import { type SpotInk, spotInk } from './SpotInk'

/** Wide enough to be seen; cutters go by the ink and follow the middle of the line. */
const lineWidth = 0.5

interface CutLine {
  readonly ink: SpotInk
  readonly operators: string
}

/** Every cutout below a block as a line in its own ink. `toSheet` maps the block's coordinates to points. */
export function cutLinesOf({ blocks, geometry, kit }: Engine, block: Block, toSheet: Matrix): readonly CutLine[] {
  const toBlock = invert(geometry.toScene(block)) ?? identity
  return [...subtree(blocks, block)].flatMap((cutout) => {
    const { type, values } = cutout
    if (type.name !== 'cutout' || !values.includedInExport || !(values.visible || cutout === block)) return []
    const line = cutLineOf(kit, blocks, cutout, geometry.size(cutout))
    if (!line) return []
    const placed = transformed(kit, line, multiply(toSheet, multiply(toBlock, geometry.toScene(cutout))))
    const ink = spotInk(blocks, blocks.document.values.cutoutSpotColors[values['cutout/type']])
    const operators = `${lineWidth} w\n${pathOperators(kit, placed)} S`
    placed.delete()
    return [{ ink, operators }]
  })
}
