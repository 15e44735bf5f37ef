import { setupFactsOf } from 'configurations'
import type { Design } from 'renderer/bridge'
import type { EditorSession } from './EditorSession'

/** How much may stay mounted, the editor on screen included. */
const mountedBudget = 3

/** An editor with a timeline holds decoders and frames, and counts twice. */
const sessionWeight = ({ config }: Pick<Design, 'config'>) => (setupFactsOf(config)?.kind === 'film' ? 2 : 1)

/**
 * Which mounted editors stay: those with unsaved edits or something on its way or undecided; then, latest viewed first while they
 * fit, the shown design's other tabs and those where the person has edited something, which they may want to undo.
 */
export function editorsToKeep(
  shown: EditorSession | null | undefined,
  mounted: readonly EditorSession[],
): ReadonlySet<EditorSession> {
  const kept = new Set(
    mounted.filter((session) => session === shown || session.dirty || session.saving || session.work !== 'none'),
  )
  const others = mounted
    .filter((session) => !kept.has(session) && (session.changes > 0 || session.latest.id === shown?.latest.id))
    .sort((a, b) => (b.viewedAt ?? 0) - (a.viewedAt ?? 0))
  let budget = mountedBudget - (shown ? sessionWeight(shown.latest) : 0)
  for (const session of others) {
    budget -= sessionWeight(session.latest)
    // One that doesn't fit ends the row: nothing older stays in its place.
    if (budget < 0) break
    kept.add(session)
  }
  return kept
}
