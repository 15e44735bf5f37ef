import { clampBetween } from 'editor-kit/ui/design-rules'

interface Strip {
  /** All in pixels. */
  readonly width: number
  readonly frameWidth: number
  /** From where to where the clip is seen, or nearly so. */
  readonly seen: readonly [from: number, to: number]
}

/** Up to here a clip is pictured as a whole. Hours of film at a large scale would take gigabytes. */
const longestStrip = 4096

/** Which of a clip's frames are pictured, of all that stand side by side in it. */
export function filmstripFrames({ width, frameWidth, seen }: Strip) {
  const total = Math.ceil(width / frameWidth)
  if (width <= longestStrip) return { first: 0, count: total, total }
  const first = clampBetween(Math.floor(seen[0] / frameWidth), 0, total - 1)
  const last = Math.min(Math.ceil(seen[1] / frameWidth), total)
  return { first, count: Math.max(1, last - first), total }
}
