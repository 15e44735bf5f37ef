import { type GenerationInput, readFile } from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GatewayClient } from '../client'

/** Gives an address that the gateway can read: what only this window has is uploaded. */
export async function uploadLocalUri(
  uri: string,
  client: GatewayClient,
  { engine }: Pick<EditorObject, 'engine'>,
): Promise<string> {
  if (!/^(?:blob|buffer):/.test(uri)) return uri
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
