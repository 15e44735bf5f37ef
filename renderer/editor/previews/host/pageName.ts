/*
 * Labels a page by its trimmed name where the setup names pages, otherwise by position: index 0
 * gives "Page 1".
 */
import type { BlockId } from 'editor-kit/module'
import { setupOf } from '../../setups/setupOf'
import type { PreviewedEditor } from '../PreviewedEditor'

export function pageName(
  { config, engine }: Pick<PreviewedEditor, 'config' | 'engine'>,
  page: BlockId,
  index: number,
): string {
  const name = setupOf(config).namesPages ? engine.block.getName(page).trim() : ''
  return name || `Page ${index + 1}`
}
