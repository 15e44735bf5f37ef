import { hashOf } from 'editor-kit/ids'
import type { PersistenceCallback } from 'editor-kit/module'
import { type Block, withEverything } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { addressesOf, contentHash } from '../resources'
import { bufferNamed } from '../resources/Buffers'
import { movedTo, type ReadText, withoutSettings } from '../scene-form'
import type { ChangeAddress } from '../scene-form/saveElements'
import { fromBase64, toBase64 } from '../scene-form/textFrame'

export const schemeOf = (uri: string): string => /^([a-z][a-z0-9+.-]*):/i.exec(uri)?.[1]?.toLowerCase() ?? ''

const addressesBelow = ({ blocks }: Engine, roots: readonly Block[]) =>
  addressesOf(roots.flatMap((root) => withEverything(blocks, root)))

/** Asks the caller, once for each address that may not be saved as it is, for one that may. */
export async function persistAddresses(
  engine: Engine,
  roots: readonly Block[],
  allowedSchemes: readonly string[],
  persist: PersistenceCallback | undefined,
): Promise<ChangeAddress | undefined> {
  if (!persist) return undefined
  const foreign = [...addressesBelow(engine, roots)].filter(
    (uri) => schemeOf(uri) !== '' && !allowedSchemes.includes(schemeOf(uri)),
  )
  const changed = new Map(
    await Promise.all(
      foreign.map(async (uri) => [uri, await ask(persist, uri, await contentHash(engine.resources, uri))] as const),
    ),
  )
  return (uri) => changed.get(uri) ?? uri
}

/** In bytes. No string holds much more once it is written in letters. */
const mostInText = 200 * 1024 ** 2

/** What lies in this engine's memory alone would be gone with it: the text takes it along, by the names of the contents. */
export async function buffersFor(engine: Engine, roots: readonly Block[]) {
  const { buffers } = engine.resources
  const addresses = new Map<string, string>()
  const files: Record<string, string> = {}
  let size = 0
  for (const uri of new Set([...addressesBelow(engine, roots)].map(withoutSettings))) {
    const bytes = buffers.get(uri)
    if (!bytes) continue
    const hash = await hashOf(bytes)
    addresses.set(uri, bufferNamed(hash))
    if (files[hash] !== undefined) continue
    size += bytes.length
    if (size > mostInText)
      throw new Failure('The pictures, fonts and clips of this design are too large for a text. Save it as an archive.')
    files[hash] = toBase64(bytes)
  }
  const changeAddress: ChangeAddress = (uri) => movedTo(uri, addresses.get(withoutSettings(uri)))
  return addresses.size > 0 ? { files, changeAddress } : {}
}

/** The other way: the text finds its files in the memory of the engine that reads it. */
export async function takeFiles({ resources }: Engine, read: ReadText): Promise<ReadText> {
  for (const [hash, letters] of Object.entries(read.scene?.files ?? {})) {
    const bytes = bytesOf(letters)
    // Under the name of another content it could stand for a file of another design.
    if ((await hashOf(bytes)) === hash) resources.buffers.keep(hash, bytes)
  }
  return read
}

function bytesOf(letters: string): Uint8Array {
  try {
    return fromBase64(letters)
  } catch {
    throw new Failure('The scene cannot be read: its text is damaged.')
  }
}

const ask = (persist: PersistenceCallback, uri: string, hash: string): Promise<string> =>
  new Promise((resolve, reject) =>
    persist(uri, hash, (_uri, persisted, failure) => {
      if (failure) reject(new Failure(failure))
      else resolve(persisted || uri)
    }),
  )
