import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { ResultShelf, UndecidedResult } from './generation'

/** Those from before tabs had their own name none, and belong to all. */
interface KeptResult extends UndecidedResult {
  readonly tab?: string
}

interface Results extends DBSchema {
  results: { key: [design: string, block: string, ...tab: string[]]; value: KeptResult }
}

let opened: Promise<IDBPDatabase<Results>> | undefined
const open = () => {
  opened ??= openDB<Results>('brisel.undecidedResults', 1, { upgrade: (db) => void db.createObjectStore('results') })
  return opened
}

const ofDesign = (id: string) => IDBKeyRange.bound([id], [id, []])

/** Where the browser keeps what nobody has decided about, for each tab: a copy has blocks of the same names. */
export const keptResults = (design: string, tab: string): ResultShelf => ({
  async all() {
    const results = await (await open()).getAll('results', ofDesign(design))
    return results.filter((result) => result.tab === undefined || result.tab === tab)
  },
  put: async (result) => (await open()).put('results', { ...result, tab }, [design, result.block, tab]),
  async remove(block) {
    const db = await open()
    await Promise.all([db.delete('results', [design, block, tab]), db.delete('results', [design, block])])
  },
})

/** What waits in a tab does so in its copy, too, and each is decided about by itself. */
export async function copyResults(design: string, tab: string, copy: string): Promise<void> {
  const shelf = keptResults(design, copy)
  for (const result of await keptResults(design, tab).all()) await shelf.put(result)
}

/** What AI has made for a design goes with it, also its past results. */
export async function forgetResults(design: string): Promise<void> {
  await (await open()).delete('results', ofDesign(design))
  for (const { name } of await indexedDB.databases()) if (name?.endsWith(`/${design}`)) indexedDB.deleteDatabase(name)
}
