/** How plugins write down what AI can do to selected blocks. */
export { actionButton, choicesPopover, drawMenuButton, promptForm } from './controls'
export { firstSelected } from './firstSelected'
export { openFromImage, openPanelWithPicture } from './openPanelWithPicture'
export {
  type ControlContext,
  type QuickActionControl,
  type QuickActionSpec,
  registerQuickAction,
} from './registerQuickAction'
