import { unwrapResult } from 'editor-kit/api'
import type { NativeEngine } from 'editor-kit/module'

/** Takes the engine off a canvas whose graphics context the web view has dropped, and back on once there is a new one. */
export function watchWebGLContextLoss(
  canvas: HTMLCanvasElement,
  engine: Pick<NativeEngine, 'setContext'>,
  onRestored: () => void,
): () => void {
  const lost = (event: Event) => {
    unwrapResult(engine.setContext(''))
    // Only then does the web view restore the context.
    event.preventDefault()
  }
  const restored = (event: Event) => {
    unwrapResult(engine.setContext('!canvas'))
    onRestored()
    event.preventDefault()
  }
  canvas.addEventListener('webglcontextlost', lost)
  canvas.addEventListener('webglcontextrestored', restored)
  return () => {
    canvas.removeEventListener('webglcontextlost', lost)
    canvas.removeEventListener('webglcontextrestored', restored)
  }
}
