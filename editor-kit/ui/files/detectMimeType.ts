import { fileTypeFromBuffer } from 'file-type'
import { mimeTypeAliases } from './mimeTypes'

/** Enough for any signature, and for what stands before the first picture of a PNG. */
const lengths = { signature: 100, png: 4096 }

/** What a file holds: it may not say so, and moving pictures call themselves still ones. */
export async function detectMimeType(file: Blob): Promise<string | undefined> {
  const declared = file.type || undefined
  if (declared && declared !== 'image/png') return mimeTypeAliases[declared] ?? declared
  const start = new Uint8Array(await file.slice(0, declared ? lengths.png : lengths.signature).arrayBuffer())
  const type = declared ?? (await fileTypeFromBuffer(start))?.mime
  if (type === 'image/png' && isAnimated(start)) return 'image/apng'
  return type && (mimeTypeAliases[type] ?? type)
}

const pngSignature = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]
/** Of a chunk: its length and type before, and its checksum after the data. */
const [head, tail] = [8, 4]

function isAnimated(png: Uint8Array): boolean {
  if (!pngSignature.every((byte, index) => png[index] === byte)) return false
  const view = new DataView(png.buffer)
  for (let chunk = pngSignature.length; chunk + head <= png.length; ) {
    const end = chunk + head + view.getUint32(chunk) + tail
    const type = String.fromCharCode(...png.subarray(chunk + 4, chunk + head))
    if (end > png.length || type === 'IDAT') return false
    if (type === 'acTL') return true
    chunk = end
  }
  return false
}
