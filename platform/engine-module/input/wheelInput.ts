import type { WheelRecord } from 'editor-kit/module'
import type { Engine } from '../Engine'

const linePixels = 16
const byLines = 1
const byPages = 2

/** The most that one wheel event zooms: a mouse wheel turns in large steps, a touch pad in small ones. */
const largestZoomStep = 40

/** Control or Command zooms about the pointer, everything else scrolls. True when the event was used. */
export const wheelInput =
  (engine: Engine) =>
  ({ deltaMode, deltaX, deltaY, position, ctrlOrMetaIsHeld, shiftIsHeld }: WheelRecord): boolean => {
    const { hands, settings, viewpoint } = engine
    if (!engine.camera) return false
    const { pixelRatio, size } = viewpoint
    const unit = { [byLines]: linePixels, [byPages]: size.height / pixelRatio }[deltaMode] ?? 1
    const [x, y] = [deltaX * unit, deltaY * unit]
    if (ctrlOrMetaIsHeld) {
      if (!settings.get('mouse/enableZoom')) return false
      const step = Math.min(largestZoomStep, Math.max(-largestZoomStep, y))
      viewpoint.zoomAt(position, 2 ** (-step / 100))
    } else {
      if (!settings.get('mouse/enableScroll')) return false
      // Some systems turn the wheel sideways themselves while Shift is held.
      const [across, down] = shiftIsHeld && x === 0 ? [y, 0] : [x, y]
      viewpoint.scroll({ x: across * pixelRatio, y: down * pixelRatio })
    }
    hands.refresh()
    return true
  }
