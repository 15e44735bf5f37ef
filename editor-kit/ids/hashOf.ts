/*
 * Leaves the digest to the browser, and computes it with `sha256` where `crypto.subtle` is absent,
 * as on pages without HTTPS.
 */
import { toHex } from 'basics/numbers'
import { sha256 } from './sha256'

/** SHA-256 in hexadecimal digits. */
export async function hashOf(bytes: Uint8Array): Promise<string> {
  const { subtle } = crypto as Partial<Crypto>
  return toHex(
    subtle ? new Uint8Array(await subtle.digest('SHA-256', bytes as Uint8Array<ArrayBuffer>)) : sha256(bytes),
  )
}
