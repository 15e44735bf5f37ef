import type { DesignSummary, Snapshot, StyleSummary } from 'renderer/bridge'

export interface RecentChatsProperties {
  readonly designs: readonly DesignSummary[]
  readonly styles: readonly StyleSummary[]
  readonly runningJobs: Snapshot['runningJobs']
  /** The design that the workspace shows. */
  readonly openId: string | null
  readonly onOpen: (design: DesignSummary) => void
  readonly onShowAll: () => void
}

/** The latest conversations, for the sidebar. It has to stay mounted to notice what is finished meanwhile. */
export function RecentChats(_: RecentChatsProperties) {
  return null
}
