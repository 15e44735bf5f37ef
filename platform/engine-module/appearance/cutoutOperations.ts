/*
 * Makes cutout blocks from path data, from the outlines of blocks or from a boolean operation on
 * them. The three ways meet in `cutoutOf`, which measures the path, stores it as SVG text and
 * frees it. New cutouts are not inserted into a parent here.
 */
import type { Path } from 'canvaskit-wasm'
import type { AppearanceOperations, BlockId } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { type Block, parentOf } from '../document'
import { boundsOf, combinePaths, isNothing } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { identity, invert, multiply } from '../geometry'
import { Failure } from '../native/Failure'
import { type CutOptions, outlinesToCut } from './outlineToCut'

type CutoutOperations = Pick<AppearanceOperations, Extract<keyof AppearanceOperations, `createCutout${string}`>>

/**
 * Used where the caller can't give limits of its own, as in `createCutoutFromOperation`.
 */
const asDrawn: CutOptions = { deviation: 2, smoothing: 4, usesShapes: true }

/** Cut lines for the printer, standing alone. The blocks that they are made from stay. */
export function cutoutOperations(engine: Engine): CutoutOperations {
  const { answers, blocks, kit } = engine
  const need = (ids: readonly BlockId[]) => ids.map((id) => blocks.need(id))
  /** Uses the path up. */
  const cutoutOf = (path: Path, isEmpty = isNothing): Block => {
    // Bounds and text are taken first, because the path is deleted before the check that may
    // throw.
    const { x, y, width, height } = boundsOf(path)
    const data = path.toSVGString()
    path.delete()
    if (isEmpty({ width, height })) throw new Failure('Nothing is left that could be cut out.')
    const cutout = newBlock(engine, 'cutout')
    for (const [field, value] of Object.entries({ x, y, width, height }))
      blocks.write(cutout, field as 'x' | 'y' | 'width' | 'height', Math.fround(value))
    blocks.write(cutout, 'cutoutPath', data)
    return cutout
  }
  return answers.results({
    createCutoutFromPath: (data) => {
      const path = kit.Path.MakeFromSVGString(data)
      if (!path) throw new Failure('This is no path that could be cut out.')
      // Perforations may be straight lines.
      return cutoutOf(path, ({ width, height }) => Math.max(width, height) === 0).id
    },
    createCutoutFromBlocks: (ids, deviation, smoothing, usesShapes) =>
      cutoutOf(combinePaths(kit, outlinesOf(engine, need(ids), { deviation, smoothing, usesShapes }), 'Union')).id,
    createCutoutFromOperation: (ids, operation) => {
      const sources = need(ids)
      // Needs no deleting here: `combinePaths` uses up the outlines, and `cutoutOf` the combined
      // path.
      const cutout = cutoutOf(combinePaths(kit, outlinesOf(engine, sources, asDrawn), operation))
      // The first cutout among the sources passes on its type; without one the new block keeps its
      // default.
      const model = sources.find(({ type }) => type.name === 'cutout')
      if (model) blocks.write(cutout, 'cutout/type', model.values['cutout/type'])
      return cutout.id
    },
  })
}

/** One for each block, in the coordinates in which the first one has its place. The caller deletes them. */
function outlinesOf(engine: Engine, sources: readonly Block[], options: CutOptions): Path[] {
  const { blocks, geometry } = engine
  const parent = sources[0] && parentOf(blocks, sources[0])
  // Each outline goes from its block to the scene and from there into the first block's parent.
  // For a first block without a parent the result stays in scene coordinates.
  const toParent = (parent && invert(geometry.toScene(parent))) ?? identity
  const outlines = outlinesToCut(engine, sources, (block) => multiply(toParent, geometry.toScene(block)), options)
  if (outlines.length === 0) throw new Failure('None of these blocks has an outline that could be cut out.')
  return outlines
}
