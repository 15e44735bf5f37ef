/*
 * Draws what stands beside the chat: a tab bar when there are several tabs, and below it either a
 * style's panel or the place for the editor with its approval bar. Everything shown is derived
 * from the WorkspaceView handed down, while actions go through the studio's services. The editor
 * itself is not rendered here; ShownEditor passes workspace.placeEditor as a ref, which tells the
 * workspace which element may hold it. Approving a review, deleting a tab or designing with a
 * style ends by giving the keyboard back to the chat's composer.
 */
import { type ReactNode, type RefObject, useMemo } from 'react'
import { ApprovalBar, ReviewStage } from 'renderer/chat/stage'
import { sessionKey } from 'renderer/editor'
import { RegionErrorBoundary } from 'renderer/interface'
import {
  closedTabs,
  editorTabPanelId,
  isJobRunning,
  reviewStatusText,
  styleUsageText,
  tabDescriptors,
  tabName,
} from 'renderer/rules'
import { StylePanel } from 'renderer/style'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { TabBar } from '../tabs'
import { AgentWork } from './AgentWork'
import { returnToComposer } from './returnToComposer'
import type { WorkspaceView } from './workspaceView'

interface Properties {
  readonly view: WorkspaceView
  readonly composer: RefObject<HTMLTextAreaElement | null>
}

interface ColumnProperties extends Properties {
  readonly unseenTabs: ReadonlySet<string>
}

/** What the conversation is about: the shown document in its editor, or a style in its panel. */
export function CanvasColumn({ view, composer, unseenTabs }: ColumnProperties) {
  const { panels, severalTabs, review } = view
  const hasTabs = severalTabs ? ' has-tabs' : ''
  // An element is truthy whatever it renders later, so panels.style alone decides between the two.
  // When ShownStyle returns null, the area below the tabs stays empty and the editor does not step
  // in.
  const style = panels.style && <ShownStyle view={view} />
  return (
    <div className={`canvas-column${hasTabs}`} data-review={panels.style ? undefined : review}>
      {severalTabs && <DesignTabs view={view} composer={composer} unseenTabs={unseenTabs} />}
      {style || <ShownEditor view={view} composer={composer} />}
    </div>
  )
}

function DesignTabs({ view, composer, unseenTabs }: ColumnProperties) {
  const { snapshot, active } = view
  const { tabs, requests, workspace } = useStudio()
  const { runShowingError } = requests
  const justClosed = useWatched(tabs.justClosed)
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else of the design is read
  const closed = useMemo(() => closedTabs(active).map((tab) => ({ id: tab.id, name: tabName(tab) })), [active.tabs])
  // Tabs whose session has unsaved edits. A dirty session without a workingTabId adds nothing:
  // dirty with 'a', dirty without an id and clean with 'b' give ['a'].
  const unsaved = workspace.sessions
    .of(active.id)
    .flatMap(({ dirty, latest }) => (dirty ? (latest.workingTabId ?? []) : []))

  // The last closed tab may belong to another design, or may no longer be listed as closed. Undo
  // is offered just while both checks hold.
  const canReopen = justClosed?.designId === active.id && closed.some(({ id }) => id === justClosed.tabId)
  const notice = canReopen
    ? {
        text: `Closed “${justClosed.name}”`,
        onUndo: () => runShowingError(() => tabs.reopen(justClosed.tabId)),
      }
    : null
  // Turns a tab action into a handler that takes the same arguments and runs inside
  // runShowingError. The action is called without its object, so run(tabs.select) works only if
  // select does not need to be called on tabs.
  const run =
    <Arguments extends unknown[]>(action: (...values: Arguments) => Promise<unknown>) =>
    (...values: Arguments) =>
      runShowingError(() => action(...values))

  return (
    <RegionErrorBoundary name="the tabs" resetKey={active.id} compact>
      <TabBar
        tabs={tabDescriptors(
          active,
          { working: isJobRunning(snapshot, active.id), unseen: unseenTabs, unsaved: new Set(unsaved) },
          snapshot.brands,
        )}
        closed={closed}
        notice={notice}
        panelId={editorTabPanelId}
        onSelect={run(tabs.select)}
        onRename={run(tabs.rename)}
        onClose={run(tabs.close)}
        onCloseOthers={run(tabs.closeOthers)}
        onReopen={run(tabs.reopen)}
        onDuplicate={run(tabs.duplicate)}
        onDesignWithStyle={run(async (tabId) => {
          // The keyboard moves once the new tab is there. If this rejects, the focus stays where
          // it was and run handles the error.
          await tabs.designWithStyle(tabId)
          composer.current?.focus()
        })}
        onDuplicateStyle={run(tabs.duplicateStyle)}
        onDelete={async (tabId) => {
          // Not wrapped in run: TabBar gets the promise itself, with its rejection, and the
          // composer is returned to only after the tab is deleted.
          await tabs.delete(tabId)
          returnToComposer(composer)
        }}
        onMove={run(tabs.move)}
      />
    </RegionErrorBoundary>
  )
}

