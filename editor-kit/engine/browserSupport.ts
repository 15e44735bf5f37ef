/** Whether this web view can run the engine. Every question answers, whatever the web view throws. */

/** The magic number and the version: the smallest module there is. */
const emptyModule = new Uint8Array([0, 0x61, 0x73, 0x6d, 1, 0, 0, 0])

export function supportsWebAssembly(): boolean {
  try {
    if (typeof WebAssembly !== 'object' || typeof WebAssembly.instantiate !== 'function') return false
    const module = new WebAssembly.Module(emptyModule)
    return module instanceof WebAssembly.Module && new WebAssembly.Instance(module) instanceof WebAssembly.Instance
  } catch (error) {
    console.error(error)
    return false
  }
}

export function supportsBrowser(): boolean {
  try {
    return (
      supportsWebAssembly() &&
      typeof globalThis === 'object' &&
      typeof BigInt === 'function' &&
      typeof Promise.allSettled === 'function' &&
      typeof String.prototype.matchAll === 'function' &&
      CSS.supports('contain: content') &&
      typeof MediaRecorder.prototype.pause === 'function' &&
      CSS.supports('color: lab(29.2345% 39.3825 20.0664)')
    )
  } catch {
    return false
  }
}

/** Without one of these a web view plays and makes no videos. */
export const codecClasses = ['VideoFrame', 'VideoDecoder', 'VideoEncoder', 'AudioDecoder', 'AudioEncoder']

/** Names what is missing for video. */
export function assertWebCodecs(): void {
  if (typeof window === 'undefined') {
    throw new Error('Window object is not available. This function should be run in a browser environment')
  }
  const missing = codecClasses.filter((name) => !(name in window))
  if (missing.length === 0) return
  throw new Error(missing.map((name) => `Missing ${name} in the window global`).join('\n'))
}

export function supportsVideoDecode(): boolean {
  try {
    assertWebCodecs()
    return true
  } catch {
    return false
  }
}
