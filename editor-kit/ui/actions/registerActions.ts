/*
 * Gathers the editing commands into one table, and puts a table of commands into the engine's
 * registry in such a way that it can be taken out again. In the gathered table, a later group wins
 * where two share an id.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ActionFunction } from 'editor-kit/module'
import type { ActionTable, EditingHost } from './EditingHost'
import { arrangeActions } from './selection/arrangeActions'
import { clipboardActions } from './selection/clipboardActions'
import { engineActions } from './selection/engineActions'
import { selectionActions } from './selection/selectionActions'
import { textActions } from './selection/textActions'
import { scrollActions } from './view/scrollActions'
import { zoomActions } from './view/zoomActions'

/** What a person does at the canvas, by keys or otherwise. */
export const editingActions = (host: EditingHost): ActionTable => ({
  ...zoomActions(host),
  ...scrollActions(host),
  ...clipboardActions(host),
  ...engineActions(host),
  ...selectionActions(host),
  ...arrangeActions(host),
  ...textActions(host),
  'history.undo': () => host.facade.getUndoManager().undo(),
  'history.redo': () => host.facade.getUndoManager().redo(),
})

/** Gives what brings back the actions that had these ids before. */
export function registerActions({ actions: registry }: Pick<TrelvoEngine, 'actions'>, table: ActionTable): () => void {
  const endings = Object.entries(table).map(([id, action]) => {
    // Has to be read before `register` replaces it.
    const former = registry.get(id)
    registry.register(id, action as ActionFunction)
    // An id that was free before is freed again instead of getting an undefined action.
    return () => (former ? registry.register(id, former) : registry.unregister(id))
  })
  // Restores what was there at registration, even over an action that someone registered under the
  // id since.
  return () => {
    for (const end of endings) end()
  }
}
