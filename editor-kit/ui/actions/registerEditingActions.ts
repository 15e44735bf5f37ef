import type { ActionFunction } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'
import { assetActions } from './assetActions'
import { engineActions } from './engineActions'
import { selectionActions } from './selectionActions'
import { textActions } from './textActions'
import { zoomActions } from './zoomActions'

/** The editing commands that shortcuts, menus and bars run by id. */
export function registerEditingActions(host: ActionHost): void {
  const actions = {
    ...engineActions(host),
    ...selectionActions(host),
    ...zoomActions(host),
    ...assetActions(host),
    ...textActions(host),
    'history.undo': () => host.undo(),
    'history.redo': () => host.redo(),
  }
  for (const [id, action] of Object.entries(actions)) host.engine.actions.register(id, action as ActionFunction)
}
