import CanvasKitInit, { type CanvasKit } from 'canvaskit-wasm'

let loading: Promise<CanvasKit> | undefined

/** Loaded with the first picture, since most runs of the host need none. */
export const drawingLibrary = (): Promise<CanvasKit> => (loading ??= CanvasKitInit())
