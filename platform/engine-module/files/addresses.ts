import type { PersistenceCallback } from 'editor-kit/module'
import { type Block, type Blocks, withEverything } from '../document'
import { Failure } from '../native/Failure'
import { addressesOf } from '../resources'
import type { ChangeAddress } from '../scene-form/saveElements'

export const schemeOf = (uri: string): string => /^([a-z][a-z0-9+.-]*):/i.exec(uri)?.[1]?.toLowerCase() ?? ''

/** Asks the caller, once for each address that may not be saved as it is, for one that may. */
export async function persistAddresses(
  blocks: Blocks,
  roots: readonly Block[],
  allowedSchemes: readonly string[],
  persist: PersistenceCallback | undefined,
  contentHash: (uri: string) => Promise<string>,
): Promise<ChangeAddress | undefined> {
  if (!persist) return undefined
  const foreign = [...addressesOf(roots.flatMap((root) => withEverything(blocks, root)))].filter(
    (uri) => schemeOf(uri) !== '' && !allowedSchemes.includes(schemeOf(uri)),
  )
  const changed = new Map(
    await Promise.all(
      foreign.map(async (uri) => {
        const hash = await contentHash(uri)
        return [uri, await ask(persist, uri, hash)] as const
      }),
    ),
  )
  return (uri) => changed.get(uri) ?? uri
}

const ask = (persist: PersistenceCallback, uri: string, hash: string): Promise<string> =>
  new Promise((resolve, reject) =>
    persist(uri, hash, (_uri, persisted, failure) => {
      if (failure) reject(new Failure(failure))
      else resolve(persisted || uri)
    }),
  )
