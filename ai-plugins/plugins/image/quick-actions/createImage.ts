/*
 * Hands one selected picture on to the image panel instead of asking a provider itself, so it
 * names neither scopes nor a failure text.
 */
import { enableForSingleImageBlock } from 'ai-plugins/core'
import { openPanelWithPicture, type QuickActionSpec } from '../../quick-actions'

export const createImage: QuickActionSpec = {
  name: 'createImage',
  kind: 'image',
  enable: enableForSingleImageBlock(),
  texts: {
    label: 'Create Image from Reference...',
    others: { description: 'Create an image from the selected image' },
  },
  control: openPanelWithPicture('image', '@zelvan/plugin-ai-generation/image'),
}
