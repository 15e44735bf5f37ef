/** Nobody draws this much by hand. */
const mostBytes = 100_000_000

const declaredEncoding = /^(<\?xml[^>]*\sencoding\s*=\s*["'])([\w.:-]+)/i

/** A drawing (SVG) as everybody here reads it: some programs pack it, and some write its letters in another encoding. */
export async function plainDrawing(bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array<ArrayBuffer>> {
  const isPacked = bytes[0] === 0x1f && bytes[1] === 0x8b
  const drawing = isPacked ? await unpacked(bytes) : bytes
  const encoding = encodingOf(drawing)
  if (encoding === 'utf-8') return drawing
  const text = new TextDecoder(encoding).decode(drawing)
  // The encoder writes UTF-8 only, so a declaration that still named the old encoding would
  // mislead every later reader. Decoding has dropped a byte order mark, so the pattern's `^`
  // matches in UTF-16 drawings too.
  return new TextEncoder().encode(text.replace(declaredEncoding, '$1UTF-8'))
}

function encodingOf(drawing: Uint8Array): string {
  // One character per byte lets byte order marks be compared as text. A declaration counts only if
  // its encoding's name lies within these 200 bytes.
  const start = String.fromCharCode(...drawing.subarray(0, 200))
  if (start.startsWith('\xff\xfe')) return 'utf-16le'
  if (start.startsWith('\xfe\xff')) return 'utf-16be'
  return declaredEncoding.exec(start)?.[2]?.toLowerCase() ?? 'utf-8'
}

async function unpacked(bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array<ArrayBuffer>> {
  const pieces: Uint8Array<ArrayBuffer>[] = []
  let length = 0
  const reader = new Blob([bytes]).stream().pipeThrough(new DecompressionStream('gzip')).getReader()
  for (let read = await reader.read(); !read.done; read = await reader.read()) {
    length += read.value.length
    // Checked at each piece, so unpacking stops soon after the limit instead of once the whole
    // drawing fills the memory.
    if (length > mostBytes) {
      await reader.cancel()
      throw new Error('The drawing is too large.')
    }
    pieces.push(read.value)
  }
  return new Uint8Array(await new Blob(pieces).arrayBuffer())
}
