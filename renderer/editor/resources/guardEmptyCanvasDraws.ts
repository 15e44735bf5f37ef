const marker = Symbol('brisel.skipEmptyCanvasDraws')

const isEmptyCanvas = (source: unknown) =>
  (source instanceof HTMLCanvasElement || source instanceof OffscreenCanvas) &&
  (source.width === 0 || source.height === 0)

/** Copying a canvas without any extent throws, and editors copy theirs while they are being laid out. Installed once. */
export function guardEmptyCanvasDraws(): void {
  const shared = globalThis.CanvasRenderingContext2D?.prototype
  if (!shared || marker in shared) return
  const { drawImage } = shared
  shared.drawImage = function (this: CanvasRenderingContext2D, ...given: Parameters<typeof drawImage>) {
    if (!isEmptyCanvas(given[0])) Reflect.apply(drawImage, this, given)
  } as typeof drawImage
  Object.defineProperty(shared, marker, { value: true })
}
