import type { Design } from 'renderer/bridge'
import type { EditorSaveEnvelope } from '../EditorSurface'
import { agentChanged, type EditorSession } from './EditorSession'

const conflictMessage =
  "The design has a newer version than the one in this editor, so the editor's was not saved over it."

/** Fails when saving would overwrite work of the agent that this editor never showed. */
export function assertNoConflict(session: EditorSession): void {
  if (agentChanged(session)) throw new Error(conflictMessage)
}

export interface SaveSteps {
  serialize(): Promise<EditorSaveEnvelope>
  /** Stores the envelope over the design as it was when the save began. */
  commit(envelope: EditorSaveEnvelope, start: Design): Promise<Design>
  readonly keepMine?: boolean
}

export async function saveWithConflictCheck(
  session: EditorSession,
  { serialize, commit, keepMine = false }: SaveSteps,
): Promise<Design> {
  const { latest: start, changes } = session
  if (!keepMine) assertNoConflict(session)
  const envelope = await serialize()
  session.serialized = envelope.scene
  const stored = await commit(envelope, start)
  // A revision of the agent may have arrived while this one was being stored; the newer one stays the latest.
  if (stored.revision >= session.latest.revision) session.latest = stored
  session.serialized = stored.scene ?? null
  session.saveError = ''
  if (session.changes === changes) session.dirty = false
  return stored
}

const serializeLimit = 15_000

/** An editor that doesn't answer keeps its edits; only the waiting ends. */
export function withSaveTimeout<Saved>(save: () => Promise<Saved>): Promise<Saved> {
  return new Promise((resolve, reject) => {
    const message = 'The editor could not save in time. Your edits are still in the editor; try again.'
    const timer = setTimeout(() => reject(new Error(message)), serializeLimit)
    save()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })
}

/** A rename that came during the save wins over the title that the editor wrote. */
export const savedDocumentName = (nameAtStart: string, nameNow: string, editorTitle: string | undefined) =>
  nameAtStart === nameNow ? editorTitle : nameNow

interface ThumbnailSteps {
  readonly shown: boolean
  take(): Promise<string>
  store(thumbnail: string): Promise<unknown>
  /** Milliseconds that a save waits for its thumbnail at most. */
  readonly wait?: number
}

/** The editor on screen has its thumbnail refreshed by the window itself; any other one brings it with its save. */
export async function thumbnailAfterSave({ shown, take, store, wait = 4000 }: ThumbnailSteps): Promise<void> {
  if (shown) return
  let timer: ReturnType<typeof setTimeout> | undefined
  const stored = Promise.resolve()
    .then(take)
    .then(store)
    .catch(() => {})
  const limit = new Promise((resolve) => {
    timer = setTimeout(resolve, wait)
  })
  await Promise.race([stored, limit])
  clearTimeout(timer)
}

/** The design as the workspace shows it: through the tab that the person selected, while the agent works in another one. */
export function shownDesign<Active extends Design | null | undefined>(
  active: Active,
  opened: Design | null | undefined,
) {
  const throughSelectedTab =
    active &&
    opened &&
    active.selectedTabId !== active.workingTabId &&
    opened.id === active.id &&
    opened.workingTabId === active.selectedTabId
  return throughSelectedTab ? opened : active
}
