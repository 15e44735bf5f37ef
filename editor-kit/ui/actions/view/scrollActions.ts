import type { BlockId } from 'editor-kit/module'
import { animateCameraTo } from 'editor-kit/ui/controller'
import type { EditingHost } from '../EditingHost'

interface ScrollOptions {
  readonly animate?: boolean
}

/** Which part of the design a person looks at, as near as before. */
export function scrollActions({ controller: { engine } }: EditingHost) {
  const { block, scene } = engine

  const scrollTo = async (target: BlockId, { animate = false }: ScrollOptions) => {
    const [camera] = block.findByType('camera')
    if (camera === undefined) return
    const center = {
      x: block.getGlobalBoundingBoxX(target) + block.getGlobalBoundingBoxWidth(target) / 2,
      y: block.getGlobalBoundingBoxY(target) + block.getGlobalBoundingBoxHeight(target) / 2,
    }
    if (animate) await animateCameraTo(engine, camera, center)
    else {
      block.setPositionX(camera, center.x)
      block.setPositionY(camera, center.y)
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
