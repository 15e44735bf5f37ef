import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { frames } from './common/frames'
import { openEditor, partsOfEditor } from './common/openEditor'
import { addBlocks } from './common/thousandBlocks'

export { frames }

const layers = 2000

/** What the panel has done since it was last asked. */
interface PanelWork {
  readonly rowsDrawn: number
  readonly picturesMade: number
}

let trelvo: TrelvoEditorSDK
let rowsDrawn = 0
let picturesMade = 0

/** An editor with all layers of its design listed, and one of them selected. */
export async function open(): Promise<void> {
  trelvo = await openEditor()
  const { engine, feature, ui } = trelvo
  const { block, scene } = engine
  // It would lie over the layer that is dragged, and has a benchmark of its own.
  feature.disable('zv.zelvan.video.timeline')
  countWork()
  const { page, blocks } = addBlocks(engine, layers)
  ui.openPanel('//zv.zelvan.panel/layers')
  await frames(10)
  await scene.zoomToBlock(page)
  block.select(blocks[12 * 40 + 21]!)
}

/** Where the selected layer lies in the window. */
export function grip(): { readonly x: number; readonly y: number } {
  const { block, element } = trelvo.engine
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(block.findAllSelected())
  const canvas = element!.getBoundingClientRect()
  return { x: canvas.left + x + width / 2, y: canvas.top + y + height / 2 }
}

/** Of all that is open, only a layer's row asks whether its layer always lies on top. */
function countWork(): void {
  const { block } = trelvo.engine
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

/** Jumps to layers that nobody has seen yet while the hand moves over the canvas, with a report in each frame. */
export async function jumpWithMovingHand(count: number): Promise<void> {
  const canvas = trelvo.engine.element!
  for (let frame = 0; frame < count; frame++) {
    canvas.dispatchEvent(new PointerEvent('pointermove', { bubbles: true, composed: true }))
    if (frame === 0) partsOfEditor().querySelector('[role=tree]')!.scrollTo(0, 20_000)
    await frames(1)
  }
}

export function takeWork(): PanelWork {
  const work = { rowsDrawn, picturesMade }
  rowsDrawn = 0
  picturesMade = 0
  return work
}

export const position = () => {
  const { block } = trelvo.engine
  const [dragged] = block.findAllSelected()
  return block.getPositionX(dragged!)
}
