import { hashOf } from 'editor-kit/ids'
import type { Resources } from './Resources'

/** SHA-256 of what lies behind an address, or "" while its bytes are not at hand: saving waits for no server. */
export async function contentHash(resources: Resources, uri: string): Promise<string> {
  const bytes = peek(resources, uri)
  return bytes ? hashOf(bytes) : ''
}

function peek(resources: Resources, uri: string): Uint8Array | undefined {
  try {
    return resources.peek(uri)
  } catch {
    // A buffer that is gone.
    return undefined
  }
}
