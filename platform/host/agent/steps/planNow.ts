import type { DesignPlan } from '../../design/plan/DesignPlan'
import { type OpenScene, openScene } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { planOfScene } from '../../design/scene/planOfScene'
import type { DesignDocument, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'

/** The plan of a tab's design as the person has changed it since; the one that a design from elsewhere would have. */
export const planOfOpen = (open: OpenScene, tab: DesignDocument) =>
  tab.plan ? planAsEdited(open, tab.plan) : planOfScene(open, tab)

/** The same of a stored design. Without a scene it's what the agent was about to make. */
export const planNow = (store: Pick<Store, 'sceneText'>, designId: string, tab: StoredTab): DesignPlan | undefined =>
  tab.scene ? planOfOpen(openScene(store.sceneText({ design: designId }, tab.scene)), tab) : tab.plan
