import { dequal } from 'dequal'
import { useEffect, useLayoutEffect, useRef } from 'react'
import { createPortal } from 'react-dom'
import { hostEvents, type Snapshot } from 'renderer/bridge'
import {
  type EditorSession,
  editorCode,
  exportWithNotice,
  noteExport,
  sessionContainerStyle,
  sessionKey,
} from 'renderer/editor'
import { announce, atRiskUntil, EditorErrorBoundary, Later } from 'renderer/interface'
import { isEditorReadOnly, isFirstPageOnly, isJobRunning, tabStyleRef } from 'renderer/rules'
import { useSnapshot, useStudio, useTheme } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { isUnderStage, isWorkingTab } from './agentStage'

/**
 * Every cached editor, each in an element of its own that moves between the workspace and a hidden place, so that an
 * editor is never built anew by looking at another tab.
 */
export function MountedEditors() {
  const { workspace, navigation } = useStudio()
  const snapshot = useSnapshot((whole) => whole)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  useWatched(workspace.editorPlace)
  useWatched(workspace.sessionsVersion)
  useWatched(workspace.openedTab)
  const holder = useRef<HTMLDivElement>(null)
  const shown = inWorkspace ? workspace.session : undefined
  const sessions = [...workspace.sessions.entries.values()].filter(
    (session) => isMountable(session) && (session.container || session === shown),
  )
  useLayoutEffect(() => {
    for (const session of sessions) {
      const container = workspace.sessions.containerOf(session)
      // As it is now: the one that was drawn last may be gone by this drawing.
      const home = (session === shown && workspace.editorPlace.current) || holder.current
      const style = sessionContainerStyle(session)
      if (container.getAttribute('style') !== style) container.setAttribute('style', style)
      if (home && container.parentNode !== home) moveInto(home, container)
    }
  })
  useLayoutEffect(
    () =>
      workspace.editorPlace.follow(() => {
        // A place that goes would take its editor off the page, which would have to read its styles again.
        if (workspace.editorPlace.current || !holder.current) return
        for (const { container } of workspace.sessions.entries.values())
          if (container?.isConnected && container.parentNode !== holder.current) moveInto(holder.current, container)
      }),
    [workspace],
  )
  useEffect(() => {
    if (shown?.container) workspace.sessions.viewed(shown)
    if (workspace.sessions.evict(shown)) workspace.touch()
  })

  return (
    <>
      <div ref={holder} hidden aria-hidden="true" />
      {sessions.map((session) =>
        createPortal(
          <Later code={editorCode} name="the editor">
            {({ EditorSurface }) => (
              <EditorErrorBoundary
                resetKey={String(session.generation)}
                onCrash={() => workspace.sessions.buildFailed(session) && workspace.touch()}
              >
                <SessionEditor
                  key={session.generation}
                  EditorSurface={EditorSurface}
                  session={session}
                  snapshot={snapshot}
                  visible={session === shown}
                />
              </EditorErrorBoundary>
            )}
          </Later>,
          workspace.sessions.containerOf(session),
          sessionKey(session.latest),
        ),
      )}
    </>
  )
}

/** What is only moved keeps its styles, which would otherwise be read again while the person looks at it. */
function moveInto(home: Element & { moveBefore?(child: Node, next: null): void }, container: Element): void {
  if (container.isConnected && home.isConnected && home.moveBefore) home.moveBefore(container, null)
  else home.append(container)
}

/** There is a scene, or the agent is about to make one. */
const isMountable = ({ source, handle }: EditorSession) =>
  !!source.config && source.kind !== 'brand' && (!!source.scene || source.workflowPhase === 'working' || !!handle)

interface EditorProperties extends Pick<Awaited<ReturnType<typeof editorCode.fetch>>, 'EditorSurface'> {
  readonly session: EditorSession
  readonly snapshot: Snapshot
  readonly visible: boolean
}

