import { hashOf } from 'editor-kit/ids'
import type { Resources } from './Resources'

/** Nobody changes bytes that have been read, and a design with large photos is saved often. */
const known = new WeakMap<Uint8Array, Promise<string>>()

/** SHA-256 of what lies behind an address, or "" while its bytes are not at hand: saving waits for no server. */
export async function contentHash(resources: Resources, uri: string): Promise<string> {
  const bytes = peek(resources, uri)
  if (!bytes) return ''
  const hash = known.get(bytes) ?? hashOf(bytes)
  known.set(bytes, hash)
  return hash
}

function peek(resources: Resources, uri: string): Uint8Array | undefined {
  try {
    return resources.peek(uri)
  } catch {
    // A buffer that is gone.
    return undefined
  }
}
