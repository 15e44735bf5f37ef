import { type PanelPosition, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { useCallback } from 'react'

const fields = { left: 'panelReachLeft', right: 'panelReachRight' } as const

/** Measures the panel in front in the place of one side: a floating one takes no room there, and bars over the canvas keep clear of it. */
export function usePanelReach(side: PanelPosition) {
  const store = useUserInterfaceStore()
  return useCallback(
    (place: HTMLElement | null) => {
      if (!place || side === 'bottom') return undefined
      const publish = (reach: number) =>
        runInAction(() => {
          store[fields[side]] = reach
        })
      const measure = () => {
        const front = place.lastElementChild as HTMLElement | null
        publish(front ? Math.max(0, front.offsetWidth - place.offsetWidth) : 0)
      }
      const panels = new MutationObserver(measure)
      const size = new ResizeObserver(measure)
      panels.observe(place, { childList: true })
      size.observe(place)
      return () => {
        panels.disconnect()
        size.disconnect()
        publish(0)
      }
    },
    [store, side],
  )
}
