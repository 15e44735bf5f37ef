import { useStableCallback } from 'basics/react'
import type { Message, YesNo } from 'renderer/bridge'
import type { ChatTurn } from 'renderer/rules'
import { AgentMessage } from './AgentMessage'
import { PersonMessage } from './PersonMessage'
import './message.css'

export interface ChatMessageProps {
  readonly message: Message
  /** Addresses the attachments that have no path of their own. */
  readonly designId?: string
  /** The agent has given the design back while it finishes this turn. */
  readonly handedOver?: boolean
  readonly turn: ChatTurn
  /** The tab that the message is about, where it differs from the one before. */
  readonly tabCaption?: string | null
  readonly tabs: {
    /** Every tab of the design, closed ones included. */
    readonly known: ReadonlySet<string>
    readonly onShow: (tabId: string) => void
  }
  /** Only in a style's conversation: lets the style suggestions be answered. */
  readonly styleCard?: {
    readonly disabled: boolean
    readonly onAnswer: (cardId: string, answers: Readonly<Record<string, YesNo>>) => Promise<unknown>
  } | null
  readonly nextSteps: {
    /** The message is the last of the chat. */
    readonly latest: boolean
    readonly disabled: boolean
    readonly onPick: (prompt: string) => void
  }
}

/** One message of a chat. It is drawn anew only when what it shows has changed, however often its owner is. */
export function ChatMessage(properties: ChatMessageProps) {
  const { message, designId, handedOver = false, turn, tabCaption, tabs, styleCard, nextSteps } = properties
  const showTab = useStableCallback(tabs.onShow)
  const pickStep = useStableCallback(nextSteps.onPick)
  const answerCard = useStableCallback(async (cardId: string, answers: Readonly<Record<string, YesNo>>) =>
    styleCard?.onAnswer(cardId, answers),
  )

  if (turn.hidden) return null
  if (message.role === 'user')
    return <PersonMessage message={message} designId={designId} tabCaption={tabCaption ?? undefined} />
  return (
    <AgentMessage
      message={message}
      turn={turn}
      handedOver={handedOver}
      knownTabs={tabs.known}
      onShowTab={showTab}
      onAnswerCard={styleCard ? answerCard : undefined}
      cardsDisabled={!!styleCard?.disabled}
      latest={nextSteps.latest}
      stepsDisabled={nextSteps.disabled}
      onPickStep={pickStep}
    />
  )
}
