import type { EditorAPI } from 'editor-kit/api'
import type { Reactor } from '../reactor/Reactor'
import type { CallbackList } from './CallbackList'
import { throttle } from './throttle'

/** While a video plays, the interface follows at a slower pace and leaves the time to the picture. */
function flushMilliseconds(mode: string): number {
  // Scripts have no frames: they update when they want to know.
  if (typeof requestAnimationFrame === 'undefined') return 0
  return mode === 'Playback' ? 100 : 1000 / 120
}

/** Lets the reactor follow the API objects: it hears of the edit mode and runs its reactions after the updates. */
export function followWithReactor(
  reactor: Reactor,
  objects: readonly object[],
  editor: Pick<EditorAPI, 'getEditMode' | 'onStateChanged'>,
  afterUpdate: CallbackList,
): () => void {
  const undo = objects.map((object) => reactor.decorateObject(object))
  let stopFlushing = () => {}
  const keepUp = () => {
    const mode = editor.getEditMode()
    reactor.currentMode = mode
    const removeFormer = stopFlushing
    stopFlushing = afterUpdate.add(throttle(() => reactor.updateDirtyReactions(), flushMilliseconds(mode)))
    removeFormer()
  }
  keepUp()
  const unsubscribe = editor.onStateChanged(keepUp)
  return () => {
    for (const restore of undo) restore()
    unsubscribe()
    stopFlushing()
    reactor.dispose()
  }
}