function SessionEditor({ EditorSurface, session, snapshot, visible }: EditorProperties) {
  const { workspace, requests, saving, keptEdits, submissions, exported, notices } = useStudio()
  const theme = useTheme()
  const noticesPlace = useWatched(workspace.noticesPlace)
  const submitting = useWatched(submissions.designIds).has(session.latest.id)
  const { sessions, touch } = workspace
  const { source, latest: design } = session
  const { active } = snapshot
  const tabId = design.workingTabId
  const working = isWorkingTab(snapshot, design)
  const previewRequest = snapshot.previewRequests[design.id]
  const touchWhen = (took: boolean) => void (took && touch())
  const ofTab = { id: design.id, tabId: tabId ?? '' }
  // biome-ignore lint/style/noNonNullAssertion: a session without one isn't mounted
  const config = source.config!
  return (
    <EditorSurface
      ref={(handle) => sessions.mounted(session, handle)}
      config={config}
      scene={source.scene}
      archiveUrl={source.archiveUrl}
      resourceScope={design.id}
      // Those of the tab on the screen: they are no news to another.
      variants={active?.selectedTabId === tabId ? snapshot.variants[design.id] : undefined}
      zelvanConnected={snapshot.account.signedIn}
      tabId={tabId}
      style={tabStyleRef(snapshot.brands, active, design)}
      packs={snapshot.packs}
      safeZones={design.config?.safeZones}
      jobId={design.jobId}
      designType={design.designType}
      previewRequest={previewRequest?.tabId === tabId ? previewRequest : null}
      title={design.documentName ?? design.title}
      theme={theme}
      visible={visible}
      noticesPlace={visible ? noticesPlace : null}
      viewedAt={session.viewedAt}
      readOnly={isEditorReadOnly(snapshot, design, { visible, submitting, working })}
      held={isJobRunning(snapshot, design.id) && working}
      failure={design.error}
      saveState={session.saving ? 'saving' : session.dirty ? 'dirty' : 'saved'}
      firstPageOnly={isFirstPageOnly(design, snapshot)}
      showOutsidePage={!!snapshot.preferences.showOutsidePage}
      covered={visible && isUnderStage(snapshot, session, submitting)}
      onReady={() => {
        sessions.editorReady(session)
        touch()
      }}
      onEdit={() => keptEdits.edited(session)}
      onChange={() => touchWhen(sessions.changed(session))}
      onUnchanged={() => touchWhen(sessions.unchanged(session))}
      onError={(message) => {
        // One that never stood is built anew when the person comes.
        if (session.ready || workspace.active?.id === design.id) notices.tell(design.id, message)
        if (!session.ready) touchWhen(sessions.buildFailed(session))
      }}
      onRevisionShown={() => touchWhen(sessions.revisionShown(session))}
      onRevisionFailed={(shown) => {
        sessions.rejectRevision(session, shown)
        touch()
      }}
      onWork={(work) => {
        const { work: before } = session
        sessions.worksOn(session, work)
        touch()
        // What AI has made is paid for, and the window may crash. A file is the person's own, who may have left before it came.
        if (before === 'uploading') saving.saveWhenLeaving(session)
        else if (work === 'none' || work === 'undecided') saving.saveSoon(session)
      }}
      onSave={async () => {
        await saving.saveEditorSession(session)
        if (!session.dirty) announce('Saved')
      }}
      onSafeZones={(safeZones) => requests.request('tabSafeZones', { ...ofTab, safeZones })}
      onExport={(format, onProgress) => {
        announce('Exporting…')
        const endProgress = hostEvents.onExportProgress(({ part, ...from }) => {
          if (dequal(from, ofTab)) onProgress(part)
        })
        const done = exportWithNotice(workspace.session, format, saving.afterSave, requests.invokeShowingError, {
          showError: (message) => requests.error.set(message),
          showNotice: (text) => {
            exported.tell(text)
            announce(text)
          },
        })
        noteExport(design.documentName ?? design.title, done).catch(() => {})
        return atRiskUntil(done, 'exporting').finally(endProgress)
      }}
      onReveal={() => requests.request('designReveal', ofTab)}
    />
  )
}
