/*
 * Lists the latest conversations with their status and a way to the full list. The snapshot's
 * jobs, permissions and sign-ins are combined for each design into one status, while the hook for
 * unseen results compares the running jobs over time. That memory lives in this component. The
 * fade at the list's edges is refreshed both on scrolling and on a change of size.
 */
import { ArrowRightIcon } from '@phosphor-icons/react/dist/csr/ArrowRight'
import { useStableCallback } from 'basics/react'
import { useId, useMemo } from 'react'
import type { DesignSummary, Snapshot, StyleSummary } from 'renderer/bridge'
import { applyScrollFade, useFinishedUnseen } from 'renderer/interface'
import { chatStatus, designReview, recentChats } from 'renderer/rules'
import { RecentChatItem } from './RecentChatItem'
import './recent-chats.css'

export interface RecentChatsProperties {
  readonly designs: readonly DesignSummary[]
  readonly styles: readonly StyleSummary[]
  readonly runningJobs: Snapshot['runningJobs']
  readonly permissions: Snapshot['permissions']
  readonly signingIn: Snapshot['signingIn']
  /** The design that the workspace shows. */
  readonly openId: string | null
  readonly onOpen: (design: DesignSummary) => void
  readonly onShowAll: () => void
}

/** As a `ref`: in a low window the list ends softly. */
function fadeWithSize(list: HTMLElement | null) {
  if (!list) return
  // Scrolling alone wouldn't do: a resized window changes what is cut off without a scroll event.
  // An observer also reports once when it starts, which sets the first fade.
  const observer = new ResizeObserver(() => applyScrollFade(list))
  observer.observe(list)
  // React calls this when the element goes, so no observer outlives its list.
  return () => observer.disconnect()
}

/** The latest conversations, for the sidebar. It has to stay mounted to notice what is finished meanwhile. */
export function RecentChats({
  designs,
  styles,
  runningJobs,
  openId,
  onOpen,
  onShowAll,
  ...waiting
}: RecentChatsProperties) {
  // Keeps the same array until the jobs change, so other renders don't hand the hook a new list.
  const running = useMemo(() => runningJobs.map(({ id }) => id), [runningJobs])
  const unseen = useFinishedUnseen(running, openId)
  // Of ten designs, eight are shown and more is 2; at 0 the last button is left out.
  const { shown, more } = useMemo(() => recentChats(designs), [designs])
  // The owner may pass a new function on each render; this one stays the same, so the memoised
  // rows aren't redrawn for it.
  const open = useStableCallback(onOpen)
  const headingId = useId()
  // Collects the facts only; which of them wins is decided in chatStatus. A design with no entry
  // among the permissions, or an empty one, asks for nothing.
  const statusOf = (design: DesignSummary) =>
    chatStatus({
      asksPermission: !!waiting.permissions[design.id]?.length,
      signingIn: waiting.signingIn.includes(design.id),
      running: running.includes(design.id),
      review: designReview(design),
      questionnaire: design.questionnaire,
      finished: unseen.has(design.id),
    })
  return (
    <section className="sidebar-recent" aria-labelledby={headingId}>
      <header className="sidebar-heading">
        <h2 id={headingId}>Recent</h2>
        <button
          type="button"
          className="sidebar-heading-action icon-button"
          aria-label="Show all chats"
          title="Show all chats"
          onClick={onShowAll}
        >
          <ArrowRightIcon size={14} />
        </button>
      </header>
      <div
        ref={fadeWithSize}
        className="sidebar-recent-list scrolls"
        onScroll={({ currentTarget }) => applyScrollFade(currentTarget)}
      >
        {shown.map((design) => (
          <RecentChatItem
            key={design.id}
            design={design}
            kit={design.brandKitId ? styles.find(({ id }) => id === design.brandKitId) : undefined}
            status={statusOf(design)}
            onOpen={open}
          />
        ))}
        {more > 0 && (
          <button
            type="button"
            className="list-element is-more"
            aria-label={`Show all chats (${more} more)`}
            onClick={onShowAll}
          >
            Show more
          </button>
        )}
      </div>
    </section>
  )
}
