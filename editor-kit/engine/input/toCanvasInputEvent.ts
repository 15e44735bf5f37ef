import type { PointerRecord } from '../internal/InternalCommands'

/** Where a mouse, pen, wheel or drag event happened on the canvas, in its device pixels. */
export function toCanvasInputEvent(element: Element, event: MouseEvent): PointerRecord {
  const { left, top } = element.getBoundingClientRect()
  const ratio = window.devicePixelRatio
  return {
    position: { x: (event.clientX - left) * ratio, y: (event.clientY - top) * ratio },
    isTouch: false,
    timestamp: event.timeStamp,
  }
}
