import type { Size } from 'basics/geometry'

/** Pixels around the tile, where its shadow and its overshoot show. */
export const previewMargin = 24
const longerSide = 120

export function fitPreviewSize(size: Size | undefined): Size {
  if (!size || !(size.width > 0) || !(size.height > 0)) return { width: longerSide, height: longerSide }
  const scale = longerSide / Math.max(size.width, size.height)
  const side = (length: number) => Math.max(1, Math.round(length * scale))
  return { width: side(size.width), height: side(size.height) }
}

export const dragPreviewShadow = (scale: number): string =>
  `drop-shadow(0 ${6 * scale}px ${14 * scale}px rgba(0, 0, 0, 0.2))`

/** How far a spring has come at a time from 0 to 1. Below a damping of 1 it swings beyond its end and back. */
export function springProgress(t: number, damping: number): number {
  if (t >= 1) return 1
  if (damping >= 1) return 1 - Math.exp(-6.6 * t) * (1 + 6.6 * t)
  const frequency = 4.6 / damping
  const swing = frequency * Math.sqrt(1 - damping ** 2)
  const decay = Math.exp(-damping * frequency * t)
  return 1 - decay * (Math.cos(swing * t) + ((damping * frequency) / swing) * Math.sin(swing * t))
}
