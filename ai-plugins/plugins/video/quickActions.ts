/*
 * Defines two quick actions in the menu of images that lead to the video panel. One starts from a
 * single image block and leaves the opening to `openPanelWithPicture`. The other needs two images,
 * stores their addresses in global state under keys of one fixed provider, and then opens the
 * panel for that provider. Its failures end in a notification.
 */
import { enableForSingleImageBlock, getImageFillUri, hasImageFill } from 'ai-plugins/core'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import {
  type ControlContext,
  drawMenuButton,
  openFromImage,
  openPanelWithPicture,
  type QuickActionSpec,
} from '../quick-actions'

const icon = '@zelvan/plugin-ai-generation/video'

/** They stand in the menu of pictures, which they start from. */
const inImageMenu = { kind: 'image', pluginKind: 'video' } as const

export const createVideo: QuickActionSpec = {
  ...inImageMenu,
  name: 'createVideo',
  enable: enableForSingleImageBlock(),
  texts: {
    label: 'Create Video from Reference...',
    others: { description: 'Create a video from the selected image' },
  },
  control: openPanelWithPicture('video', icon),
}

/** The one provider that takes a first and a last frame. */
const betweenFrames = 'fal-ai/veo3.1/fast/first-last-frame-to-video'

export const animateBetweenImages: QuickActionSpec = {
  ...inImageMenu,
  name: 'animateBetweenImages',
  // A page can be selected and filled with an image too, so it is ruled out by itself: an image
  // block together with such a page gives false, as do one or three images.
  enable: ({ engine }) => {
    const selected = engine.block.findAllSelected()
    return selected.length === 2 && selected.every((id) => hasImageFill(engine, id) && !isPageBlock(engine, id))
  },
  texts: {
    label: 'Animate Between Images...',
    others: { description: 'Create a video transitioning between two images' },
  },
  control: (context) =>
    drawMenuButton(context, {
      icon,
      onClick: () =>
        openBetweenFrames(context).catch((error) => {
          console.error('Error opening video generation panel:', error)
          const message =
            (error instanceof Error && error.message) || 'Failed to open video generation panel. Please try again.'
          context.trelvo.ui.showNotification({ type: 'error', message, duration: 'medium' })
        }),
    }),
}

async function openBetweenFrames(context: ControlContext): Promise<void> {
  const { engine, trelvo } = context
  // The selection is read again at the click, as it may differ from the one that `enable` saw. Its
  // order decides which image becomes the first frame and which the last.
  const selected = engine.block.findAllSelected()
  if (selected.length !== 2) throw new Error('Exactly 2 images must be selected')
  // `Promise.all` keeps that order and rejects if either address can't be had, so no state is
  // written for just one of the two images.
  const [first, last] = await Promise.all(selected.map((id) => getImageFillUri(id, engine, { throwErrorIfSvg: true })))
  const { experimental } = trelvo.ui
  // Both frames are stored before the panel is opened. The keys are the provider's id followed by
  // the name of the input, so a change of `betweenFrames` changes them as well.
  experimental.setGlobalStateValue(`${betweenFrames}.first_frame_url`, first)
  experimental.setGlobalStateValue(`${betweenFrames}.last_frame_url`, last)
  openFromImage(context, 'video', betweenFrames)
}
