import { type ReactNode, useEffect, useRef } from 'react'
import { announce } from 'renderer/interface'
import { interruptionNotice, reviewFirstNotice } from 'renderer/rules'
import './chat-notices.css'

interface NamedTab {
  readonly tabId: string
  readonly name: string
}

interface NoticeProperties {
  readonly title?: string
  readonly children: ReactNode
}

/** A line above the composer that says what stands in the way. */
export function ChatInterruption({ title, children }: NoticeProperties) {
  const line = useRef<HTMLDivElement>(null)
  const said = useRef('')
  // It comes together with its text, which by itself is not heard everywhere.
  useEffect(() => {
    // What follows are its buttons.
    const text = line.current?.firstChild?.textContent ?? ''
    if (text !== said.current) announce(text)
    said.current = text
  })
  return (
    <div className="chat-interruption" role="status" aria-live="off" title={title} ref={line}>
      {children}
    </div>
  )
}

interface TabNoticeProperties {
  readonly tab: NamedTab
  readonly text: string
  readonly onShow: (tabId: string) => void
}

const TabNotice = ({ tab, text, onShow }: TabNoticeProperties) => (
  <ChatInterruption>
    <span>{text}</span>
    <button type="button" className="button is-small" aria-label={`Show ${tab.name}`} onClick={() => onShow(tab.tabId)}>
      Show tab
    </button>
  </ChatInterruption>
)

interface WaitingProperties {
  readonly error: string | null
  /** Other tabs with a review that has to be answered first. */
  readonly waiting: readonly NamedTab[]
  readonly onShow: (tabId: string) => void
}

export const WaitingTabNotices = ({ error, waiting, onShow }: WaitingProperties) => (
  <>
    {error && <ChatInterruption title={error}>{interruptionNotice(error)}</ChatInterruption>}
    {waiting.map((tab) => (
      <TabNotice key={tab.tabId} tab={tab} text={reviewFirstNotice(tab)} onShow={onShow} />
    ))}
  </>
)

interface ConflictProperties {
  /** The shown editor's unsaved edits stand against a newer version. */
  readonly notice: string
  readonly isAgents: boolean
  /** The choice has to wait until the agent has finished. */
  readonly locked: boolean
  /** Other tabs in the same position. */
  readonly elsewhere: readonly (NamedTab & { readonly isAgents: boolean })[]
  readonly onTake: () => void
  readonly onKeep: () => void
  readonly onShow: (tabId: string) => void
}

export const ConflictNotices = ({
  notice,
  isAgents,
  locked,
  elsewhere,
  onTake,
  onKeep,
  onShow,
}: ConflictProperties) => (
  <>
    {notice && (
      <ChatInterruption>
        <span>
          {notice}
          {locked && ' You can choose between them once the agent has finished.'}
        </span>
        {!locked && (
          <>
            <button type="button" className="button is-small" onClick={onTake}>
              {isAgents ? "Show the agent's version" : 'Show the other version'}
            </button>
            <button type="button" className="button is-small" onClick={onKeep}>
              Keep mine
            </button>
          </>
        )}
      </ChatInterruption>
    )}
    {elsewhere.map((tab) => (
      <TabNotice
        key={tab.tabId}
        tab={tab}
        text={`“${tab.name}” has unsaved edits and a newer version from ${tab.isAgents ? 'the agent' : 'another window'}. Choose there which one to keep.`}
        onShow={onShow}
      />
    ))}
  </>
)
