/*
 * Makes provider factories for models that produce clips. A factory waits for its editor, because
 * measuring a picture needs the engine, and then hands the model, the options and a spec to the
 * common gateway provider. The spec holds what is particular to clips: the default format, the
 * quick action, the upload of frames, and the size and length of the resulting block.
 */
import {
  type GenerationInput,
  measureImageUri,
  type PropertyDefaultContext,
  type ProviderFactory,
} from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GatewayClient } from '../client'
import { createGatewayProvider, type GatewayKindSpec, type GatewayProviderOptions, promptLabel } from '../provider'
import { firstPicture, picturePrompt, uploadLocalPictures, uploadLocalUri } from '../reference-images'
import { parseDurationSeconds } from './parseDurationSeconds'

const wide = { width: 1280, height: 720 }

/** Pixels of the formats that models know. */
const videoAspectSizes: ReadonlyMap<unknown, typeof wide> = new Map([
  ['1:1', { width: 720, height: 720 }],
  ['16:9', wide],
  ['9:16', { width: 720, height: 1280 }],
  ['4:3', { width: 960, height: 720 }],
  ['3:4', { width: 720, height: 960 }],
  ['21:9', { width: 1680, height: 720 }],
  ['9:21', { width: 720, height: 1680 }],
])

/**
 * The fallback covers a missing format as well as an unknown one: '2:1' gives 1280 by 720.
 */
const sizeOf = (aspectRatio: unknown) => videoAspectSizes.get(aspectRatio) ?? wide

/** Films for an upright page are upright, too. */
function formatOfPage({ engine: { block, scene } }: PropertyDefaultContext): string | undefined {
  const page = scene.getCurrentPage()
  // A page of 1080 by 1920 gives '9:16'. A square or wide page, or none at all, gives undefined,
  // so no format is proposed.
  return page !== null && block.getHeight(page) > block.getWidth(page) ? '9:16' : undefined
}

/** The action has no words for what should happen in the clip. */
const createVideo = { mapInput: ({ uri }: { readonly uri?: unknown }) => ({ prompt: '', image_urls: [uri] }) }

const videoKind = ({ engine }: EditorObject): GatewayKindSpec => ({
  kind: 'video',
  configuration: { properties: { aspect_ratio: { default: formatOfPage } } },
  onSchemaReady: picturePrompt,
  // The action sends a picture, so it is offered only for models that start from one.
  resolveQuickActions: ({ schema }) =>
    schema.capability === 'image2video' ? { supported: { 'zv.zelvan.createVideo': createVideo } } : undefined,
  processInput: uploadLocalFrames,
  createOutput: (url) => ({ kind: 'video', url }),
  getBlockInput: async (input) => {
    const picture = firstPicture(input)
    // A picture in the input outweighs the chosen format: the block takes the measured size, even
    // where aspect_ratio says '16:9'.
    const size = picture === undefined ? sizeOf(input.aspect_ratio) : await measureImageUri(picture, engine)
    // The duration '5s' becomes 5, while a missing one or a word such as 'auto' becomes 8.
    return { video: { ...size, duration: parseDurationSeconds(input.duration), label: promptLabel(input) } }
  },
  // Either sign is enough, so an item without a content type still passes if its type is
  // 'video_url'.
  outputFilter: ({ content_type, type }) => !!content_type?.startsWith('video/') || type === 'video_url',
  userFlow: 'placeholder',
})

const frameProperties = ['first_frame_url', 'last_frame_url']

/** Clips may also name the pictures between which they move. */
async function uploadLocalFrames(input: GenerationInput, client: GatewayClient, trelvo: EditorObject) {
  // The common upload runs first, and the frames are looked for in its result. The frames then go
  // up side by side; if one fails, the whole call rejects and no half-finished input comes out.
  // Values that are no frames, or frames that are not text, pass unchanged.
  const uploaded = Object.entries(await uploadLocalPictures(input, client, trelvo)).map(async ([name, value]) => {
    const isFrame = frameProperties.includes(name) && typeof value === 'string'
    return [name, isFrame ? await uploadLocalUri(value, client, trelvo) : value]
  })
  return Object.fromEntries(await Promise.all(uploaded))
}

/** A model that makes clips, from a prompt or from a picture. */
export const GatewayProvider =
  (modelId: string, options: GatewayProviderOptions = {}): ProviderFactory =>
  async ({ trelvo }) =>
    createGatewayProvider(modelId, options, videoKind(trelvo))({ trelvo })

export default { GatewayProvider }
