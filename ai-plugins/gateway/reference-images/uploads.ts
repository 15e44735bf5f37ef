import { type GenerationInput, readFile } from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GatewayClient } from '../client'

/** The window has these for itself, or they lie where the page comes from: on this machine, or behind a login. */
const isOnlyHere = (uri: string) => /^(?:blob|buffer):/.test(uri) || uri.startsWith(`${globalThis.location?.origin}/`)

/** Gives an address that the gateway can read: what it can't reach is uploaded. */
export async function uploadLocalUri(
  uri: string,
  client: GatewayClient,
  { engine }: Pick<EditorObject, 'engine'>,
): Promise<string> {
  if (!isOnlyHere(uri)) return uri
  const [file, type] = await Promise.all([readFile(engine, uri), engine.editor.getMimeType(uri)])
  const { asset_url } = await client.upload(file, type)
  return asset_url
}

/** Models take their pictures as a list, also when there is one. */
export async function uploadLocalPictures(
  input: GenerationInput,
  client: GatewayClient,
  trelvo: EditorObject,
): Promise<GenerationInput> {
  const { image_urls: pictures } = input
  if (typeof pictures !== 'string' && !Array.isArray(pictures)) return { ...input }
  const uploads = [pictures]
    .flat()
    .map((picture) => (typeof picture === 'string' ? uploadLocalUri(picture, client, trelvo) : picture))
  return { ...input, image_urls: await Promise.all(uploads) }
}

/** The picture from which a result takes its size. */
export const firstPicture = ({ image_urls: pictures }: GenerationInput): string | undefined => {
  const first = Array.isArray(pictures) ? pictures[0] : pictures
  return typeof first === 'string' ? first : undefined
}
