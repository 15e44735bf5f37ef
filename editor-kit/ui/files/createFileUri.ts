/*
 * Stores a large file in the browser's file system if setting, browser and type allow it, and
 * otherwise gives an object URL.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { detectMimeType } from './detectMimeType'
import { isOpfsEligibleMimeType } from './mimeTypes'
import { storeUploadInOpfs } from './storeUploadInOpfs'

/** An address from which the engine reads a file. */
export async function createFileUri(
  { editor }: Pick<TrelvoEngine, 'editor'>,
  file: Blob,
  onProgress?: (percent: number) => void,
): Promise<string> {
  try {
    const isReadInParts =
      editor.getSetting('features/fileSystemUsageEnabled') &&
      editor.getCapabilityState('concurrentFileRead') === 'supported' &&
      isOpfsEligibleMimeType((await detectMimeType(file)) ?? '')
    // Awaited here so that a failed upload is caught below and falls back to memory.
    if (isReadInParts) return await storeUploadInOpfs(file, onProgress)
  } catch {
    // From memory, then.
  }
  return URL.createObjectURL(file)
}
