/*
 * Turns client coordinates of a pointer or gesture record into device pixels measured from the
 * element's top left corner, leaving the given record unchanged.
 */
import type { Vec2 } from 'editor-kit/module'
import type { GestureRecord, PointerRecord } from '../../internal/InternalCommands'

/** A touch record in the canvas's device pixels, as the engine takes it. */
export function toCanvasPixels<Touch extends PointerRecord | GestureRecord>(element: Element, record: Touch): Touch {
  const ratio = window.devicePixelRatio || 1
  const { left, top } = element.getBoundingClientRect()
  if (ratio === 1 && left === 0 && top === 0) return record
  // At a ratio of 2 with the element at (100, 50), client (110, 60) becomes ((110 - 100) * 2, (60
  // - 50) * 2) = (20, 20).
  const convert = ({ x, y }: Vec2) => ({ x: (x - left) * ratio, y: (y - top) * ratio })
  if ('position' in record) return { ...record, position: convert(record.position) }
  const converted = { ...record, touchPoints: record.touchPoints.map(convert) }
  if (!hasPanDistance(record)) return converted
  // A distance is the difference of two points, so the element's offset has cancelled out and only
  // the ratio applies.
  const { x, y } = record.panDistance
  return { ...converted, panDistance: { x: x * ratio, y: y * ratio } }
}

const hasPanDistance = (record: object): record is { readonly panDistance: Vec2 } => 'panDistance' in record
