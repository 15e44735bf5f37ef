import { chunksOf, numbersIn } from 'editor-kit/pictures'

/** Of three channels and opacity, by the kind of colours in a PNG. */
const channels: Readonly<Record<number, number>> = { 0: 1, 2: 3, 3: 1, 4: 2, 6: 4 }

/** Less than this share of its pixels leaves a hole that everybody sees. */
const enough = 0.9

/** Whether a PNG that has its beginning and end also has what lies between: browsers show nothing from the first damage on. */
export async function hasItsPixels(png: Uint8Array<ArrayBuffer>): Promise<boolean> {
  const chunks = [...chunksOf(png)]
  const [header] = chunks
  if (header?.type !== 'IHDR') return false
  const numbers = numbersIn(header.data)
  const bits = numbers.getUint8(8) * (channels[numbers.getUint8(9)] ?? 1)
  const wanted = numbers.getUint32(4) * Math.ceil((numbers.getUint32(0) * bits) / 8)
  const packed = new Blob(chunks.flatMap(({ type, data }) => (type === 'IDAT' ? [Uint8Array.from(data)] : [])))
  return unpacksTo(wanted * enough, packed)
}

/** Whether so many bytes come out of it before the first damage. */
async function unpacksTo(length: number, packed: Blob): Promise<boolean> {
  const reader = packed.stream().pipeThrough(new DecompressionStream('deflate')).getReader()
  let missing = length
  try {
    for (let read = await reader.read(); !read.done && missing > 0; read = await reader.read())
      missing -= read.value.length
    // A few bytes may unpack to any length.
    await reader.cancel()
  } catch {
    // What came until then counts.
  }
  return missing <= 0
}
