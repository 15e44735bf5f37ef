import type { BlockAPI } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { DisplayRule } from './DisplayRule'

type Blocks = Pick<BlockAPI, 'isValid' | 'isVisible' | 'setVisible'>

/** Shows the first page alone, as long as the person has not approved it. */
export class FirstPageDisplay extends DisplayRule {
  /** Pages that the design itself hides are not among them. */
  private hidden: readonly BlockId[] = []

  constructor(private readonly blocks: Blocks) {
    super()
  }

  hide(pages: readonly BlockId[]): void {
    const { blocks, hidden } = this
    this.hidden = pages
      .slice(1)
      .filter((page) => hidden.includes(page) || (blocks.isValid(page) && blocks.isVisible(page)))
    this.update()
  }

  reveal(): void {
    this.lift()
    this.forget()
  }

  /** Another scene has come: its pages are none of those. */
  forget(): void {
    this.hidden = []
  }

  protected enforce(): void {
    this.show(false)
  }

  protected lift(): void {
    this.show(true)
  }

  private show(visible: boolean): void {
    const { blocks } = this
    for (const page of this.hidden)
      if (blocks.isValid(page) && blocks.isVisible(page) !== visible) blocks.setVisible(page, visible)
  }
}
