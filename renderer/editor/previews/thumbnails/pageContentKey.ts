import type { TrelvoEngine } from 'editor-kit'
import { hashOf } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { normalizeSceneString } from './normalizeSceneString'

/** Resources behind other addresses are named by their content: such an address lasts as long as the window. */
const contentKeySchemes = ['http', 'https', 'brisel', 'workspace', 'file', 'bundle', 'data', 'buffer']

/** Names what a page looks like: pages that look the same have the same key. `variant` says at which size and for which view. */
export async function pageContentKey(
  { block }: Pick<TrelvoEngine, 'block'>,
  page: BlockId,
  variant: string,
): Promise<string> {
  const text = await block.saveToString([page], contentKeySchemes, (address, hash) => (hash ? `hash:${hash}` : address))
  return hashOf(new TextEncoder().encode(`${variant}\n${normalizeSceneString(text)}`))
}
