/*
 * Drives an editor on a page of blocks, with the inspector open or closed. `open` comes first and
 * fills the shared `editor` and `kinds`; `show` switches the panel. `fade` changes whichever block
 * is selected, so a `select` has to precede it.
 */
import type { BlockId } from 'editor-kit/module'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { addBlocks } from './thousandBlocks'

export type Selected = 'text' | 'picture' | 'group'

let editor: TrelvoEditorSDK
const kinds = {} as Record<Selected, BlockId[]>

/** An editor with a page of 1,000 blocks. */
async function open(): Promise<void> {
  const host = document.body.appendChild(document.createElement('main'))
  host.style.height = '900px'
  editor = await TrelvoEditorSDK.create(host, { baseURL: 'assets/', logger: () => {} })
  editor.feature.enable('zv.zelvan.*')
  const { block, scene } = editor.engine
  const { page, blocks } = addBlocks(editor.engine)
  // Relies on the order in which the blocks come: 0, 4, 8 are texts, 1, 5, 9 pictures.
  const every4th = (first: number) => blocks.filter((_, index) => index % 4 === first)
  kinds.text = every4th(0)
  kinds.picture = every4th(1)
  const shapes = every4th(2)
  // Four groups of two neighbouring shapes: index 1 takes shapes 2 and 3, which are blocks 10 and
  // 14.
  kinds.group = [0, 1, 2, 3].map((index) => block.group(shapes.slice(index * 2, index * 2 + 2)))
  await scene.zoomToBlock(page)
}

function show(isOpen: boolean): void {
  if (isOpen) editor.ui.openPanel('//zv.zelvan.panel/inspector')
  else editor.ui.closePanel('*')
}

async function select(kind: Selected, step: number): Promise<void> {
  const { block } = editor.engine
  const ids = kinds[kind]
  // Starts again at the end of the list: with four groups, step 5 selects the second.
  block.select(ids[step % ids.length]!)
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}

/** Draws one frame of a change to the opacity: by the inspector's slider where it is open, else by a write. */
async function fade(step: number): Promise<void> {
  const { block } = editor.engine
  const [selected] = block.findAllSelected()
  const opacity = 0.9 - step / 100
  const slider = findSlider('opacity')
  if (slider) {
    if (step === 0) slider.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
    // Goes past the setter that React keeps on the input, or the event would look like no change.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(slider, `${opacity}`)
    slider.dispatchEvent(new Event('input', { bubbles: true }))
  } else block.setOpacity(selected!, opacity)
  // Steps lie 0.01 apart, so the tolerance forgives rounding but notices a write that was left
  // out.
  if (Math.abs(block.getOpacity(selected!) - opacity) > 0.001) throw new Error('The opacity was not written.')
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
}

function findSlider(name: string): HTMLInputElement | undefined {
  // A query on the document doesn't enter shadow roots, so each is searched by itself. Where none
  // has the slider, the answer is undefined and `fade` writes directly.
  const roots = [...document.querySelectorAll('*')].flatMap(({ shadowRoot }) => shadowRoot ?? [])
  return roots.flatMap((root) => root.querySelector<HTMLInputElement>(`[type=range][name=${name}]`) ?? [])[0]
}

export default { open, show, select, fade }
