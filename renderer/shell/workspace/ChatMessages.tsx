/*
 * Renders the design's messages, or an introduction while there are none. Turns, captions and the
 * handed over message are computed from the whole list and matched to the messages by index. Each
 * message has its own error boundary, so one that fails to render leaves the others standing.
 */
import { paired } from 'basics/lists'
import { type RefObject, useMemo } from 'react'
import { ChatMessage } from 'renderer/chat'
import { RegionErrorBoundary } from 'renderer/interface'
import { chatTurns, handedOverMessageIndex, tabCaptions } from 'renderer/rules'
import type { Conversation } from '../studio/Conversation'
import type { WorkspaceView } from './workspaceView'

interface Properties {
  readonly view: WorkspaceView
  readonly container: RefObject<HTMLDivElement | null>
  readonly content: RefObject<HTMLDivElement | null>
  readonly onShowTab: (tabId: string) => void
  readonly onSend: (text: string) => Promise<void>
  readonly onAnswerCard: Conversation['answerStyleCard']
}

/** The conversation so far. */
export function ChatMessages({ view, container, content, onShowTab, onSend, onAnswerCard }: Properties) {
  const { snapshot, active, submitting } = view
  // The fallback is a new array on each render, so the memos below depend on active.messages
  // instead; with this variable they would be recomputed every time there are no messages.
  const messages = active.messages ?? []
  const turns = useMemo(() => chatTurns(active.messages ?? []), [active.messages])
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else of the design is read
  const captions = useMemo(() => tabCaptions(active), [active.messages, active.tabs])
  // Without tabs the set is empty, and no tab counts as known.
  const known = useMemo(() => new Set(active.tabs?.map(({ id }) => id)), [active.tabs])
  const handedOver = handedOverMessageIndex(snapshot, active)
  const disabled = snapshot.busy || submitting
  // Null unless the design has a style; the answers are blocked while the agent is busy or a
  // submission runs.
  const styleCard = active.brandKitId ? { disabled, onAnswer: onAnswerCard } : null

  // Filtering or reordering before the map would shift captions and handedOver onto the wrong
  // messages. Of five messages, index 4 is the latest.
  return (
    <div className="messages scrolls" ref={container}>
      <div className="messages-content" ref={content}>
        {messages.length === 0 && (
          <div className="messages-empty">
            <h2>A conversation with your canvas.</h2>
            <p>Ask for a change, or make it yourself. The agent starts from your latest saved edits.</p>
          </div>
        )}
        {paired(messages, turns).map(([message, turn], index) => (
          <RegionErrorBoundary key={index} name="a message" resetKey={active.id} compact>
            <ChatMessage
              message={message}
              designId={active.id}
              turn={turn}
              tabCaption={captions[index]}
              handedOver={index === handedOver}
              tabs={{ known, onShow: onShowTab }}
              styleCard={styleCard}
              nextSteps={{ latest: index === messages.length - 1, disabled, onPick: (prompt) => void onSend(prompt) }}
            />
          </RegionErrorBoundary>
        ))}
      </div>
    </div>
  )
}
