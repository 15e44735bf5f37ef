import { joinBytes } from 'basics/lists'
import { deflateSync, Inflate } from 'fflate'
import { Failure } from '../native/Failure'

const plain = 'OZM1'
const compressed = 'OZM2'

/** Only these four characters tell a scene text from anything else. */
export const isSceneText = (text: string): boolean => text.startsWith(plain) || text.startsWith(compressed)

export type CompressionLevel = 'none' | 'fastest' | 'default' | 'best'

/**
 * The four characters are also the Base64 form of three bytes. Put before the content, they let the text be made, and read,
 * in one piece: every further copy of a large scene costs as much as its JSON.
 */
const headLength = 3

const batch = 32_768

/** Takes the JSON of a scene piece by piece, so that it never lies in memory as one string. */
export class SceneTextWriter {
  private bytes = new Uint8Array(batch * 4)
  private length = headLength
  private pending = ''
  private readonly encoder = new TextEncoder()

  write(text: string): void {
    this.pending += text
    if (this.pending.length > batch) this.encode()
  }

  finish(compression: CompressionLevel = 'none'): string {
    this.encode()
    const content = this.bytes.subarray(0, this.length)
    if (compression === 'none') return framed(plain, content)
    const level = ({ fastest: 1, default: 6, best: 9 } as const)[compression]
    const deflated = deflateSync(content.subarray(headLength), { level })
    const bytes = new Uint8Array(headLength + deflated.length)
    bytes.set(deflated, headLength)
    return framed(compressed, bytes)
  }

  private encode(): void {
    this.grow(this.length + this.pending.length * 3)
    this.length += this.encoder.encodeInto(this.pending, this.bytes.subarray(this.length)).written
    this.pending = ''
  }

  private grow(needed: number): void {
    if (needed <= this.bytes.length) return
    const larger = new Uint8Array(Math.max(needed, this.bytes.length * 2))
    larger.set(this.bytes.subarray(0, this.length))
    this.bytes = larger
  }
}

function framed(head: string, bytes: Uint8Array): string {
  bytes.set(fromBase64(head))
  return toBase64(bytes)
}

export const unframeText = (text: string): unknown => unframed(text, JSON.parse)

/** A scene's JSON as it is written, for whoever only looks for some words in it. */
export const lettersOf = (text: string): string => unframed(text, (letters) => letters)

function unframed<Content>(text: string, read: (letters: string) => Content): Content {
  if (!isSceneText(text)) throw new Failure('This is no scene: the text does not begin like one.')
  try {
    const bytes = fromBase64(text).subarray(headLength)
    const content = text.startsWith(compressed) ? inflated(bytes) : bytes
    return read(decoded(content))
  } catch {
    throw new Failure('The scene cannot be read: its text is damaged.')
  }
}

/** No string holds much more. */
const mostBytes = 256 * 1024 ** 2

/** A few letters can be packed to become gigabytes: piece by piece it is known in time. */
function inflated(bytes: Uint8Array): Uint8Array {
  const pieces: Uint8Array[] = []
  let length = 0
  const inflate = new Inflate((piece) => {
    length += piece.length
    if (length > mostBytes) throw new Error('The text is too long.')
    pieces.push(piece)
  })
  for (let at = 0; at < bytes.length; at += batch)
    inflate.push(bytes.subarray(at, at + batch), at + batch >= bytes.length)
  return joinBytes(pieces)
}

function decoded(bytes: Uint8Array): string {
  // Node takes longer to decode a scene than to read it; most have plain letters alone, which need no decoding.
  if (typeof Buffer === 'function') {
    const letters = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length).toString('latin1')
    if (!/[\u0080-\u00ff]/.test(letters)) return letters
  }
  return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
}

/** In newer runtimes bytes do this by themselves; Node has its own way, and the last one works everywhere. */
export function toBase64(bytes: Uint8Array): string {
  const able = bytes as Uint8Array & { toBase64?(): string }
  if (able.toBase64) return able.toBase64()
  if (typeof Buffer === 'function') return Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length).toString('base64')
  const chunk = 0x8000
  const pieces: string[] = []
  for (let start = 0; start < bytes.length; start += chunk)
    pieces.push(String.fromCharCode(...bytes.subarray(start, start + chunk)))
  return btoa(pieces.join(''))
}

export function fromBase64(text: string): Uint8Array {
  const able = Uint8Array as typeof Uint8Array & { fromBase64?(text: string): Uint8Array }
  if (able.fromBase64) return able.fromBase64(text)
  if (typeof Buffer === 'function') return Buffer.from(text, 'base64')
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0))
}
