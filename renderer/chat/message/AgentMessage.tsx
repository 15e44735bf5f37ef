/*
 * Draws an agent's turn in a chat: heading, timeline, working line, notice and suggested next
 * steps, in that order. readTurn turns the message and its turn into one view, and the parts below
 * only draw what that view holds. Presses go straight to the callbacks passed in. The memo
 * compares properties deeply with dequal, so a message that arrives again as an equal copy is not
 * drawn anew.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { dequal } from 'dequal'
import { memo } from 'react'
import type { Message, YesNo } from 'renderer/bridge'
import type { ChatTurn } from 'renderer/rules'
import { NextSteps } from '../next-steps/NextSteps'
import { Timeline } from '../timeline/Timeline'
import { headlineText, readTurn, type TurnHeadline, type TurnView } from './readTurn'
import { turnUsageText } from './turnUsageText'
import { useClock } from './useClock'

interface AgentMessageProps {
  readonly message: Message
  readonly turn: ChatTurn
  readonly handedOver: boolean
  /**
   * Compared by its members, so a new set with the same ids causes no redraw.
   */
  readonly knownTabs: ReadonlySet<string>
  /**
   * Functions are compared by identity, so a callback made anew on each render would defeat the
   * memo. ChatMessage passes stable ones for this reason.
   */
  readonly onShowTab: (tabId: string) => void
  /**
   * Left out by ChatMessage when the conversation has no style card.
   */
  readonly onAnswerCard?: (cardId: string, answers: Readonly<Record<string, YesNo>>) => Promise<unknown>
  readonly cardsDisabled: boolean
  readonly latest: boolean
  readonly stepsDisabled: boolean
  readonly onPickStep: (prompt: string) => void
}

/** What the agent did in one turn, or in a part of it. */
export const AgentMessage = memo(function AgentMessage(properties: AgentMessageProps) {
  const { message, turn, handedOver, latest, stepsDisabled, onPickStep } = properties
  // Null means that the turn has nothing to show, such as a finished one with only blank text;
  // then not even an empty article is left in the chat.
  const view = readTurn(message, turn, handedOver)
  if (!view) return null
  return (
    <article className={`message assistant${turn.continued ? ' is-continued' : ''}`}>
      {view.headline && <TurnHeading headline={view.headline} />}
      <Timeline
        items={view.items}
        running={view.running}
        endsLive={view.endsLive}
        startedAt={message.progress?.startedAt ?? null}
        knownTabs={properties.knownTabs}
        onShowTab={properties.onShowTab}
        onAnswerCard={properties.onAnswerCard}
        cardsDisabled={properties.cardsDisabled}
      />
      {view.working && <WorkingLine {...view.working} />}
      {view.notice && (
        <p className="chat-turn-notice" role="note">
          {view.notice}
        </p>
      )}
      {view.steps.length > 0 && (
        <NextSteps steps={view.steps} latest={latest} disabled={view.running || stepsDisabled} onPick={onPickStep} />
      )}
    </article>
  )
}, dequal)

function TurnHeading({ headline }: { headline: TurnHeadline }) {
  const { progress } = headline
  // The clock is asked for only while the turn has no end. The hook sits in this small component
  // so that a tick redraws the heading and not the timeline.
  const now = useClock(headline.endedAt === null)
  return (
    <div className="chat-turn-heading" title={turnUsageText(progress)}>
      {headlineText(headline, now)}
      {progress.effort && <span className="chat-turn-effort"> · {progress.effort} effort</span>}
    </div>
  )
}

function WorkingLine({ text, handedOver }: NonNullable<TurnView['working']>) {
  // The window says it, once for all the places that show it.
  return (
    <div className={`chat-working-status${handedOver ? ' is-handed-over' : ''}`} role="status" aria-live="off">
      {handedOver && <CheckIcon size={14} weight="bold" aria-hidden />}
      <span className={handedOver ? undefined : 'activity-glimmer'}>{text}</span>
    </div>
  )
}
