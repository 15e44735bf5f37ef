/*
 * Makes an asset from a provider's output once the kind has proved fit for one and the output is
 * of that kind. Addresses come from the output, while labels, and the sizes of pictures and
 * videos, come from the block input. Pictures are read and videos get their thumbnail before the
 * asset is put together, so a failure there rejects the whole call.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import type {
  AudioOutput,
  BlockInput,
  GenerationKind,
  GenerationOutput,
  ImageOutput,
  StickerOutput,
  VideoOutput,
} from '../contract'
import { createVideoThumbnail, readFile } from '../media'
import { type InputFor, imageFacts, inputFor, unsupported, videoFacts } from './assetFacts'

/**
 * Narrows the kind to those that have an asset. Text is refused here, before its output is looked
 * at.
 */
const isAssetKind = (kind: GenerationKind): kind is Exclude<GenerationKind, 'text'> =>
  ['image', 'video', 'audio', 'sticker'].includes(kind)

/** What a provider has made, as an asset: for its block, and for the history. */
export async function createResultAsset(
  engine: TrelvoEngine,
  id: string,
  kind: GenerationKind,
  blockInput: BlockInput,
  output: GenerationOutput,
): Promise<ResultAsset> {
  if (!isAssetKind(kind)) throw unsupported(kind)
  // An image in answer to a sticker is refused as well, although both go to the same builder.
  if (output.kind !== kind)
    throw new Error(`Output kind does not match the expected type: ${output.kind} (expected: ${kind})`)
  switch (output.kind) {
    case 'image':
    case 'sticker':
      // The output's own kind picks the input, so a sticker needs a `sticker` entry and one for
      // `image` won't do.
      return createPictureResultAsset(engine, id, inputFor(output.kind, blockInput), output)
    case 'video':
      return createVideoResultAsset(engine, id, inputFor('video', blockInput), output)
    case 'audio':
      return createAudioResultAsset(id, inputFor('audio', blockInput), output)
  }
}

/** Sizes are those that were asked for, whatever the file has. */
async function createPictureResultAsset(
  engine: TrelvoEngine,
  id: string,
  input: InputFor<'image'>,
  { kind, url }: ImageOutput | StickerOutput,
): Promise<ResultAsset> {
  // An address that leads nowhere is no result.
  await readFile(engine, url)
  const { label, width, height } = input
  return {
    id,
    label,
    meta: { uri: url, thumbUri: url, ...imageFacts(kind, input) },
    payload: { sourceSet: [{ uri: url, width, height }] },
  }
}

async function createVideoResultAsset(
  engine: TrelvoEngine,
  id: string,
  input: InputFor<'video'>,
  { url }: VideoOutput,
): Promise<ResultAsset> {
  const thumbUri = await createVideoThumbnail(engine, url)
  return { id, label: input.label, meta: { uri: url, thumbUri, ...videoFacts(input) } }
}

/**
 * Reads no file and so needs no engine. The duration is that of the output, where a video takes
 * the one from its input.
 */
const createAudioResultAsset = (
  id: string,
  { label }: InputFor<'audio'>,
  { url, thumbnailUrl, duration }: AudioOutput,
): ResultAsset => ({
  id,
  label,
  meta: {
    uri: url,
    thumbUri: thumbnailUrl,
    blockType: '//zv.zelvan.ozm/audio',
    mimeType: 'audio/x-m4a',
    duration: String(duration),
  },
})
