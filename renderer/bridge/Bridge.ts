import type { SetupChoice } from './channelRecords'
import type { Design } from './Design'
import type { GivenSnapshot } from './readSnapshot'

type Unsubscribe = () => void

export interface UsageEvent {
  readonly name: string
  readonly fields: Readonly<Record<string, string | number | boolean>>
}

export interface HardwareFacts {
  readonly gpu_class: 'none' | 'integrated' | 'discrete'
  readonly webgpu: 'yes' | 'no'
}

/** How much of a film is ready that is exported from a design's tab. */
export interface ExportProgress {
  readonly id: string
  readonly tabId: string
  /** From 0 to 1. */
  readonly part: number
}

/** The object that the host process places on the window under the name `brisel`. */
export interface Bridge {
  /** Rejects with an error whose message is one sentence for the person. */
  invoke(channel: string, payload?: unknown): Promise<unknown>
  subscribe(callback: (snapshot: GivenSnapshot) => void): Unsubscribe
  onSaveBeforeClose(callback: () => void): Unsubscribe
  onOpenDesign(callback: (design: Design) => void): Unsubscribe
  onChooseSetup(callback: (choice: SetupChoice) => void): Unsubscribe
  onJobFinished(callback: () => void): Unsubscribe
  onExportProgress?(callback: (progress: ExportProgress) => void): Unsubscribe
  /** Local paths in the same order, an empty entry for a file without one. */
  filePaths(files: readonly File[]): string[]
  analyticsHardware?(facts: HardwareFacts): void
  uiEvent?(event: UsageEvent): void
  analytics?(event: UsageEvent): void
}

declare global {
  interface Window {
    brisel?: Bridge
  }
}
