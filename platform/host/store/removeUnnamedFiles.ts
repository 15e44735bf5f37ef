import { readdir, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { paired } from 'basics/lists'
import type { Store } from './Store'

const hourMs = 3_600_000
/** A window may hold picks for a message that name an upload, and were not sent when the host stopped. */
const keptMs = 7 * 24 * hourMs

/**
 * Scenes of earlier revisions and uploads without a use go some time after a start. Pictures, films and voices stay with their design
 * though no scene shows them: the window's history of past results names some, and so do edits that a crash has left there.
 */
export async function removeUnnamedFiles(store: Store, inbox: string): Promise<void> {
  await removeUsedUploads(store, inbox)
  for (const { id } of store.records.designs.values()) {
    const folder = store.filesFolder({ design: id })
    const scenes = (await readdir(folder).catch(() => [])).filter((name) => name.endsWith('.scene'))
    const ages = await Promise.all(scenes.map((name) => ageOf(join(folder, name))))
    // As it is by now; one that was deleted meanwhile lies in the trash with all its files.
    const record = JSON.stringify(store.records.designs.get(id))
    const unnamed = record ? paired(scenes, ages).filter(([name, age]) => age > hourMs && !record.includes(name)) : []
    await Promise.all(unnamed.map(([name]) => rm(join(folder, name), { force: true })))
  }
}

/**
 * Files are copied to a new design or style before its record is written. A host that was killed, or found the disk full, in
 * between leaves folders that hold nothing else, and so does a pack that was removed. To be called before a window can make new
 * ones.
 */
export async function removeUnfinishedCopies({ folder, records }: Store): Promise<void> {
  const { designs, styles, library } = records
  const known = { designs, styles, packs: new Set(library.packs.map(({ id }) => id)) }
  for (const kind of ['designs', 'styles', 'packs'] as const)
    for (const id of await readdir(join(folder, kind))) {
      const place = join(folder, kind, id)
      const names = known[kind].has(id) ? undefined : await readdir(place).catch(() => undefined)
      if (names?.every((name) => name === 'assets' || name === 'exports'))
        await rm(place, { recursive: true, force: true })
    }
}

/** The person may delete the file meanwhile. */
const ageOf = (path: string): Promise<number> =>
  stat(path).then(
    ({ mtimeMs }) => Date.now() - mtimeMs,
    () => 0,
  )

/** A file that was handed over is copied to its design. Only folders are read where they lie, and their designs name them. */
async function removeUsedUploads({ records }: Store, inbox: string): Promise<void> {
  const left = new Set<string>()
  for (const name of await readdir(inbox))
    if (/^[\da-f-]{36}$/.test(name) && (await ageOf(join(inbox, name))) > keptMs) left.add(name)
  for (const record of [records.settings, records.library, ...records.designs.values(), ...records.styles.values()]) {
    if (left.size === 0) return
    const text = JSON.stringify(record)
    for (const name of left) if (text.includes(name)) left.delete(name)
  }
  await Promise.all([...left].map((name) => rm(join(inbox, name), { recursive: true, force: true })))
}
