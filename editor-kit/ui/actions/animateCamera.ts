import type { TrelvoEngine } from 'editor-kit/engine'

type Easing = 'Linear' | 'EaseIn' | 'EaseOut' | 'EaseInOut'

export interface CameraAnimation {
  /** Seconds. */
  readonly duration?: number
  readonly easing?: Easing
  readonly interruptible?: boolean
}

const usual = { duration: 0.15, easing: 'EaseOut', interruptible: true } as const satisfies CameraAnimation

/** Nothing for a camera that jumps. */
export const normalizeCameraAnimation = (animate?: boolean | CameraAnimation): Required<CameraAnimation> | false => {
  if (!animate) return false
  return animate === true ? usual : { ...usual, ...animate }
}

const curves: Readonly<Record<Easing, (share: number) => number>> = {
  Linear: (share) => share,
  EaseIn: (share) => share ** 3,
  EaseOut: (share) => 1 - (1 - share) ** 3,
  EaseInOut: (share) => (share < 0.5 ? 4 * share ** 3 : 1 - 4 * (1 - share) ** 3),
}

const pixelRatio = () => globalThis.devicePixelRatio ?? 1

/** Screen pixels for a design pixel. */
export const getScreenZoomLevel = ({ scene }: Pick<TrelvoEngine, 'scene'>): number =>
  scene.getZoomLevel() / pixelRatio()

const setScreenZoomLevel = ({ scene }: Pick<TrelvoEngine, 'scene'>, zoom: number): void =>
  scene.setZoomLevel(zoom * pixelRatio())

/** The one movement that runs in this window. */
let stopRunning: (() => void) | undefined

/** Zooms to a level, at once or in a short movement. Another one takes its place, unless that may not interrupt anything. */
export function animateCamera(
  engine: Pick<TrelvoEngine, 'scene'>,
  target: number,
  animate: boolean | CameraAnimation = false,
): Promise<void> {
  const animation = normalizeCameraAnimation(animate)
  if (!animation || globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches) {
    setScreenZoomLevel(engine, target)
    return Promise.resolve()
  }
  if (stopRunning && !animation.interruptible) return Promise.resolve()
  stopRunning?.()
  const from = getScreenZoomLevel(engine)
  const start = performance.now()
  return new Promise((resolve, reject) => {
    let frame = 0
    const stop = () => {
      cancelAnimationFrame(frame)
      stopRunning = undefined
      resolve()
    }
    const step = () => {
      const share = Math.min(1, (performance.now() - start) / 1000 / animation.duration)
      try {
        setScreenZoomLevel(engine, from + (target - from) * curves[animation.easing](share))
      } catch (error) {
        // The engine has gone in the meantime.
        stop()
        reject(error)
        return
      }
      if (share < 1) frame = requestAnimationFrame(step)
      else stop()
    }
    stopRunning = stop
    frame = requestAnimationFrame(step)
  })
}
