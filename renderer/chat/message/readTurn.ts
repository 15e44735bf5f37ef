import type { Message, MessageProgress, NextStep, Time, TimelineItem } from 'renderer/bridge'
import { type BadEnd, badEnds, type ChatTurn, shortDuration } from 'renderer/rules'

type Steps = Extract<TimelineItem, { type: 'nextSteps' }>
export type ShownItem = Exclude<TimelineItem, Steps>

/** What the line above an agent's turn tells. Without `endedAt` the time still runs. */
export interface TurnHeadline {
  readonly state: 'Working' | 'Worked' | BadEnd
  readonly startedAt: Time | null
  readonly endedAt: Time | null
  readonly progress: MessageProgress
}

/** What an agent's message shows of its turn. */
export interface TurnView {
  readonly running: boolean
  /** Nothing for a message that goes on with the turn above it. */
  readonly headline: TurnHeadline | null
  readonly items: readonly ShownItem[]
  /** The last item is the step that the agent is at. */
  readonly endsLive: boolean
  /** What the agent does now, where no item says it; `handedOver` when the person can already go on. */
  readonly working: { readonly text: string; readonly handedOver: boolean } | null
  readonly notice: string | null
  readonly steps: readonly NextStep[]
}

const noSteps: readonly NextStep[] = []
const isSteps = (item: TimelineItem): item is Steps => item.type === 'nextSteps'

/** Nothing when the message has nothing to show. */
export function readTurn(message: Message, turn: ChatTurn, handedOver: boolean): TurnView | null {
  const { progress, timeline } = message
  const running = !!progress && progress.finishedAt == null
  const notice = (!running && progress?.notice) || null
  const items = shownItems(message)
  if (!running && !notice && items.every((item) => item.type === 'text' && !item.text.trim())) return null

  const working = running ? workingLine(progress, items.at(-1), handedOver) : null
  return {
    running,
    headline: progress && !turn.continued ? headline(progress, turn) : null,
    items,
    endsLive: running && !working,
    working,
    notice,
    steps: timeline?.findLast(isSteps)?.steps ?? noSteps,
  }
}

function shownItems({ content, timeline }: Message): readonly ShownItem[] {
  const items = timeline?.filter((item) => !isSteps(item)) ?? []
  return items.length > 0 ? items : [{ type: 'text', text: content }]
}

function headline(progress: MessageProgress, turn: ChatTurn): TurnHeadline {
  const { finishedAt = null, label } = turn.end ?? progress
  const state = badEnds[label] ?? (finishedAt === null ? 'Working' : 'Worked')
  return { state, startedAt: progress.startedAt ?? null, endedAt: finishedAt, progress }
}

function workingLine(
  { label }: MessageProgress,
  last: ShownItem | undefined,
  handedOver: boolean,
): TurnView['working'] {
  if (handedOver) return { text: 'Finishing up — you can edit now', handedOver }
  if (last?.type === 'activity' && last.label === label) return null
  return { text: label === 'Writing a response' ? 'Writing…' : label || 'Thinking', handedOver }
}

/** No turn takes as long, in milliseconds: the clock was set, or the machine slept. */
const unbelievable = 12 * 60 * 60 * 1000

/** "Worked for 1m 5s", "Interrupted · 12s". */
export function headlineText({ state, startedAt, endedAt }: TurnHeadline, now: Time): string {
  const milliseconds = startedAt === null ? Number.NaN : (endedAt ?? now) - startedAt
  if (!(milliseconds < unbelievable)) return state
  const elapsed = shortDuration(milliseconds)
  return state === 'Working' || state === 'Worked' ? `${state} for ${elapsed}` : `${state} · ${elapsed}`
}
