import { contentTypeOf } from 'editor-kit/incoming'
import type { PersistenceCallback } from 'editor-kit/module'
import { type Block, withEverything } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { addressesOf, contentHash } from '../resources'
import { movedTo, withoutSettings } from '../scene-form'
import type { ChangeAddress } from '../scene-form/saveElements'
import { toBase64 } from '../scene-form/textFrame'

export const schemeOf = (uri: string): string => /^([a-z][a-z0-9+.-]*):/i.exec(uri)?.[1]?.toLowerCase() ?? ''

/** Asks the caller, once for each address that may not be saved as it is, for one that may. */
export async function persistAddresses(
  engine: Engine,
  roots: readonly Block[],
  allowedSchemes: readonly string[],
  persist: PersistenceCallback | undefined,
): Promise<ChangeAddress | undefined> {
  const members = () => addressesOf(roots.flatMap((root) => withEverything(engine.blocks, root)))
  const isForeign = (uri: string) => schemeOf(uri) !== '' && !allowedSchemes.includes(schemeOf(uri))
  if (!persist) return isForeign('buffer:') ? buffersInText(engine, members()) : undefined
  const changed = new Map(
    await Promise.all(
      [...members()]
        .filter(isForeign)
        .map(async (uri) => [uri, await ask(persist, uri, await contentHash(engine.resources, uri))] as const),
    ),
  )
  return (uri) => changed.get(uri) ?? uri
}

/** In bytes. No string holds much more once it is written in letters. */
const mostInText = 200 * 1024 ** 2

/** What lies in this engine's memory alone would be gone with it: the text takes it along. */
function buffersInText({ resources }: Engine, addresses: ReadonlySet<string>): ChangeAddress | undefined {
  const files = new Map<string, string>()
  let size = 0
  for (const uri of new Set([...addresses].map(withoutSettings))) {
    const bytes = resources.buffers.get(uri)
    if (!bytes) continue
    size += bytes.length
    if (size > mostInText)
      throw new Failure('The pictures, fonts and clips of this design are too large for a text. Save it as an archive.')
    files.set(uri, `data:${contentTypeOf(bytes, uri)};base64,${toBase64(bytes)}`)
  }
  return files.size > 0 ? (uri) => movedTo(uri, files.get(withoutSettings(uri))) : undefined
}

const ask = (persist: PersistenceCallback, uri: string, hash: string): Promise<string> =>
  new Promise((resolve, reject) =>
    persist(uri, hash, (_uri, persisted, failure) => {
      if (failure) reject(new Failure(failure))
      else resolve(persisted || uri)
    }),
  )
