import { hashOf } from 'editor-kit/ids'
import { contentTypeOf } from 'editor-kit/incoming'
import { unzipSync, type Zippable, zipSync } from 'fflate'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { addressesOf, changedAddresses } from '../resources'
import { type ReadText, readText } from '../scene-form'
import {
  type ArchiveFiles,
  movedTo,
  placeInArchive,
  sceneFile,
  sceneIn,
  withoutSettings,
  workspaceFile,
} from '../scene-form/archiveForm'
import type { ChangeAddress } from '../scene-form/saveElements'
import { changeVariables } from '../schema'

export const isArchive = (bytes: Uint8Array): boolean => contentTypeOf(bytes) === 'application/zip'

const endings: Readonly<Record<string, string>> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/svg+xml': 'svg',
  'image/avif': 'avif',
  'image/bmp': 'bmp',
  'video/mp4': 'mp4',
  'video/webm': 'webm',
  'video/quicktime': 'mov',
  'audio/mpeg': 'mp3',
  'audio/wav': 'wav',
  'font/woff': 'woff',
  'font/woff2': 'woff2',
  'font/ttf': 'ttf',
  'font/otf': 'otf',
}

/** Packs a text with every file that it needs. `write` makes the text with the addresses that the files have in the archive. */
export async function writeArchive(
  engine: Engine,
  addresses: Iterable<string>,
  write: (change: ChangeAddress) => string,
): Promise<Uint8Array> {
  const files: Zippable = {}
  const packed = new Map<string, string>()
  const uris = new Set([...addresses].map(withoutSettings).filter((uri) => uri && !uri.startsWith('bundle:')))
  await Promise.all(
    [...uris].map(async (uri) => {
      const bytes = await readForArchive(engine, uri)
      if (!bytes) return
      const ending = endings[contentTypeOf(bytes, uri)] ?? 'bin'
      const address = workspaceFile(`${await hashOf(bytes)}.${ending}`)
      // Pictures, fonts and videos are compressed already.
      files[placeInArchive(address)] = [bytes, { level: 0 }]
      packed.set(uri, address)
    }),
  )
  const text = write((uri) => movedTo(uri, packed.get(withoutSettings(uri))))
  return zipSync({ [sceneFile]: new TextEncoder().encode(text), ...files })
}

/** A file that was missing all along keeps its address, and saving works. One that was there must not get lost. */
async function readForArchive({ resources }: Engine, uri: string): Promise<Uint8Array | undefined> {
  if (resources.hasFailed(uri)) return undefined
  try {
    return await resources.read(uri)
  } catch (error) {
    if (resources.sizeOf(uri) > 0) throw error
    return undefined
  }
}

/** Reads a text out of its archive. The files that it needs lie in buffers from then on. */
export async function readArchive({ resources }: Engine, bytes: Uint8Array): Promise<ReadText> {
  const files = unzip(bytes)
  const text = sceneIn(files)
  if (!text) throw new Failure('The archive holds no scene.')
  const read = readText(new TextDecoder().decode(text))
  const { blocks } = read.elements
  const variables = read.scene?.variables
  const uris = addressesOf(blocks)
  if (variables) changeVariables(variables, (uri) => uris.add(uri) && uri)
  const buffers = new Map<string, string>()
  for (const uri of uris) {
    const file = files.get(placeInArchive(uri))
    if (file) buffers.set(uri, movedTo(uri, resources.buffers.keep(await hashOf(file), file)))
  }
  const change: ChangeAddress = (uri) => buffers.get(uri) ?? uri
  for (const block of blocks) Object.assign(block.values, Object.fromEntries(changedAddresses(block, change)))
  return read.scene && variables
    ? { ...read, scene: { ...read.scene, variables: changeVariables(variables, change) } }
    : read
}

/** A small archive can hold gigabytes of nothing. Files that are compressed already, as most are, don't count. */
const mostUnpacked = 256 * 1024 ** 2

function unzip(bytes: Uint8Array): ArchiveFiles {
  let unpacked = 0
  try {
    const files = unzipSync(bytes, {
      filter: ({ compression, originalSize }) => {
        if (compression !== 0) unpacked += originalSize
        if (unpacked > mostUnpacked) throw new Error('The archive does not fit.')
        return true
      },
    })
    return new Map(Object.entries(files))
  } catch {
    throw new Failure('The archive cannot be read: it is damaged.')
  }
}
