import type { BlockAPI, EditorAPI } from 'editor-kit/api'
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

/** What a hand does on the canvas. */
export type Handwork = 'typing' | 'moving' | undefined

/**
 * While the hand drags or scrolls, nobody reads every number beside it, and what a rectangle selects matters when it rests. Whoever
 * types looks at the letters. So many updates lie between two flushes then, and after another selection: a busy machine takes long
 * for each.
 */
const paces = { moving: 20, typing: 90 } as const
/** A wheel reports in every second or third of them only. */
const updatesOfRest = 3

/** How long something may go unnoticed that changed without a sign. */
const patience = 1000

interface FollowedEngine {
  readonly block: Pick<BlockAPI, 'onSelectionChanged'>
  readonly editor: Pick<EditorAPI, 'getEditMode' | 'onStateChanged'>
  /** How often anything happened so far that may change what the engine answers. */
  readonly signs: () => number
  readonly handwork: () => Handwork
  /** Asks for another update at once. */
  readonly hurry: () => void
}

/** Lets the reactor follow the API objects: it hears of the edit mode and runs its reactions after the updates. */
export function followWithReactor(
  reactor: Reactor,
  objects: readonly object[],
  afterUpdate: CallbackList,
  { block, editor, signs, handwork, hurry }: FollowedEngine,
): () => void {
  const undo = objects.map((object) => reactor.decorateObject(object))
  let stopFlushing = () => {}
  let flushed = { signs: Number.NaN, at: 0, hadSigns: true }
  let updatesWaited = 0
  let updatesAtRest = updatesOfRest
  const mustWait = () => {
    updatesWaited++
    const wasAtWork = updatesAtRest < updatesOfRest
    const work = hasFrames ? handwork() : undefined
    updatesAtRest = work ? 0 : updatesAtRest + 1
    return wasAtWork && updatesAtRest < updatesOfRest && updatesWaited < paces[work ?? 'moving']
  }
  /** An open editor reads hundreds of values, and most updates change none of them. */
  const flush = () => {
    if (mustWait()) {
      if (signs() !== flushed.signs) hurry()
      return
    }
    const now = { signs: signs(), at: performance.now() }
    const hadSigns = now.signs !== flushed.signs
    // What is laid out anew may take one more update.
    if (hasFrames && !hadSigns && !flushed.hadSigns && now.at - flushed.at < patience) return
    flushed = { ...now, hadSigns }
    updatesWaited = 0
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
  const stopNoting = block.onSelectionChanged(() => {
    updatesWaited = 0
  })
  return () => {
    for (const restore of undo) restore()
    unsubscribe()
    stopNoting()
    stopFlushing()
    reactor.dispose()
  }
}
