/** The editor's commands by their ids, which buttons, menus, keys and hosts run. */

export type { AssetDropRequest } from './assets/assetActions'
export type { SceneCreateOptions } from './documents/createScene'
export { importSceneFromFile } from './documents/importSceneFromFile'
export type { PageSpec } from './documents/pageSpec'
export { isAppleTouchDevice, videoEncodeWarningDismissedKey } from './documents/videoSupportActions'
export type { ActionTable, EditingController, EditingHost } from './EditingHost'
export { editingActions, registerActions } from './registerActions'
export { registerDefaultActions } from './registerDefaultActions'
