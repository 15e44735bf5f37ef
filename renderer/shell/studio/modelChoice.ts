import type { ModelEntry, Snapshot } from 'renderer/bridge'
import { pendingProvider, resolveModelKey } from 'renderer/rules'

/** Which agent model the next message goes to, and why. */
export interface ModelChoice {
  readonly key: string
  /** The person picked it, which outweighs the stored preference. */
  readonly picked: boolean
  /** The design whose own model, or for which the person's pick, is in force. */
  readonly designId: string | null
  /** What the choice has already answered to. */
  readonly seen: {
    /** The listed model that the stored preference means. */
    readonly preferred?: string
    readonly activeId?: string | null
    readonly models: readonly ModelEntry[]
  }
}

export const noModelChosen: ModelChoice = { key: '', picked: false, designId: null, seen: { models: [] } }

export const pickModel = (choice: ModelChoice, key: string, activeId: string | null): ModelChoice => ({
  ...choice,
  key,
  picked: true,
  designId: activeId,
})

/** From the strongest to the weakest: the person's pick, the active design's model, the preference, the first one listed. */
export function followSnapshot(choice: ModelChoice, snapshot: Snapshot): ModelChoice {
  const { models, connections } = snapshot.providers
  const { modelKey } = snapshot.preferences
  const preferred = resolveModelKey(modelKey, models)
  const active = snapshot.active
  const seen = { preferred, activeId: active?.id ?? null, models }
  let next: ModelChoice = { ...choice, seen }

  // Nothing but its place in the list speaks for it, and an agent that connects may come before it.
  const isFirst = choice.key === choice.seen.models[0]?.key && !preferred && !choice.picked && !choice.designId
  const isUndecided = !choice.key || isFirst
  // It also becomes another one when its agent connects.
  const isNewPreference = preferred !== choice.seen.preferred
  if (isNewPreference && preferred && !choice.picked && !choice.designId) next = { ...next, key: preferred }
  else if (isUndecided && models[0] && !pendingProvider(modelKey, models, connections))
    next = { ...next, key: models[0].key }

  const newDesign = active && (active.id !== choice.seen.activeId || models !== choice.seen.models)
  if (newDesign && active.id !== choice.designId) {
    const own = resolveModelKey(active.modelKey, models)
    next = { ...next, key: own ?? preferred ?? next.key, picked: false, designId: own ? active.id : null }
  }
  const unchanged = next.key === choice.key && next.picked === choice.picked && next.designId === choice.designId
  const sameSeen =
    seen.preferred === choice.seen.preferred && seen.activeId === choice.seen.activeId && models === choice.seen.models
  return unchanged && sameSeen ? choice : next
}
