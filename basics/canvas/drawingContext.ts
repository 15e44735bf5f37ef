/** What draws on a canvas that was made for flat pictures. */
export function drawingContext(
  canvas: OffscreenCanvas,
  settings?: CanvasRenderingContext2DSettings,
): OffscreenCanvasRenderingContext2D
export function drawingContext(
  canvas: HTMLCanvasElement,
  settings?: CanvasRenderingContext2DSettings,
): CanvasRenderingContext2D
export function drawingContext(
  canvas: OffscreenCanvas | HTMLCanvasElement,
  settings?: CanvasRenderingContext2DSettings,
) {
  // biome-ignore lint/style/noNonNullAssertion: only a canvas that has a context of another kind gives none.
  return canvas.getContext('2d', settings)!
}
