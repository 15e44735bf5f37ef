/*
 * Gathers the snapshot and the window's own watched values into one view, and fetches the selected
 * tab's document when the agent works in another tab. The two hooks meet in the workspace's opened
 * tab: one fills and clears it, the other reads it.
 */
import { useEffect } from 'react'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { type WorkspaceView, workspaceView } from './workspaceView'

/** Everything that the workspace shows, once the shown document has its editor session. */
export function useWorkspaceView(): WorkspaceView | null {
  const { workspace, submissions, conversation } = useStudio()
  const snapshot = useSnapshot((whole) => whole)
  const opened = useWatched(workspace.openedTab)
  const submitting = useWatched(submissions.designIds)
  const stoppedQuestions = useWatched(conversation.stoppedQuestions)
  // Only the subscription matters here: the session below is read as a plain property, which by
  // itself would not cause a new render.
  useWatched(workspace.sessionsVersion)
  const { active } = snapshot
  const { session } = workspace
  if (!active || !session) return null
  return workspaceView(snapshot, active, { opened, session, stoppedQuestions, submitting: submitting.has(active.id) })
}

/** Asks for the selected tab's own view of the design while the agent works in another one. */
export function useOpenedTab(): void {
  const { workspace, requests } = useStudio()
  const id = useSnapshot(({ active }) => active?.id)
  const tabId = useSnapshot(({ active }) =>
    active && active.selectedTabId !== active.workingTabId ? active.selectedTabId : null,
  )
  useEffect(() => {
    if (!id || !tabId) return
    let current = true
    requests.runShowingError(async () => {
      const design = await requests.invokeShowingError('tabOpen', { id, tabId })
      // An answer that comes after the tab or design has changed is dropped, or it would fill the
      // place that the cleanup has just emptied.
      if (!current) return
      workspace.receive(design)
      workspace.openedTab.set(design)
    })
    return () => {
      current = false
      workspace.openedTab.set(null)
    }
  }, [requests, workspace, id, tabId])
}
