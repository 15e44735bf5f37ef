import type { SourceSetEntry } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

const areaOf = ({ width, height }: SourceSetEntry) => width * height

/** Of equal ones the first. */
export const smallestOf = (sources: readonly SourceSetEntry[]): SourceSetEntry | undefined =>
  sources.toSorted((one, other) => areaOf(one) - areaOf(other))[0]

/** The smallest size that is large enough to tell a thing from its ground; the largest where none is. */
export function chooseSourceForProcessing(
  sources: readonly SourceSetEntry[],
  minimumSide = 1024,
): SourceSetEntry | undefined {
  const large = sources.filter(({ width, height }) => width >= minimumSide && height >= minimumSide)
  return smallestOf(large) ?? sources.toSorted((one, other) => areaOf(other) - areaOf(one))[0]
}

/** The engine's buffers have no address that could be loaded; a design's own files have one that only its host knows. */
export async function toProcessableImage(address: string, { engine }: TrelvoEditorSDK): Promise<Blob | string> {
  if (!address.startsWith('buffer:')) return engine.editor.getAbsoluteURI(address)
  const type = await engine.editor.getMimeType(address)
  const bytes = engine.editor.getBufferData(address, 0, engine.editor.getBufferLength(address))
  return new Blob([new Uint8Array(bytes)], { type })
}

/** Stores a result as the editor stores files, under its source's name. Gives the address. */
export async function uploadProcessedFill(picture: Blob, source: string, trelvo: TrelvoEditorSDK): Promise<string> {
  const name = new URL(await trelvo.engine.editor.getAbsoluteURI(source)).pathname.split('/').at(-1) ?? ''
  const { meta } = await trelvo.unstable_upload(new File([picture], name, { type: picture.type }), () => {})
  if (typeof meta?.uri !== 'string') throw new Error('Could not upload processed fill')
  return meta.uri
}
