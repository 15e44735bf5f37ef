/*
 * Gives the bytes behind a font's address: the host's own copy where it has one, otherwise
 * fetched, failing on any HTTP error status.
 */
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import type { ReadFile } from './Fonts'

export const readFontFile =
  ({ host }: Engine): ReadFile =>
  async (uri) => {
    const packed = host.files.get(uri)
    if (packed) return packed
    const response = await fetch(uri)
    if (!response.ok) throw new Failure(`A font could not be read: HTTP ${response.status}.`)
    return new Uint8Array(await response.arrayBuffer())
  }
