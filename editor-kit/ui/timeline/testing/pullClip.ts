import type { BlockId } from 'editor-kit/module'
import { expect } from 'vitest'

/** Pixels a second at the usual zoom. */
export const second = 40

export const clipIn = (view: Element, id: BlockId) => view.querySelector<HTMLElement>(`#clip-${id}`)!

export const frame = () => new Promise(requestAnimationFrame)

/** What was selected or built just before may still change the rows, which would end a gesture. */
async function atRest(view: Element, id: BlockId): Promise<void> {
  const placeOf = (element: Element) => [element.id, element.getBoundingClientRect()]
  let last: string | undefined
  await expect
    .poll(() => {
      const before = last
      last = clipIn(view, id) && JSON.stringify([...view.querySelectorAll('[id^="clip-"]')].map(placeOf))
      return !!last && last === before
    })
    .toBe(true)
}

/** Presses on a clip, or on one of its handles, and lets go elsewhere. */
export async function pullClip(
  view: Element,
  id: BlockId,
  [x, y]: readonly [number, number],
  handle?: 'Left' | 'Right',
  beforeRelease?: () => Promise<unknown>,
): Promise<void> {
  await atRest(view, id)
  const clip = clipIn(view, id)
  const grip = handle ? clip.querySelector(`[class*="trimHandle${handle}"]`)! : clip
  const root = grip.getRootNode() as ShadowRoot
  const { left, top } = clip.getBoundingClientRect()
  const send = (type: string, target: Element, dx: number, dy: number) =>
    target.dispatchEvent(
      new PointerEvent(type, {
        clientX: left + 20 + dx,
        clientY: top + 10 + dy,
        bubbles: true,
        composed: true,
        buttons: 1,
      }),
    )
  send('pointerdown', grip, 0, 0)
  await frame()
  const page = document.documentElement
  // The lowest rows may lie below the window's edge. A row that is reached hears of it before the next movement.
  const below = (part: number) => root.elementFromPoint(left + 20 + x * part, top + 10 + y * part) ?? page
  for (const part of [0.5, 0.5, 1, 1]) {
    send('pointermove', below(part), x * part, y * part)
    await frame()
  }
  await beforeRelease?.()
  send('pointerup', page, x, y)
  await frame()
}
