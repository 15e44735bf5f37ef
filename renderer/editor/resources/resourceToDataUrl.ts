import { readOpfsResult, type TrelvoEngine } from 'editor-kit'
import { detectMimeType } from 'editor-kit/ui'

const chunkSize = 1_048_576
const sliceSize = 32_768

const mimeTypes: Readonly<Record<string, string>> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  svg: 'image/svg+xml',
  ttf: 'font/ttf',
  otf: 'font/otf',
  woff: 'font/woff',
  woff2: 'font/woff2',
  mp4: 'video/mp4',
  mp3: 'audio/mpeg',
}

type Reader = Pick<TrelvoEngine['editor'], 'getResourceData'>

/** Resources that live in the engine itself, and no fetch can reach. */
export const isEngineResource = (address: string) => /^(bundle|buffer):/.test(address)

/** Larger files of the person's, which this window keeps in its private file system. */
const isUpload = (address: string) => address.startsWith('opfs:')

/** Reads a resource whole. `mimeType` is for those of whose kind nothing else tells. */
export async function readResource(address: string, reader: Reader, mimeType?: string): Promise<File> {
  if (isEngineResource(address)) {
    const chunks: Uint8Array<ArrayBuffer>[] = []
    // The engine uses the memory of a chunk again for the next one.
    reader.getResourceData(address, chunkSize, (chunk: Uint8Array) => {
      chunks.push(chunk.slice())
      return true
    })
    if (chunks.every(({ length }) => length === 0)) throw new Error(`Cannot save an empty engine resource: ${address}`)
    return fileOf(chunks, mimeType || mimeTypeOf(address))
  }
  if (isUpload(address)) {
    const file = await readOpfsResult(address)
    const type = mimeType || (await detectMimeType(file.slice(0, file.size, '')))
    return fileOf([file], type ?? 'application/octet-stream')
  }
  const response = await fetch(address)
  if (!response.ok) throw new Error('Could not embed a local or uploaded asset.')
  return fileOf([await response.blob()], response.headers.get('Content-Type') ?? 'application/octet-stream')
}

/** Its name tells the kind as well: that is all that a host sees. */
function fileOf(parts: BlobPart[], type: string): File {
  const [, ending = ''] = /([a-z\d]+)/.exec(type.replace(/^.*\//, '')) ?? []
  return new File(parts, `resource.${ending === 'mpeg' ? 'mp3' : ending}`, { type })
}

export async function resourceToDataUrl(address: string, reader: Reader, mimeType?: string): Promise<string> {
  const file = await readResource(address, reader, mimeType)
  return bytesToDataUrl(new Uint8Array(await file.arrayBuffer()), file.type)
}

export function bytesToDataUrl(bytes: Uint8Array, mimeType: string): string {
  let text = ''
  // A call takes only so many arguments.
  for (let start = 0; start < bytes.length; start += sliceSize)
    text += String.fromCharCode(...bytes.subarray(start, start + sliceSize))
  return `data:${mimeType};base64,${btoa(text)}`
}

function mimeTypeOf(address: string): string {
  const extension =
    address
      .replace(/[?#].*$/s, '')
      .split('.')
      .at(-1)
      ?.toLowerCase() ?? ''
  return mimeTypes[extension] ?? 'application/octet-stream'
}
