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
