import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Whether a block is a page's name on the canvas that the person may write in. Bars and menus keep out of the way then. */
export const isEditablePageTitle = ({ block, editor }: TrelvoEngine, id: BlockId | undefined): boolean =>
  id !== undefined &&
  editor.getSetting('page/title/canEdit') === true &&
  block.isValid(id) &&
  block.getKind(id) === 'pageTitle'
