/*
 * Holds the time display, the play button and the loop switch, which share one rule for the page
 * they act on and render nothing without it. Playing goes through an action, while looping is set
 * on the engine directly. The play button also carries the listeners that stop playback when the
 * user edits or selects something.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { formatDuration, stopAllPagePlayback } from 'editor-kit/ui/design-rules'
import { Button, FloatingActionButton, Icon, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, useActivePage } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef } from 'react'
import styles from './VideoTimelineControls.module.css'

/** The page to play, as long as these controls of it are wanted. */
function usePlayedPage(engine: TrelvoEngine, ...features: readonly string[]): BlockId | undefined {
  const { feature } = useEditorSDK()
  // The one that is played: the active one may lie elsewhere once another was deleted.
  const page = useActivePage() === null ? null : engine.scene.getCurrentPage()
  // The playback feature is a condition for all controls; the loop switch passes 'loop' and so
  // needs both.
  const areOn = ['playback', ...features].every((name) =>
    feature.isEnabled(`zv.zelvan.video.timeline.controls.${name}`, { engine }),
  )
  return areOn && page !== null && engine.block.isValid(page) ? page : undefined
}

export const PlaybackInfo = followsDesign(function PlaybackInfo({ engine }) {
  const page = usePlayedPage(engine)
  if (page === undefined) return null
  const times = {
    playbackTime: engine.block.getPlaybackTime(page),
    totalDuration: engine.block.getDuration(page),
  }
  // Entries keep the order in which they were written, so the playback time comes first and the
  // total second.
  const [now, total] = Object.entries(times).map(([name, seconds]) => {
    const { timeString, periodString } = formatDuration(seconds, true)
    return (
      <time key={name} dateTime={periodString} data-cy={`timelinePlaybackInfo-${name}`}>
        {timeString}
      </time>
    )
  })
  return (
    <div className={styles.playbackInfo}>
      {now}
      <span className={styles.total}>
        {' / '}
        {total}
      </span>
    </div>
  )
})

/** Milliseconds after its start in which a new selection belongs to the press that started it. */
const graceMs = 300

/** Whoever goes on working wants to see what stands, not what moves. */
function useStopWhileWorking(engine: TrelvoEngine, page: BlockId | undefined, isPlaying: boolean): void {
  // A ref, so that the listener below reads the latest start without being subscribed anew.
  const startedAt = useRef(0)
  useEffect(() => {
    if (isPlaying) startedAt.current = performance.now()
  }, [isPlaying])
  useEffect(() => {
    if (page === undefined) return
    // A change in the history stops playback at once; the grace period applies to selections
    // alone.
    const stops = [
      engine.editor.onHistoryUpdated(() => stopAllPagePlayback(engine)),
      engine.block.onSelectionChanged(() => {
        // Started at 5000, playback goes on after a selection at 5200 and stops after one at 5400.
        if (performance.now() - startedAt.current > graceMs) stopAllPagePlayback(engine)
      }),
    ]
    // Both subscriptions end when the page changes or the button goes away, or old listeners would
    // pile up.
    return () => {
      for (const stop of stops) stop()
    }
  }, [engine, page])
}

export const PlayPauseButton = followsDesign(function PlayPauseButton({ engine }) {
  const t = useTranslate()
  const { actions } = useEditorSDK()
  const page = usePlayedPage(engine)
  const isPlaying = page !== undefined && engine.block.isPlaying(page)
  // Has to run before the early return, as it is a hook, and therefore copes with an undefined
  // page itself. Playback stops on edits just as long as this button is mounted, so removing it
  // from the bar removes that too.
  useStopWhileWorking(engine, page, isPlaying)
  if (page === undefined) return null
  const label = t(`component.timeline.${isPlaying ? 'pause' : 'play'}.description`)
  return (
    <Tooltip label={label}>
      <FloatingActionButton
        size="small"
        name="play-button"
        data-cy="timelinePlayButton"
        aria-label={label}
        disabled={engine.block.getDuration(page) === 0}
        onClick={() => void actions.run('video.playPause')}
      >
        <Icon icon={isPlaying ? '@zelvan/Pause' : '@zelvan/Play'} iconSize="large" />
      </FloatingActionButton>
    </Tooltip>
  )
})

/**
 * The label names what a press will do, whereas the icon shows the present state: while looping,
 * it says disable beside the Repeat icon.
 */
export const LoopToggle = followsDesign(function LoopToggle({ engine: { block }, engine }) {
  const t = useTranslate()
  const page = usePlayedPage(engine, 'loop')
  if (page === undefined) return null
  const isLooping = block.isLooping(page)
  const label = t(isLooping ? 'action.loop.disable' : 'action.loop.enable')
  return (
    <Tooltip label={label}>
      <Button
        name="loop-toggle"
        variant="plain"
        aria-label={label}
        icon={isLooping ? '@zelvan/Repeat' : '@zelvan/RepeatOff'}
        isActive={isLooping}
        activeStateStyle="none"
        onClick={() => block.setLooping(page, !isLooping)}
      />
    </Tooltip>
  )
})
