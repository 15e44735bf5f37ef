import type { TrelvoEngine } from 'editor-kit/engine'

/**
 * An address that any part of the page may load, for a file that a design or a provider names: the page's policy keeps a design's own
 * addresses from its elements. Whoever asks for it revokes it.
 */
export const createObjectAddress = async (engine: TrelvoEngine, uri: string): Promise<string> =>
  URL.createObjectURL(await readFile(engine, uri))

/** Also for files that only the engine has. */
export async function readFile({ editor }: TrelvoEngine, uri: string): Promise<Blob> {
  if (uri.startsWith('buffer:')) {
    const type = await editor.getMimeType(uri)
    return new Blob([editor.getBufferData(uri, 0, editor.getBufferLength(uri)) as BlobPart], { type })
  }
  const response = await fetch(await editor.getAbsoluteURI(uri))
  if (!response.ok) throw new Error(`There is no file at ${uri} (${response.status}).`)
  return response.blob()
}
