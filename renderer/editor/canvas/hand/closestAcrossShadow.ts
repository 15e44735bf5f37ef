/** The nearest element around that matches, also outside of the shadow roots in which `element` lies. */
export function closestAcrossShadow(element: Element | null | undefined, selector: string): HTMLElement | null {
  for (let place: Element | null | undefined = element; place; ) {
    const found = place.closest<HTMLElement>(selector)
    if (found) return found
    const root = place.getRootNode()
    place = root instanceof ShadowRoot ? root.host : null
  }
  return null
}
