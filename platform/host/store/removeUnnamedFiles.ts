import { readFileSync } from 'node:fs'
import { readdir, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { sceneAssets } from '../design/scene/sceneAssets'
import type { ScenePage } from '../design/scene/scenePages'
import { designExport } from '../snapshot/addresses'
import type { StoredDesign } from './records'
import type { Store } from './Store'

const hourMs = 3_600_000
/** A window may hold what names a file and was not stored when the host stopped: edits with a picture, picks for a message. */
const keptMs = 7 * 24 * hourMs

/** Scenes of earlier revisions, pictures that no scene shows any more and uploads without a use go some time after a start. */
export async function removeUnnamedFiles(store: Store, inbox: string): Promise<void> {
  await removeUsedUploads(store, inbox)
  for (const { id } of store.records.designs.values()) {
    const folder = store.filesFolder({ design: id })
    const names = await readdir(folder).catch(() => [])
    const old = await Promise.all(
      names.map(async (name) => {
        const isOld = (await ageOf(join(folder, name))) > (name.endsWith('.scene') ? hourMs : keptMs)
        return isOld ? name : undefined
      }),
    )
    const design = store.records.designs.get(id)
    const unnamed = design
      ? unnamedOf(
          store,
          design,
          old.filter((name) => name !== undefined),
        )
      : []
    await Promise.all(unnamed.map((name) => rm(join(folder, name), { force: true })))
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

function unnamedOf(store: Store, design: StoredDesign, names: readonly string[]): readonly string[] {
  const record = JSON.stringify(design)
  const missing = names.filter((name) => !record.includes(name))
  if (missing.every((name) => name.endsWith('.scene'))) return missing
  try {
    const shown = new Set([...scenesOf(store, design)].flatMap(sceneAssets))
    return missing.filter((name) => !shown.has(name))
  } catch {
    // Nobody knows what a scene shows that can't be read.
    return missing.filter((name) => name.endsWith('.scene'))
  }
}

/** Those of the tabs, and the pages that variations keep apart from them. */
function* scenesOf(store: Store, { id, tabs }: StoredDesign): Generator<string> {
  const shelf = { design: id }
  for (const { scene, beforeAgent } of tabs)
    for (const name of [scene, beforeAgent?.scene]) if (name) yield store.sceneText(shelf, name)
  for (const { kept } of tabs.flatMap(({ variants = [] }) => variants)) {
    const path = kept?.slice(designExport(id, '').length)
    if (path) for (const { scene } of readPages(store.exportPath(shelf, path))) yield scene
  }
}

const readPages = (path: string) => JSON.parse(readFileSync(path, 'utf8')) as readonly ScenePage[]
