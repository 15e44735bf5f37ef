import type { BlockId } from 'editor-kit/module'
import { getAbsoluteTimeRange, getShownTimeRange } from 'editor-kit/ui/clips'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useCallback, useEffect, useRef } from 'react'

interface PresetPreview {
  readonly block: BlockId
  readonly type: 'inAnimation' | 'loopAnimation' | 'outAnimation' | 'transition'
  /** Seconds. */
  readonly duration: number
}

/** Lets the canvas show the beginning before it moves. */
const startDelayMs = 100
/** Seconds before its end at which a clip is still seen. */
const lastMoment = 0.01

/** When a preview begins on the page, and how long it lasts. Whatever ends a clip is shown with the clip's last moments. */
export function previewSpan(
  { start, end }: { readonly start: number; readonly end: number },
  { type, duration }: Pick<PresetPreview, 'type' | 'duration'>,
): { readonly start: number; readonly seconds: number } {
  if (type === 'inAnimation' || type === 'loopAnimation') return { start, seconds: duration }
  const seconds = Math.min(duration, end - start)
  return { start: end - seconds, seconds }
}

/**
 * Gives what plays a short stretch of the page, so that one sees what was just chosen. A new preview takes the place of the last, and
 * none goes on when its panel is closed.
 */
export function usePresetPreviewPlayer(): (preview: PresetPreview) => void {
  const facade = useEngineFacade()
  const cancel = useRef<() => void>(undefined)
  useEffect(() => () => cancel.current?.(), [])
  return useCallback(
    (preview) => {
      const { engine } = facade
      const { block } = engine
      const page = facade.getActivePageTracker().activePage
      if (page === null || !block.isValid(preview.block)) return
      cancel.current?.()
      const clip = getAbsoluteTimeRange(engine, preview.block)
      const { start, seconds } = previewSpan(clip, preview)
      // Beyond the end there is nothing to see.
      if (start >= block.getDuration(page)) return
      block.setPlaying(page, false)
      block.setPlaybackTime(page, start)
      let isPlaying = false
      const stop = () => {
        isPlaying = false
        if (!block.isValid(page)) return
        block.setPlaying(page, false)
        if (!block.isValid(preview.block)) return
        // What was chosen for stays in sight.
        const { end } = getShownTimeRange(engine, preview.block)
        if (block.getPlaybackTime(page) >= end) block.setPlaybackTime(page, Math.max(start, end - lastMoment))
      }
      let timer = setTimeout(() => {
        if (!block.isValid(page)) return
        block.setPlaying(page, true)
        isPlaying = true
        timer = setTimeout(stop, Math.max(0, 1000 * seconds))
      }, startDelayMs)
      cancel.current = () => {
        clearTimeout(timer)
        if (isPlaying) stop()
      }
    },
    [facade],
  )
}
