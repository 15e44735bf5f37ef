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
  const trelvo = await TrelvoEditorSDK.create(place, {
    baseURL: 'assets/',
    theme: chosen.get('theme') === 'dark' ? 'dark' : 'light',
    locale: chosen.get('locale') ?? 'en',
  })
  await trelvo.addPlugin(new DesignEditorStarter())
  trelvo.feature.enable('zv.zelvan.*')
  trelvo.ui.registerComponent('layers', layersButton({ instead: [libraryPanel] }))
  trelvo.ui.insertOrderComponent({ in: 'zv.zelvan.dock' }, ['zv.zelvan.spacer', 'layers'])
  await addContent(trelvo)
  if (chosen.has('ai')) await (await import('./addAi')).addAi(trelvo)
  if (chosen.has('film')) await trelvo.actions.run('scene.create', { mode: 'Video' })
  else await openSampleScene(trelvo.engine)
  await trelvo.actions.run('zoom.toPage', { autoFit: true })
  return trelvo
}

const newPlace = () => document.body.appendChild(document.createElement('main'))
window.editor = await open(newPlace())
if (chosen.has('beside')) window.beside = await open(newPlace())
document.body.dataset.ready = 'true'
