import type { BlockId } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'

const textTypes = ['//zv.zelvan.ozm/text', '//zv.zelvan.ozm/caption']

/** How the selected texts are written; while one is edited, what is marked in it. */
export function textActions({ engine: { block }, emit }: Pick<ActionHost, 'engine' | 'emit'>) {
  const switching =
    (change: (text: BlockId) => void, isPossible: (text: BlockId) => boolean = () => true) =>
    () => {
      const texts = block.findAllSelected().filter((id) => textTypes.includes(block.getType(id)) && isPossible(id))
      for (const text of texts) change(text)
      if (texts.length > 0) emit('action.property.update')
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
