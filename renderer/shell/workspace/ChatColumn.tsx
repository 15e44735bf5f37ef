/*
 * Lays out the chat beside the canvas: a top bar, the messages with notices over the composer, and
 * the input. ChatColumn owns the sending: send and answerCard are created here and handed to the
 * messages and the input, so both scroll to the latest message and return to the composer in the
 * same way. ChatNotices gathers what holds the person up, such as a pending sign-in, conflicting
 * versions, waiting reviews or an error. The composer ref comes from the parent, since the canvas
 * hands the focus back to the same field.
 */
import { ArrowLeftIcon } from '@phosphor-icons/react/dist/csr/ArrowLeft'
import type { RefObject } from 'react'
import type { AttachmentRow } from 'renderer/bridge'
import { conflictNotice } from 'renderer/editor'
import { chatDragStripRef, chatWidthSetting, useFollowLatest } from 'renderer/interface'
import { heldBackTabs, isEditorReadOnly, isStyleConversation, showsDesignError, viewSlug } from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { useSidebarHidden } from '../studio/workspacePanels'
import { ChatInterruption, ConflictNotices, WaitingTabNotices } from '../tabs'
import { ChatTitle } from '../window/ChatTitle'
import { PanelResizer, usePanelWidths } from '../window/PanelResizer'
import { WindowNotices } from '../window/WindowNotices'
import { ChatInput } from './ChatInput'
import { ChatMessages } from './ChatMessages'
import { returnToComposer } from './returnToComposer'
import type { WorkspaceView } from './workspaceView'

interface Properties {
  readonly view: WorkspaceView
  readonly composer: RefObject<HTMLTextAreaElement | null>
}

/** The conversation about the design. */
export function ChatColumn({ view, composer }: Properties) {
  const { active, panels } = view
  const { tabs, conversation, requests, workspace } = useStudio()
  const [width, setWidth] = usePanelWidths().chat
  // The id is part of the key, so following starts afresh for another design.
  const { container, content, followLatest } = useFollowLatest(`Editor:${active.id}`, active.messages)
  const showTab = (tabId: string) => requests.runShowingError(() => tabs.show(tabId))
  // The attachments default to none because a suggested next step sends text alone, while the
  // composer passes both. Following is asked for before the await and so does not wait for the
  // send. A rejection skips the return to the composer and goes on to the caller.
  const send = async (text: string, attachments: readonly AttachmentRow[] = []) => {
    followLatest()
    await conversation.sendMessage(text, attachments)
    returnToComposer(composer)
  }
  const answerCard: typeof conversation.answerStyleCard = async (...answers) => {
    followLatest()
    await conversation.answerStyleCard(...answers)
    returnToComposer(composer)
  }
  // The resizer and its drag strip need a panel to share the width with; without one they are left
  // out.
  return (
    <aside className="chat">
      {panels.panel && (
        <>
          <PanelResizer panel={chatWidthSetting} label="Resize the chat" width={width} onChange={setWidth} />
          <div className="chat-drag-strip" ref={chatDragStripRef} />
        </>
      )}
      <ChatTopBar view={view} />
      <div className="chat-room">
        <ChatMessages
          view={view}
          container={container}
          content={content}
          onShowTab={showTab}
          onSend={send}
          onAnswerCard={answerCard}
        />
        <WindowNotices />
        <div className="editor-notices" ref={workspace.placeNotices} />
        <ChatNotices view={view} composer={composer} onShowTab={showTab} />
      </div>
      <ChatInput view={view} composer={composer} onSend={send} />
    </aside>
  )
}

