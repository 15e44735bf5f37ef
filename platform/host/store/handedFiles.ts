import { readdir, realpath, stat } from 'node:fs/promises'
import { basename, join, sep } from 'node:path'
import { Refusal } from '../Refusal'
import { largestFile } from '../server/files/takeUpload'

export interface HandedFile {
  readonly path: string
  readonly name: string
  readonly kind: 'file' | 'folder'
}

/**
 * The file or folder behind a path that a window names. Only what the person handed over, the checks' own files and the host's
 * exports count: a window can't reach for anything else on this computer.
 */
export async function handedFile(path: string, allowed: readonly string[]): Promise<HandedFile> {
  const name = basename(path)
  const unreadable = new Refusal(`${name} can't be read.`)
  const [file, ...folders] = await Promise.all([path, ...allowed].map((each) => realpath(each).catch(() => undefined)))
  if (!file || !folders.some((folder) => folder && file.startsWith(folder + sep))) throw unreadable
  const found = await stat(file).catch(() => undefined)
  if (found?.isDirectory()) return { path: file, name, kind: 'folder' }
  if (!found?.isFile()) throw unreadable
  if (found.size > largestFile) throw new Refusal(`${name} is larger than 1 GB.`)
  return { path: file, name, kind: 'file' }
}

/** The files of a folder that is read in place, its own folders' included. */
export async function filesOf(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true })
  return entries
    .filter((entry) => entry.isFile() && !entry.name.startsWith('.'))
    .map((entry) => join(entry.parentPath, entry.name))
    .sort()
}
