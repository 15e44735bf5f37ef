import type { Block } from '../document'
import type { Box } from '../geometry'
import type { HandleAction } from './transform/handles'
import type { SelectionFrame } from './transform/SelectionFrame'
import type { Guide } from './transform/snapping'

/** What the pointer's doings show over the design, beside the blocks themselves. */
export interface Feedback {
  /** Outlined as what a click would select. */
  hovered: Block | undefined
  /** What the person is doing to the selection. */
  action: HandleAction | undefined
  /** Drawn in place of the upright one while several blocks are turned together. */
  turnedFrame: SelectionFrame | undefined
  guides: readonly Guide[]
  /** In scene coordinates. */
  marquee: Box | undefined
  /** What takes a dragged asset or picture if it is dropped now. */
  dropTarget: Block | undefined
}

export const noFeedback = (): Feedback => ({
  hovered: undefined,
  action: undefined,
  turnedFrame: undefined,
  guides: [],
  marquee: undefined,
  dropTarget: undefined,
})
