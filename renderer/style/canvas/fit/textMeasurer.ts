import type { MeasureText } from './displayFit'

const size = 100
let context: OffscreenCanvasRenderingContext2D | null | undefined

/** Measures on one small drawing surface, made at the first use and kept as long as the window. */
export const textMeasurer: MeasureText = (text, { family, weight, italic }) => {
  if (context === undefined) {
    context = typeof OffscreenCanvas === 'undefined' ? null : new OffscreenCanvas(1, 1).getContext('2d')
  }
  if (!context) return null
  context.font = `${italic ? 'italic ' : ''}${weight} ${size}px ${family}`
  return context.measureText(text).width / size
}
