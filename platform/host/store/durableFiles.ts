import { randomUUID } from 'node:crypto'
import { copyFile, type FileHandle, link, mkdir, open, rename, rm, truncate } from 'node:fs/promises'
import { dirname, join, parse } from 'node:path'
import { systemCode } from '../Refusal'

const draftOf = (path: string) => `${path}.${randomUUID().slice(0, 8)}.draft`

/** Drafts that a killed process left behind. */
export const isDraft = (name: string) => /\.[\da-f]{8}\.draft$/.test(name)

export interface DraftFile {
  /** Puts the new content in the file's place. */
  publish(): Promise<void>
  discard(): Promise<void>
}

/** Writes the new content beside the file, safe on the disk; the file itself is untouched until it is published. */
export async function draftFile(path: string, content: string | Uint8Array, mode = 0o600): Promise<DraftFile> {
  const draft = draftOf(path)
  await makeFolder(dirname(path))
  const discard = () => rm(draft, { force: true })
  try {
    const file = await open(draft, 'wx', mode)
    try {
      await file.writeFile(content)
      await file.sync()
    } finally {
      await file.close()
    }
  } catch (error) {
    await discard().catch(() => undefined)
    throw error
  }
  return {
    discard,
    publish: async () => {
      await rename(draft, path)
      await syncFolder(dirname(path))
    },
  }
}

/**
 * Adds a line to a file that is so long; whatever a failure left behind that goes. Its end is there only once it is published, in a
 * place that a full disk can't refuse any more.
 */
export async function appendDurably(path: string, length: number, line: string): Promise<DraftFile> {
  const discard = () => truncate(path, length)
  const content = Buffer.from(`${line} `)
  const write = async (flags: string, act: (file: FileHandle) => Promise<unknown>) => {
    const file = await open(path, flags, 0o600)
    try {
      await act(file)
      await file.sync()
    } finally {
      await file.close()
    }
  }
  try {
    await write('a', async (file) => {
      await file.truncate(length)
      await file.writeFile(content)
    })
    if (length === 0) await syncFolder(dirname(path))
  } catch (error) {
    await discard().catch(() => undefined)
    throw error
  }
  return { discard, publish: () => write('r+', (file) => file.write('\n', length + content.length - 1)) }
}

export async function writeDurably(path: string, content: string | Uint8Array): Promise<void> {
  const draft = await draftFile(path, content)
  await draft.publish()
}

export async function copyDurably(from: string, to: string): Promise<void> {
  const draft = draftOf(to)
  await makeFolder(dirname(to))
  try {
    await copyFile(from, draft)
    const file = await open(draft, 'r+')
    await file.sync().finally(() => file.close())
    await rename(draft, to)
    await syncFolder(dirname(to))
  } catch (error) {
    await rm(draft, { force: true })
    throw error
  }
}

/** The same for a file that nobody changes any more. It takes no room, where the system knows such links. */
export async function linkDurably(from: string, to: string): Promise<void> {
  await makeFolder(dirname(to))
  try {
    const file = await open(from, 'r+')
    await file.sync().finally(() => file.close())
    await link(from, to)
    await syncFolder(dirname(to))
  } catch (error) {
    if (systemCode(error) !== 'EEXIST') await copyDurably(from, to)
  }
}

/**
 * Makes a folder with all those above it. Over places that take no folders Node's own recursive way says that something is
 * missing, which hides why, or never ends.
 */
export async function makeFolder(path: string): Promise<void> {
  const make = () =>
    mkdir(path).catch((error: unknown) => {
      if (systemCode(error) !== 'EEXIST') throw error
    })
  try {
    await make()
  } catch (error) {
    if (systemCode(error) !== 'ENOENT') throw error
    await makeFolder(dirname(path))
    await make()
  }
}

/** A new name lasts only once its folder is on the disk. Some systems can't sync folders and don't need it. */
async function syncFolder(path: string): Promise<void> {
  const folder = await open(path, 'r').catch(() => undefined)
  if (!folder) return
  try {
    await folder.sync()
  } catch {
    // Not on this system.
  } finally {
    await folder.close()
  }
}

/** Takes a folder away with all that is in it. A host that is killed meanwhile leaves it whole, or what the next one removes. */
export async function removeFolder(path: string): Promise<void> {
  const draft = draftOf(path)
  await rename(path, draft).catch((error: unknown) => {
    if (systemCode(error) !== 'ENOENT') throw error
  })
  await syncFolder(dirname(path))
  await rm(draft, { recursive: true, force: true })
}

/** Moves a file into a folder under its own name, or one with a number when that is taken, and gives its new path. */
export async function moveInto(folder: string, path: string): Promise<string> {
  await makeFolder(folder)
  const { name, ext } = parse(path)
  for (let count = 1; ; count++) {
    const place = join(folder, `${name}${count === 1 ? '' : `-${count}`}${ext}`)
    try {
      // Renaming alone would take somebody else's place, and an empty file that keeps it could outlive a killed host.
      await link(path, place).catch(async (error: unknown) => {
        if (systemCode(error) === 'EEXIST') throw error
        // Not on this system.
        await (await open(place, 'wx', 0o600)).close()
        await rename(path, place)
      })
    } catch (error) {
      if (systemCode(error) === 'EEXIST') continue
      throw error
    }
    await syncFolder(folder)
    await rm(path, { force: true })
    return place
  }
}

/** Says when it was deleted, and can stand beside another of the same name. The longest title leaves room for its ending. */
export const trashName = (title: string, ending = '') =>
  `${new Date().toISOString().replace(/[:.]/g, '-')} ${title.replace(/[^\p{L}\p{N} ._-]/gu, '').slice(0, 60)}${ending}`
