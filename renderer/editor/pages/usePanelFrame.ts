import { useCallback, useEffect, useState } from 'react'
import { closestAcrossShadow } from '../canvas/hand/closestAcrossShadow'

/** The kit's frame around a panel below the canvas, which is made as high as its content wants it. */
export function usePanelFrame(height: number, isCollapsed: boolean) {
  const [frame, setFrame] = useState<HTMLElement | null>(null)
  const place = useCallback((element: HTMLElement | null) => {
    setFrame(closestAcrossShadow(element, '[class*="OZM_Panel-module__verticalLayout"]'))
  }, [])
  useEffect(() => {
    if (!frame) return undefined
    const former = frame.style.height
    return () => {
      frame.style.height = former
      delete frame.dataset.briselCollapsed
    }
  }, [frame])
  useEffect(() => {
    if (!frame) return
    frame.style.height = `${height}px`
    frame.toggleAttribute('data-brisel-collapsed', isCollapsed)
  }, [frame, height, isCollapsed])
  return [place, frame] as const
}
