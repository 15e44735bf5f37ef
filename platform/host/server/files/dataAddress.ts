import { readFile } from 'node:fs/promises'
import { isDrawable } from 'editor-kit/pictures'
import { Refusal } from '../../Refusal'
import { extensionOf, mediaTypeOf } from './mediaTypes'

interface EmbeddedFile {
  readonly type: string
  readonly bytes: Buffer
  /** From "#" on, empty without one. */
  readonly fragment: string
}

/** Reads a data address, whether its content stands there in base64 or as text. */
export function readDataAddress(address: string): EmbeddedFile {
  const start = address.indexOf(',')
  const [, type, parameters = ''] = /^data:([\w.+-]+\/[\w.+-]+)((?:;[^;]*)*)$/i.exec(address.slice(0, start)) ?? []
  if (!type) throw new Refusal('This file can’t be stored.')
  const isText = !/;\s*base64\s*$/i.test(parameters)
  // In a drawing's text "#" begins a colour, and the engine reads it so.
  const end = isText ? -1 : address.indexOf('#', start)
  const content = address.slice(start + 1, end < 0 ? undefined : end)
  return {
    type: type.toLowerCase(),
    bytes: isText ? percentDecoded(content) : Buffer.from(content, 'base64'),
    fragment: end < 0 ? '' : address.slice(end),
  }
}

/** Each "%" with two digits is one byte of the content. */
const percentDecoded = (text: string) =>
  Buffer.from(
    Buffer.from(text)
      .toString('latin1')
      .replace(/%([\da-f]{2})/gi, (_, byte) => String.fromCharCode(Number.parseInt(byte, 16))),
    'latin1',
  )

export const dataAddress = async (path: string): Promise<string> => dataAddressOf(path, await readFile(path))

/** A drawing that would hold up the page comes empty. */
export const dataAddressOf = (name: string, content: Buffer): string =>
  `data:${mediaTypeOf(name)};base64,${(isShowable(name, content) ? content : emptyDrawing).toString('base64')}`

const emptyDrawing = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"/>')
/** Drawings are texts. Nobody waits for longer ones. */
const longestDrawing = 50 * 1024 * 1024

export const isShowable = (name: string, content: Buffer): boolean =>
  extensionOf(name) !== 'svg' || (content.length <= longestDrawing && isDrawable(content.toString('utf8')))
