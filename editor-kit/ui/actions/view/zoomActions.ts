import { resolvePadding, type ZoomOptions } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'
import { animateCamera, type CameraAnimation, getScreenZoomLevel, normalizeCameraAnimation } from './animateCamera'
import { nextLevelIn, nextLevelOut, zoomLimits } from './zoomSteps'

interface PageZoomOptions extends ZoomOptions {
  readonly animate?: boolean | CameraAnimation
  /** Keeps the page fitted when the view changes. */
  readonly autoFit?: boolean
  readonly page?: 'current' | 'first' | 'last' | number
}

interface LevelOptions {
  readonly animate?: boolean | CameraAnimation
  readonly minZoom?: number
  readonly maxZoom?: number
}

/** How near a person looks at the design. */
export function zoomActions(host: ActionHost) {
  const { engine } = host
  const { scene } = engine

  const pageFor = (wanted: PageZoomOptions['page'] = 'current'): BlockId => {
    if (wanted !== 'current') {
      const pages = scene.getPages()
      if (pages.length === 0) throw new Error('No pages available')
      if (typeof wanted === 'number' && !pages[wanted])
        throw new Error(`Invalid page index: ${wanted}. Valid range: 0-${pages.length - 1}`)
      const index = { first: 0, last: pages.length - 1 }[wanted] ?? wanted
      const page = pages[index as number]
      if (page === undefined) throw new Error('No page to zoom to')
      return page
    }
    const page = scene.getCurrentPage()
    if (page === null) throw new Error('No page to zoom to')
    return page
  }

  return {
    async 'zoom.toPage'({ page, padding, animate, autoFit }: PageZoomOptions = {}) {
      await host.waitForCanvas()
      const target = pageFor(page)
      const { paddingX, paddingY } = host.viewportPadding()
      const usual = paddingX !== 0 || paddingY !== 0 ? { x: paddingX, y: paddingY } : undefined
      const kept = padding ?? usual
      await scene.zoomToBlock(target, { ...(kept && { padding: kept }), animate: normalizeCameraAnimation(animate) })
      if (autoFit) keepFitted(target, kept)
    },
    async 'zoom.toLevel'(level: number, options: LevelOptions = {}) {
      const { animate = false, minZoom = zoomLimits.min, maxZoom = zoomLimits.max } = options
      await host.waitForCanvas()
      await animateCamera(engine, Math.min(maxZoom, Math.max(minZoom, level)), animate)
    },
    async 'zoom.in'({ animate, maxZoom = zoomLimits.max }: LevelOptions = {}) {
      await host.waitForCanvas()
      const next = nextLevelIn(getScreenZoomLevel(engine), maxZoom)
      if (next !== undefined) await animateCamera(engine, next, animate)
    },
    async 'zoom.out'({ animate, minZoom = zoomLimits.min }: LevelOptions = {}) {
      await host.waitForCanvas()
      const next = nextLevelOut(getScreenZoomLevel(engine), minZoom)
      if (next !== undefined) await animateCamera(engine, next, animate)
    },
  }

  function keepFitted(block: BlockId, padding: ZoomOptions['padding']): void {
    const { left, top, right, bottom } = resolvePadding(padding)
    scene.enableZoomAutoFit(block, 'Both', left, top, right, bottom)
  }
}
