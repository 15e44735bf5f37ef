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
  return (await unpackedLength(packed)) >= wanted * enough
}

/** Up to the first damage. */
async function unpackedLength(packed: Blob): Promise<number> {
  const reader = packed.stream().pipeThrough(new DecompressionStream('deflate')).getReader()
  let length = 0
  try {
    for (let read = await reader.read(); !read.done; read = await reader.read()) length += read.value.length
  } catch {
    // What came until then counts.
  }
  return length
}
