const marker = Symbol('brisel.skipEmptyCanvasDraws')

const isEmptyCanvas = (source: unknown) =>
  (source instanceof HTMLCanvasElement || source instanceof OffscreenCanvas) &&
  (source.width === 0 || source.height === 0)

type Draw = CanvasRenderingContext2D['drawImage']
let drawImage: Draw

/**
 * Stands by itself: the build may move the code of what installs it into its caller's, and the window would keep the first editor
 * for good.
 */
function drawUnlessEmpty(this: CanvasRenderingContext2D, ...given: Parameters<Draw>): void {
  if (!isEmptyCanvas(given[0])) Reflect.apply(drawImage, this, given)
}

/** Copying a canvas without any extent throws, and editors copy theirs while they are being laid out. Installed once. */
export function guardEmptyCanvasDraws(): void {
  const shared = globalThis.CanvasRenderingContext2D?.prototype
  if (!shared || marker in shared) return
  drawImage = shared.drawImage
  shared.drawImage = drawUnlessEmpty as Draw
  Object.defineProperty(shared, marker, { value: true })
}
