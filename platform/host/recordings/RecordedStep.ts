import type { Time } from 'renderer/bridge'
import type { StepAction } from '../agent/Turn'

/** One step of the agent's work as it was carried out. It stays with its design, for those who ask how that came about. */
export interface RecordedStep extends StepTimes {
  readonly do: StepAction['do']
  readonly tabId: string
  /** Which message of the person it answers, from 1. */
  readonly turn: number
  /** What the agent said, or told about its work. */
  readonly words?: string
  /** The places of the pages that it was about. */
  readonly pages?: readonly number[]
  /** The pictures that it made or looked at, as files of the design. */
  readonly pictures?: readonly string[]
  readonly review?: 'images' | 'first_page'
  /** The mean of what was measured, of 10; nothing when nothing could be. */
  readonly check?: { readonly verdict: string; readonly score: number | null }
  readonly failed?: true
}

export interface StepTimes {
  /** When the agent began to think of it. */
  readonly at: Time
  readonly thoughtMs: number
  readonly workedMs: number
}
