import type { BackgroundRemovalConfiguration } from './BackgroundRemovalConfiguration'
import type { RemovalAnswer, RemovalTask } from './worker'

// The library as pages use it: each call has a worker of its own, which decodes, cuts out and encodes.

export type { BackgroundRemovalConfiguration } from './BackgroundRemovalConfiguration'
export { createCanvas, imageToObjectURL } from './pictures'
export { initBackgroundRemoval } from './removal'

/** An encoded picture, or the address of one. */
export type PictureSource = Blob | string

/** A picture that takes longer would never be done. */
const longestRunMs = 120_000

export const removeImageBackground = (picture: PictureSource, configuration?: BackgroundRemovalConfiguration) =>
  runInWorker('removeImageBackground', [picture], configuration)

export const createForegroundMask = (picture: PictureSource, configuration?: BackgroundRemovalConfiguration) =>
  runInWorker('createForegroundMask', [picture], configuration)

export const applyForegroundMask = (
  picture: PictureSource,
  mask: PictureSource,
  configuration?: BackgroundRemovalConfiguration,
) => runInWorker('applyForegroundMask', [picture, mask], configuration)

export const hasWebGpuAdapter = async (): Promise<boolean> => !!(await requestAdapter())

/** Those of newer graphics cards that a model may need. */
export const supportsShaderF16 = async (): Promise<boolean> => !!(await requestAdapter())?.features.has('shader-f16')

export const defaultThreadCount = (): number => globalThis.navigator?.hardwareConcurrency ?? 4

interface GraphicsAdapter {
  readonly features: { has(name: string): boolean }
}

async function requestAdapter(): Promise<GraphicsAdapter | null> {
  const { gpu } = (globalThis.navigator ?? {}) as { gpu?: { requestAdapter(): Promise<GraphicsAdapter | null> } }
  return gpu ? gpu.requestAdapter().catch(() => null) : null
}

async function runInWorker(
  operation: RemovalTask['operation'],
  sources: readonly PictureSource[],
  { progress, publicPath = 'assets/', ...configuration }: BackgroundRemovalConfiguration = {},
): Promise<Blob> {
  // Some addresses mean something to the page alone.
  const pictures = await Promise.all(sources.map(readPicture))
  const worker = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' })
  try {
    return await new Promise((resolve, reject) => {
      const tooLong = setTimeout(() => reject(new DOMException('signal timed out', 'TimeoutError')), longestRunMs)
      const end = <Value>(settle: (value: Value) => void, value: Value) => {
        clearTimeout(tooLong)
        settle(value)
      }
      worker.onerror = ({ message }) => end(reject, new Error(message || 'The picture could not be worked on.'))
      worker.onmessage = ({ data }: MessageEvent<RemovalAnswer>) => {
        if ('progress' in data) progress?.(...data.progress)
        else if ('picture' in data) end(resolve, data.picture)
        else end(reject, new Error(data.failure))
      }
      // A worker has an address of its own, from which the page's would be looked for in vain.
      const assets = new URL(publicPath, document.baseURI).href
      worker.postMessage({ ...configuration, publicPath: assets, operation, pictures } satisfies RemovalTask)
    })
  } finally {
    worker.terminate()
  }
}

async function readPicture(source: PictureSource): Promise<Blob> {
  if (typeof source !== 'string') return source
  const response = await fetch(source)
  if (!response.ok) throw new Error('The picture could not be loaded.')
  return response.blob()
}
