/** The editor's commands by their ids, which buttons, menus, keys and hosts run. */
export type { ActionTable, EditingController, EditingHost } from './EditingHost'
export { editingActions, registerActions } from './registerActions'
