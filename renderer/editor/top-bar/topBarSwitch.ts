import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { readStored } from 'renderer/interface'

const bar = 'zv.zelvan.navigation.bar'

/** Developers switch the bar off in the settings, to see what it costs. */
export const showsTopBar = (): boolean => readStored('brisel.debug.editorTopBar') !== 'off'

/** Follows the switch, also in a design that is open already. Gives what ends that. */
export function followTopBarSwitch({ feature }: Pick<TrelvoEditorSDK, 'feature'>): () => void {
  const follow = () => feature.set(bar, showsTopBar())
  window.addEventListener('brisel:diagnostics', follow)
  return () => window.removeEventListener('brisel:diagnostics', follow)
}
