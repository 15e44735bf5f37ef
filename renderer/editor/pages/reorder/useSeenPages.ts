/*
 * Holds the latest places of the pages as state, and withholds them during a zoom. One effect
 * starts the following, lays the layer over the canvas and listens for zoom changes; its cleanup
 * ends all three and the timer.
 */
import { dequal } from 'dequal'
import { useEffect, useState } from 'react'
import { followPages, layOverCanvas, type SeenPage } from '../../canvas/following/followPages'
import type { EditorController } from '../../controller/EditorController'

const zoomPause = 180

/** Lays a layer over the canvas and tells where the pages are on it. Nothing while the person zooms. */
export function useSeenPages(
  controller: EditorController,
  layer: HTMLElement,
  within: Element | null,
): readonly SeenPage[] | undefined {
  const [seen, setSeen] = useState<readonly SeenPage[]>()
  const [isZooming, setZooming] = useState(false)
  useEffect(() => {
    // Equal places keep the former array, so effects that depend on it don't run again.
    const { look, end } = followPages(controller, (pages) =>
      setSeen((former) => (dequal(former, pages) ? former : pages)),
    )
    const takeAway = layOverCanvas(layer, controller, within, look)
    let timer: ReturnType<typeof setTimeout>
    const endZooming = controller.engine.scene.onZoomLevelChanged(() => {
      setZooming(true)
      clearTimeout(timer)
      // Each zoom step starts the wait anew: steps at 0 and 100 ms bring the pages back at 280.
      timer = setTimeout(() => setZooming(false), zoomPause)
    })
    return () => {
      clearTimeout(timer)
      end()
      endZooming()
      takeAway()
    }
  }, [controller, layer, within])
  return isZooming ? undefined : seen
}
