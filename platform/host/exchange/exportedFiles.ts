import { randomUUID } from 'node:crypto'
import { rm } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { moveInto, writeDurably } from '../store/durableFiles'
import type { Store } from '../store/Store'

/** Where the person finds files in the data folder. */
type Place = 'exports' | 'trash'

/** Puts a finished file, alone in its folder, where the person finds it. Those of the same name stay beside it. */
export async function handOut({ folder }: Store, file: string, place: Place = 'exports'): Promise<string> {
  const path = await moveInto(join(folder, place), file)
  await rm(dirname(file), { recursive: true })
  return path
}

export async function writeExport(store: Store, name: string, content: Uint8Array, place?: Place): Promise<string> {
  const file = join(store.folder, 'inbox', randomUUID(), name)
  await writeDurably(file, content)
  return handOut(store, file, place)
}
