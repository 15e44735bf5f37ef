import { rmSync } from 'node:fs'
import { readdir, readFile, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { filesOf } from '../store/handedFiles'
import type { Store } from '../store/Store'
import { filesNamed } from './needs'

const hourMs = 3_600_000
/** A window may hold picks for a message that name an upload, and were not sent when the host stopped. */
const keptMs = 7 * 24 * hourMs

/**
 * Takes away what nobody needs any more, at the start and every hour: scenes, small pictures and pages of variants whose records
 * have others by now, and uploads. Pictures, films and voices stay with their design though no scene shows them: the window's
 * history of past results names some, and so do edits that a crash has left there. Gives what ends it.
 */
export function cleanUpHourly(store: Store): () => void {
  const run = () => cleanUp(store).catch((error) => console.error('Old files could not be removed:', error))
  void run()
  const hourly = setInterval(run, hourMs).unref()
  return () => clearInterval(hourly)
}

export async function cleanUp(store: Store): Promise<void> {
  await removeUsedUploads(store)
  const { keptLately } = store
  store.keptLately = new Set()
  for (const { id } of store.records.designs.values()) {
    const folder = store.shelfFolder({ design: id })
    const inside = (area: string) => filesOf(join(folder, area)).catch((): string[] => [])
    const [assets, pages, damaged] = await Promise.all([inside('assets'), inside('exports'), damagedRecords(folder)])
    // As it is by now, and nothing is waited for until the last file has gone. A deleted design took its files along.
    const record = store.records.designs.get(id)
    if (!record) continue
    const needed = new Set(filesNamed(JSON.stringify(record) + damaged).map((file) => join(folder, file)))
    for (const file of [...assets.filter((path) => /\.(?:scene|preview\.png)$/.test(path)), ...pages])
      if (!needed.has(file) && !keptLately.has(file) && !store.keptLately.has(file)) rmSync(file, { force: true })
  }
}

/** What a record said before a part of it was damaged: somebody may mend it by hand. */
async function damagedRecords(folder: string): Promise<string> {
  const names = await readdir(folder).catch((): string[] => [])
  const texts = names
    .filter((name) => name.includes('.unreadable-'))
    .map((name) => readFile(join(folder, name), 'utf8').catch(() => ''))
  return (await Promise.all(texts)).join('\n')
}

/**
 * Files are copied to a new design or style before its record is written. A host that was killed, or found the disk full, in
 * between leaves folders that hold nothing else, and so do packs and saved files that are gone. To be called before a window can make new
 * ones.
 */
export async function removeUnfinishedCopies({ folder, records }: Store): Promise<void> {
  const { designs, styles, library } = records
  const known = {
    designs,
    styles,
    packs: new Set(library.packs.map(({ id }) => id)),
    library: new Set(library.files.map(({ uri }) => uri.replace(/^design:/, ''))),
  }
  for (const kind of ['designs', 'styles', 'packs', 'library'] as const)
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
async function removeUsedUploads({ folder, records }: Store): Promise<void> {
  const inbox = join(folder, 'inbox')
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
