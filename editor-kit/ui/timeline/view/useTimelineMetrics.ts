import { useThemePixelToken } from 'editor-kit/ui/design-system'
import { useMemo } from 'react'

/** The sizes of a timeline, which grow with the interface. */
export interface TimelineMetrics {
  readonly marginBase: number
  readonly scaleBase: number
  /** Pixels a second at the usual zoom. */
  readonly basePixelRatio: number
  /** Pixels before the beginning of time. */
  readonly zeroPointOffset: number
  readonly clipHeight: number
  readonly backgroundClipHeight: number
  readonly audioClipHeight: number
}

export function useTimelineMetrics(): TimelineMetrics {
  const scaleBase = useThemePixelToken('--ozm-scale-base', 4)
  const marginBase = useThemePixelToken('--ozm-margin-base', 4)
  return useMemo(
    () => ({
      scaleBase,
      marginBase,
      basePixelRatio: 10 * scaleBase,
      zeroPointOffset: 10 * scaleBase,
      clipHeight: 8 * scaleBase,
      backgroundClipHeight: 12 * scaleBase,
      audioClipHeight: 6 * scaleBase,
    }),
    [scaleBase, marginBase],
  )
}
