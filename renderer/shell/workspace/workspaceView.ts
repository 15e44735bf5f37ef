import type { Design, Questionnaire, Review, Snapshot, StyleProgress } from 'renderer/bridge'
import { type EditorSession, sceneShown, shownDesign } from 'renderer/editor'
import { reviewKind, reviewWaitingTabs, type TabPanels } from 'renderer/rules'
import { styleProgressOf, workspacePanels } from '../studio/workspacePanels'
import { isUnderStage, isWorkingTab } from './agentStage'

interface Held {
  /** The active design through a tab that the agent doesn't work in. */
  readonly opened: Design | null
  readonly session: EditorSession
  /** A request for the active design is on its way. */
  readonly submitting: boolean
  /** Questions that the person put aside to answer in their own words. */
  readonly stoppedQuestions: string | null
}

/** What the workspace shows now, worked out from the host's state and what the window holds. */
export interface WorkspaceView {
  readonly snapshot: Snapshot
  /** The conversation. */
  readonly active: Design
  /** The document beside it. */
  readonly shown: Design
  readonly session: EditorSession
  readonly panels: TabPanels
  readonly styleProgress: StyleProgress | undefined
  readonly severalTabs: boolean
  readonly submitting: boolean
  readonly questions: Questionnaire | null
  readonly sceneShown: boolean
  readonly review: Review['kind'] | undefined
  /** The agent's stage lies over the canvas. */
  readonly covered: boolean
  readonly stageOpen: boolean
  readonly emptyTab: boolean
  readonly trashed: boolean
  /** Reviews in other tabs, which come first. */
  readonly waitingReviews: ReturnType<typeof reviewWaitingTabs>
  /** The shown document is the one that the agent works in. */
  readonly isWorkingTab: boolean
  /** A style can be applied: the shown document is not a style itself. */
  readonly styleable: boolean
}

export function workspaceView(snapshot: Snapshot, active: Design, held: Held): WorkspaceView {
  const { session, submitting } = held
  const shown = shownDesign(active, held.opened)
  const severalTabs = (active.tabs?.length ?? 0) > 1
  const hasScene = sceneShown(session)
  const covered = isUnderStage(snapshot, session, submitting)
  const { questionnaire } = active
  return {
    snapshot,
    active,
    shown,
    session,
    panels: workspacePanels(snapshot, held.opened),
    styleProgress: styleProgressOf(snapshot, shown),
    severalTabs,
    submitting,
    questions: questionnaire && questionnaire.id !== held.stoppedQuestions ? questionnaire : null,
    sceneShown: hasScene,
    review: reviewKind(shown.review, hasScene),
    covered,
    stageOpen: !hasScene || covered,
    emptyTab: severalTabs && !covered && !shown.scene,
    trashed: !covered && !!shown.designTrashedAt && !shown.designUri,
    waitingReviews: reviewWaitingTabs(active, shown.workingTabId),
    isWorkingTab: isWorkingTab(snapshot, shown),
    styleable: shown.kind !== 'brand' && !shown.brandKitId,
  }
}
