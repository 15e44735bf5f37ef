import { readFile } from 'node:fs/promises'
import { join, relative, sep } from 'node:path'
import { type ArchiveFiles, folderOf, readDescription, writeArchive } from '../exchange/archive'
import { writeExport } from '../exchange/exportedFiles'
import { systemCode } from '../Refusal'
import { trashName } from '../store/durableFiles'
import { filesOf } from '../store/handedFiles'
import type { StoredDesign, StoredPack, StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { needsOf } from './needs'

/** Records that belong together. In the trash they lie with all their files as one archive, laid out as a data folder is. */
export interface Parcel {
  readonly designs?: readonly StoredDesign[]
  readonly styles?: readonly StoredStyle[]
  readonly packs?: readonly StoredPack[]
  /** Styles that these designs have open: they come back only where they are gone by then. */
  readonly shown?: readonly StoredStyle[]
}

const description = 'parcel.json'
/** A long chat has some megabytes. */
const longestRecord = 128 * 1024 ** 2

export async function putInTrash(
  store: Store,
  title: string,
  { designs = [], packs = [], ...named }: Parcel,
): Promise<void> {
  const parts = new Map<string, Uint8Array | string>([[description, JSON.stringify({ version: 1, title })]])
  const add = async (shelf: Shelf, folder: string, record: object, files: Iterable<string>) => {
    parts.set(`${folder}/record.json`, JSON.stringify(record))
    for (const file of files) {
      const content = await readFile(join(store.shelfFolder(shelf), file)).catch(lost)
      if (content) parts.set(`${folder}/${file}`, content)
    }
  }
  for (const design of designs) {
    const shelf = { design: design.id }
    await add(shelf, `designs/${design.id}`, design, (await needsOf(store, shelf, design)).files)
  }
  for (const pack of packs) {
    const shelf = { pack: pack.id }
    await add(shelf, `packs/${pack.id}`, pack, (await needsOf(store, shelf, pack)).files)
  }
  for (const kind of ['styles', 'shown'] as const)
    for (const style of named[kind] ?? []) {
      const shelf = { style: style.id }
      const files = await filesOf(store.filesFolder(shelf)).catch(() => [])
      const paths = files.map((file) => relative(store.shelfFolder(shelf), file).split(sep).join('/'))
      await add(shelf, `${kind}/${style.id}`, style, paths)
    }
  await writeExport(store, trashName(title, '.zelvan'), await writeArchive(parts), 'trash')
}

/** The person may have tidied up: whatever else there is still goes along. */
function lost(error: unknown): undefined {
  if (systemCode(error) !== 'ENOENT') throw error
}

export const isParcel = (files: ArchiveFiles): boolean => readDescription(files, description)?.version === 1

/** The records of one kind in a parcel, each with its files by their paths on its shelf. */
export function partsOf(files: ArchiveFiles, kind: keyof Parcel) {
  const ids = new Set([...folderOf(files, kind).keys()].map((path) => path.split('/', 1)[0] ?? ''))
  return [...ids].map((id) => {
    const own = new Map(folderOf(files, `${kind}/${id}`))
    const record = readDescription(own, 'record.json', longestRecord)
    own.delete('record.json')
    return { id, record, files: own as ArchiveFiles }
  })
}
