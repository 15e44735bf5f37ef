import { isoPicture } from 'editor-kit/pictures'
import { contentTypeOf } from './contentTypeOf'
import { convertBeside } from './convert/convertBeside'
import { displayP3 } from './convert/displayP3'
import { hasItsPixels } from './hasItsPixels'
import { type Look, lookAt } from './lookAt'
import { plainDrawing } from './plainDrawing'
import { UnusableFile } from './UnusableFile'

export interface TakenFile {
  /** Its MIME type. */
  readonly type: string
  readonly bytes: Uint8Array<ArrayBuffer>
}

/**
 * The file as everybody here can show it: most stay as they are, pictures in formats that browsers don't know get another one.
 * Throws a sentence for the person where nothing can be done with it.
 */
export async function takeIn(given: Uint8Array<ArrayBuffer>, name: string): Promise<TakenFile> {
  const bytes = await readable(given, name)
  const look = lookAt(bytes, name)
  if (look.problem) throw new UnusableFile(name, look.problem)
  if (look.type === 'image/png' && !(await hasItsPixels(bytes))) throw new UnusableFile(name, 'damaged')
  if (look.becomes === look.type) return { type: look.type, bytes }
  try {
    return await convertBeside({ bytes, type: look.type, profile: profileOf(bytes, look) })
  } catch (cause) {
    throw new UnusableFile(name, 'unreadable', { cause })
  }
}

const readable = (bytes: Uint8Array<ArrayBuffer>, name: string) =>
  contentTypeOf(bytes, name) === 'image/svg+xml'
    ? plainDrawing(bytes).catch((cause: unknown) => {
        throw new UnusableFile(name, 'damaged', { cause })
      })
    : bytes

/** Red, green and blue as newer phones mean them. */
const wideColors = 12

function profileOf(bytes: Uint8Array, { type }: Look): Uint8Array | undefined {
  if (type !== 'image/heic') return undefined
  const picture = isoPicture(new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength))
  return picture?.profile ?? (picture?.primaries === wideColors ? displayP3() : undefined)
}
