/*
 * Selects blocks and fades them in a full editor, with the inspector open or closed. `open` has to
 * run first, as it sets the editor and the lists of blocks that the other functions use. `fade`
 * writes to the first selected block, so a selection must exist by then.
 */
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { frames } from './common/frames'
import { openEditor, partsOfEditor } from './common/openEditor'
import { addBlocks } from './common/thousandBlocks'

export type Selected = 'text' | 'picture' | 'group'

let trelvo: TrelvoEditorSDK
const kinds = {} as Record<Selected, BlockId[]>

/** An editor with a page of 1,000 blocks. */
export async function open(): Promise<void> {
  trelvo = await openEditor()
  const { block, scene } = trelvo.engine
  const { page, blocks } = addBlocks(trelvo.engine)
  const every4th = (first: number) => blocks.filter((_, index) => index % 4 === first)
  kinds.text = every4th(0)
  kinds.picture = every4th(1)
  const shapes = every4th(2)
  // Two shapes to a group, eight in all: the first group holds the blocks at index 2 and 6, the
  // last those at 26 and 30.
  kinds.group = [0, 1, 2, 3].map((index) => block.group(shapes.slice(index * 2, index * 2 + 2)))
  await scene.zoomToBlock(page)
}

export function show(isOpen: boolean): void {
  if (isOpen) trelvo.ui.openPanel('//zv.zelvan.panel/inspector')
  else trelvo.ui.closePanel('*')
}

export async function select(kind: Selected, step: number): Promise<void> {
  const { block } = trelvo.engine
  const ids = kinds[kind]
  // Wraps around, so with the four groups step 5 selects the second one again.
  block.select(ids[step % ids.length]!)
  await frames(3)
}

/** Draws one frame of a change to the opacity: by the inspector's slider where it is open, else by a write. */
export async function fade(step: number): Promise<void> {
  const { block } = trelvo.engine
  const [selected] = block.findAllSelected()
  const opacity = 0.9 - step / 100
  const slider = partsOfEditor().querySelector<HTMLInputElement>('[type=range][name=opacity]')
  if (slider) {
    if (step === 0) slider.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(slider, `${opacity}`)
    slider.dispatchEvent(new Event('input', { bubbles: true }))
  } else block.setOpacity(selected!, opacity)
  // Neighbouring steps differ by 0.01, so this tolerance forgives rounding but still notices a
  // step that was not written.
  if (Math.abs(block.getOpacity(selected!) - opacity) > 0.001) throw new Error('The opacity was not written.')
  await frames(2)
}
