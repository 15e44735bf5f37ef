/*
 * Stacks what the person can answer: a permission card, a questionnaire, and below them the
 * composer, which stays in place. Answers go to the conversation, and once they are through the
 * keyboard returns to the composer. The text lives in the studio's texts, not in the composer, so
 * it is watched here and passed down. useDesignPickers adds the style and mode pickers where the
 * design can have them.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react'
import type { AttachmentRow } from 'renderer/bridge'
import { ChatComposer, PermissionCard, QuestionnaireCard } from 'renderer/chat'
import { RegionErrorBoundary, StylePicker, WorkingModePicker } from 'renderer/interface'
import { styleTabOf, tabStyleId } from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { StudioAgentPicker } from '../window/StudioAgentPicker'
import { chatPlaceholder } from './chatPlaceholder'
import { returnToComposer } from './returnToComposer'
import type { WorkspaceView } from './workspaceView'

interface Properties {
  readonly view: WorkspaceView
  readonly composer: RefObject<HTMLTextAreaElement | null>
  readonly onSend: (text: string, attachments: readonly AttachmentRow[]) => Promise<void>
}

/** Where the person answers and writes to the agent. */
export function ChatInput({ view, composer, onSend }: Properties) {
  const { snapshot, active, session, questions, submitting } = view
  const { conversation, texts, requests, model } = useStudio()
  const text = useWatched(texts.composer)
  const { key: modelKey } = useWatched(model)
  // Either the chosen model or the one of the design will do. With neither, sending is disabled
  // and the placeholder is told.
  const hasModel = !!(modelKey || active.modelKey)
  const answered = useWatched(conversation.answeredPermissions)
  // Permissions are shown one at a time. Answered ones are filtered out at once, even if the
  // snapshot still lists them: of ids 1, 2 and 3 with 1 answered, 2 is shown and one more is
  // announced.
  const [permission, ...more] = (snapshot.permissions[active.id] ?? []).filter(({ id }) => !answered.includes(id))
  // What the person came by is gone, and the keyboard would be nowhere. Where there is a canvas, its keys come first.
  const takeFocus = useEffectEvent(() => {
    const field = composer.current
    if (view.panels.editor || !field) return
    field.focus({ preventScroll: true })
    // Puts the caret at the end without selecting: a draft of 12 characters gives the range 12 to
    // 12.
    field.setSelectionRange(field.value.length, field.value.length)
  })
  // Runs on mounting and when another design opens. As an effect event, takeFocus reads the
  // current view without making its changes a reason to take the focus again.
  useEffect(() => takeFocus(), [active.id])

  // Records the id as stopped and sends nothing itself. Without questions it merely moves the
  // focus.
  const stopQuestions = () => {
    if (questions) conversation.stoppedQuestions.set(questions.id)
    composer.current?.focus()
  }
  // Cards are keyed by id, so the next one starts with fresh state. Sending needs a model and text
  // that is more than whitespace, and is held back by a save, a submission or a waiting review.
  // useDesignPickers is a hook called within the JSX, so no early return may be put before it.
  return (
    <div className="chat-input">
      {permission && (
        <PermissionCard
          key={permission.id}
          card={permission}
          more={more.length}
          onAnswer={async (outcome) => {
            await conversation.answerPermission(permission.id, outcome)
            returnToComposer(composer)
          }}
        />
      )}
      {questions && (
        <RegionErrorBoundary name="the questions" resetKey={questions.id} compact>
          <QuestionnaireCard
            key={questions.id}
            questionnaire={questions}
            disabled={session.saving || submitting}
            waiting={snapshot.busy}
            drafts={conversation.questionnaireDrafts}
            onSubmit={async (answers, skipped) => {
              await conversation.answerQuestionnaire(questions.id, answers, skipped)
              returnToComposer(composer)
            }}
          />
        </RegionErrorBoundary>
      )}
      <ChatComposer
        key={active.id}
        id={active.id}
        input={composer}
        prompt={text}
        onChange={texts.write}
        placeholder={chatPlaceholder(view, hasModel)}
        disabled={!hasModel || !text.trim() || session.saving || submitting || view.waitingReviews.length > 0}
        busy={snapshot.busy}
        questions={!!questions}
        onStopQuestions={stopQuestions}
        onSend={(attachments) => onSend(text, attachments)}
        onStop={() => requests.runShowingError(conversation.stop)}
        modelSelect={<StudioAgentPicker />}
        {...useDesignPickers(view)}
      />
    </div>
  )
}

/** A design's style and working mode. A style's own conversation has neither. */
function useDesignPickers({ snapshot, active, shown, session, panels, styleable, submitting }: WorkspaceView) {
  const { conversation, requests, opening, tabs } = useStudio()
  // The hook above has to come before this return, because styleable may change between renders.
  if (!styleable) return {}
  const styleId = tabStyleId(active, shown)
  // Without an open tab for the style, onShowStyle is left undefined and there is nothing to jump
  // to.
  const styleTab = styleTabOf(active, styleId)
  const picker = (
    <StylePicker
      brands={snapshot.brands}
      value={styleId}
      variant={panels.panel ? 'indicator' : 'toolbar'}
      onChange={(styleId) => requests.runShowingError(() => conversation.setStyle(styleId))}
      onManage={() => opening.showView('Styles')}
      onShowStyle={styleTab && (() => requests.runShowingError(() => tabs.select(styleTab.id)))}
    />
  )
  // The picker fills exactly one slot: the indicator while a panel stands beside the chat,
  // otherwise the toolbar's select.
  return {
    ...(panels.panel ? { brandIndicator: picker } : { brandSelect: picker }),
    modeSelect: (
      <WorkingModePicker
        value={active.designMode}
        // Going automatic approves a review, for which the edits have to be stored.
        disabled={submitting || (session.saving && !!active.review)}
        onChange={(mode) => requests.runShowingError(() => conversation.setMode(mode))}
      />
    ),
  }
}
