import { deflateSync, inflateSync } from 'fflate'
import { Failure } from '../native/Failure'

const plain = 'OZM1'
const compressed = 'OZM2'

/** Only these four characters tell a scene text from anything else. */
export const isSceneText = (text: string): boolean => text.startsWith(plain) || text.startsWith(compressed)

export type CompressionLevel = 'none' | 'fastest' | 'default' | 'best'

export function frameText(content: unknown, compression: CompressionLevel = 'none'): string {
  const bytes = new TextEncoder().encode(JSON.stringify(content))
  if (compression === 'none') return plain + toBase64(bytes)
  return (
    compressed + toBase64(deflateSync(bytes, { level: ({ fastest: 1, default: 6, best: 9 } as const)[compression] }))
  )
}

export function unframeText(text: string): unknown {
  if (!isSceneText(text)) throw new Failure('This is no scene: the text does not begin like one.')
  try {
    const bytes = fromBase64(text.slice(plain.length))
    const content = text.startsWith(compressed) ? inflateSync(bytes) : bytes
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(content))
  } catch {
    throw new Failure('The scene cannot be read: its text is damaged.')
  }
}

/** In newer runtimes bytes do this by themselves; Node has its own way, and the last one works everywhere. */
function toBase64(bytes: Uint8Array): string {
  const able = bytes as Uint8Array & { toBase64?(): string }
  if (able.toBase64) return able.toBase64()
  if (typeof Buffer === 'function') return Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length).toString('base64')
  const chunk = 0x8000
  const pieces: string[] = []
  for (let start = 0; start < bytes.length; start += chunk)
    pieces.push(String.fromCharCode(...bytes.subarray(start, start + chunk)))
  return btoa(pieces.join(''))
}

function fromBase64(text: string): Uint8Array {
  const able = Uint8Array as typeof Uint8Array & { fromBase64?(text: string): Uint8Array }
  if (able.fromBase64) return able.fromBase64(text)
  if (typeof Buffer === 'function') return Buffer.from(text, 'base64')
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0))
}
