import { applyEdits, Changes, type Edits, isStep } from '../document/Changes'
import type { Engine } from '../Engine'
import type { Drag, Pointer } from './ModeInput'

/**
 * What a gesture has changed so far. Every movement starts from the state at its beginning, so that nothing adds up, and only
 * what the gesture itself has written is taken back.
 */
export class Rehearsal {
  private edits: Edits = []
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
  }

  /** Another try in place of the last one. */
  attempt(act: () => void): void {
    this.takeBack()
    this.add(act)
  }

  add(act: () => void): void {
    const { blocks, frame } = this.engine
    const changes = new Changes(blocks)
    changes.reachBackTo(this.edits)
    const stop = blocks.observe({
      created: (block) => changes.created(block),
      removed: (block) => changes.removed(block),
      // A block that has gone from under the pointer is not to come back.
      changed: (block, field, before) => {
        if (blocks.has(block)) changes.changed(block, field, before)
      },
    })
    try {
      act()
      // Groups follow their children in the layout, which is part of it.
      frame.layOut()
    } finally {
      stop()
      this.edits = changes.read()
    }
  }

  takeBack(): void {
    const { blocks } = this.engine
    // Others may have taken blocks away meanwhile, or the whole scene.
    const own = this.edits.filter(({ block, exists }) => blocks.has(block) === exists)
    applyEdits(blocks, own, 'before')
    this.edits = []
  }

  /** Makes it the step that a person can undo, if there is anything to it. */
  finish(): void {
    if (isStep(this.edits)) this.engine.histories.addStep()
    this.edits = []
  }
}

interface ChangingDrag {
  /** Sees the blocks as they were at the beginning. */
  readonly move: (pointer: Pointer) => void
  /** Comes on top of the last movement. */
  readonly drop?: () => void
  /** In every case. */
  readonly end?: () => void
  readonly cursor?: Drag['cursor']
}

/** A drag that changes blocks, and is one undo step. */
export function changingDrag(engine: Engine, { move, drop, end, cursor }: ChangingDrag): Drag {
  const rehearsal = new Rehearsal(engine)
  return {
    ...(cursor && { cursor }),
    move: (pointer) => rehearsal.attempt(() => move(pointer)),
    drop() {
      if (drop) rehearsal.add(drop)
      end?.()
      rehearsal.finish()
    },
    cancel() {
      rehearsal.takeBack()
      end?.()
    },
  }
}
