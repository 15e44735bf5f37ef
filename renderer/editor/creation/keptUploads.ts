import type { AssetDefinition } from 'editor-kit/module'
import { type DBSchema, openDB } from 'idb'
import { inOrder } from 'renderer/interface'

interface KeptUpload {
  /** The asset source that offers it. */
  readonly source: string
  /** The asset as JSON, with the addresses that its files had in the window that took it in. */
  readonly asset: string
  readonly files: ReadonlyMap<string, Blob>
  readonly time: number
}

interface Shelf extends DBSchema {
  uploads: { key: string; value: KeptUpload }
}

const open = () => openDB<Shelf>('brisel.uploads', 1, { upgrade: (shelf) => void shelf.createObjectStore('uploads') })

/** Reading a film takes longer than removing it. */
const changing = inOrder()

/** Files that the person has brought into designs, kept by the browser: their addresses end with the window. */
export const keptUploads = {
  add: (source: string, upload: AssetDefinition): Promise<unknown> =>
    changing(async () => {
      const asset = JSON.stringify(upload)
      const addresses = [...new Set(asset.match(/blob:[^"]+/g))]
      const files = await Promise.all(
        addresses.map(async (address) => [address, await (await fetch(address)).blob()] as const),
      )
      const kept = { source, asset, files: new Map(files), time: Date.now() }
      return (await open()).put('uploads', kept, upload.id)
    }),

  remove: (id: string): Promise<void> => changing(async () => (await open()).delete('uploads', id)),

  /** In the order in which they came, at addresses that hold in this window. */
  async all(): Promise<{ readonly source: string; readonly upload: AssetDefinition }[]> {
    const kept = await (await open()).getAll('uploads')
    return kept
      .sort((a, b) => a.time - b.time)
      .map(({ source, asset, files }) => {
        let text = asset
        for (const [address, file] of files) text = text.replaceAll(address, URL.createObjectURL(file))
        return { source, upload: JSON.parse(text) }
      })
  },
}
