import { effortLevelsFor, matchEffortMode } from 'renderer/rules'
import { offeredModels } from '../snapshot/models'
import type { StoredSettings, StoredTab } from '../store/records'

/** The effort level that the person's mode means on this model, for a first build or a refinement. */
export function effortFor(
  { account, connections, preferences }: StoredSettings,
  modelKey: string,
  tab: StoredTab,
): string | undefined {
  const levels = offeredModels(account, connections).find(({ key }) => key === modelKey)?.effortLevels
  if (!levels?.length) return undefined
  const [, firstBuild, refinement] = effortLevelsFor(matchEffortMode(preferences.effort, levels), levels)
  return tab.scene ? refinement : firstBuild
}
