/*
 * Forms the base class for block operations by merging seven tables of described methods into one
 * class and adding a few written out by hand. Those need more than a single engine call, or an
 * options object to be taken apart. They check their arguments first and unwrap the result of each
 * engine call before the next step.
 */
import type { BlockId, PositionMode, SizeMode } from 'editor-kit/module'
import { boolean, number, object, optional } from 'superstruct'
import { unwrapResult } from '../frame/answers'
import { checkArgument } from '../frame/checkArgument'
import { markMethods } from '../frame/methods/Description'
import { withMethods } from '../frame/methods/EngineAPI'
import { sizeMode } from '../values/enumerations'
import { blockId } from '../values/schemas'
import { annotationMethods } from './annotations'
import { appearanceMethods } from './appearance'
import { placementMethods } from './placement'
import { propertyMethods } from './properties'
import { structureMethods } from './structure'
import { textMethods } from './text'
import { timeMethods } from './time'

/**
 * Optional as a whole, so that undefined passes. A key that isn't named here fails the check.
 */
const sizeOptions = optional(object({ maintainCrop: optional(boolean()), sizeMode: optional(sizeMode) }))

/** What can be asked of blocks one operation at a time. The block and the scene API build on it. */
export class Blocks extends withMethods({
  ...structureMethods,
  ...propertyMethods,
  ...placementMethods,
  ...appearanceMethods,
  ...textMethods,
  ...timeMethods,
  ...annotationMethods,
}) {
  getParent(id: BlockId): BlockId | null {
    checkArgument('id', id, blockId)
    // The parent is asked for only once the engine says there is one, so a block at the top gives
    // null.
    return unwrapResult(this.engine.hasParent(id)) ? unwrapResult(this.engine.getParent(id)) : null
  }

  /** The mode comes first, so that the values are read in it. */
  setPosition(id: BlockId, x: number, y: number, options?: { readonly positionMode?: PositionMode | null }): void {
    checkArgument('id', id, blockId)
    checkArgument('x', x, number())
    checkArgument('y', y, number())
    const mode = options?.positionMode
    // A null mode counts as none given, and both axes then keep the modes they had.
    if (mode !== undefined && mode !== null) {
      unwrapResult(this.engine.setPositionXMode(id, mode))
      unwrapResult(this.engine.setPositionYMode(id, mode))
    }
    unwrapResult(this.engine.setPositionX(id, x))
    unwrapResult(this.engine.setPositionY(id, y))
  }

  setSize(
    id: BlockId,
    width: number,
    height: number,
    options?: { readonly maintainCrop?: boolean; readonly sizeMode?: SizeMode },
  ): void {
    checkArgument('id', id, blockId)
    checkArgument('width', width, number())
    checkArgument('height', height, number())
    checkArgument('options', options, sizeOptions)
    // An absent `sizeMode` goes on as undefined, while an absent `maintainCrop` becomes false.
    unwrapResult(this.engine.setSize(id, width, height, options?.sizeMode, options?.maintainCrop ?? false))
  }
}

markMethods(Blocks, { reads: ['getParent'], writes: ['setPosition', 'setSize'] })
