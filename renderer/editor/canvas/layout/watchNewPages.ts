import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { Setup } from '../../setups/Setup'
import { uncoverPages } from './setupLayout'

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor' | 'element'>

/**
 * A copy of a page comes to lie on the page that it was made of, which nobody could reach any more. Gives new pages a place of
 * their own, as a part of the step that brought them. The returned function ends that.
 */
export function watchNewPages(
  engine: Engine,
  setup: Setup,
  isSuspended: () => boolean,
  onMoved: (page: BlockId) => void,
): () => void {
  const { editor, scene } = engine
  const present = () => (scene.get() === null ? [] : scene.getPages())
  let known = present()
  return editor.onHistoryUpdatedWithKind((kind) => {
    const former = known
    known = present()
    if (kind !== 'Updated' || isSuspended() || editor.canRedo()) return
    const [moved] = known.filter((page) => !former.includes(page) && uncoverPages(engine, setup, page))
    if (moved === undefined) return
    editor.removeUndoStep()
    editor.addUndoStep()
    onMoved(moved)
  })
}
