/*
 * Two quick actions that change the selected picture by a typed description, both made by `edit`.
 * They differ only in their texts and in the order that may go in front of the person's words.
 * Neither overrides the defaults for confirmation and lock.
 */
import { enableForSingleImageBlock } from 'ai-plugins/core'
import { firstSelected, promptForm, type QuickActionSpec } from '../../quick-actions'
import { pictureOf } from './selectedPictures'

interface Edit {
  readonly name: string
  readonly label: string
  readonly description: string
  readonly placeholder: string
  readonly failure: string
  /** What the model is told in front of the person's words. */
  readonly order?: string
}

/** Changes the selected picture as the person describes it. */
const edit = ({ name, label, description, placeholder, failure, order = '' }: Edit): QuickActionSpec => ({
  name,
  kind: 'image',
  enable: enableForSingleImageBlock(),
  scopes: ['fill/change'],
  texts: { label, placeholder, others: { description, prompt: label, apply: 'Change' } },
  control: promptForm({
    icon: '@zelvan/plugin-ai-generation/image',
    failure,
    // With the order of `swapBackground`, the wish "a hat" is sent as "Swap the background to a
    // hat"; without an order it goes out as typed. The picture is read first, so one that can't be
    // read fails before the provider is asked.
    act: async ({ engine, generate }, wish) =>
      generate({ prompt: `${order}${wish}`, uri: await pictureOf(engine, firstSelected(engine)) }),
  }),
})

export const editImage = edit({
  name: 'editImage',
  label: 'Edit Image...',
  description: 'Change image based on description',
  placeholder: 'e.g. "Add a sunset"',
  failure: 'Failed to edit image. Please try again.',
})

/**
 * The order ends in a space because the person's words are joined to it directly.
 */
export const swapBackground = edit({
  name: 'swapBackground',
  label: 'Swap Background...',
  description: 'Change the background of the image',
  placeholder: 'e.g. "A sunset over mountains"',
  failure: 'Failed to swap background. Please try again.',
  order: 'Swap the background to ',
})
