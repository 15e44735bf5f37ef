import { openAsBlob } from 'node:fs'
import { open, readFile } from 'node:fs/promises'
import { basename, extname } from 'node:path'
import { lookAt, takeIn, takeInMedium, UnusableFile } from 'editor-kit/incoming'
import { Refusal } from '../../Refusal'
import type { MediumFacts } from '../../store/records'
import { extensionFor, mediaTypeOf } from './mediaTypes'

/** Any file tells its kind in these. */
const beginning = 8192

export interface TakenFile {
  /** With the ending that its content asks for. */
  readonly name: string
  /** The path of the file, or its new content where it could not be shown as it was. */
  readonly content: string | Uint8Array
  readonly medium?: MediumFacts
  /** Of pictures that nobody can see. */
  readonly isDamaged?: true
}

/** A file that the person hands over, as everything here can use it. Refuses what can't be shown, and says what would work. */
export async function takeInFile(path: string, name = basename(path)): Promise<TakenFile> {
  const { becomes } = lookAt(await startOf(path), name)
  if (/^(?:audio|video)\//.test(becomes))
    return takeInMediumAt(path, name).catch((error: unknown) => {
      throw told(error)
    })
  // Vector programs write such files under their own ending, too.
  if (becomes === 'application/pdf') return { name: named(name, becomes), content: path }
  if (!becomes.startsWith('image/')) return { name, content: path }
  const bytes = new Uint8Array(await readFile(path))
  try {
    const taken = await takeIn(bytes, name)
    return { name: named(name, taken.type), content: taken.bytes === bytes ? path : taken.bytes }
  } catch (error) {
    // Whoever reads the message says so there, and goes on with the others.
    if (error instanceof UnusableFile && error.problem === 'damaged') return { name, content: path, isDamaged: true }
    throw told(error)
  }
}

async function takeInMediumAt(path: string, name: string): Promise<TakenFile> {
  const given = await openAsBlob(path)
  const { file, hasSound, seconds, size, type } = await takeInMedium(given, name)
  const medium = { seconds, hasSound, ...(size && { ratio: size.width / size.height }) }
  const content = file === given ? path : new Uint8Array(await file.arrayBuffer())
  return { name: named(name, type), content, medium }
}

/** The person reads what is wrong with a file. */
const told = (error: unknown) => (error instanceof UnusableFile ? new Refusal(error.message) : error)

export const contentOf = async ({ content }: TakenFile): Promise<Buffer> =>
  typeof content === 'string' ? readFile(content) : Buffer.from(content)

const named = (name: string, type: string) =>
  mediaTypeOf(name) === type ? name : `${name.slice(0, name.length - extname(name).length)}.${extensionFor(type)}`

async function startOf(path: string): Promise<Uint8Array> {
  const file = await open(path)
  try {
    const { buffer, bytesRead } = await file.read(new Uint8Array(beginning), 0, beginning, 0)
    return buffer.subarray(0, bytesRead)
  } finally {
    await file.close()
  }
}
