import type { SafeAreaInsets } from 'editor-kit/api'
import type { Role } from 'editor-kit/module'

export interface ViewportPadding {
  readonly paddingX: number
  readonly paddingY: number
}

interface Viewport {
  /** Device pixels. */
  readonly width: number
  readonly height: number
  readonly insets: SafeAreaInsets
  readonly pixelRatio: number
  /** The bar lies over the canvas. */
  readonly inspectorBarHeight: number
}

/** The part of the view on each side that stays free around a fitted design; a presentation has less of it. */
const shares = (role: Role) => (role === 'Presenter' ? { x: 0.025, y: 0.025 } : { x: 0.05, y: 0.09 })

/** Screen pixels to keep free around a design that is fitted into the view. */
export function viewportPadding(
  { width, height, insets, pixelRatio, inspectorBarHeight }: Viewport,
  role: Role,
): ViewportPadding {
  const share = shares(role)
  const usableWidth = width - (insets.left + insets.right)
  const usableHeight = height - (insets.top + insets.bottom)
  return {
    paddingX: (usableWidth / pixelRatio) * share.x,
    paddingY: Math.max((usableHeight / pixelRatio) * share.y, inspectorBarHeight + 10),
  }
}
