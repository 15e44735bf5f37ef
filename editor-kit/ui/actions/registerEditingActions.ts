/*
 * Merges the command tables built for one host and registers each entry in the engine's action
 * registry under its id. Where two tables name the same id, the one spread later wins.
 */
import type { ActionFunction } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'
import { assetActions } from './assetActions'
import { engineActions } from './engineActions'
import { selectionActions } from './selectionActions'
import { textActions } from './textActions'
import { zoomActions } from './zoomActions'

/** The editing commands that shortcuts, menus and bars run by id. Gives what takes them away again. */
export function registerEditingActions(host: ActionHost): () => void {
  const actions = {
    ...engineActions(host),
    ...selectionActions(host),
    ...zoomActions(host),
    ...assetActions(host),
    ...textActions(host),
    'history.undo': () => host.undo(),
    'history.redo': () => host.redo(),
  }
  const registry = host.engine.actions
  const endings = Object.entries(actions).map(([id, action]) => {
    // What stood under the id before is kept, so that ending puts it back; an id that was free
    // becomes free again.
    const former = registry.get(id)
    registry.register(id, action as ActionFunction)
    return () => (former ? registry.register(id, former) : registry.unregister(id))
  })
  return () => {
    for (const end of endings) end()
  }
}
