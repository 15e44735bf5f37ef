import type { AgentActivity, Design, Generation, PageStage, PlannedPage, Snapshot, Time } from 'renderer/bridge'
import { hasJob } from './agentHold'

const noPages: readonly PlannedPage[] = []

/** The pages that the agent has promised and still makes. */
export const plannedPagesOf = (
  design: Pick<Design, 'id' | 'designMode' | 'plannedPages'>,
  snapshot: Snapshot,
): readonly PlannedPage[] =>
  design.designMode === 'manual' && design.plannedPages?.length && hasJob(snapshot, design.id)
    ? design.plannedPages
    : noPages

/** The pictures are there and the pages are not yet. */
export function isPlanningLayout(
  covered: boolean,
  stage: PageStage | null | undefined,
  activity: readonly AgentActivity[],
  approved: boolean,
  hasScene = false,
): boolean {
  if (!covered || hasScene || stage?.scoped || stage?.pages.some(({ render }) => render)) return false
  return approved || activity.some(({ kind }) => kind === 'build')
}

export const isDesignBlank = (design: Pick<Design, 'scene'>, stage: PageStage | null | undefined): boolean =>
  !design.scene && !stage?.pages.length

/** Hides what the person has already approved. Nothing left gives nothing. */
export function withoutApprovedItems(
  generation: Generation | null | undefined,
  approvedKeys: readonly string[] | null | undefined,
): Generation | undefined {
  if (!generation || !approvedKeys) return generation ?? undefined
  const items = generation.items.filter(({ key }) => !approvedKeys.includes(key))
  return items.length > 0 ? { ...generation, items } : undefined
}

const retryNoticeTime = 6000

/** Until when a failed generation says that it is tried again. */
export function retryNoticeEnd(generation: Generation | null | undefined, active: boolean): Time | undefined {
  if (!active || generation?.phase !== 'failed') return undefined
  const since = generation.settledAt ?? generation.startedAt
  return since == null ? undefined : since + retryNoticeTime
}
