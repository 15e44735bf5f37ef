import {
  autoUpdate,
  type Boundary,
  flip,
  offset,
  type Placement,
  type ReferenceType,
  shift,
  size,
  useFloating,
} from '@floating-ui/react-dom'
import { useMemo } from 'react'

export type { Placement }

const otherPlacements: Placement[] = [
  'bottom-end',
  'bottom-start',
  'top',
  'top-end',
  'top-start',
  'left',
  'left-end',
  'left-start',
  'right',
  'right-end',
  'right-start',
]

interface FloatingLayerSetting {
  readonly reference: ReferenceType | null
  readonly floating: HTMLElement | null
  readonly placement?: Placement
  readonly fallbackPlacements?: readonly Placement[]
  readonly distance: number
  /** Kept free towards the boundary's edges. */
  readonly padding: number
  readonly boundary?: Boundary
  /** With it, the layer is cut to the room that it has, but not below this height. */
  readonly minHeight?: number
}

/** Keeps a layer beside what it belongs to, inside what is visible. */
export function useFloatingLayer({
  reference,
  floating,
  placement = 'bottom',
  fallbackPlacements,
  distance,
  padding,
  boundary = 'clippingAncestors',
  minHeight,
}: FloatingLayerSetting) {
  const middleware = useMemo(() => {
    const room = { padding, boundary }
    return [
      offset(distance),
      flip({ ...room, crossAxis: 'alignment', fallbackPlacements: [...(fallbackPlacements ?? otherPlacements)] }),
      shift(room),
      minHeight !== undefined &&
        size({
          ...room,
          apply({ availableHeight, elements }) {
            elements.floating.style.maxHeight = `${Math.max(availableHeight, minHeight)}px`
          },
        }),
    ]
  }, [distance, padding, boundary, minHeight, fallbackPlacements])
  return useFloating({
    elements: { reference, floating },
    placement,
    middleware,
    // Plain offsets, since the layer's own motion uses the transformation.
    transform: false,
    whileElementsMounted: autoUpdate,
  })
}
