/** How files begin: bytes from an offset on, as text with one character for each byte. */
const signatures: readonly (readonly [mimeType: string, offset: number, start: string])[] = [
  ['image/png', 0, '\x89PNG\r\n\x1a\n'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
  ['image/bmp', 0, 'BM'],
  ['image/avif', 4, 'ftypavi'],
  ['image/heic', 4, 'ftyphei'],
  ['image/heic', 4, 'ftyphev'],
  ['image/heic', 4, 'ftypmif1'],
  ['image/heic', 4, 'ftypmsf1'],
  // What the sensors of cameras saw, before it is a picture.
  ...['II*\0\x10\0\0\0CR', 'IIRO', 'IIRS', 'MMOR', 'IIU\0', 'FUJIFILMCCD-RAW'].map(
    (start) => ['image/x-dcraw', 0, start] as const,
  ),
  ['image/x-dcraw', 4, 'ftypcrx'],
  ['image/tiff', 0, 'II*\0'],
  ['image/tiff', 0, 'MM\0*'],
  ['image/x-icon', 0, '\0\0\x01\0'],
  ['image/jxl', 0, '\xff\x0a'],
  ['image/jxl', 4, 'JXL '],
  ['image/jp2', 4, 'jP  '],
  ['image/vnd.adobe.photoshop', 0, '8BPS'],
  ['video/quicktime', 4, 'ftypqt'],
  ['audio/x-m4a', 4, 'ftypM4A'],
  ['video/mp4', 4, 'ftyp'],
  ['audio/wav', 8, 'WAVE'],
  ['audio/mpeg', 0, 'ID3'],
  ...['\xfb', '\xfa', '\xf3', '\xf2'].map((kind) => ['audio/mpeg', 0, `\xff${kind}`] as const),
  ...['\xf1', '\xf9'].map((kind) => ['audio/aac', 0, `\xff${kind}`] as const),
  ['audio/ogg', 0, 'OggS'],
  ['audio/flac', 0, 'fLaC'],
  ['audio/aiff', 8, 'AIF'],
  ['audio/amr', 0, '#!AMR'],
  ['video/x-msvideo', 8, 'AVI '],
  ['video/x-flv', 0, 'FLV\x01'],
  ['video/mpeg', 0, '\0\0\x01\xba'],
  ['video/x-ms-asf', 0, '\x30\x26\xb2\x75'],
  ['font/woff2', 0, 'wOF2'],
  ['font/woff', 0, 'wOFF'],
  ['font/otf', 0, 'OTTO'],
  ['font/ttf', 0, '\0\x01\0\0'],
  ['application/pdf', 0, '%PDF-'],
  ['application/postscript', 0, '%!PS'],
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
  svgz: 'image/svg+xml',
}

/** A comment ends at its first end: with others to choose from, a few dozen of them would take for ever. */
const drawingStart =
  /^(\xef\xbb\xbf)?\s*(<\?xml[^>]*>\s*|<!--(?:(?!-->)[\s\S])*-->\s*|<!DOCTYPE[^>[]*(?:\[[^\]]*\]\s*)?>\s*)*<([\w-]+:)?svg[\s>]/i

/** What a file is, as a MIME type: by its first bytes, and else by the ending of its name or address. */
export function contentTypeOf(bytes: Uint8Array, address = ''): string {
  const start = String.fromCharCode(...bytes.subarray(0, 1024))
  const found = signatures.find(([, offset, signature]) => start.startsWith(signature, offset))?.[0]
  // Both kinds may call themselves by what they have in common, and name their own kind behind that.
  if (found === 'image/heic' && start.slice(16, bytes[3]).includes('avif')) return 'image/avif'
  // Films and sounds of this kind begin alike.
  if (found === 'video/x-ms-asf' && /\.wma$/i.test(address)) return 'audio/x-ms-wma'
  if (found) return found
  if (start.startsWith('\x1aE\xdf\xa3')) return start.includes('webm') ? 'video/webm' : 'video/matroska'
  if (drawingStart.test(String.fromCharCode(...bytes.subarray(0, 8192)))) return 'image/svg+xml'
  const declared = /^data:([^;,]+)/i.exec(address)?.[1]
  const ending = /\.(\w+)([?#].*)?$/.exec(address)?.[1]?.toLowerCase() ?? ''
  return declared ?? byEnding[ending] ?? 'application/octet-stream'
}
