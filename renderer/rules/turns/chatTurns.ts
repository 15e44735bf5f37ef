import type { Design, Message, Time } from 'renderer/bridge'
import { tabName } from '../tabs/tabs'

/** A message's place in a turn that relay messages split into several. */
export interface ChatTurn {
  readonly hidden?: boolean
  /** Goes on with the turn above it and has no heading of its own. */
  readonly continued?: boolean
  /** Where the whole turn ended, told by its first message. */
  readonly end?: { readonly finishedAt: Time | null; readonly label: string }
}

/** One record a message. */
export function chatTurns(messages: readonly Message[]): ChatTurn[] {
  const turns: ChatTurn[] = messages.map(() => ({}))
  let first: number | undefined
  messages.forEach((message, index) => {
    if (message.relay) {
      turns[index] = { hidden: true }
    } else if (message.role === 'user') {
      first = undefined
    } else if (first !== undefined && messages[index - 1]?.relay) {
      turns[index] = { continued: true }
      const { finishedAt, label } = message.progress ?? {}
      turns[first] = { end: { finishedAt: finishedAt ?? null, label: label ?? '' } }
    } else {
      first = index
    }
  })
  return turns
}

/** The tab that a person's message is about, wherever it differs from the one before. */
export function tabCaptions(design: Pick<Design, 'messages' | 'tabs'>): (string | undefined)[] {
  const tabs = design.tabs ?? []
  let previous: string | undefined
  return (design.messages ?? []).map(({ role, tabId }) => {
    if (role !== 'user' || !tabId) return undefined
    const moved = previous !== undefined && previous !== tabId
    previous = tabId
    const tab = moved && tabs.length > 1 ? tabs.find(({ id }) => id === tabId) : undefined
    return tab && tabName(tab)
  })
}

/** The design's error, unless the last turn already tells it as its notice. */
export function showsDesignError({ error, messages }: Pick<Design, 'error' | 'messages'>): boolean {
  return !!error && error !== messages?.at(-1)?.progress?.notice
}
