import { type Logger, stagedResultsInUse } from 'editor-kit/api'

const keptMilliseconds = 7 * 24 * 3600 * 1000
/** The time at which the export was staged, then perhaps a mark that tells two of them apart. */
const stagedName = /^(\d+)(-[0-9a-f-]+)?\.bin$/i

/** Removes exports that were staged on disk a week ago or earlier and that nobody fetched. Best effort, beside the start. */
export async function clearStagedExportFiles(logger: Logger): Promise<void> {
  const folder = await stagingFolder().catch(() => undefined)
  if (!folder?.values) return
  const stale: string[] = []
  try {
    for await (const entry of folder.values()) {
      const staged = stagedName.exec(entry.name)
      if (entry.kind !== 'file' || !staged || stagedResultsInUse.has(entry.name)) continue
      if (Number(staged[1]) < Date.now() - keptMilliseconds) stale.push(entry.name)
    }
  } catch (error) {
    logger(`Could not list staged export files: ${error}`, 'Warning')
    return
  }
  for (const name of stale) {
    await folder.removeEntry(name).catch((error: unknown) => {
      if (error instanceof DOMException && error.name === 'NotFoundError') return
      logger(`Could not delete the staged export file ${name}: ${error}`, 'Warning')
    })
  }
}

async function stagingFolder(): Promise<FileSystemDirectoryHandle | undefined> {
  const root = await globalThis.navigator?.storage?.getDirectory?.()
  const trelvo = await root?.getDirectoryHandle('trelvo')
  return trelvo?.getDirectoryHandle('buffer')
}
