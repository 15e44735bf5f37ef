import { afterEach, vi } from 'vitest'
import { cdp } from 'vitest/browser'

let isReduced = false

afterEach(async () => {
  vi.restoreAllMocks()
  if (isReduced) await preferReducedMotion(false)
})

/** Says in the system's place whether the person wants things to move. */
export async function preferReducedMotion(reduced = true): Promise<void> {
  isReduced = reduced
  const features = [{ name: 'prefers-reduced-motion', value: reduced ? 'reduce' : 'no-preference' }]
  // The session speaks the browser's own protocol, whose messages the library doesn't list.
  const session = cdp() as unknown as { send(method: string, options: object): Promise<void> }
  await session.send('Emulation.setEmulatedMedia', { features })
}

/** Covers the window, or uncovers it. */
export function hideDocument(hidden = true): void {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
  document.dispatchEvent(new Event('visibilitychange'))
}

/** Takes the animation frames into the test's own hands. */
export function holdFrames() {
  const waiting = new Map<number, FrameRequestCallback>()
  let id = 0
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation((callback) => {
    waiting.set(++id, callback)
    return id
  })
  vi.spyOn(window, 'cancelAnimationFrame').mockImplementation((id) => void waiting.delete(id))
  return {
    /** How many callbacks wait for a frame: none where nothing moves. */
    count: () => waiting.size,
    run(time: number) {
      const callbacks = [...waiting.values()]
      waiting.clear()
      for (const callback of callbacks) callback(time)
    },
  }
}

/** A picture of one colour, as an address. */
export function paintedPicture(color: string, width = 40, height = 40): string {
  const canvas = document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  const context = canvas.getContext('2d')!
  context.fillStyle = color
  context.fillRect(0, 0, width, height)
  return canvas.toDataURL()
}
