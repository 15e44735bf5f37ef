/**
 * The editor's kit by itself, as a host would use it: an editor on an element, with a small design, as `window.editor`. It is no part
 * of the product. `?theme=dark&locale=de` begins it so, `?ai` lets it generate, `?film` opens an empty film, `?beside` puts a second
 * one next to it, as `window.beside`.
 */
import { DesignEditorStarter, layersButton, libraryPanel } from 'editor-kit/starters'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { openSampleScene } from '../bare/sampleScene'
import { addContent } from './addContent'

declare global {
  interface Window {
    editor?: TrelvoEditorSDK
    beside?: TrelvoEditorSDK
  }
}

const chosen = new URLSearchParams(location.search)

async function open(place: HTMLElement): Promise<TrelvoEditorSDK> {
  const editor = await TrelvoEditorSDK.create(place, {
    baseURL: 'assets/',
    theme: chosen.get('theme') === 'dark' ? 'dark' : 'light',
    locale: chosen.get('locale') ?? 'en',
  })
  await editor.addPlugin(new DesignEditorStarter())
  editor.feature.enable('zv.zelvan.*')
  editor.ui.registerComponent('layers', layersButton({ instead: [libraryPanel] }))
  editor.ui.insertOrderComponent({ in: 'zv.zelvan.dock' }, ['zv.zelvan.spacer', 'layers'])
  await addContent(editor)
  if (chosen.has('ai')) await (await import('./addAi')).addAi(editor)
  if (chosen.has('film')) await editor.actions.run('scene.create', { mode: 'Video' })
  else await openSampleScene(editor.engine)
  await editor.actions.run('zoom.toPage', { autoFit: true })
  return editor
}

const newPlace = () => document.body.appendChild(document.createElement('main'))
window.editor = await open(newPlace())
if (chosen.has('beside')) window.beside = await open(newPlace())
document.body.dataset.ready = 'true'
