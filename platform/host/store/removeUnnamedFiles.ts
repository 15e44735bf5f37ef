import { readdir, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { sceneAssets } from '../design/scene/sceneAssets'
import type { StoredDesign } from './records'
import type { Store } from './Store'

const hourMs = 3_600_000
/** A window may hold edits that name a picture and were not saved when the host stopped. */
const keptPicturesMs = 7 * 24 * hourMs

/** Scenes of earlier revisions, and pictures that no scene shows any more, go some time after a start. */
export async function removeUnnamedFiles(store: Store): Promise<void> {
  for (const { id } of store.records.designs.values()) {
    const folder = store.filesFolder({ design: id })
    const names = await readdir(folder).catch(() => [])
    const old = await Promise.all(
      names.map(async (name) => {
        // The person may delete the design meanwhile.
        const { mtimeMs } = await stat(join(folder, name)).catch(() => ({ mtimeMs: Date.now() }))
        return Date.now() - mtimeMs > (name.endsWith('.scene') ? hourMs : keptPicturesMs) ? name : undefined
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

function unnamedOf(store: Store, design: StoredDesign, names: readonly string[]): readonly string[] {
  const record = JSON.stringify(design)
  const missing = names.filter((name) => !record.includes(name))
  if (missing.every((name) => name.endsWith('.scene'))) return missing
  try {
    const scenes = design.tabs.flatMap(({ scene }) => scene ?? [])
    const shown = new Set(scenes.flatMap((scene) => sceneAssets(store.sceneText({ design: design.id }, scene))))
    return missing.filter((name) => !shown.has(name))
  } catch {
    // Nobody knows what a scene shows that can't be read.
    return missing.filter((name) => name.endsWith('.scene'))
  }
}
