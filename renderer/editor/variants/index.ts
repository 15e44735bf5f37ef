/*
 * Connects the variants to one editor's controller: notices, thumbnails, the AI part and storage
 * all come from there. With a design id, pictures and edits are stored under it; without one,
 * `keep` is absent and the keeper's `leave` returns before it captures anything.
 */
import { invoke } from 'renderer/bridge'
import { exportBlockFrozen } from '../canvas/pictures/frozenFrame'
import type { EditorController } from '../controller/EditorController'
import { thumbnailOptions } from '../previews/thumbnails/thumbnailOptions'
import { storeInDesign } from '../resources/storeInDesign'
import { installVariants, type VariantsHandle } from './installVariants'

export type { VariantsHandle } from './installVariants'
export type { ShownVariant } from './VariantKeeper'

const pictureWidth = 480

/** The variants of a design in its editor. Without a design there is nobody to keep what is made of them. */
export function offerVariants(controller: EditorController, designId?: string, tabId?: string | null): VariantsHandle {
  const { trelvo, engine, display, setup, noteRendering } = controller
  return installVariants(trelvo, {
    setup,
    notice: (message) => trelvo.ui.showNotification({ type: 'warning', message }),
    around: (read) => display.around(read),
    // `ai` is looked up at each call, so one that is set on the controller later is told as well.
    onLeave: (shown) => controller.ai?.leaveVariant(shown),
    onTake: (shown) => controller.ai?.takeVariant(shown),
    async render(page) {
      const options = thumbnailOptions(engine.block, page, pictureWidth)
      // The keeper passes over a page without a picture, so there can be fewer thumbs than pages.
      if (!options) return null
      // The picture arrives through a callback, which settles the promise; a failed export rejects
      // it.
      return new Promise((onPicture, fail) => {
        exportBlockFrozen(engine, page, options, { during: noteRendering, onPicture }).catch(fail)
      })
    },
    ...(designId && {
      store: storeInDesign(designId),
      keep: (variant, pages, thumbs) => invoke('keepVariantEdits', { id: designId, tabId, variant, pages, thumbs }),
    }),
  })
}
