/** The editor's commands by their ids, which buttons, menus, keys and hosts run. */

export type { AssetDropRequest } from './assets/assetActions'
export { importSceneFromFile } from './documents/importSceneFromFile'
export type { EditingFacade } from './EditingHost'
export { editingActions, registerActions } from './registerActions'
export { registerDefaultActions } from './registerDefaultActions'
