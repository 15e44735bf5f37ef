import type { Design } from 'renderer/bridge'
import type { JobStatus } from '../designs/jobStatus'
import type { TabMarkKind } from './tabDescriptors'
import { openTabs, tabName } from './tabs'

/** The other open tabs that hold a review. */
export const reviewWaitingTabs = (design: Design, shownTabId: string | null | undefined) =>
  openTabs(design)
    .filter((tab) => tab.id !== shownTabId && tab.review)
    .map((tab) => ({ tabId: tab.id, name: tabName(tab), what: 'review' as const }))

/** The tabs whose editors hold edits that the agent's newer version waits for. */
export const heldBackTabs = (design: Design | null | undefined, tabIds: readonly string[]) =>
  (design?.tabs ?? []).filter((tab) => tabIds.includes(tab.id)).map((tab) => ({ tabId: tab.id, name: tabName(tab) }))

export const reviewFirstNotice = ({ name }: { readonly name: string }): string =>
  `Approve or change the review in “${name}” first.`

/** A design's error as the chat shows it: technical interruptions read as what they mean for the person. */
export function interruptionNotice(error: string | null | undefined): string | null {
  if (!error) return null
  if (/sign in again/i.test(error)) return error
  return /response|claude|disconnected|connection/i.test(error)
    ? 'Response interrupted. You can continue this conversation.'
    : error
}

const markStatuses: Readonly<Record<Exclude<TabMarkKind, 'unsaved'>, JobStatus>> = {
  working: { kind: 'running', label: 'The agent is working here' },
  needs: { kind: 'review', label: 'Waiting for you' },
  new: { kind: 'done', label: 'New' },
}

/** The dot of a tab's mark; unsaved edits have a sign of their own. */
export const tabMarkStatus = (mark: TabMarkKind | null): JobStatus | null =>
  mark && mark !== 'unsaved' ? markStatuses[mark] : null
