import type { TrelvoEngine } from 'editor-kit'
import type { AssetDefinition } from 'editor-kit/module'
import { keptUploads } from './keptUploads'

type Assets = TrelvoEngine['asset']

/** What the person has brought into designs, by the source that offers it and by its id. */
const shelves = new Map<string, Map<string, AssetDefinition>>()
const libraries = new Set<Assets>()
let hasFetched = false
const everything = { page: 0, perPage: 100_000 }

const sources = ['image', 'video', 'audio'].map((kind) => `zv.zelvan.${kind}.upload`)

/** Files that the person brings into one design are in the library of every other one, now and later. Gives what ends that. */
export function shareUploads(assets: Assets): () => void {
  const offered = assets.findAllSources().filter((id) => sources.includes(id))
  for (const id of offered) for (const [, upload] of shelves.get(id) ?? []) assets.addAssetToSource(id, upload)
  libraries.add(assets)
  // A browser that keeps nothing has nothing to give back.
  if (!hasFetched) fetchKept().catch(() => {})
  hasFetched = true
  const endUpdates = assets.onAssetSourceUpdated((id) => {
    if (offered.includes(id)) passOn(assets, id).catch((error) => console.warn('[brisel] uploads not shared', error))
  })
  return () => {
    endUpdates()
    libraries.delete(assets)
  }
}

function shelfOf(id: string): Map<string, AssetDefinition> {
  const shelf = shelves.get(id) ?? new Map<string, AssetDefinition>()
  shelves.set(id, shelf)
  return shelf
}

/** Changes what all libraries but one offer. */
function tellLibraries(id: string, change: (library: Assets) => void, from?: Assets): void {
  for (const library of libraries) {
    if (library === from || !library.findAllSources().includes(id)) continue
    change(library)
    library.assetSourceContentsChanged(id)
  }
}

async function fetchKept(): Promise<void> {
  for (const { source, upload } of await keptUploads.all()) {
    shelfOf(source).set(upload.id, upload)
    tellLibraries(source, (library) => library.addAssetToSource(source, upload))
  }
}

async function passOn(from: Assets, id: string): Promise<void> {
  const shelf = shelfOf(id)
  // Another design may bring and remove files while this one is asked.
  const before = new Set(shelf.keys())
  const present = new Map((await from.findAssets(id, everything)).assets.map((asset) => [asset.id, asset]))
  for (const [key, { label = '', groups, meta, payload }] of present) {
    if (before.has(key) || shelf.has(key)) continue
    const upload = { id: key, label: { en: label, de: label }, groups, meta, payload }
    shelf.set(key, upload)
    tellLibraries(id, (other) => other.addAssetToSource(id, upload), from)
    keptUploads.add(id, upload).catch(notKept)
  }
  for (const key of before) {
    if (present.has(key) || !shelf.delete(key)) continue
    tellLibraries(id, (other) => other.removeAssetFromSource(id, key), from)
    keptUploads.remove(key).catch(notKept)
  }
}

const notKept = (error: unknown) => console.warn('[brisel] uploads are not kept for later windows', error)
