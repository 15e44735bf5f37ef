/** How files begin: bytes from an offset on, as text with one character for each byte. */
const signatures: readonly (readonly [mimeType: string, offset: number, start: string])[] = [
  ['image/png', 0, '\x89PNG\r\n\x1a\n'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
  ['image/bmp', 0, 'BM'],
  ['image/avif', 4, 'ftypavif'],
  ['image/heic', 4, 'ftyphei'],
  ['image/tiff', 0, 'II*\0'],
  ['image/tiff', 0, 'MM\0*'],
  ['video/quicktime', 4, 'ftypqt'],
  ['audio/x-m4a', 4, 'ftypM4A'],
  ['video/mp4', 4, 'ftyp'],
  ['audio/wav', 8, 'WAVE'],
  ['audio/mpeg', 0, 'ID3'],
  ['audio/mpeg', 0, '\xff\xfb'],
  ['audio/ogg', 0, 'OggS'],
  ['font/woff2', 0, 'wOF2'],
  ['font/woff', 0, 'wOFF'],
  ['font/otf', 0, 'OTTO'],
  ['font/ttf', 0, '\0\x01\0\0'],
  ['application/pdf', 0, '%PDF-'],
  ['application/zip', 0, 'PK\x03\x04'],
]

/** For files whose first bytes are as good as any others. */
const byEnding: Readonly<Record<string, string>> = {
  json: 'application/json',
  txt: 'text/plain',
  srt: 'application/x-subrip',
  vtt: 'text/vtt',
  cube: 'text/plain',
  svg: 'image/svg+xml',
}

/** A comment ends at its first end: with others to choose from, a few dozen of them would take for ever. */
const drawingStart =
  /^(\xef\xbb\xbf)?\s*(<\?xml[^>]*>\s*|<!--(?:(?!-->)[\s\S])*-->\s*|<!DOCTYPE[^>]*>\s*)*<([\w-]+:)?svg[\s>]/i

/** What a file is, by its first bytes and else by the ending of its address. */
export function mimeTypeOf(bytes: Uint8Array, address = ''): string {
  const start = String.fromCharCode(...bytes.subarray(0, 1024))
  const found = signatures.find(([, offset, signature]) => start.startsWith(signature, offset))
  if (found) return found[0]
  if (start.startsWith('\x1aE\xdf\xa3')) return start.includes('webm') ? 'video/webm' : 'video/matroska'
  if (drawingStart.test(start)) return 'image/svg+xml'
  const declared = /^data:([^;,]+)/i.exec(address)?.[1]
  const ending = /\.(\w+)([?#].*)?$/.exec(address)?.[1]?.toLowerCase() ?? ''
  return declared ?? byEnding[ending] ?? 'application/octet-stream'
}
