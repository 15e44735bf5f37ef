import { readFile, stat } from 'node:fs/promises'
import { promisify } from 'node:util'
import { strFromU8, strToU8, type UnzipFileFilter, type UnzipFileInfo, unzip, type Zippable, zip } from 'fflate'
import { Refusal } from '../Refusal'
import { isSafeName } from '../server/fileInside'

/** The files of an archive by their paths, "/" between the segments. */
export type ArchiveFiles = ReadonlyMap<string, Uint8Array>

const mostEntries = 10_000
const mostBytes = 1024 ** 3

const unpack = promisify<Uint8Array, { filter: UnzipFileFilter }, Record<string, Uint8Array>>(unzip)
const pack = promisify<Zippable, Uint8Array>(zip)

/** Reads an archive from outside: names that lead anywhere but down, and more than fits, refuse the whole of it. */
export async function readArchive(path: string, name: string): Promise<ArchiveFiles> {
  const unreadable = new Refusal(`${name} can't be read.`)
  if ((await stat(path)).size > mostBytes) throw new Refusal(`${name} is larger than 1 GB.`)
  const archive = await readFile(path)
  const claimed: UnzipFileInfo[] = []
  const read = async (filter: UnzipFileFilter) => {
    const files = await unpack(archive, { filter }).catch(() => undefined)
    if (!files) throw unreadable
    return files
  }
  // Nothing is unpacked before everything is known to fit.
  await read((entry) => {
    claimed.push(entry)
    return false
  })
  // An entry may take either of its sizes, whatever the other one claims.
  const bytes = claimed.reduce((sum, { size, originalSize }) => sum + Math.max(size, originalSize), 0)
  const isSafe = claimed.every(({ name: entry }) => entry.replace(/\/$/, '').split('/').every(isSafeName))
  if (!isSafe || claimed.length > mostEntries || bytes > mostBytes) throw unreadable
  return new Map(Object.entries(await read(({ name: entry }) => !entry.endsWith('/'))))
}

export const writeArchive = (files: ReadonlyMap<string, Uint8Array | string>): Promise<Uint8Array> =>
  pack(
    Object.fromEntries(
      [...files].map(([path, content]) =>
        typeof content === 'string' ? [path, strToU8(content)] : [path, [content, { level: levelFor(path) }]],
      ),
    ),
  )

/** Pictures, fonts and clips are compressed already: trying again takes long and gains nothing. */
const levelFor = (path: string) => (/\.(?:svg|ttf|otf|wav|scene|json)$/.test(path) ? 6 : 0)

/** A description inside an archive, as far as it is one. */
export function readDescription(files: ArchiveFiles, path: string): Readonly<Record<string, unknown>> | undefined {
  const content = files.get(path)
  if (!content) return undefined
  try {
    const value: unknown = JSON.parse(strFromU8(content))
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? { ...value } : undefined
  } catch {
    return undefined
  }
}

/** What lies in one folder of an archive, by the paths below it. */
export const folderOf = (files: ArchiveFiles, folder: string): ArchiveFiles =>
  new Map(
    [...files].flatMap(([path, content]) =>
      path.startsWith(`${folder}/`) ? [[path.slice(folder.length + 1), content]] : [],
    ),
  )
