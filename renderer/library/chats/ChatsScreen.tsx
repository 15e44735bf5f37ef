import type { DesignSummary, Snapshot } from 'renderer/bridge'
import type { DesignAction } from './designAction'

export interface ChatsScreenProperties {
  readonly designs: readonly DesignSummary[]
  readonly runningJobs: Snapshot['runningJobs']
  readonly onOpen: (design: DesignSummary) => void
  /** The card that asks shows a failure too. */
  readonly onAction: (design: DesignSummary, ...action: DesignAction) => Promise<unknown>
  readonly onCreate: () => void
  /** The way out when the chats can't be shown. */
  readonly onHome: () => void
}

/** Every conversation, to be found again. */
export function ChatsScreen(_: ChatsScreenProperties) {
  return (
    <section className="collection">
      <h1>Your chats</h1>
    </section>
  )
}
