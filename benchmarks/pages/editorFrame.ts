import type { Point } from 'basics/geometry'
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { DesignEditorStarter } from 'editor-kit/starters'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { frames } from './common/frames'
import { addBlocks } from './common/thousandBlocks'

export { frames }

/** An engine's canvas by itself, and one with the editor around it. */
export type Frame = 'bare' | 'editor'

/** In the window. */
export interface Places {
  readonly shape: Point
  readonly text: Point
  /** One of those that lie far down. */
  readonly low: Point
  /** Two corners of a rectangle on the page around 300 blocks. */
  readonly around: readonly [Point, Point]
}

interface Shown {
  readonly engine: TrelvoEngine
  close(): void
}

let shown: Shown | undefined
let page: BlockId
let blocks: readonly BlockId[]
let shape: BlockId
let text: BlockId
let low: BlockId
let homes: readonly Point[]

const panelId = (name: string) => `//zv.zelvan.panel/${name}`
const inColumns = (column: number, row: number) => blocks[row * 40 + column]!

async function openFrame(kind: Frame): Promise<Shown> {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.cssText = 'height: 900px; width: 1500px'
  if (kind === 'bare') {
    const engine = await TrelvoEngine.init({ baseURL: 'assets/' })
    host.append(engine.element!)
    const undo = ({ ctrlKey, key }: KeyboardEvent) => ctrlKey && key === 'z' && engine.editor.undo()
    window.addEventListener('keydown', undo)
    return {
      engine,
      close() {
        window.removeEventListener('keydown', undo)
        engine.dispose()
        host.remove()
      },
    }
  }
  const trelvo = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  await trelvo.addPlugin(new DesignEditorStarter())
  trelvo.feature.enable('zv.zelvan.*')
  // It shows films and has a benchmark of its own.
  trelvo.feature.disable('zv.zelvan.video.timeline')
  trelvo.ui.setPanelPosition(panelId('layers'), 'right')
  for (const panel of ['inspector', 'layers']) trelvo.ui.openPanel(panelId(panel))
  return {
    engine: trelvo.engine,
    close() {
      trelvo.dispose()
      host.remove()
    },
  }
}

/** Shows a page of 1,000 blocks, until they have been drawn. */
export async function open(kind: Frame): Promise<void> {
  shown = await openFrame(kind)
  const { engine } = shown
  ;({ page, blocks } = addBlocks(engine))
  shape = inColumns(22, 12)
  text = inColumns(20, 12)
  low = inColumns(10, 5)
  const { block } = engine
  homes = blocks.map((id) => ({ x: block.getPositionX(id), y: block.getPositionY(id) }))
  // Wherever it lies, the hand takes this one.
  block.bringToFront(shape)
  block.select(shape)
  await frames(2)
}

/** Shows the blocks equally large in both, where bars and panels leave room. */
export async function settle(): Promise<void> {
  const { scene } = shown!.engine
  await scene.zoomToBlock(page, { padding: 100 })
  scene.setZoomLevel(1)
  await frames(20)
}

export const close = () => shown?.close()

/** Puts everything back to where it was, and says where that is. */
export function places(): Places {
  const { block, element } = shown!.engine
  for (const [index, id] of blocks.entries()) {
    block.setPositionX(id, homes[index]!.x)
    block.setPositionY(id, homes[index]!.y)
  }
  block.setString(text, 'text/text', 'Text')
  const canvas = element!.getBoundingClientRect()
  const boxOf = (id: BlockId) => {
    const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([id])
    return { left: canvas.left + x, top: canvas.top + y, width, height }
  }
  const middleOf = ({ left, top, width, height }: ReturnType<typeof boxOf>): Point => ({
    x: left + width / 2,
    y: top + height / 2,
  })
  const lastRow = boxOf(inColumns(20, 24))
  const first = boxOf(inColumns(0, 10))
  return {
    shape: middleOf(boxOf(shape)),
    text: middleOf(boxOf(text)),
    low: middleOf(boxOf(low)),
    around: [
      { x: lastRow.left - 1, y: lastRow.top + 40 },
      { x: first.left + 1, y: first.top + 1 },
    ],
  }
}

export function select(count: 1 | 300): void {
  const { block } = shown!.engine
  const chosen = new Set(count === 1 ? [shape] : [shape, ...blocks.slice(350, 349 + count)])
  for (const id of block.findAllSelected()) if (!chosen.has(id)) block.setSelected(id, false)
  for (const id of chosen) block.setSelected(id, true)
}

/** Tells whether anything has come of a gesture. */
export const state = () => {
  const { block, scene } = shown!.engine
  const camera = block.findByType('camera')[0]!
  return [
    scene.getZoomLevel(),
    block.getPositionY(camera),
    block.getPositionX(shape),
    block.getPositionX(low),
    block.getString(text, 'text/text'),
    block.findAllSelected().length,
  ].join()
}
