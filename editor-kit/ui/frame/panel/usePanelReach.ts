import { type PanelPosition, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { useCallback } from 'react'

const fields = { left: 'panelReachLeft', right: 'panelReachRight' } as const

/**
 * Measures the panel in front in the place of one side: a floating one takes no room there, and bars over the canvas keep clear of it.
 * In a small editor it may leave nothing of the canvas to be seen.
 */
export function usePanelReach(side: PanelPosition) {
  const store = useUserInterfaceStore()
  return useCallback(
    (place: HTMLElement | null) => {
      if (!place) return undefined
      const publish = (reach: number, covers: boolean) =>
        runInAction(() => {
          if (side !== 'bottom') store[fields[side]] = reach
          if (covers) store.coveredFrom.add(side)
          else store.coveredFrom.delete(side)
        })
      const measure = () => {
        const front = place.lastElementChild as HTMLElement | null
        const around = place.offsetParent
        if (!front || !around) return publish(0, false)
        const covers = front.offsetWidth >= around.clientWidth && front.offsetHeight >= around.clientHeight
        publish(Math.max(0, front.offsetWidth - place.offsetWidth), covers)
      }
      const size = new ResizeObserver(measure)
      const follow = () => {
        size.disconnect()
        for (const box of [place, place.lastElementChild]) if (box) size.observe(box)
      }
      const panels = new MutationObserver(follow)
      panels.observe(place, { childList: true })
      follow()
      return () => {
        panels.disconnect()
        size.disconnect()
        publish(0, false)
      }
    },
    [store, side],
  )
}
