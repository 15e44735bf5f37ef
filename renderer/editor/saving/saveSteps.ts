import type { Design, PayloadOf } from 'renderer/bridge'
import type { EditorSaveEnvelope } from '../surface/EditorSurfaceHandle'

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

/** What an editor wrote, on its way to the host. A rename that came meanwhile wins over the title that stands in it. */
export function savePayload(
  { title, ...envelope }: EditorSaveEnvelope,
  start: Design,
  latest: Design,
): PayloadOf<'save'> {
  return {
    id: start.id,
    tabId: start.workingTabId ?? '',
    revision: start.revision,
    ...envelope,
    documentName: nameOf(start) === nameOf(latest) ? title : nameOf(latest),
  }
}

const nameOf = ({ documentName, title }: Design): string => documentName ?? title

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
