import type { BlockAPI } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { DisplayRule } from './DisplayRule'

type Blocks = Pick<BlockAPI, 'isValid' | 'isVisible' | 'setVisible'>

/** Keeps blocks out of sight without the design knowing of it. */
export class HiddenBlocks extends DisplayRule {
  /** Blocks that the design itself hides are not among them. */
  private hidden: readonly BlockId[] = []
  /** What has been hidden so far. Undoing may hide it again, as the design was when the step was made. */
  private readonly known = new Set<BlockId>()

  constructor(private readonly blocks: Blocks) {
    super()
  }

  /** These, and no others any more. */
  hide(wanted: readonly BlockId[]): void {
    const { blocks, known } = this
    this.show(
      [...known].filter((id) => !wanted.includes(id)),
      true,
    )
    if (wanted.length === 0) known.clear()
    this.hidden = wanted.filter((id) => known.has(id) || (blocks.isValid(id) && blocks.isVisible(id)))
    for (const id of this.hidden) known.add(id)
    this.update()
  }

  /** Another scene has come: its blocks are none of those. */
  forget(): void {
    this.hidden = []
    this.known.clear()
  }

  protected enforce(): void {
    this.show(this.hidden, false)
  }

  protected lift(): void {
    this.show(this.hidden, true)
  }

  private show(ids: readonly BlockId[], visible: boolean): void {
    const { blocks } = this
    for (const id of ids) if (blocks.isValid(id) && blocks.isVisible(id) !== visible) blocks.setVisible(id, visible)
  }
}
