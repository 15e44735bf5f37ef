/*
 * Turns files into base64 data addresses and back. Reading checks the head before the first comma,
 * then splits what follows into content and fragment; writing takes the media type from the path's
 * ending.
 */
import { readFile } from 'node:fs/promises'
import { Refusal } from '../Refusal'
import { mediaTypeOf } from './mediaTypes'

export interface EmbeddedFile {
  readonly type: string
  readonly bytes: Buffer
  /** From "#" on, empty without one. */
  readonly fragment: string
}

/** Reads a data address in base64. */
export function readDataAddress(address: string): EmbeddedFile {
  const start = address.indexOf(',')
  const [, type] = /^data:([\w.+/-]+)(?:;[\w=.-]+)*;base64$/.exec(address.slice(0, start)) ?? []
  if (!type) throw new Refusal('This file can’t be stored.')
  // The fragment must go before decoding: "data:image/png;base64,AAAA#p" gives three bytes and
  // "#p".
  const end = address.indexOf('#', start)
  const content = end < 0 ? address.slice(start + 1) : address.slice(start + 1, end)
  return { type, bytes: Buffer.from(content, 'base64'), fragment: end < 0 ? '' : address.slice(end) }
}

export async function dataAddress(path: string): Promise<string> {
  return `data:${mediaTypeOf(path)};base64,${(await readFile(path)).toString('base64')}`
}
