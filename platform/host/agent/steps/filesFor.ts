import { composePages } from '../../design/composePages'
import type { PlanChange } from '../../design/scene/followPlan'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import type { SceneFiles } from '../../design/scene/writeScene'
import type { Workshop } from '../performStep'

/** The files that a scene needs to follow a change of its plan. */
export const filesFor = (
  { design, store }: Pick<Workshop, 'design' | 'store'>,
  { made, edited, next }: PlanChange,
): Promise<SceneFiles> =>
  prepareSceneFiles(store, { design: design.id }, [made, edited, next].flatMap(composePages), next)
