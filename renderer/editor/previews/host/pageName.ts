import type { SetupId } from 'configurations'
import type { BlockId } from 'editor-kit/module'
import type { PreviewedEditor } from '../PreviewedEditor'

/** Setups in which a page is something of its own, and not just the next one. */
const namedPageSetups: readonly SetupId[] = ['multi-resolution', 'video-scenes', 'two-sides', 'product-mockup']

export function pageName(
  { config, engine }: Pick<PreviewedEditor, 'config' | 'engine'>,
  page: BlockId,
  index: number,
): string {
  const name = namedPageSetups.includes(config.setup) ? engine.block.getName(page).trim() : ''
  return name || `Page ${index + 1}`
}
