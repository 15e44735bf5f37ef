import type { Path } from 'canvaskit-wasm'
import { showPath } from '../appearance/showPath'
import { selectedBlocks } from '../blocks'
import type { Block } from '../document'
import { outlineOf, segmentsOf } from '../drawing'
import { boundsOf, transformed } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { type Box, type Matrix, multiply, translation } from '../geometry'
import { placeOnMap, resizeTo } from '../placement'
import { fromSegments, toData, type VectorPath } from './VectorPath'

/** A path that can be edited: the outline of a shape, or the line that a text follows. */
export interface EditedPath {
  readonly block: Block
  /** In the block's coordinates. */
  readonly path: VectorPath
  readonly toScene: Matrix
}

/** The path of the one selected block, while the canvas is in its mode. */
export function findEditedPath(engine: Engine): EditedPath | undefined {
  const { blocks, geometry, kit, modes } = engine
  const [block, ...others] = modes.canvas === 'Vector' ? selectedBlocks(blocks) : []
  if (!block || others.length > 0) return undefined
  const outline = block.type.supports.has('Shape')
    ? outlineOf(kit, blocks, block, geometry.size(block))
    : lineOfText(engine, block)
  if (!outline) return undefined
  const path = fromSegments(segmentsOf(kit, outline))
  outline.delete()
  return { block, path, toScene: geometry.toScene(block) }
}

function lineOfText({ kit, texts }: Engine, block: Block): Path | undefined {
  const data = block.values.textOnPath
  const line = data ? kit.Path.MakeFromSVGString(data) : null
  const { bend } = line ? texts.inFrame(block) : {}
  if (line && bend) return transformed(kit, line, bend.fromPath)
  line?.delete()
  return undefined
}

/** Gives the block its new path, and a frame around it; nothing of it moves on the page. `toParent` is that of the path's coordinates. */
export function writePath(engine: Engine, block: Block, path: VectorPath, toParent: Matrix): void {
  const outline = engine.kit.Path.MakeFromSVGString(toData(path))
  if (!outline) return
  const box = block.type.supports.has('Shape') ? showPath(engine, block, outline) : bendText(engine, block, outline)
  resizeTo(engine, block, box)
  placeOnMap(engine, block, multiply(toParent, translation(box.x, box.y)))
}

/** A text stands around its path with room for its letters. */
function bendText({ blocks }: Engine, block: Block, line: Path): Box {
  const { x, y, width, height } = boundsOf(line)
  blocks.write(block, 'textOnPath', line.toSVGString())
  line.delete()
  const margin = block.values['text/fontSize']
  return { x: x - margin, y: y - margin, width: width + 2 * margin, height: height + 2 * margin }
}
