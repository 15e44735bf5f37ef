/*
 * Switches a style of the selected texts. Each command is built by `switching` from a change and,
 * for bold and italic, a test whether the text can take it.
 */
import type { BlockId } from 'editor-kit/module'
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import type { EditingHost } from '../EditingHost'

/** How the selected texts are written; while one is edited, what is marked in it. */
export function textActions({ facade }: EditingHost) {
  const { block } = facade.engine
  const switching =
    (change: (text: BlockId) => void, isPossible: (text: BlockId) => boolean = () => true) =>
    () => {
      // Texts that don't allow character changes or fail the test are left out, while the others
      // still change.
      const texts = block
        .findAllSelected()
        .filter((id) => isWrittenBlock({ block }, id) && block.isAllowedByScope(id, 'text/character') && isPossible(id))
      for (const text of texts) change(text)
      // One event for all texts together, and none if no text was left to change.
      if (texts.length > 0) facade.getUIEventEmitter().emit('action.property.update')
    }
  return {
    'text.toggleBold': switching(
      (text) => block.toggleBoldFont(text),
      (text) => block.canToggleBoldFont(text),
    ),
    'text.toggleItalic': switching(
      (text) => block.toggleItalicFont(text),
      (text) => block.canToggleItalicFont(text),
    ),
    'text.toggleUnderline': switching((text) => block.toggleTextDecorationUnderline(text)),
    'text.toggleStrikethrough': switching((text) => block.toggleTextDecorationStrikethrough(text)),
  }
}
