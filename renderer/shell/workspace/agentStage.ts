import type { Design, Snapshot } from 'renderer/bridge'
import { type EditorSession, sceneShown } from 'renderer/editor'
import { isCanvasCovered } from 'renderer/rules'

/** Whether the agent, when it works on a design, works in this document. It has only the active design's tabs to choose from. */
export const isWorkingTab = ({ active }: Pick<Snapshot, 'active'>, { id, workingTabId }: Design): boolean =>
  active?.id !== id || active.workingTabId === workingTabId

/** Whether the agent's stage lies over a document's canvas. */
export const isUnderStage = (snapshot: Snapshot, session: EditorSession, submitting: boolean): boolean =>
  isWorkingTab(snapshot, session.latest) &&
  isCanvasCovered(snapshot, session.latest, submitting, {
    sceneShown: sceneShown(session),
    live: snapshot.preferences.liveCanvas !== false,
    generating: snapshot.generation?.phase === 'generating',
  })
