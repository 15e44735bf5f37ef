import type { EditorAPI } from 'editor-kit/api'
import type { Reactor } from '../reactor/Reactor'
import type { CallbackList } from './CallbackList'
import { throttle } from './throttle'

/** Scripts have none: they update when they want to know. */
const hasFrames = typeof requestAnimationFrame !== 'undefined'

/** While a video plays, the interface follows at a slower pace and leaves the time to the picture. */
function flushMilliseconds(mode: string): number {
  if (!hasFrames) return 0
  return mode === 'Playback' ? 100 : 1000 / 120
}

/** How long something may go unnoticed that changed without a sign. */
const patience = 1000

/**
 * Lets the reactor follow the API objects: it hears of the edit mode and runs its reactions after the updates.
 * @param signs How often anything happened so far that may change what the engine answers.
 */
export function followWithReactor(
  reactor: Reactor,
  objects: readonly object[],
  editor: Pick<EditorAPI, 'getEditMode' | 'onStateChanged'>,
  afterUpdate: CallbackList,
  signs: () => number,
): () => void {
  const undo = objects.map((object) => reactor.decorateObject(object))
  let stopFlushing = () => {}
  let flushed = { signs: Number.NaN, at: 0, hadSigns: true }
  /** An open editor reads hundreds of values, and most updates change none of them. */
  const flush = () => {
    const now = { signs: signs(), at: performance.now() }
    const hadSigns = now.signs !== flushed.signs
    // What is laid out anew may take one more update.
    if (hasFrames && !hadSigns && !flushed.hadSigns && now.at - flushed.at < patience) return
    flushed = { ...now, hadSigns }
    reactor.updateDirtyReactions()
  }
  const keepUp = () => {
    const mode = editor.getEditMode()
    reactor.currentMode = mode
    const removeFormer = stopFlushing
    stopFlushing = afterUpdate.add(throttle(flush, flushMilliseconds(mode)))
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
