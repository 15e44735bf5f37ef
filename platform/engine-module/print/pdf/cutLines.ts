import { type Block, subtree } from '../../document'
import { cutLineOf } from '../../drawing'
import { transformed } from '../../drawing/pathSpace'
import type { Engine } from '../../Engine'
import { identity, invert, type Matrix, multiply } from '../../geometry'
import type { PrintedPage } from './PrintedPage'
import { pathOperators } from './pathOperators'
import { spotInk } from './SpotInk'

/** Wide enough to be seen; cutters go by the ink and follow the middle of the line. */
const lineWidth = 0.5

/** Draws every cutout below a block as a line in its own ink. `toSheet` maps the block's coordinates to points. */
export function drawCutLines(
  { blocks, geometry, kit }: Engine,
  page: PrintedPage,
  block: Block,
  toSheet: Matrix,
): void {
  const toBlock = invert(geometry.toScene(block)) ?? identity
  for (const cutout of subtree(blocks, block)) {
    const { type, values } = cutout
    if (type.name !== 'cutout' || !values.includedInExport || !(values.visible || cutout === block)) continue
    const line = cutLineOf(kit, blocks, cutout, geometry.size(cutout))
    if (!line) continue
    const placed = transformed(kit, line, multiply(toSheet, multiply(toBlock, geometry.toScene(cutout))))
    const ink = spotInk(blocks, blocks.document.values.cutoutSpotColors[values['cutout/type']]!)
    page.drawLines(ink, `${lineWidth} w\n${pathOperators(kit, placed)} S`)
    placed.delete()
  }
}
