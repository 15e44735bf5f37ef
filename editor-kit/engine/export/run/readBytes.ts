import { opfsResultUri, readOpfsResult, toEngineError } from 'editor-kit/api'
import type { ByteResult } from 'editor-kit/module'

/** The completion of an operation that gives bytes. */
export const readBytes =
  (resolve: (bytes: Uint8Array) => void, reject: (reason: unknown) => void) =>
  (result: ByteResult): void => {
    if ('error' in result) reject(toEngineError(result.error))
    else resolve(result)
  }

/** The bytes of the file when the engine has staged one. */
export async function readStagedBytes(result: Uint8Array): Promise<Uint8Array<ArrayBuffer>> {
  const uri = opfsResultUri(result)
  return uri ? new Uint8Array(await (await readOpfsResult(uri)).arrayBuffer()) : new Uint8Array(result)
}
