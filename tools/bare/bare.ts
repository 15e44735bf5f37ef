/**
 * The engine alone on a canvas that fills the page, as `window.engine` once it is ready: to work on, and to look at. It is no
 * part of the product.
 */
import { TrelvoEngine } from 'editor-kit'
import { attachKeyboard } from 'editor-kit/ui'
import { openSampleScene } from './sampleScene'
import { showLibrary } from './showLibrary'

declare global {
  interface Window {
    engine?: TrelvoEngine
  }
}

const engine = await TrelvoEngine.init({ baseURL: './assets/' })
const { element } = engine
const host = document.body.appendChild(document.createElement('main'))
if (element) {
  // A press gives the canvas the keyboard, be it that of a finger.
  element.addEventListener('pointerdown', () => element.focus())
  host.append(element)
}
attachKeyboard(engine, host)
await showLibrary(engine)
await openSampleScene(engine)
window.engine = engine
