/*
 * Draws a tool step as an icon, its label and a time. A live step counts up from its own start,
 * while any other shows how far into the turn it began. Without both times, no time is drawn, even
 * for a live step.
 */
import { clockTime } from 'basics/words'
import { memo } from 'react'
import type { Time } from 'renderer/bridge'
import { shortDuration } from 'renderer/rules'
import { useClock } from '../message/useClock'
import { stepIcon } from './stepIcons'

interface ActivityStepProps {
  readonly label: string
  /**
   * Null when the start isn't known. With a turn started at 10000 and a step at 75000, a step that
   * isn't live shows 65000 ms, formatted by `clockTime`.
   */
  readonly at: Time | null
  readonly turnStartedAt: Time | null
  /** The agent is at this step. */
  readonly live: boolean
}

/** One tool step, and when it began or how long it has been running. */
export const ActivityStep = memo(function ActivityStep({ label, at, turnStartedAt, live }: ActivityStepProps) {
  const StepIcon = stepIcon(label)
  return (
    <div className="chat-tool-activity">
      <StepIcon size={14} weight="bold" aria-hidden />
      <span className={`chat-tool-label${live ? ' activity-glimmer' : ''}`}>{label}</span>
      {at !== null &&
        turnStartedAt !== null &&
        (live ? (
          <RunningTime since={at} />
        ) : (
          <time className="chat-tool-time" title="Time since the turn started">
            {clockTime(at - turnStartedAt)}
          </time>
        ))}
    </div>
  )
})

/**
 * A component of its own because a hook can't be called conditionally: this way only a live step
 * uses the clock, and the others need no ticking.
 */
function RunningTime({ since }: { readonly since: Time }) {
  const now = useClock(true)
  return (
    <time className="chat-tool-time" title="Time this step has been running">
      {shortDuration(now - since)}
    </time>
  )
}
