/*
 * Turns what is typed as a speed or as a duration into one change of speed, and returns the
 * handlers for both number fields. Each write gives back what the engine then holds, so the field
 * can show the real value instead of the typed one.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { changeSpeed, findVideoFill, mediumOf } from 'editor-kit/ui/clips'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { captureIfValid, useRecordedEdit, useUIEventEmit } from 'editor-kit/ui/frame'
import { useRef } from 'react'
import { fastestWithSound } from './speedPresets'

/** Seconds by which a typed duration may differ from the one that was possible. */
const tolerance = 1e-3

/** The speed of a clip for a person's hand: as such, or by the seconds that it lasts. */
export function useSpeedEdit(engine: TrelvoEngine, clip: BlockId) {
  const { block } = engine
  const { ui } = useEditorSDK()
  const emit = useUIEventEmit()
  const medium = mediumOf(engine, clip)
  // Both edits capture the same values, because either field changes the speed and the duration
  // together.
  const gesture = {
    capture: () =>
      captureIfValid(engine, [clip, medium], () => ({
        [`${medium}:playback/speed`]: block.getPlaybackSpeed(medium),
        [`${clip}:duration`]: block.getDuration(clip),
        [`${clip}:parent`]: block.getParent(clip),
      })),
    record: () => emit('action.property.update'),
  }
  const speedEdit = useRecordedEdit(engine, gesture)
  const durationEdit = useRecordedEdit(engine, gesture)
  const typed = useRef<number>(undefined)
  const tell = (message: string) => ui.showNotification({ type: 'info', duration: 'short', message })
  return {
    speed: {
      onWrite: (speed: number) =>
        speedEdit.write(() => {
          changeSpeed(engine, clip, speed)
          // A video at 5× brings the message, one at exactly 3× doesn't.
          if (speed > fastestWithSound && findVideoFill(engine, clip) !== undefined)
            tell('notification.speed.noAudioAtSpeed')
          return block.getPlaybackSpeed(medium)
        }),
      onChangeEnd: speedEdit.end,
    },
    duration: {
      onDraftChange(duration: number) {
        // Keeps the number as typed, before the field limits it, for `onWrite` to compare.
        typed.current = duration
      },
      onWrite: (duration: number) =>
        durationEdit.write(() => {
          // If 2 was typed and 4 arrives, the field has limited it and the person is told. The
          // draft is cleared at once, so that a later write without typing isn't measured against
          // it.
          const isClamped = typed.current !== undefined && Math.abs(typed.current - duration) > tolerance
          typed.current = undefined
          // Duration times speed is the time at 1×. A clip of 6 s at 2× that should last 4 s gets
          // the speed 12 / 4 = 3.
          changeSpeed(engine, clip, (block.getDuration(clip) * block.getPlaybackSpeed(medium)) / duration)
          if (isClamped) tell('notification.speed.clampedDuration')
          return block.getDuration(clip)
        }),
      onChangeEnd: durationEdit.end,
    },
  }
}
