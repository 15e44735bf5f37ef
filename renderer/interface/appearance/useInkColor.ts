import { useLayoutEffect, useRef, useState } from 'react'
import { normalizeHexColor } from 'renderer/rules'

/** The text colour at an element, in which the host recolours a logo; nothing until it is measured. */
export function useInkColor<ElementType extends HTMLElement>(enabled: boolean) {
  const element = useRef<ElementType>(null)
  const [ink, setInk] = useState<string | null>(null)
  // After every render, since the colour may come from any element around.
  useLayoutEffect(() => {
    if (enabled && element.current) setInk(normalizeHexColor(getComputedStyle(element.current).color))
  })
  return [element, enabled ? ink : null] as const
}
