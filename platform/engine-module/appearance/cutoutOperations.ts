import type { AppearanceOperations } from 'editor-kit/module'
import { newBlock } from '../blocks'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

type CutoutOperations = Pick<AppearanceOperations, Extract<keyof AppearanceOperations, `createCutout${string}`>>

/** Cut lines for the printer. The blocks that they are made from stay. */
export function cutoutOperations(engine: Engine): CutoutOperations {
  const { blocks } = engine
  const unready = (): never => {
    throw new Failure('Cutouts can only be made from a path yet.')
  }
  return engine.answers.results({
    createCutoutFromPath: (path) => {
      const outline = engine.kit.Path.MakeFromSVGString(path)
      if (!outline) throw new Failure('This is no path that could be cut out.')
      const [left = 0, top = 0, right = 0, bottom = 0] = outline.computeTightBounds()
      outline.delete()
      const cutout = newBlock(engine, 'cutout')
      const place = { x: left, y: top, width: right - left, height: bottom - top }
      for (const [field, value] of Object.entries(place)) blocks.write(cutout, field as keyof typeof place, value)
      blocks.write(cutout, 'cutoutPath', path)
      return cutout.id
    },
    createCutoutFromBlocks: unready,
    createCutoutFromOperation: unready,
  })
}
