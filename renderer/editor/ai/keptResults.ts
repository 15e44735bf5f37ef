import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { ResultShelf, UndecidedResult } from './generation'

interface Results extends DBSchema {
  results: { key: [design: string, block: string]; value: UndecidedResult }
}

let opened: Promise<IDBPDatabase<Results>> | undefined
const open = () => {
  opened ??= openDB<Results>('brisel.undecidedResults', 1, { upgrade: (db) => void db.createObjectStore('results') })
  return opened
}

const ofDesign = (id: string) => IDBKeyRange.bound([id], [id, []])

/** Where the browser keeps what nobody has decided about, for each design. */
export const keptResults = (design: string): ResultShelf => ({
  all: async () => (await open()).getAll('results', ofDesign(design)),
  put: async (result) => (await open()).put('results', result, [design, result.block]),
  remove: async (block) => (await open()).delete('results', [design, block]),
})

/** What AI has made for a design goes with it, also its past results. */
export async function forgetResults(design: string): Promise<void> {
  await (await open()).delete('results', ofDesign(design))
  for (const { name } of await indexedDB.databases()) if (name?.endsWith(`/${design}`)) indexedDB.deleteDatabase(name)
}
