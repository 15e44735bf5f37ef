import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { swapPictures } from '../../placement'
import { cursor, type Drag, type Pointer, type Press } from '../ModeInput'
import { blocksAt } from '../pick'
import { changingDrag } from '../Rehearsal'
import { isAllowed } from './handles'

/** From the press until the picture comes along with the pointer. */
const holdMilliseconds = 500

/**
 * Pictures in frames that stay where they are change places: the picture is lifted out of its frame after a long press, and
 * dropped on another one.
 */
export class PictureSwap {
  /** Under a press that may become a long one. */
  pressed: Block | undefined
  lifted: Block | undefined
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
  }

  /** Adds the long press to what a press on a block does anyway. */
  pressOn(block: Block, press: Press): Press {
    if (!this.isFixedPicture(block)) return press
    const start = performance.now()
    this.pressed = block
    return {
      ...press,
      drag: (pointer) => {
        this.pressed = undefined
        return performance.now() - start < holdMilliseconds ? press.drag?.(pointer) : this.lift(block)
      },
      end: () => {
        this.pressed = undefined
      },
    }
  }

  private lift(block: Block): Drag {
    const { engine } = this
    const { feedback } = engine.hands
    this.lifted = block
    return changingDrag(engine, {
      cursor: cursor('Cell'),
      move: ({ scene }: Pointer) => {
        feedback.dropTarget = this.otherAt(scene, block)
      },
      drop: () => {
        const target = feedback.dropTarget
        if (target) swapPictures(engine, block, target)
      },
      end: () => {
        feedback.dropTarget = undefined
        this.lifted = undefined
      },
    })
  }

  private otherAt(point: Vec2, lifted: Block): Block | undefined {
    for (const block of blocksAt(this.engine, point, 0)) {
      if (block !== lifted && this.isFixedPicture(block)) return block
    }
    return undefined
  }

  private isFixedPicture(block: Block): boolean {
    const { engine } = this
    const { blocks, permissions } = engine
    const isPicture = blocks.get(block.values.fill)?.type.name === 'fill/image'
    return isPicture && !isAllowed(engine, block, 'move') && permissions.allows(block, 'fill/change')
  }
}
