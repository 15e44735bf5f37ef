import type { Resources } from './Resources'

/** SHA-256 of what lies behind an address, or "" while its bytes are not at hand: saving waits for no server. */
export async function contentHash(resources: Resources, uri: string): Promise<string> {
  const bytes = peek(resources, uri)
  return bytes ? hashOf(bytes) : ''
}

/** In hexadecimal digits. */
export async function hashOf(bytes: Uint8Array): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', bytes as Uint8Array<ArrayBuffer>)
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('')
}

function peek(resources: Resources, uri: string): Uint8Array | undefined {
  try {
    return resources.peek(uri)
  } catch {
    // A buffer that is gone.
    return undefined
  }
}
