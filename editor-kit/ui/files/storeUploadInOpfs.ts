/*
 * Copies a file into the browser's origin-private storage under a fresh name and returns an opfs
 * address for it. The type is checked before a folder or entry is created, so a refused file
 * leaves nothing behind. The bytes then go through write slice by slice. When that fails, write
 * aborts its stream first, and the caller then removes the entry and passes the error on.
 */
import { newId } from 'editor-kit/ids'
import { detectMimeType } from './detectMimeType'
import { extensionForMimeType } from './mimeTypes'

const sliceBytes = 32 * 1024 * 1024

/** Keeps a file of the person's where the engine reads it in parts, and gives its address there. */
export async function storeUploadInOpfs(file: Blob, onProgress?: (percent: number) => void): Promise<string> {
  const root = await globalThis.navigator?.storage?.getDirectory?.()
  if (!root) throw new Error('OPFS is not supported in this browser.')
  const type = await detectMimeType(file)
  if (extensionForMimeType(type ?? '') === 'unknown') throw new Error('Unsupported MIME type')
  const trelvo = await root.getDirectoryHandle('trelvo', { create: true })
  const uploads = await trelvo.getDirectoryHandle('uploads', { create: true })
  const name = `${newId()}.bin`
  const handle = await uploads.getFileHandle(name, { create: true })
  try {
    if (!handle.createWritable) throw new Error('FileSystemFileHandle.createWritable is not supported in this browser.')
    await write(file, await handle.createWritable(), onProgress)
  } catch (error) {
    await uploads.removeEntry(name).catch(() => {})
    throw error
  }
  return `opfs://trelvo/uploads/${name}`
}

async function write(
  file: Blob,
  stream: FileSystemWritableFileStream,
  onProgress: ((percent: number) => void) | undefined,
): Promise<void> {
  let reported = -1
  try {
    // An empty file skips the loop: it is closed at zero bytes and reports no percent.
    for (let written = 0; written < file.size; ) {
      const slice = file.slice(written, written + sliceBytes)
      await stream.write(slice)
      written += slice.size
      const percent = Math.floor((100 * written) / file.size)
      // Above about 3.1 GiB several slices can fall on one percent, which is told once.
      if (percent > reported) onProgress?.(percent)
      reported = percent
    }
    await stream.close()
  } catch (error) {
    // A failing abort is swallowed so that the first error is the one thrown.
    await stream.abort(error).catch(() => {})
    throw error
  }
}
