/*
 * Hands files to the action registered as 'uploadFile', provided that the type found in their
 * content is supported. The supported types come from an engine setting that is read at each
 * question, so a change applies to the next upload.
 */
import type { AssetDefinition } from 'editor-kit/module'
import type { EditorObject, UploadHandler, UploadProgress } from 'editor-kit/ui/editor-context'
import { detectMimeType } from 'editor-kit/ui/files'

/** Without any, every type is taken. */
function supportedTypes({ engine }: EditorObject): string[] {
  const types = engine.editor.getSetting('upload/supportedMimeTypes') as string
  return types
    .split(',')
    .map((type) => type.trim())
    .filter(Boolean)
}

export function supportsUpload(trelvo: EditorObject, types: string | readonly string[] = []): boolean {
  const supported = supportedTypes(trelvo)
  // Takes one type or several; all of them must be supported, and an empty list passes.
  return supported.length === 0 || [types].flat().every((type) => supported.includes(type))
}

/** Stores a file as the host does it. The content decides about the type, not the name. */
export async function upload(
  trelvo: EditorObject,
  file: File,
  onProgress: UploadProgress = () => {},
): Promise<AssetDefinition> {
  // Looked up at each upload, so a handler registered later is used, and a missing one fails
  // before the file is examined.
  const store = trelvo.actions.get('uploadFile') as UploadHandler | undefined
  if (!store) throw new Error('No `onUpload` action configured')
  const type = (await detectMimeType(file)) ?? ''
  if (!supportsUpload(trelvo, type)) {
    throw new Error(`Could not upload ${file.name} because the upload handler does not support the MIME type ${type}.`)
  }
  return store(file, onProgress)
}
