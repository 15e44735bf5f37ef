/*
 * Zooms to a block, page or selection, or by levels. The first kind settles a target and a padding
 * and goes through `zoomTo`; the second works out a level within limits and goes through
 * `animateCamera`. Each command waits for the canvas before it reads the scene, so it acts on the
 * scene as it is then, not as it was at the call.
 */
import type { ZoomOptions } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import {
  animateCamera,
  type CameraAnimation,
  normalizeCameraAnimation,
  zoomToBlockWithPadding,
} from 'editor-kit/ui/controller'
import { clampBetween, getScreenZoomLevel, maxZoomLevel, minZoomLevel } from 'editor-kit/ui/design-rules'
import type { EditingHost } from '../EditingHost'
import { nextLevelIn, nextLevelOut } from './zoomSteps'

interface BlockZoomOptions {
  readonly padding?: ZoomOptions['padding']
  readonly animate?: boolean | CameraAnimation
  /** Keeps the block fitted when the view changes. */
  readonly autoFit?: boolean
}

interface PageZoomOptions extends BlockZoomOptions {
  /**
   * A number counts the pages from 0.
   */
  readonly page?: 'current' | 'first' | 'last' | number
}

interface LevelOptions {
  readonly animate?: boolean | CameraAnimation
  readonly minZoom?: number
  readonly maxZoom?: number
}

/** How near a person looks at the design. */
export function zoomActions({ facade, viewportPadding }: EditingHost) {
  const { engine } = facade
  const { block, scene } = engine

  const usualPadding = (): ZoomOptions['padding'] => {
    const { paddingX: x = 0, paddingY: y = 0 } = viewportPadding()
    // No padding on either axis gives undefined, not zeros, so that `zoomTo` leaves the field out.
    // With only y set to 20, the result is x 0 and y 20.
    return x !== 0 || y !== 0 ? { x, y } : undefined
  }
  const zoomTo = async (target: BlockId, { padding = usualPadding(), animate, autoFit }: BlockZoomOptions) => {
    const kept = padding === undefined ? {} : { padding }
    await scene.zoomToBlock(target, { ...kept, animate: normalizeCameraAnimation(animate) })
    // Comes after the zoom has ended and takes the same padding, so that the fitted view agrees
    // with the one just reached.
    if (autoFit) zoomToBlockWithPadding(engine, target, padding)
  }
  const findPage = (wanted: PageZoomOptions['page'] = 'current'): BlockId => {
    if (wanted === 'current') return present(scene.getCurrentPage(), 'No page to zoom to')
    const pages = scene.getPages()
    if (pages.length === 0) throw new Error('No pages available')
    // A negative or too large index finds nothing and throws with the valid range; three pages
    // allow 0 to 2.
    if (typeof wanted === 'number')
      return present(pages[wanted], `Invalid page index: ${wanted}. Valid range: 0-${pages.length - 1}`)
    return present({ first: pages[0], last: pages.at(-1) }[wanted], 'No page to zoom to')
  }

  return {
    async 'zoom.toBlock'(target: BlockId, options: BlockZoomOptions = {}) {
      await facade.waitForCanvas()
      // Checked after waiting, during which the block may have gone.
      if (!block.isValid(target)) throw new Error('Invalid block ID')
      await zoomTo(target, options)
    },
    async 'zoom.toPage'({ page, ...options }: PageZoomOptions = {}) {
      await facade.waitForCanvas()
      await zoomTo(findPage(page), options)
    },
    async 'zoom.toSelection'(options: BlockZoomOptions = {}) {
      await facade.waitForCanvas()
      const target = present(block.findAllSelected()[0], 'No selection to zoom to')
      // A selection has margins of its own, 40 and 80, for an axis on which the viewport names
      // none.
      const { paddingX: x = 40, paddingY: y = 80 } = viewportPadding()
      await zoomTo(target, { ...options, padding: options.padding ?? { x, y } })
    },
    async 'zoom.toFit'() {
      await facade.waitForCanvas()
      const page = scene.getCurrentPage()
      // Without a page this does nothing, where `zoom.toPage` throws.
      if (page !== null) await zoomTo(page, { animate: true, autoFit: true })
    },
    async 'zoom.in'({ animate, maxZoom = maxZoomLevel }: LevelOptions = {}) {
      await facade.waitForCanvas()
      // Levels double from one to the next, and one too close to the present zoom is passed over.
      // At 0.9, a level of 1 differs by 0.1 of itself, under the 0.3 needed, while a level of 2
      // differs by 0.55 and would be taken. At the limit there is no next level and the camera
      // stays.
      const next = nextLevelIn(getScreenZoomLevel(engine), maxZoom)
      if (next !== undefined) await animateCamera(engine, next, animate)
    },
    async 'zoom.out'({ animate, minZoom = minZoomLevel }: LevelOptions = {}) {
      await facade.waitForCanvas()
      const next = nextLevelOut(getScreenZoomLevel(engine), minZoom)
      if (next !== undefined) await animateCamera(engine, next, animate)
    },
    async 'zoom.toLevel'(level: number, options: LevelOptions = {}) {
      const { animate, minZoom = minZoomLevel, maxZoom = maxZoomLevel } = options
      await facade.waitForCanvas()
      // A level beyond the limits is brought to the nearer one, not refused.
      await animateCamera(engine, clampBetween(level, minZoom, maxZoom), animate)
    },
  }
}

/**
 * Only null and undefined count as missing; 0 and an empty text pass through.
 */
function present<Value>(value: Value | null | undefined, problem: string): Value {
  if (value === null || value === undefined) throw new Error(problem)
  return value
}
