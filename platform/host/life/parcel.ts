import { readFile } from 'node:fs/promises'
import { join, relative, sep } from 'node:path'
import { type ArchiveFiles, folderOf, mostBytes, mostEntries, readDescription, writeArchive } from '../exchange/archive'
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

/** What an archive holds beside contents takes some room as well. */
const largestParcel = { bytes: mostBytes - 16 * 1024 ** 2, entries: mostEntries }

/** What is more than can be brought in at once lies in further files. All records are in the first one. */
export async function putInTrash(
  store: Store,
  title: string,
  { designs = [], packs = [], ...named }: Parcel,
  largest = largestParcel,
): Promise<void> {
  const records = new Map<string, string>()
  const files: { readonly source: string; readonly place: string }[] = []
  const add = (shelf: Shelf, folder: string, record: object, names: Iterable<string>) => {
    records.set(`${folder}/record.json`, JSON.stringify(record))
    for (const name of names) files.push({ source: join(store.shelfFolder(shelf), name), place: `${folder}/${name}` })
  }
  for (const kind of ['styles', 'shown'] as const)
    for (const style of named[kind] ?? []) {
      const shelf = { style: style.id }
      const own = await filesOf(store.filesFolder(shelf)).catch(() => [])
      const paths = own.map((file) => relative(store.shelfFolder(shelf), file).split(sep).join('/'))
      add(shelf, `${kind}/${style.id}`, style, paths)
    }
  for (const pack of packs) {
    const shelf = { pack: pack.id }
    add(shelf, `packs/${pack.id}`, pack, (await needsOf(store, shelf, pack)).files)
  }
  for (const design of designs) {
    const shelf = { design: design.id }
    add(shelf, `designs/${design.id}`, design, (await needsOf(store, shelf, design)).files)
  }
  // Scenes say who needs the others.
  const isScene = ({ place }: (typeof files)[number]) => /\.(?:scene|json)$/.test(place)
  files.sort((one, other) => Number(isScene(other)) - Number(isScene(one)))

  const begun = (part: number) =>
    new Map<string, Uint8Array | string>([[description, JSON.stringify({ version: 1, title, part })]])
  const finish = async (part: number) =>
    writeExport(
      store,
      trashName(title, part === 1 ? '.zelvan' : ` part ${part}.zelvan`),
      await writeArchive(parts),
      'trash',
    )
  let part = 1
  let parts = new Map([...begun(part), ...records])
  let bytes = [...records.values()].reduce((sum, text) => sum + Buffer.byteLength(text), 0)
  for (const { source, place } of files) {
    const content = await readFile(source).catch(lost)
    if (!content) continue
    if (bytes + content.length > largest.bytes || parts.size >= largest.entries) {
      await finish(part)
      parts = begun(++part)
      bytes = 0
    }
    parts.set(place, content)
    bytes += content.length
  }
  await finish(part)
}

/** The person may have tidied up: whatever else there is still goes along. */
function lost(error: unknown): undefined {
  if (systemCode(error) !== 'ENOENT') throw error
}

/** Later ones have files alone, for the designs that came with the first. */
export const isLaterPart = (files: ArchiveFiles): boolean => Number(readDescription(files, description)?.part) > 1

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
