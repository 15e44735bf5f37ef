import { dequal } from 'dequal'
import { type RefObject, useEffect, useState } from 'react'
import { followPages, type SeenPage } from '../../canvas/followPages'
import type { EditorController } from '../../controller/EditorController'

const zoomPause = 180

interface Seen {
  /** The canvas, from the upper left corner of what holds the layer. */
  readonly canvas: {
    readonly left: number
    readonly top: number
    readonly width: number
    readonly height: number
    readonly clipPath: string
  }
  readonly pages: readonly SeenPage[]
}

/** Where the pages are, for a layer that lies exactly over the canvas. Nothing while the person zooms. */
export function useSeenPages(controller: EditorController, layer: RefObject<HTMLElement | null>): Seen | undefined {
  const [seen, setSeen] = useState<Seen>()
  const [isZooming, setZooming] = useState(false)
  useEffect(() => {
    const { scene, editor, element } = controller.engine
    const { look, end } = followPages(controller, (pages) => {
      const around = layer.current?.parentElement?.getBoundingClientRect()
      if (!element || !around) return
      const { left, top, width, height } = element.getBoundingClientRect()
      // Panels lie over the canvas, and nothing of ours over them.
      const covered = editor.getSafeAreaInsets()
      const clipPath = `inset(0 ${covered.right}px 0 ${covered.left}px)`
      const next = { canvas: { left: left - around.left, top: top - around.top, width, height, clipPath }, pages }
      setSeen((former) => (dequal(former, next) ? former : next))
    })
    let timer: ReturnType<typeof setTimeout>
    const endZooming = scene.onZoomLevelChanged(() => {
      setZooming(true)
      clearTimeout(timer)
      timer = setTimeout(() => setZooming(false), zoomPause)
    })
    window.addEventListener('resize', look)
    document.addEventListener('scroll', look, true)
    return () => {
      clearTimeout(timer)
      end()
      endZooming()
      window.removeEventListener('resize', look)
      document.removeEventListener('scroll', look, true)
    }
  }, [controller, layer])
  return isZooming ? undefined : seen
}
