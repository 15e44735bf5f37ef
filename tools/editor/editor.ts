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

const chosen = new URLSearchParams(location.search)
const editor = await TrelvoEditorSDK.create('main', {
  baseURL: 'assets/',
  theme: chosen.get('theme') === 'dark' ? 'dark' : 'light',
  locale: chosen.get('locale') ?? 'en',
})
await openSampleScene(editor.engine)
window.editor = editor
document.body.dataset.ready = 'true'
