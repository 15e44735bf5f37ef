import type { Path } from 'canvaskit-wasm'
import type { AppearanceOperations, BlockId } from 'editor-kit/module'
import { newBlock } from '../blocks'
import type { Block } from '../document'
import { boundsOf, combinePaths, isNothing, mappedOutline } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

type CutoutOperations = Pick<AppearanceOperations, Extract<keyof AppearanceOperations, `createCutout${string}`>>

/** Cut lines for the printer, standing alone. The blocks that they are made from stay. */
export function cutoutOperations(engine: Engine): CutoutOperations {
  const { answers, blocks, geometry, kit } = engine
  const outlines = (ids: readonly BlockId[], mapOf: (block: Block) => ReturnType<typeof geometry.toParent>): Path[] => {
    const found = ids.map((id) => blocks.need(id)).flatMap((block) => mappedOutline(engine, block, mapOf(block)) ?? [])
    if (found.length === 0) throw new Failure('None of these blocks has an outline that could be cut out.')
    return found
  }
  /** Uses the path up. */
  const cutoutOf = (path: Path): BlockId => {
    const { x, y, width, height } = boundsOf(path)
    const data = path.toSVGString()
    path.delete()
    if (isNothing({ width, height })) throw new Failure('Nothing is left that could be cut out.')
    const cutout = newBlock(engine, 'cutout')
    for (const [field, value] of Object.entries({ x, y, width, height }))
      blocks.write(cutout, field as 'x' | 'y' | 'width' | 'height', Math.fround(value))
    blocks.write(cutout, 'cutoutPath', data)
    return cutout.id
  }
  return answers.results({
    createCutoutFromPath: (data) => {
      const path = kit.Path.MakeFromSVGString(data)
      if (!path) throw new Failure('This is no path that could be cut out.')
      return cutoutOf(path)
    },
    createCutoutFromBlocks: (ids) =>
      cutoutOf(
        combinePaths(
          kit,
          outlines(ids, (block) => geometry.toParent(block)),
          'Union',
        ),
      ),
    createCutoutFromOperation: (ids, operation) =>
      cutoutOf(
        combinePaths(
          kit,
          outlines(ids, (block) => geometry.toParent(block)),
          operation,
        ),
      ),
  })
}
