/*
 * Drives zoom and pan animations on the shared engine and reads the camera back. The zoom half
 * overlaps movements and records the levels seen after each update; the pan half cuts movements
 * short with a zoom change and with a new scene.
 */
import { getScreenZoomLevel } from 'editor-kit/ui/design-rules'
import { sharedEngine } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { animateCamera, animateCameraTo } from './animateCamera'

test('one movement takes the place of another, and ends where it was sent', async () => {
  const engine = await sharedEngine()
  const { block, scene } = engine
  block.appendChild(scene.create(), block.create('page'))
  scene.setZoomLevel(1)
  const seen = new Set<number>()
  const stopWatching = engine.addPostUpdateCallback(() => void seen.add(getScreenZoomLevel(engine)))

  const first = animateCamera(engine, 8, { duration: 20 })
  // More than two distinct levels show that the zoom from 1 towards 8 is under way before the next
  // call.
  await vi.waitFor(() => expect(seen.size).toBeGreaterThan(2))
  await animateCamera(engine, 4, { interruptible: false })
  expect(getScreenZoomLevel(engine)).toBeLessThan(4)
  await Promise.all([first, animateCamera(engine, 2, true)])
  expect(getScreenZoomLevel(engine)).toBe(2)
  stopWatching()

  const [camera] = block.findByType('camera') as [number]
  await animateCameraTo(engine, camera, { x: 30, y: -20 })
  expect([block.getPositionX(camera), block.getPositionY(camera)]).toEqual([30, -20])
  const late = animateCameraTo(engine, camera, { x: 500, y: 0 })
  // Setting the zoom ends the pan before it arrives, so x stays at 30 instead of reaching 500.
  scene.setZoomLevel(3)
  await late
  expect(block.getPositionX(camera)).toBe(30)
  const lost = animateCameraTo(engine, camera, { x: 500, y: 0 })
  scene.create()
  await lost
})
