import type { TrelvoEngine } from 'editor-kit/engine'
import type { AnimationEasing, BlockId } from 'editor-kit/module'
import { getScreenZoomLevel, setScreenZoomLevel } from 'editor-kit/ui/design-rules'
import { animate as drive } from 'motion/react'

export interface CameraAnimation {
  /** Seconds. */
  readonly duration?: number
  readonly easing?: CameraEasing
  /** Whether it may take the place of one that runs. */
  readonly interruptible?: boolean
}

type CameraEasing = Extract<AnimationEasing, 'Linear' | 'EaseIn' | 'EaseOut' | 'EaseInOut'>

const usual = { duration: 0.15, easing: 'EaseOut', interruptible: true } as const satisfies CameraAnimation
const curves = { Linear: 'linear', EaseIn: 'easeIn', EaseOut: 'easeOut', EaseInOut: 'easeInOut' } as const
const panDuration = 0.3

/** Nothing for a camera that jumps. */
export const normalizeCameraAnimation = (animate?: boolean | CameraAnimation): Required<CameraAnimation> | false => {
  if (!animate) return false
  return animate === true ? usual : { ...usual, ...animate }
}

/** The one zoom that runs in this window. */
let running: { stop(): void } | undefined

/** Zooms to a level, at once or in a short movement. */
export async function animateCamera(
  engine: Pick<TrelvoEngine, 'scene'>,
  target: number,
  animate: boolean | CameraAnimation = false,
): Promise<void> {
  const animation = normalizeCameraAnimation(animate)
  if (!animation || prefersStillness()) {
    setScreenZoomLevel(engine, target)
    return
  }
  if (running && !animation.interruptible) return
  running?.stop()
  const movement = move(getScreenZoomLevel(engine), target, animation, (zoom) => setScreenZoomLevel(engine, zoom))
  running = movement
  await movement.end
  if (running === movement) running = undefined
}

/** Brings the camera's centre to a point of the design. Ends early when another camera looks at it, or a fit or a person zooms. */
export async function animateCameraTo(
  { block, scene }: Pick<TrelvoEngine, 'block' | 'scene'>,
  camera: BlockId,
  target: { readonly x: number; readonly y: number },
): Promise<void> {
  const from = { x: block.getPositionX(camera), y: block.getPositionY(camera) }
  const started = { camera: block.getUUID(camera), zoom: scene.getZoomLevel() }
  await move(0, 1, { duration: panDuration, easing: 'EaseOut' }, (share) => {
    if (!block.isValid(camera) || block.getUUID(camera) !== started.camera || scene.getZoomLevel() !== started.zoom)
      throw new Error('The camera has gone elsewhere.')
    block.setPositionX(camera, from.x + (target.x - from.x) * share)
    block.setPositionY(camera, from.y + (target.y - from.y) * share)
  }).end
}

/** A window that isn't seen gives no frames to move in. */
const prefersStillness = () =>
  globalThis.document?.hidden || globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches

function move(
  from: number,
  to: number,
  { duration, easing }: Required<Pick<CameraAnimation, 'duration' | 'easing'>>,
  write: (value: number) => void,
) {
  const { promise: end, resolve } = deferred()
  const playback = drive(from, to, {
    duration,
    ease: curves[easing],
    onUpdate(value) {
      try {
        write(value)
      } catch {
        // What was looked at has gone, and the engine perhaps with it.
        stop()
      }
    },
    onComplete: resolve,
  })
  const stop = () => {
    playback.stop()
    resolve()
  }
  return { end, stop }
}

function deferred() {
  let resolve = () => {}
  const promise = new Promise<void>((done) => {
    resolve = done
  })
  return { promise, resolve }
}
