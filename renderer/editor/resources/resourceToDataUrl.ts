import { readOpfsResult, type TrelvoEngine } from 'editor-kit'
import { detectMimeType, extensionForMimeType } from 'editor-kit/ui'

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
const isEngineResource = (address: string) => /^(bundle|buffer):/.test(address)

/** Larger files of the person's, which this window keeps in its private file system. */
export const isUpload = (address: string) => address.startsWith('opfs:')

/** Whether the engine has to say what kind of file it is: no server tells. */
export const needsMimeType = (address: string) => isEngineResource(address) || isUpload(address)

/** An upload under a name that tells its kind. Nothing of it is read into memory. */
export async function readUpload(address: string): Promise<File> {
  const file = await readOpfsResult(address)
  const type = (await detectMimeType(file.slice(0, file.size, ''))) ?? 'application/octet-stream'
  return new File([file], `upload.${extensionForMimeType(type)}`, { type })
}

/** Reads a resource whole. `mimeType` is for those of whose kind nothing else tells. */
export async function resourceToDataUrl(address: string, reader: Reader, mimeType?: string): Promise<string> {
  if (isEngineResource(address)) {
    const chunks: Uint8Array[] = []
    // The engine uses the memory of a chunk again for the next one.
    reader.getResourceData(address, chunkSize, (chunk: Uint8Array) => {
      chunks.push(chunk.slice())
      return true
    })
    const bytes = await new Blob(chunks as BlobPart[]).arrayBuffer()
    if (bytes.byteLength === 0) throw new Error(`Cannot save an empty engine resource: ${address}`)
    return bytesToDataUrl(new Uint8Array(bytes), mimeType || mimeTypeOf(address))
  }
  if (isUpload(address)) {
    const file = await readOpfsResult(address)
    return bytesToDataUrl(new Uint8Array(await file.arrayBuffer()), mimeType || mimeTypeOf(address))
  }
  const response = await fetch(address)
  if (!response.ok) throw new Error('Could not embed a local or uploaded asset.')
  const type = response.headers.get('Content-Type') ?? 'application/octet-stream'
  return bytesToDataUrl(new Uint8Array(await response.arrayBuffer()), type)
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
