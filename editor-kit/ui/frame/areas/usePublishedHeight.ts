import { useStableCallback } from 'basics/react'
import { runInAction } from 'mobx'
import { type RefObject, useLayoutEffect } from 'react'

/** Tells others how far a bar reaches over the canvas, from the edge that it stands at. */
export function usePublishedHeight(
  bar: RefObject<HTMLElement | null>,
  position: 'top' | 'bottom',
  isShown: boolean,
  publish: (height: number) => void,
  changes: readonly unknown[],
): void {
  const latestPublish = useStableCallback(publish)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the changes are whatever else may move the bar.
  useLayoutEffect(() => {
    const tell = () => {
      const height = isShown ? reachOf(bar.current, position) : 0
      if (height !== undefined) runInAction(() => latestPublish(height))
    }
    tell()
    if (!isShown || !bar.current) return
    // With the interface's scale it grows by itself.
    const size = new ResizeObserver(tell)
    size.observe(bar.current)
    return () => size.disconnect()
  }, [isShown, position, ...changes])
}

/** Nothing while the bar isn't laid out. */
function reachOf(bar: HTMLElement | null, position: 'top' | 'bottom'): number | undefined {
  if (!bar) return 0
  const parent = bar.offsetParent?.getBoundingClientRect()
  if (!parent) return undefined
  const { top, bottom, height } = bar.getBoundingClientRect()
  if (height === 0) return 0
  return position === 'top' ? bottom - parent.top : parent.bottom - top
}
