type Press = Pick<PointerEvent, 'clientX' | 'clientY'>

/** In milliseconds, from the first press to the second one. */
const doubleClick = 500

const isSamePlace = (one: Press, other: Press) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) < 5

/**
 * Whoever adds an asset by a double click presses once more after the library has closed. That press isn't meant for the canvas,
 * where it would deselect the asset.
 */
export function holdSecondPress(canvas: Element, first: Press): void {
  const end = new AbortController()
  const hold = (event: PointerEvent) => {
    if (isSamePlace(first, event) && event.composedPath().includes(canvas)) event.stopPropagation()
    else end.abort()
  }
  for (const type of ['pointerdown', 'pointerup'] as const)
    window.addEventListener(type, hold, { capture: true, signal: end.signal })
  setTimeout(() => end.abort(), doubleClick)
}
