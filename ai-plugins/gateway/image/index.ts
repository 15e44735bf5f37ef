/*
 * Describes to the shared gateway provider how models that make pictures differ from other kinds.
 * The factory builds this description for the editor at hand, because measuring a picture needs
 * its engine. Local pictures are uploaded before a request is sent, and the address that comes
 * back becomes an image output.
 */
import {
  addIconSetOnce,
  type GenerationInput,
  measureImageUri,
  type ProviderFactory,
  type SupportedQuickAction,
} from 'ai-plugins/core'
import { pluginIconSet } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { createGatewayProvider, type GatewayKindSpec, type GatewayProviderOptions, promptLabel } from '../provider'
import { firstPicture, picturePrompt, uploadLocalPictures } from '../reference-images'
import { imageSizeOf } from './imageSizeOf'

export * from '../reference-images'
export * from '../style-transfer'

const formats = '@zelvan/plugin/formats'

/** Actions name their wish each in their own way; the picture that they change goes with it. */
const withPicture = (wish: string): SupportedQuickAction => ({
  // With 'style' as the wish, { uri: 'a.png', style: 'oil' } becomes { prompt: 'oil', image_urls:
  // ['a.png'] }; other fields are left out.
  mapInput: ({ uri, [wish]: prompt }: GenerationInput) => ({ prompt, image_urls: [uri] }),
})

const quickActions: Readonly<Record<string, SupportedQuickAction>> = {
  'zv.zelvan.editImage': withPicture('prompt'),
  'zv.zelvan.swapBackground': withPicture('prompt'),
  'zv.zelvan.createImage': true,
  'zv.zelvan.createVariant': withPicture('prompt'),
  'zv.zelvan.styleTransfer': withPicture('style'),
  'zv.zelvan.artistTransfer': withPicture('artist'),
  'zv.zelvan.combineImages': { mapInput: ({ prompt, uris }) => ({ prompt, image_urls: uris }) },
  'zv.zelvan.remixPage': withPicture('prompt'),
  'zv.zelvan.remixPageWithPrompt': withPicture('prompt'),
}

const imageKind = ({ engine }: EditorObject): GatewayKindSpec => ({
  kind: 'image',
  onInitialize: (trelvo) => addIconSetOnce(trelvo, formats, pluginIconSet(formats)),
  onSchemaReady: picturePrompt,
  // Every action but createImage sends pictures along, so they are offered only for a model that
  // takes them.
  resolveQuickActions: ({ schema }) => (schema.capability === 'image2image' ? { supported: quickActions } : undefined),
  processInput: uploadLocalPictures,
  createOutput: (url) => ({ kind: 'image', url }),
  getBlockInput: async (input) => {
    const picture = firstPicture(input)
    // A picture in the input sets the size of the block, and the format counts only without one.
    const size = picture === undefined ? imageSizeOf(input.format) : await measureImageUri(picture, engine)
    return { image: { ...size, label: promptLabel(input) } }
  },
  // Either sign is enough, as an entry may lack its content type or its type.
  outputFilter: ({ content_type, type }) => !!content_type?.startsWith('image/') || type === 'image_url',
  userFlow: 'placeholder',
})

/** A model that makes pictures, from a prompt alone or from pictures too. */
export const GatewayProvider =
  (modelId: string, options: GatewayProviderOptions = {}): ProviderFactory =>
  async ({ trelvo }) =>
    createGatewayProvider(modelId, options, imageKind(trelvo))({ trelvo })

export default { GatewayProvider }
