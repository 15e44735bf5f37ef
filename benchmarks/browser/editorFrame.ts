import { TrelvoEngine } from 'editor-kit/engine'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { DesignEditorStarter } from 'renderer/editor/starter'
import { addBlocks } from './thousandBlocks'

/** An engine's canvas by itself, and one with the editor around it. */
export type Frame = 'bare' | 'editor'

interface Shown {
  readonly engine: TrelvoEngine
  readonly editor?: TrelvoEditorSDK
  close(): void
}

let shown: Shown | undefined
/** A rectangle near the middle of the page. */
let dragged = -1

const panelId = (name: string) => `//zv.zelvan.panel/${name}`

async function openFrame(kind: Frame): Promise<Shown> {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.cssText = 'height: 900px; width: 1500px'
  if (kind === 'bare') {
    const engine = await TrelvoEngine.init({ baseURL: 'assets/' })
    host.append(engine.element!)
    return {
      engine,
      close() {
        engine.dispose()
        host.remove()
      },
    }
  }
  const editor = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  await editor.addPlugin(new DesignEditorStarter())
  editor.feature.enable('zv.zelvan.*')
  return {
    engine: editor.engine,
    editor,
    close() {
      editor.dispose()
      host.remove()
    },
  }
}

/** Shows a page of 1,000 blocks, equally large in both, with one selected. Gives where it lies in the window. */
async function open(kind: Frame): Promise<{ readonly x: number; readonly y: number }> {
  shown?.close()
  shown = await openFrame(kind)
  const { editor, engine } = shown
  const { block, scene } = engine
  const { page, blocks } = addBlocks(engine)
  dragged = blocks[12 * 40 + 21]!
  editor?.ui.setPanelPosition(panelId('layers'), 'right')
  for (const panel of ['inspector', 'layers']) editor?.ui.openPanel(panelId(panel))
  await frames(10)
  await scene.zoomToBlock(page, { padding: 100 })
  scene.setZoomLevel(1)
  block.select(dragged)
  await frames(30)
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([dragged])
  const canvas = engine.element!.getBoundingClientRect()
  return { x: canvas.left + x + width / 2, y: canvas.top + y + height / 2 }
}

async function frames(count: number): Promise<void> {
  for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame)
}

/** How far the block has gone from its place: what wasn't dragged tells nothing. */
const distance = () => {
  const { block } = shown!.engine
  return Math.hypot(block.getPositionX(dragged) - 21 * 20, block.getPositionY(dragged) - 12 * 20)
}

const cameraX = () => {
  const { block } = shown!.engine
  return block.getPositionX(block.findByType('camera')[0]!)
}

export default { open, frames, distance, cameraX }