function ChatTopBar({ view: { active } }: { readonly view: WorkspaceView }) {
  const { navigation, opening, requests } = useStudio()
  const back = useWatched(navigation.backView)
  // Decides the label and the target together: a style's conversation leads to 'Styles', a
  // design's to 'Designs'.
  const ofStyle = isStyleConversation(active)
  // The hook stands on the left of the condition and therefore runs on every render, as React
  // requires; moving it behind another condition would break that. The title is keyed by design,
  // so a half-typed name is dropped when another design opens.
  return (
    <header className="chat-topbar">
      {useSidebarHidden() && (
        <button
          type="button"
          className="icon-button"
          title="Back"
          aria-label={`Back to ${viewSlug(back)}`}
          onClick={() => opening.showView(back)}
        >
          <ArrowLeftIcon size={16} />
        </button>
      )}
      <ChatTitle
        key={active.id}
        title={active.title}
        onRename={(title) =>
          requests.runShowingError(() =>
            requests.untilStored(() => requests.invokeShowingError('renameDesign', { id: active.id, title })),
          )
        }
        all={ofStyle ? 'All styles' : 'All designs'}
        onAll={() => opening.showView(ofStyle ? 'Styles' : 'Designs')}
      />
      <div className="chat-topbar-drag" ref={chatDragStripRef} />
    </header>
  )
}

interface NoticesProperties extends Properties {
  readonly onShowTab: (tabId: string) => void
}

/** What stands in the way of going on, above the composer. */
function ChatNotices({ view, composer, onShowTab }: NoticesProperties) {
  const { snapshot, active, shown, session, submitting, isWorkingTab } = view
  const { workspace, saving, requests } = useStudio()
  // Keyed by tab id, with the origin of the held back version as value. The session on the screen
  // is passed along because its own conflict has a notice of its own; the entries here are listed
  // as being elsewhere.
  const heldBack = workspace.sessions.heldBackIn(active.id, session)
  // Builds a click handler. The old error is cleared before the action runs, so that an error the
  // action raises stays visible. The action is not awaited: with onKeep the focus moves while the
  // save is still going on.
  const settleConflict = (action: () => void) => () => {
    // A refused save may have told of the conflict, too.
    requests.error.set('')
    action()
    composer.current?.focus({ preventScroll: true })
  }
  // The sign-in notice waits until the agent is no longer busy. Taking the latest version touches
  // the workspace only if takeLatest reports success, whereas keeping one's own saves the session
  // with true as second argument.
  return (
    <>
      {snapshot.signingIn.includes(active.id) && !snapshot.busy && <SignInNotice view={view} />}
      <ConflictNotices
        notice={conflictNotice(session)}
        isAgents={session.latestFrom === 'agent'}
        locked={isEditorReadOnly(snapshot, shown, { visible: true, submitting, working: isWorkingTab })}
        elsewhere={heldBackTabs(active, [...heldBack.keys()]).map((tab) => ({
          ...tab,
          isAgents: heldBack.get(tab.tabId) === 'agent',
        }))}
        onTake={settleConflict(() => workspace.sessions.takeLatest(session) && workspace.touch())}
        onKeep={settleConflict(() => requests.runShowingError(() => saving.saveEditorSession(session, true)))}
        onShow={onShowTab}
      />
      <WaitingTabNotices
        error={showsDesignError(active) ? (active.error ?? null) : null}
        waiting={view.waitingReviews}
        onShow={onShowTab}
      />
    </>
  )
}

/**
 * Both buttons send the same 'account' request and differ in the action. Reopening needs a sign-in
 * that is still pending in the account; cancelling is offered for as long as the notice stands.
 */
function SignInNotice({ view: { snapshot, panels } }: { readonly view: WorkspaceView }) {
  const { requests } = useStudio()
  return (
    <ChatInterruption>
      <span>
        Finish signing in to Brisel in your browser; the agent continues from there. Or send a message to continue
        without it.{panels.editor && ' Editing is paused until then.'}
      </span>
      {snapshot.account.pending && (
        <button
          type="button"
          className="button is-small"
          onClick={() => requests.request('account', { action: 'login' })}
        >
          Reopen sign-in page
        </button>
      )}
      <button
        type="button"
        className="button is-small"
        onClick={() => requests.request('account', { action: 'cancel' })}
      >
        Cancel sign-in
      </button>
    </ChatInterruption>
  )
}
