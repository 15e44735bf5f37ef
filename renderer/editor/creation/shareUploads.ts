import type { TrelvoEngine } from 'editor-kit'
import type { AssetDefinition } from 'editor-kit/module'

type Assets = TrelvoEngine['asset']

/** What the person has brought into this window, by the source that offers it and by its id. */
const shelves = new Map<string, Map<string, AssetDefinition>>()
const libraries = new Set<Assets>()
const everything = { page: 0, perPage: 100_000 }

const sources = ['image', 'video', 'audio'].map((kind) => `zv.zelvan.${kind}.upload`)

/** Files that the person brings into one design are in the library of every other one. Gives what ends that. */
export function shareUploads(assets: Assets): () => void {
  const offered = assets.findAllSources().filter((id) => sources.includes(id))
  for (const id of offered) for (const [, upload] of shelves.get(id) ?? []) assets.addAssetToSource(id, upload)
  libraries.add(assets)
  const endUpdates = assets.onAssetSourceUpdated((id) => {
    if (offered.includes(id)) passOn(assets, id).catch((error) => console.warn('[brisel] uploads not shared', error))
  })
  return () => {
    endUpdates()
    libraries.delete(assets)
  }
}

async function passOn(from: Assets, id: string): Promise<void> {
  const shelf = shelves.get(id) ?? new Map<string, AssetDefinition>()
  shelves.set(id, shelf)
  // Another design may bring and remove files while this one is asked.
  const before = new Set(shelf.keys())
  const present = new Map((await from.findAssets(id, everything)).assets.map((asset) => [asset.id, asset]))
  const others = [...libraries].filter((other) => other !== from && other.findAllSources().includes(id))
  const tellOthers = (change: (other: Assets) => void) => {
    for (const other of others) {
      change(other)
      other.assetSourceContentsChanged(id)
    }
  }
  for (const [key, { label = '', groups, meta, payload }] of present) {
    if (before.has(key) || shelf.has(key)) continue
    const upload = { id: key, label: { en: label, de: label }, groups, meta, payload }
    shelf.set(key, upload)
    tellOthers((other) => other.addAssetToSource(id, upload))
  }
  for (const key of before) {
    if (present.has(key) || !shelf.delete(key)) continue
    tellOthers((other) => other.removeAssetFromSource(id, key))
  }
}
