/*
 * Changes how the phone on a page looks, by the names of its blocks, and remembers the mode in the
 * page's metadata. Pages without a 'Phone frame', such as those for tablets, just get the mode
 * stored.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { showPicture } from '../newBlocks'

type Engine = Pick<TrelvoEngine, 'block'>

const mockupKey = 'brisel.mockup'

const modes = ['light', 'dark', 'frameless'] as const
type PhoneMockup = (typeof modes)[number]

export function phoneMockupOf({ block }: Engine, page: BlockId): PhoneMockup {
  const stored = block.hasMetadata(page, mockupKey) ? block.getMetadata(page, mockupKey) : undefined
  // A missing or unknown mode falls back to 'dark', so a page is never left without one.
  return modes.find((mode) => mode === stored) ?? 'dark'
}

/** Shows the phone around what a screenshot has on its screen, or the screen alone. */
export function applyPhoneMockup({ block }: Engine, page: BlockId, mode: PhoneMockup): void {
  // The list is complete before the loop starts, so moving the frame below doesn't disturb the
  // walk.
  for (const id of descendants(block, page)) {
    const name = block.getName(id)
    // The picture of the phone has a camera of its own.
    if (name === 'Camera') show(block, id, false)
    if (name !== 'Phone frame') continue
    show(block, id, mode !== 'frameless')
    showPicture(block, id, mode === 'light' ? 'mockup-light.svg' : 'mockup-dark.svg')
    if (block.getContentFillMode(id) !== 'Contain') block.setContentFillMode(id, 'Contain')
    // The last child lies on top, and the frame's picture has to cover the edges of the screen. A
    // frame inside a group is taken out of it.
    if (block.getChildren(page).at(-1) !== id) block.appendChild(page, id)
  }
  block.setMetadata(page, mockupKey, mode)
}

const descendants = (block: Engine['block'], id: BlockId): BlockId[] =>
  block.getChildren(id).flatMap((child) => [child, ...descendants(block, child)])

function show(block: Engine['block'], id: BlockId, isShown: boolean): void {
  if (block.isVisible(id) !== isShown) block.setVisible(id, isShown)
}
