import type { BlockAPI } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { DisplayRule } from './DisplayRule'

type Blocks = Pick<BlockAPI, 'isValid' | 'isVisible' | 'setVisible'>

/** Keeps blocks out of sight without the design knowing of it. */
export class HiddenBlocks extends DisplayRule {
  /** Blocks that the design itself hides are not among them. */
  private hidden: readonly BlockId[] = []

  constructor(private readonly blocks: Blocks) {
    super()
  }

  /** These, and no others any more. */
  hide(wanted: readonly BlockId[]): void {
    const { blocks, hidden } = this
    this.show(
      hidden.filter((id) => !wanted.includes(id)),
      true,
    )
    this.hidden = wanted.filter((id) => hidden.includes(id) || (blocks.isValid(id) && blocks.isVisible(id)))
    this.update()
  }

  /** Another scene has come: its blocks are none of those. */
  forget(): void {
    this.hidden = []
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
