/*
 * Moves, reorders and trims the selected clips on the current page. A command picks the clips, has
 * an operation tried on each of them and keeps those for which it reported a change. Only if there
 * are any does it emit one event and, except for trimming, request focus.
 */
import type { BlockId } from 'editor-kit/module'
import {
  getAbsoluteTimeRange,
  insertPushClip,
  moveClipToAdjacentTrack,
  moveClipToNewTrack,
  nudgeClipToFreeGap,
  trimClipEdgeByStep,
} from 'editor-kit/ui/clips'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { largeStep, smallStep } from './timeSteps'

type Facade = Pick<EngineFacade, 'engine' | 'getUIEventEmitter' | 'requestFocus'>

/** The selected clips, moved and trimmed by steps. */
export function clipActions(facade: Facade) {
  const { engine } = facade
  const { block, scene } = engine

  const selectedClips = () => block.findAllSelected().filter((id) => block.isValid(id) && block.supportsDuration(id))

  /** Gives those that were changed. */
  function changeEach(
    clips: readonly BlockId[],
    change: (page: BlockId, clip: BlockId) => boolean,
  ): readonly BlockId[] {
    // `filter` runs the change on each clip in turn, so the order of the clips is the order of the
    // edits. Without a page nothing is tried and nothing counts as changed.
    const page = scene.getCurrentPage()
    return page === null ? [] : clips.filter((clip) => change(page, clip))
  }

  function finish(event: string, changed: readonly BlockId[], focused?: BlockId): void {
    // A command that changed nothing leaves no event and doesn't touch the focus.
    if (changed.length === 0) return
    facade.getUIEventEmitter().emit(event)
    if (focused !== undefined) facade.requestFocus(focused)
  }

  /** What lies ahead goes first, so that clips that touch move together. */
  const inOrderOf = (clips: readonly BlockId[], step: number) => {
    const startOf = (clip: BlockId) => getAbsoluteTimeRange(engine, clip).start
    // Moving later sorts by falling start, moving earlier by rising start. With A at 0-1 and B at
    // 1-2, a step of 1 moves B to 2-3 first, which frees the second that A then takes; going
    // first, A would find B in its way.
    return clips.toSorted((a, b) => Math.sign(step) * (startOf(b) - startOf(a)))
  }

  const move = (operation: typeof nudgeClipToFreeGap, step: number) => () => {
    const clips = selectedClips()
    const changed = changeEach(inOrderOf(clips, step), (page, clip) => operation(engine, page, clip, step))
    // `clips` is still in the order of selection here, so the clip selected first gets the focus,
    // not the one moved first.
    finish('action.block.move', changed, clips[0])
  }

  const changeRow = (direction: 'up' | 'down') => () => {
    const clips = selectedClips()
    const changed = changeEach(clips, (page, clip) => moveClipToAdjacentTrack(engine, page, clip, direction))
    finish('action.property.update', changed, clips[0])
  }

  const leaveRow = (direction: 'up' | 'down') => () => {
    const changed = changeEach(selectedClips(), (page, clip) => moveClipToNewTrack(engine, page, clip, direction))
    // What stayed behind leaves the selection, so that it holds just the clips that went to new
    // tracks. If nothing changed, the selection is left as it was.
    if (changed.length > 0)
      for (const id of block.findAllSelected()) if (!changed.includes(id)) block.setSelected(id, false)
    finish('action.property.update', changed, changed[0])
  }

  const trim = (edge: 'in' | 'out', step: number) => () => {
    const changed = changeEach(selectedClips(), (page, clip) => trimClipEdgeByStep(engine, page, clip, step, edge))
    // No block is passed on, so the focus stays where it is.
    finish('action.property.update', changed)
  }

  return {
    'timeline.clip.moveEarlier': move(nudgeClipToFreeGap, -smallStep),
    'timeline.clip.moveLater': move(nudgeClipToFreeGap, smallStep),
    'timeline.clip.moveEarlierExtended': move(nudgeClipToFreeGap, -largeStep),
    'timeline.clip.moveLaterExtended': move(nudgeClipToFreeGap, largeStep),
    'timeline.clip.insertPushEarlier': move(insertPushClip, -smallStep),
    'timeline.clip.insertPushLater': move(insertPushClip, smallStep),
    'timeline.clip.moveToTrackAbove': changeRow('up'),
    'timeline.clip.moveToTrackBelow': changeRow('down'),
    'timeline.clip.newTrackAbove': leaveRow('up'),
    'timeline.clip.newTrackBelow': leaveRow('down'),
    'trim.moveInEarlier': trim('in', -smallStep),
    'trim.moveInLater': trim('in', smallStep),
    'trim.moveOutEarlier': trim('out', -smallStep),
    'trim.moveOutLater': trim('out', smallStep),
  }
}
