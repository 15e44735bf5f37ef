interface View {
  readonly scrollLeft: number
  readonly scrollTop: number
  readonly clientWidth: number
  readonly clientHeight: number
}

/** Within the scrolled content. */
interface Box {
  readonly left: number
  readonly top: number
  readonly width: number
  readonly height: number
}

/** Above lies the ruler, below the background. */
const margins = { top: 28, bottom: 70, side: 24 }

/** Where to scroll for a clip to be seen. One that is seen in part already stays where it is. */
export function scrollToReveal(view: View, clip: Box): { readonly left: number; readonly top: number } {
  const { scrollLeft, scrollTop, clientWidth, clientHeight } = view
  const across = { start: scrollLeft + margins.side, length: clientWidth - 2 * margins.side }
  const down = { start: scrollTop + margins.top, length: clientHeight - margins.top - margins.bottom }
  return {
    left: bandShowing({ start: clip.left, length: clip.width }, across) - margins.side,
    top: bandShowing({ start: clip.top, length: clip.height }, down) - margins.top,
  }
}

interface Span {
  readonly start: number
  readonly length: number
}

function bandShowing({ start, length }: Span, band: Span): number {
  const isBefore = start + length <= band.start
  const isBehind = start >= band.start + band.length
  if (!isBefore && !isBehind) return band.start
  return isBefore || length > band.length ? start : start + length - band.length
}
