/*
 * Draws one conversation as a button with picture, title, a line of details and a status dot. The
 * row is memoised, so it redraws when its own props change or when the minute clock ticks. Pointer
 * and keyboard focus both start and stop the movement of a long title, which works on the DOM
 * directly without a render.
 */
import { memo } from 'react'
import type { DesignSummary, StyleSummary } from 'renderer/bridge'
import { JobStatusDot, useMinuteClock } from 'renderer/interface'
import { designMetaLine, type JobStatus } from 'renderer/rules'
import { DesignThumb } from '../pictures/DesignThumb'
import { logoOf } from '../pictures/KitLogo'
import { updateMarquee } from './updateMarquee'

interface Properties {
  readonly design: DesignSummary
  /** The style that the conversation is about. */
  readonly kit?: StyleSummary
  readonly status: JobStatus | null
  /**
   * Needs the same identity from render to render, or the memo saves nothing.
   */
  readonly onOpen: (design: DesignSummary) => void
}

/** One of the latest conversations, as a row of the sidebar. */
export const RecentChatItem = memo(function RecentChatItem({ design, kit, status, onOpen }: Properties) {
  // Read here and not passed down, so the details line can age while the list itself stays still.
  const now = useMinuteClock()
  return (
    <button
      type="button"
      className="list-element"
      title={design.title}
      onClick={() => onOpen(design)}
      onPointerEnter={({ currentTarget }) => updateMarquee(currentTarget, true)}
      onPointerLeave={({ currentTarget }) => updateMarquee(currentTarget, false)}
      onFocus={({ currentTarget }) => updateMarquee(currentTarget, true)}
      onBlur={({ currentTarget }) => updateMarquee(currentTarget, false)}
    >
      <DesignThumb design={design} swatches={kit?.swatches} logo={kit ? logoOf(kit) : null} />
      <span className="recent-text">
        <span className="recent-job-title">
          <span>{design.title}</span>
        </span>
        <span className="recent-line">{designMetaLine(design, now)}</span>
      </span>
      <JobStatusDot status={status} />
    </button>
  )
})
