/** A canvas that nobody sees; workers have only the offscreen kind, some web views only the other. */
export function createCanvas(width: number, height: number, refusal: string): HTMLCanvasElement | OffscreenCanvas {
  if (typeof OffscreenCanvas !== 'undefined') return new OffscreenCanvas(width, height)
  if (typeof document === 'undefined') throw new Error(refusal)
  return Object.assign(document.createElement('canvas'), { width, height })
}
