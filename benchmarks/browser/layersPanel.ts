import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { addBlocks } from './thousandBlocks'

const layers = 2000

/** What the panel has done since it was last asked. */
export interface PanelWork {
  readonly rowsDrawn: number
  readonly picturesMade: number
}

let editor: TrelvoEditorSDK
let rowsDrawn = 0
let picturesMade = 0

/** An editor with all layers of its design listed. Gives where one of them lies in the window. */
async function open(): Promise<{ readonly x: number; readonly y: number }> {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '900px'
  editor = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  const { engine, feature, ui } = editor
  const { block, scene } = engine
  feature.enable('zv.zelvan.*')
  countWork()
  const { page, blocks } = addBlocks(engine, layers)
  ui.openPanel('//zv.zelvan.panel/layers')
  await frames(10)
  await scene.zoomToBlock(page)
  const dragged = blocks[12 * 40 + 21]!
  block.select(dragged)
  await frames(30)
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([dragged])
  const canvas = engine.element!.getBoundingClientRect()
  return { x: canvas.left + x + width / 2, y: canvas.top + y + height / 2 }
}

/** Of all that is open, only a layer's row asks whether its layer always lies on top. */
function countWork(): void {
  const { block } = editor.engine
  const { isAlwaysOnTop, generateVideoThumbnailSequence } = block
  block.isAlwaysOnTop = (...given) => {
    rowsDrawn++
    return isAlwaysOnTop.apply(block, given)
  }
  block.generateVideoThumbnailSequence = (...given) => {
    picturesMade++
    return generateVideoThumbnailSequence.apply(block, given)
  }
}

async function frames(count: number): Promise<void> {
  for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame)
}

/** Jumps to layers that nobody has seen yet while the hand moves over the canvas, with a report in each frame. */
async function jumpWithMovingHand(count: number): Promise<void> {
  const canvas = editor.engine.element!
  for (let frame = 0; frame < count; frame++) {
    canvas.dispatchEvent(new PointerEvent('pointermove', { bubbles: true, composed: true }))
    if (frame === 0)
      document.querySelector('#root-shadow')!.shadowRoot!.querySelector('[role=tree]')!.scrollTo(0, 20_000)
    await frames(1)
  }
}

function takeWork(): PanelWork {
  const work = { rowsDrawn, picturesMade }
  rowsDrawn = 0
  picturesMade = 0
  return work
}

const position = () => {
  const { block } = editor.engine
  const [dragged] = block.findAllSelected()
  return block.getPositionX(dragged!)
}

export default { open, frames, jumpWithMovingHand, takeWork, position }
