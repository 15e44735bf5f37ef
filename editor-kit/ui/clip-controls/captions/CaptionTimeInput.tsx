/*
 * Edits the start or the end of a caption as text. Typing and the arrow keys change only a draft;
 * leaving the field reads it, fits it between the neighbouring captions and writes start and
 * duration to the engine. Both sides share this path and differ in the function that works out the
 * new times. While there is no draft, the field shows what the engine has.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { siblingsOf } from 'editor-kit/ui/design-rules'
import { Tooltip, useKeyboardCommitHandler, usePlainInputClass } from 'editor-kit/ui/design-system'
import { followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { type CaptionTimes, captionTimeText, readCaptionTime, withCaptionEnd, withCaptionStart } from './captionTimes'
import { showCaption } from './showCaption'

/**
 * Gathers the caption's times and the room around it. The first caption may begin at 0, and the
 * last one has no next start to respect. After a caption from 2 to 5 seconds, previousEnd is 5.
 */
function timesOf(engine: TrelvoEngine, caption: BlockId): CaptionTimes {
  const { block } = engine
  const siblings = siblingsOf(engine, caption)
  const index = siblings.indexOf(caption)
  const [previous, next] = [siblings[index - 1], siblings[index + 1]]
  return {
    start: block.getTimeOffset(caption),
    duration: block.getDuration(caption),
    previousEnd: previous === undefined ? 0 : block.getTimeOffset(previous) + block.getDuration(previous),
    nextStart: next === undefined ? undefined : block.getTimeOffset(next),
  }
}

const sides = {
  start: { name: 'startTime', label: 'input.caption.in', change: withCaptionStart },
  end: { name: 'endTime', label: 'input.caption.out', change: withCaptionEnd },
} as const

/** Seconds, ten times as many with Shift. */
const steps: Readonly<Record<string, number>> = { ArrowUp: 0.1, ArrowDown: -0.1 }

interface CaptionTimeInputProps {
  readonly caption: BlockId
  readonly side: keyof typeof sides
}

/** When a caption comes or goes. What is typed counts once the field is left. */
export const CaptionTimeInput = followsDesign<CaptionTimeInputProps>(function CaptionTimeInput({
  engine,
  caption,
  side,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const plainInput = usePlainInputClass()
  const tellCommit = useKeyboardCommitHandler(undefined)
  // Undefined means nobody is typing, which differs from a field that was emptied: that one shows
  // its empty text until it is left.
  const [draft, setDraft] = useState<string>()
  const { block } = engine
  const { name, label, change } = sides[side]
  const { start, duration } = timesOf(engine, caption)
  const shown = captionTimeText(side === 'start' ? start : start + duration)
  const apply = () => {
    // Cleared first, so unreadable or unchanged input falls back to the engine's time on every way
    // out.
    setDraft(undefined)
    const typed = readCaptionTime(draft ?? '')
    // Compares the texts, not the seconds, so a time finer than the text can show is not
    // overwritten by merely passing through the field.
    if (typed === undefined || captionTimeText(typed) === shown) return
    const next = change(timesOf(engine, caption), typed)
    // The neighbours can leave no room for the wish, and then no event is sent for a change that
    // did not happen.
    if (next.start === start && next.duration === duration) return
    block.setTimeOffset(caption, next.start)
    block.setDuration(caption, next.duration)
    emit('action.property.update')
  }
  return (
    <Tooltip label={t(label)} placement="left">
      <input
        type="text"
        className={plainInput}
        name={name}
        aria-label={t(label)}
        placeholder="0:00:00"
        value={draft ?? shown}
        onChange={({ currentTarget }) => setDraft(currentTarget.value)}
        onFocus={() => showCaption(engine, caption)}
        onBlur={apply}
        onKeyDown={(event) => {
          const step = steps[event.key]
          if (step !== undefined) {
            event.preventDefault()
            const seconds = readCaptionTime(draft ?? shown) ?? 0
            // Steps from the draft, so repeated presses add up before anything is written. From 5
            // seconds, ArrowUp gives 5.1 and with Shift 6; from 0.5, Shift with ArrowDown stops at
            // 0. An unreadable draft counts as 0.
            setDraft(captionTimeText(Math.max(0, seconds + step * (event.shiftKey ? 10 : 1))))
          } else if (event.key === 'Enter' || event.key === 'Escape') {
            // Leaving the field is what applies the draft, so both keys commit it, Escape too. The
            // commit is told afterwards, when the new time has been written.
            event.currentTarget.blur()
            tellCommit?.(event.key)
          }
        }}
      />
    </Tooltip>
  )
})
