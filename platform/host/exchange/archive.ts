import { readFile, stat } from 'node:fs/promises'
import { promisify } from 'node:util'
import { isRecord, parsedJson } from 'basics/records'
import { isSafeName } from 'basics/words'
import { strFromU8, strToU8, type Zippable, zip } from 'fflate'
import type { ArchiveFiles } from 'platform/engine-module/scene-form'
import { Refusal } from '../Refusal'
import { unpackEntry, zipEntries } from './zipEntries'

export type { ArchiveFiles }

export const mostEntries = 10_000
export const mostBytes = 1024 ** 3
/** What a file says of itself is short, and much of it lies in every list. */
const longestDescription = 8 * 1024 ** 2

const pack = promisify<Zippable, Uint8Array>(zip)

/** Reads an archive from outside: names that lead anywhere but down, and more than fits, refuse the whole of it. */
export async function readArchive(path: string, name: string): Promise<ArchiveFiles> {
  if ((await stat(path)).size > mostBytes) throw new Refusal(`${name} is larger than 1 GB.`)
  const archive = await readFile(path)
  try {
    return await unpackAll(archive)
  } catch {
    throw new Refusal(`${name} can't be read.`)
  }
}

async function unpackAll(archive: Buffer): Promise<ArchiveFiles> {
  const entries = zipEntries(archive)
  // Nothing is unpacked before everything is known to fit.
  const bytes = entries.reduce((sum, { originalSize }) => sum + originalSize, 0)
  const isSafe = entries.every(({ name }) => name.replace(/\/$/, '').split('/').every(isSafeName))
  if (!isSafe || entries.length > mostEntries || bytes > mostBytes) throw new Error('The archive does not fit.')
  const files = new Map<string, Uint8Array>()
  for (const entry of entries) if (!entry.name.endsWith('/')) files.set(entry.name, await unpackEntry(archive, entry))
  return files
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
export function readDescription(
  files: ArchiveFiles,
  path: string,
  longest = longestDescription,
): Readonly<Record<string, unknown>> | undefined {
  const content = files.get(path)
  if (!content || content.length > longest) return undefined
  const value = parsedJson(strFromU8(content))
  return isRecord(value) ? value : undefined
}

/** What lies in one folder of an archive, by the paths below it. */
export const folderOf = (files: ArchiveFiles, folder: string): ArchiveFiles =>
  new Map(
    [...files].flatMap(([path, content]) =>
      path.startsWith(`${folder}/`) ? [[path.slice(folder.length + 1), content]] : [],
    ),
  )
