import type { CanvasKit } from 'canvaskit-wasm'

let loading: Promise<CanvasKit> | undefined

const load = async () => (await import('canvaskit-wasm')).default()

/** Loaded with the first picture, since most runs of the host need none. */
export function drawingLibrary(): Promise<CanvasKit> {
  loading ??= load()
  return loading
}
