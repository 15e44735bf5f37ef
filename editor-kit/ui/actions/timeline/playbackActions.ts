/*
 * Plays, skims and splits along the time of the current page. Skimming writes the playhead,
 * playing may set it back to the start, and splitting reads it to cut the selected block there.
 * Without a current page the commands end with no change.
 */
import { canSplitAt, splitCaptionAt, splitClipAt } from 'editor-kit/ui/clips'
import { clampBetween, isCaptionBlock, stopAllPagePlayback } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { smallStep } from './timeSteps'

/** The current page in time: played, skimmed through and cut. */
export function playbackActions(facade: Pick<EngineFacade, 'engine' | 'getUIEventEmitter' | 'requestFocus'>) {
  const { engine } = facade
  const { block, scene } = engine

  const skim = (choose: (time: number, duration: number) => number) => () => {
    const page = scene.getCurrentPage()
    if (page === null) return
    const duration = block.getDuration(page)
    // Whatever is chosen is held between 0 and the duration, so a step back from 0 stays at 0.
    block.setPlaybackTime(page, clampBetween(choose(block.getPlaybackTime(page), duration), 0, duration))
  }

  return {
    'video.playPause'() {
      const page = scene.getCurrentPage()
      if (page === null || block.getDuration(page) === 0) return
      const isPlaying = block.isPlaying(page)
      const isAtEnd = block.getPlaybackTime(page) === block.getDuration(page)
      // A page that stands at its end has nothing left to play, so it starts over from 0.
      if (!isPlaying && !block.isLooping(page) && isAtEnd) block.setPlaybackTime(page, 0)
      block.setPlaying(page, !isPlaying)
    },
    'timeline.skim.back': skim((time) => time - smallStep),
    'timeline.skim.forward': skim((time) => time + smallStep),
    'timeline.skim.toStart': skim(() => 0),
    'timeline.skim.toEnd': skim((_, duration) => duration),

    'selection.split'() {
      const page = scene.getCurrentPage()
      // Only the first of several selected blocks is cut.
      const [selected] = block.findAllSelected()
      if (page === null || selected === undefined || !block.isValid(selected)) return
      const playhead = block.getPlaybackTime(page)
      // Comes before playback is stopped, so a split that isn't possible leaves the page playing.
      if (!canSplitAt(engine, selected, playhead)) return
      stopAllPagePlayback(engine)
      if (isCaptionBlock(engine, selected)) splitCaptionAt(selected, engine)
      else splitClipAt(engine, selected, playhead)
      facade.getUIEventEmitter().emit('action.splitClip')
      // Asked again, as splitting may have changed the selection.
      const [next] = block.findAllSelected()
      if (next !== undefined) facade.requestFocus(next)
    },
  }
}
