/*
 * Edits of the current selection that the default actions run. Each reads the selection and its
 * state anew when called and does nothing when no selected block qualifies.
 */
import { isEngineError } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEngine } from '../TrelvoEngine'

const textType = '//zv.zelvan.ozm/text'
const pageType = '//zv.zelvan.ozm/page'

export function nudgeCrop({ block, _legacyApi }: TrelvoEngine, { dx, dy }: { dx: number; dy: number }): void {
  // Only the first selected block is moved, even when several are selected.
  const [selected] = block.findAllSelected()
  if (selected === undefined || !block.supportsCrop(selected)) return
  // The translation is read as a share of the frame, while the command takes an absolute distance.
  // A share of 0.1 in a frame 200 wide is 20, and a step of 1 makes it 21.
  const x = block.getCropTranslationX(selected) * block.getFrameWidth(selected) + dx
  const y = block.getCropTranslationY(selected) * block.getFrameHeight(selected) + dy
  void _legacyApi.execute('ozm/editor/setAbsoluteCropTranslation', { value: { x, y } })
}

/** Locks, scopes and the rule for pages hold here as they do for the handle that turns. */
export function rotateSelection({ block, editor }: TrelvoEngine, degrees: number): void {
  const isFree = (id: BlockId) =>
    !block.isTransformLocked(id) &&
    block.isAllowedByScope(id, 'layer/rotate') &&
    (block.getType(id) !== pageType || editor.getSettingBool('page/allowRotateInteraction'))
  // The try sits inside the loop so that one block bound to a variable is skipped and the others
  // still turn. Other errors end the loop, with the earlier blocks already turned.
  for (const selected of block.findAllSelected().filter(isFree)) {
    try {
      // Rotation is in radians: 15 degrees add about 0.262.
      block.setRotation(selected, block.getRotation(selected) + (degrees / 180) * Math.PI)
    } catch (error) {
      // A variable turns this one.
      if (!isEngineError(error) || error.code !== 'BLOCK.PROPERTY_BOUND') throw error
    }
  }
}

export function deleteVectorNodeOrPoint({ editor }: TrelvoEngine): void {
  // A selected node goes first; control points are deleted only when no node is selected.
  if (editor.hasSelectedVectorNode()) editor.deleteVectorNode()
  else if (editor.hasSelectedVectorControlPoint()) editor.deleteSelectedVectorControlPoints()
}

/** While a text is edited, only what is marked in it changes. */
export function toggleTextDecoration(
  { block, editor }: TrelvoEngine,
  toggle: 'toggleTextDecorationUnderline' | 'toggleTextDecorationStrikethrough',
): void {
  const texts = block.findAllSelected().filter((selected) => block.getType(selected) === textType)
  if (editor.getEditMode() !== 'Text') {
    for (const text of texts) block[toggle](text)
    return
  }
  const { from, to } = block.getTextCursorRange()
  const [edited] = texts
  // A range of -1 to -1 changes nothing; otherwise only the first selected text is toggled.
  if (edited !== undefined && (from !== -1 || to !== -1)) block[toggle](edited, from, to)
}
