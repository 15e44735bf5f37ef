/*
 * Decodes the part after the first comma of a `data:` address, as base64 if the header ends by
 * saying so, otherwise as percent-encoded text.
 */
import { joinBytes } from 'basics/lists'
import { Failure } from '../native/Failure'
import { fromBase64 } from '../scene-form/textFrame'

/** The bytes that a `data:` address holds. */
export function readDataAddress(address: string): Uint8Array {
  const comma = address.indexOf(',')
  if (comma < 0) throw new Failure('This data address holds nothing.')
  const body = address.slice(comma + 1)
  if (!/;\s*base64\s*$/i.test(address.slice(0, comma))) return percentDecoded(body)
  try {
    return fromBase64(body.replaceAll('%2B', '+').replaceAll('%2F', '/').replaceAll('%3D', '='))
  } catch {
    throw new Failure('This data address is damaged.')
  }
}

/**
 * The captured digits land at odd places: `a%41b` splits into `a`, `41`, `b` and gives the bytes
 * 97, 65, 98.
 */
function percentDecoded(text: string): Uint8Array {
  // Every second part is the number of one byte.
  return joinBytes(
    text
      .split(/%([\da-f]{2})/i)
      .map((part, index) => (index % 2 ? Uint8Array.of(Number.parseInt(part, 16)) : new TextEncoder().encode(part))),
  )
}
