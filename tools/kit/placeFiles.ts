import { copyFile, lstat, mkdir, readFile, rm, rmdir, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { parsedJson } from 'basics/records'
import { isSafeName } from 'basics/words'
import { filesBelow } from '../filesBelow'
import { Refusal } from '../refusal'

/** Names the files of a folder that are the kit's. Everything else there is somebody else's. */
const listName = 'kit-files.json'

/** Puts the files of `draft` into a folder of another project, over those of an earlier time, and touches nothing else there. */
export async function placeFiles(draft: string, target: string): Promise<void> {
  const files = filesBelow('.', draft)
  const earlier = await earlierFiles(target)
  for (const file of [...files, listName]) await refuseForeign(target, file, earlier)
  await mkdir(target, { recursive: true })
  // Whatever is broken off is known to the next time.
  await writeList(target, new Set([...earlier, ...files]))
  for (const file of files) {
    await mkdir(dirname(join(target, file)), { recursive: true })
    await copyFile(join(draft, file), join(target, file))
  }
  const placed = new Set(files)
  for (const file of earlier) if (!placed.has(file)) await removeFile(target, file)
  await writeList(target, placed)
}

async function earlierFiles(target: string): Promise<ReadonlySet<string>> {
  const list = parsedJson(await readFile(join(target, listName), 'utf8').catch(() => ''))
  return new Set(Array.isArray(list) ? [listName, ...list.filter(leadsDown)] : [])
}

const writeList = (target: string, files: ReadonlySet<string>) =>
  writeFile(
    join(target, listName),
    `${JSON.stringify([...files].filter((file) => file !== listName).sort(), null, 1)}\n`,
  )

const leadsDown = (file: unknown): file is string => typeof file === 'string' && file.split('/').every(isSafeName)

async function refuseForeign(target: string, file: string, earlier: ReadonlySet<string>): Promise<void> {
  const there = await lstat(join(target, file)).catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'ENOENT') return undefined
    throw new Refusal(`The kit can't be written to ${target}: a file stands where it needs a folder.`)
  })
  if (there && (there.isDirectory() || !earlier.has(file)))
    throw new Refusal(`${join(target, file)} is something else than the kit's. Name another folder, or move it away.`)
}

/** Folders that are empty then go along. */
async function removeFile(target: string, file: string): Promise<void> {
  await rm(join(target, file), { force: true })
  for (let folder = dirname(file); folder !== '.'; folder = dirname(folder)) {
    const isGone = await rmdir(join(target, folder)).then(
      () => true,
      () => false,
    )
    if (!isGone) return
  }
}
