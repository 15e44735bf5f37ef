/*
 * Switches a text block between three ways of sizing: both sides automatic, a fixed width with
 * automatic height, or both sides fixed. Each exported function sets the modes first and then
 * emits its own event.
 */
import type { BlockAPI } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** The frame is as large as its text. */
export function sizeTextFrameByText(facade: EngineFacade, text: BlockId): void {
  const { block } = facade.engine
  block.setWidthMode(text, 'Auto')
  block.setHeightMode(text, 'Auto')
  facade.getUIEventEmitter().emit('action.text.autoSize')
}

/** The text breaks at the present width, and the frame grows downwards. */
export function fixTextFrameWidth(facade: EngineFacade, text: BlockId): void {
  const { block } = facade.engine
  // The frame is measured before setSize changes the mode, so the fixed width is the one it had
  // until now.
  setSize(block, text, block.getFrameWidth(text))
  block.setHeightMode(text, 'Auto')
  facade.getUIEventEmitter().emit('action.text.autoHeight')
}

export function fixTextFrame(facade: EngineFacade, text: BlockId): void {
  const { block } = facade.engine
  setSize(block, text, block.getFrameWidth(text), block.getFrameHeight(text))
  facade.getUIEventEmitter().emit('action.text.fixedFrame')
}

function setSize(block: BlockAPI, text: BlockId, width: number, height?: number): void {
  block.setWidthMode(text, 'Absolute')
  block.setWidth(text, width)
  // Without a height the height mode is left alone here; fixTextFrameWidth then sets it to Auto.
  if (height === undefined) return
  block.setHeightMode(text, 'Absolute')
  block.setHeight(text, height)
}
