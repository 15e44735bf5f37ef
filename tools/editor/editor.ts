/**
 * The editor's kit by itself, as a host would use it: an editor on an element, with a small design, as `window.editor`. It is no part
 * of the product.
 */
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { openSampleScene } from '../bare/sampleScene'

declare global {
  interface Window {
    editor?: TrelvoEditorSDK
  }
}

const editor = await TrelvoEditorSDK.create('main', { baseURL: 'assets/' })
editor.feature.enable('zv.zelvan.*')
await openSampleScene(editor.engine)
await editor.actions.run('zoom.toPage', { autoFit: true })
window.editor = editor
document.body.dataset.ready = 'true'
