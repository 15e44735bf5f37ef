/*
 * Loads the asset sources one after the other and shows the first few assets of each as buttons. A
 * drag hands the asset to the engine's drag action, while a click applies it directly and closes
 * an undo step.
 */
import type { TrelvoEngine } from 'editor-kit'
import { contentFolder, type ResultAsset } from 'editor-kit/module'

const base = new URL(contentFolder, document.baseURI).href

/** How many of each go into the strip. */
const shown = { image: 6, text: 4, 'text.components': 6, 'vector.shape': 12, sticker: 12 }

/** A strip of assets below the canvas: dragged onto it, or put into the page by a click. */
export async function showLibrary(engine: TrelvoEngine): Promise<void> {
  const { actions, asset: assets, editor } = engine
  const strip = document.createElement('nav')
  document.body.append(strip)
  const card = (asset: ResultAsset): HTMLElement => {
    const button = document.createElement('button')
    const picture = new Image()
    picture.src = String(asset.meta?.thumbUri)
    picture.alt = button.title = asset.label ?? asset.id
    // Images can be dragged by default; without this the browser would drag the picture instead of
    // its button.
    picture.draggable = false
    button.draggable = true
    button.ondragstart = (event) => void actions.run('asset.drag', { event, asset })
    button.onclick = async () => {
      await assets.apply(asset.context?.sourceId ?? '', asset)
      editor.addUndoStep()
    }
    button.append(picture)
    return button
  }
  for (const [name, perPage] of Object.entries(shown)) {
    // Waiting for each source in turn keeps the strip in the order of the table.
    const source = await assets.addLocalAssetSourceFromJSONURI(`${base}/zv.zelvan.${name}/content.json`)
    const found = await assets.findAssets(source, { page: 0, perPage })
    strip.append(...found.assets.map(card))
  }
}
