import type { ByteResult } from 'editor-kit/module'
import { toEngineError } from '../frame/answers'

/** Large results come as files: the engine then answers the bytes of their `opfs://` address. */
const scheme = 'opfs://'

/** Names of the files that were read here. A later clean-up leaves them alone, since their readers may still hold them. */
export const stagedResultsInUse = new Set<string>()

const decode = (bytes: Uint8Array) => new TextDecoder().decode(bytes)

/** The address that these bytes spell, or null when they are the result itself. */
export const opfsResultUri = (bytes: Uint8Array): string | null =>
  decode(bytes.subarray(0, scheme.length)) === scheme ? decode(bytes) : null

export async function readOpfsResult(uri: string): Promise<File> {
  const path = uri.slice(scheme.length).replace(/^\//, '').split('/')
  const name = path.pop() ?? ''
  let folder = await navigator.storage.getDirectory()
  for (const part of path) folder = await folder.getDirectoryHandle(part)
  const file = await folder.getFileHandle(name)
  stagedResultsInUse.add(name)
  return file.getFile()
}

/** The result as a file of this type. */
export async function readResult(result: ByteResult, type: string): Promise<Blob> {
  if ('error' in result) throw toEngineError(result.error)
  const uri = opfsResultUri(result)
  return new Blob([uri ? await readOpfsResult(uri) : (result as Uint8Array<ArrayBuffer>)], { type })
}

/** A staged archive is handed on as the file that it is. */
export async function readArchiveResult(result: ByteResult): Promise<Blob> {
  const uri = 'error' in result ? null : opfsResultUri(result)
  return uri ? readOpfsResult(uri) : readResult(result, 'application/zip')
}
