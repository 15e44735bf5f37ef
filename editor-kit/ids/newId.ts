import { toHex } from 'basics/numbers'

/** A random id (UUID). */
export const newId = (): string => (crypto.randomUUID ? crypto.randomUUID() : drawn())

/** The same, drawn by hand. */
function drawn(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  bytes[6] = (bytes[6]! & 0x0f) | 0x40
  bytes[8] = (bytes[8]! & 0x3f) | 0x80
  return toHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
}
