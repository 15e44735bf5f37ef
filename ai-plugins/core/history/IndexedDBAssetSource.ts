import { messageOf } from 'basics/words'
import type { AssetSource } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import { type ListRules, localize, queryAssets } from '../asset-lists/queryAssets'
import { blobUrlsIn, replaceBlobUrls } from './replaceBlobUrls'

interface KeptFile {
  /** The object address under which an asset names it. */
  readonly id: string
  readonly blob: Blob
}

interface HistoryDatabase extends DBSchema {
  assets: { key: string; value: AssetDefinition & { readonly _insertedAt?: number } }
  blobs: { key: string; value: KeptFile }
}

/** Assets that outlive the window, with the files behind their object addresses. */
export class IndexedDBAssetSource implements AssetSource {
  private readonly dbName: string
  private db?: Promise<IDBPDatabase<HistoryDatabase>>
  /** Addresses in this window for kept files. They may stand in a design by now, so they are never revoked. */
  private readonly restored = new Map<string, string>()

  constructor(
    readonly id: string,
    private readonly engine: TrelvoEngine,
    { dbName = `zv.zelvan.assetSource/${id}` }: { readonly dbName?: string } = {},
  ) {
    this.dbName = dbName
  }

  async findAssets(query: AssetQuery): Promise<AssetResult | undefined> {
    const db = await this.open()
    try {
      const assets = (await explained('get assets', db.getAll('assets')))
        .toSorted((a, b) => insertedAt(a) - insertedAt(b))
        .map((asset) => localize(asset, query.locale || 'en'))
      const page = queryAssets(...inOrder(assets, query), rules)
      await this.restoreFiles(db, page)
      return page
    } catch (error) {
      console.error('Error finding assets:', error)
      return undefined
    }
  }

  async getGroups(): Promise<readonly string[]> {
    const assets = await explained('get groups', (await this.open()).getAll('assets'))
    return [...new Set(assets.flatMap(({ groups = [] }) => groups))]
  }

  /** Returns at once. Whoever shows the source hears of the asset when it is kept. */
  addAsset(asset: AssetDefinition): void {
    const meta = { ...asset.meta, insertedAt: asset.meta?.insertedAt || Date.now() }
    this.change('add asset', async (db) => {
      const files = await readFiles(blobUrlsIn(asset))
      const change = db.transaction(['assets', 'blobs'], 'readwrite')
      change.objectStore('assets').put({ ...asset, meta })
      for (const file of files) change.objectStore('blobs').put(file)
      await change.done
    })
  }

  /** A file goes with the last asset that names it. */
  removeAsset(id: string): Promise<void> {
    return this.change('remove asset', async (db) => {
      const change = db.transaction(['assets', 'blobs'], 'readwrite')
      const assets = change.objectStore('assets')
      const removed = await assets.get(id)
      await assets.delete(id)
      const stillNamed = new Set(blobUrlsIn(await assets.getAll()))
      for (const address of blobUrlsIn(removed))
        if (!stillNamed.has(address)) change.objectStore('blobs').delete(address)
      await change.done
    })
  }

  close(): void {
    this.db?.then((db) => db.close())
    this.db = undefined
  }

  private open(): Promise<IDBPDatabase<HistoryDatabase>> {
    this.db ??= explained(
      'open IndexedDB',
      openDB<HistoryDatabase>(this.dbName, 1, {
        upgrade(db) {
          for (const store of ['assets', 'blobs'] as const) db.createObjectStore(store, { keyPath: 'id' })
        },
        terminated: () => {
          this.db = undefined
        },
      }),
    ).catch((error) => {
      // The next one who asks tries again.
      this.db = undefined
      throw error
    })
    return this.db
  }

  private async change(what: string, write: (db: IDBPDatabase<HistoryDatabase>) => Promise<void>): Promise<void> {
    const db = await this.open().catch((error) => console.error('Error initializing database:', error))
    if (!db) return
    try {
      await write(db)
      this.engine.asset.assetSourceContentsChanged(this.id)
    } catch (error) {
      console.error(`Failed to ${what}:`, error)
    }
  }

  /** Puts addresses of this window into the assets. Those whose files were never kept stay. */
  private async restoreFiles(db: IDBPDatabase<HistoryDatabase>, assets: unknown): Promise<void> {
    await Promise.all(
      blobUrlsIn(assets).map(async (address) => {
        if (this.restored.has(address)) return
        const file = await explained('get blob', db.get('blobs', address))
        if (file && !this.restored.has(address)) this.restored.set(address, URL.createObjectURL(file.blob))
      }),
    )
    replaceBlobUrls(assets, (address) => this.restored.get(address))
  }
}

const rules: ListRules = {
  wordsOf: (search) => search.trim().split(/\s+/),
  tags: 'every',
  withoutValue: 'lowest',
  first: 'active',
}

/** Without anything to sort by, the latest come first or last, and without an order nothing is sorted. */
function inOrder(assets: readonly ResultAsset[], query: AssetQuery): [readonly ResultAsset[], AssetQuery] {
  const { sortingOrder, sortKey } = query
  if (sortingOrder === 'None') return [assets, { ...query, sortKey: '', sortActiveFirst: false }]
  return [sortingOrder === 'Descending' && !sortKey ? assets.toReversed() : assets, query]
}

/** Older records have the time beside their other facts. */
const insertedAt = ({ meta, _insertedAt }: HistoryDatabase['assets']['value']): number =>
  Number(meta?.insertedAt || _insertedAt || Date.now())

const explained = <Value>(what: string, work: Promise<Value>): Promise<Value> =>
  work.catch((cause) => {
    throw new Error(`Failed to ${what}: ${messageOf(cause)}`, { cause })
  })

/** What can't be read any more is told and left out. */
async function readFiles(addresses: readonly string[]): Promise<readonly KeptFile[]> {
  const files = await Promise.all(
    addresses.map(async (id) => {
      try {
        return { id, blob: await (await fetch(id)).blob() }
      } catch (error) {
        console.error('Failed to add blobs:', id, error)
        return undefined
      }
    }),
  )
  return files.filter((file) => file !== undefined)
}
