import type { RenderTarget } from 'editor-kit/module'
import type { InternalAPI } from '../internal/InternalAPI'
import { type CameraHost, type CameraSettings, type EngineCamera, nothingClamped } from './EngineCamera'

const devicePixelRatio = () => globalThis.window?.devicePixelRatio ?? 1

/** Asks for a picture in the coming engine update, with the view held over the scene if the camera says so. */
export function renderOrClamp(internal: Pick<InternalAPI, 'execute'>, camera: EngineCamera): void {
  if (!camera.clampCamera) {
    void internal.execute('ozm/render')
    return
  }
  const { x, y } = camera.viewportPadding.value()
  internal
    .execute('trelvo/clampCameraAndRender', { horizontalPaddingInPixels: x, verticalPaddingInPixels: y })
    .then((result) => camera.clampResult.update(result))
    .catch(() => camera.clampResult.update(nothingClamped))
}

/** Gives the canvas as many pixels as its box has on the screen. Setting a size empties the canvas, so only when it differs. */
export function resizeInternalCanvas(canvas: HTMLCanvasElement): void {
  const box = canvas.getBoundingClientRect()
  if (box.width === 0 || box.height === 0) return
  const ratio = devicePixelRatio()
  const width = Math.trunc(box.width * ratio)
  const height = Math.trunc(box.height * ratio)
  if (canvas.width !== width) canvas.width = width
  if (canvas.height !== height) canvas.height = height
}

/** Lets the camera know the canvas, and tells whether that has changed. On a screen of another density the design keeps its size. */
export function syncCameraToCanvas(
  { width, height }: RenderTarget,
  camera: EngineCamera,
  { scene }: CameraHost,
): boolean {
  const before = camera.settings.value()
  const after: CameraSettings = { width, height, pixelRatio: devicePixelRatio() }
  const differs = (key: keyof CameraSettings) => Math.abs(after[key] - before[key]) >= 1e-4
  if (!differs('width') && !differs('height') && !differs('pixelRatio')) return false
  camera.settings.update(after)
  if (differs('pixelRatio') && scene.get() !== null && !camera.autoFit.value()) {
    scene.setZoomLevel((scene.getZoomLevel() * after.pixelRatio) / before.pixelRatio)
  }
  return true
}