interface PanelProperties {
  readonly view: WorkspaceView
  readonly label: string
  /** Lies over the body. */
  readonly children?: ReactNode
  /**
   * Used as a ref callback, so React calls it with the element on mounting and with null when it
   * goes.
   */
  readonly body?: (element: HTMLElement | null) => void
}

/** The area below the tabs. With several tabs it is the panel that they control. */
function DocumentPanel({ view: { severalTabs, shown }, label, body, children }: PanelProperties) {
  // TabBar gets the same panel id, which ties the two together for assistive technology. With
  // working tab 't1' the panel is labelled by the element 'tab-t1'; with a single tab there is no
  // tab bar to refer to, so the attributes are left out.
  const ofTab = severalTabs
    ? { id: editorTabPanelId, role: 'tabpanel', 'aria-labelledby': `tab-${shown.workingTabId}` }
    : {}
  return (
    <section className="document-panel" aria-label={label}>
      <div className="document-panel-body" {...ofTab}>
        <div className="document-panel-content" ref={body} />
        {children}
      </div>
    </section>
  )
}

function ShownEditor({ view, composer }: Properties) {
  const { snapshot, active, shown, session, review, submitting } = view
  const { workspace, conversation, opening, texts } = useStudio()
  // Keyed by design and not by tab, so an unfinished note is kept in texts when the bar is
  // remounted and is the same one in every tab of the design.
  const noteKey = `${active.id}/review`
  const approve = async (note: string) => {
    // The result goes back to ApprovalBar as well. When nothing was sent, the composer is not
    // returned to.
    const sent = await conversation.approveReview(note)
    if (sent) returnToComposer(composer)
    return sent
  }
  // The approval bar stands outside the error boundary, so a crash in the design panel does not
  // take it down. Approving is blocked while the agent is busy, while edits are being saved and
  // while a submission is under way.
  return (
    <>
      <DocumentPanel view={view} label="Editor panel" body={workspace.placeEditor}>
        <RegionErrorBoundary
          name="the design panel"
          resetKey={sessionKey(shown)}
          back={{ label: 'Back to home', go: () => opening.showView('Create') }}
        >
          <AgentWork view={view} />
          {review === 'images' && <ReviewStage items={shown.review?.items ?? []} />}
        </RegionErrorBoundary>
      </DocumentPanel>
      <ApprovalBar
        key={active.id}
        status={review && reviewStatusText(shown.review)}
        disabled={snapshot.busy || session.saving || submitting}
        onApprove={approve}
        draft={texts.of(noteKey)}
        onDraft={(note) => texts.keep(noteKey, note)}
      />
    </>
  )
}

function ShownStyle({ view }: { readonly view: WorkspaceView }) {
  const { snapshot, active, shown, styleProgress, questions } = view
  const { requests, opening } = useStudio()
  // The style of the working tab comes first, then the one of the design. With working tab 't2' of
  // style 's7' in a design of style 's1', 's7' is shown; if 't2' has no style of its own, it is
  // 's1'.
  const styleId = shown.tabs?.find(({ id }) => id === shown.workingTabId)?.styleId ?? shown.brandKitId
  const summary = snapshot.brands.find(({ id }) => id === styleId)
  // The style may be absent from the snapshot's brands, for instance when it is gone while its tab
  // is still open.
  if (!summary || !styleProgress) return null
  return (
    <DocumentPanel view={view} label="Style panel">
      <RegionErrorBoundary
        name="the style panel"
        resetKey={`${active.id}/${summary.id}`}
        back={{ label: 'Back to home', go: () => opening.showView('Create') }}
      >
        <StylePanel
          key={summary.id}
          summary={summary}
          progress={styleProgress}
          usage={styleUsageText(summary.id, active, snapshot.documents)}
          onError={(message) => requests.error.set(message)}
          onDeleted={() => opening.showView('Styles')}
          designId={active.id}
          folders={active.attachedFolders ?? []}
          waiting={!!questions}
        />
      </RegionErrorBoundary>
    </DocumentPanel>
  )
}
