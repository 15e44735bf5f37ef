/*
 * Moves the camera to a page or a block. Both commands settle their target and hand it to
 * `scrollTo`, which works out the view and sets it at once or by animation.
 */
import type { BlockId } from 'editor-kit/module'
import { animateCameraTo } from 'editor-kit/ui/controller'
import type { EditingHost } from '../EditingHost'

interface ScrollOptions {
  readonly animate?: boolean
}

/** Which part of the design a person looks at, as near as before. */
export function scrollActions({ facade: { engine } }: EditingHost) {
  const { block, editor, scene } = engine

  /** What the camera looks at when a block stands in the middle of what bars and panels leave free. */
  const viewOf = (target: BlockId) => {
    const [x, y] = [block.getGlobalBoundingBoxX(target), block.getGlobalBoundingBoxY(target)]
    const [width, height] = [block.getGlobalBoundingBoxWidth(target), block.getGlobalBoundingBoxHeight(target)]
    const [, , seenWidth, seenHeight] = block.getScreenSpaceBoundingBoxXYWH([target])
    // Turns the insets, which are in pixels, into units of the design. A block of 200 by 100 seen
    // at 400 by 200 gives 0.5, so a right inset of 100 shifts the view by 50 * 0.5 = 25 units. For
    // a block without any extent, 0 / 0 is NaN and becomes 0, and the insets shift nothing.
    const unitsPerPixel = (width + height) / (seenWidth + seenHeight) || 0
    const { left, top, right, bottom } = editor.getSafeAreaInsets()
    return {
      x: x + width / 2 + ((right - left) / 2) * unitsPerPixel,
      y: y + height / 2 + ((bottom - top) / 2) * unitsPerPixel,
    }
  }

  const scrollTo = async (target: BlockId, { animate = false }: ScrollOptions) => {
    const [camera] = block.findByType('camera')
    // Without a camera the promise resolves and nothing moves.
    if (camera === undefined) return
    const view = viewOf(target)
    if (animate) await animateCameraTo(engine, camera, view)
    else {
      block.setPositionX(camera, view.x)
      block.setPositionY(camera, view.y)
    }
  }

  return {
    async 'scroll.toPage'({ pageId, ...options }: ScrollOptions & { readonly pageId?: BlockId } = {}) {
      const page = pageId ?? scene.getCurrentPage()
      if (page === null) throw new Error('No page to scroll to')
      await scrollTo(page, options)
    },
    async 'scroll.toBlock'(target: BlockId, options: ScrollOptions = {}) {
      if (!block.isValid(target)) throw new Error('Invalid block ID')
      await scrollTo(target, options)
    },
  }
}
