/*
 * Drives the shade area with synthetic pointer events and real key presses, and compares the
 * colour its owner holds with the place of the thumb.
 */
import type { HSVColor } from 'editor-kit/ui/design-rules'
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { SaturationBrightnessSelector } from './SaturationBrightnessSelector'

function Owner({ told, onRelease }: { told: (color: HSVColor) => void; onRelease: () => void }) {
  const [color, setColor] = useState<HSVColor>({ h: 0.3, s: 0.5, v: 0.5 })
  told(color)
  return (
    <div style={{ width: 200 }}>
      <SaturationBrightnessSelector value={color} onChange={setColor} onRelease={onRelease} />
    </div>
  )
}

test('the thumb follows the pointer beyond the area and the arrow keys to its edge, and never changes the hue', async () => {
  const onRelease = vi.fn()
  let color = { h: 0, s: 0, v: 0 }
  const { target } = await showPart(<Owner told={(shown) => (color = shown)} onRelease={onRelease} />)
  const area = target.querySelector<HTMLElement>('[role=slider]')!
  const thumb = area.firstElementChild!
  const { left, top } = area.getBoundingClientRect()
  const point = (type: string, x: number, y: number, pointerId = 1) =>
    area.dispatchEvent(
      new PointerEvent(type, { clientX: left + x, clientY: top + y, pointerId, bubbles: true, composed: true }),
    )
  const thumbAt = () => {
    const box = thumb.getBoundingClientRect()
    return [Math.round(box.x + box.width / 2 - left), Math.round(box.y + box.height / 2 - top)]
  }

  // The expected values rest on an area of 200 by 120 pixels: 50 / 200 gives a saturation of 0.25,
  // and 1 - 30 / 120 a brightness of 0.75.
  point('pointerdown', 50, 30)
  await expect.poll(() => color).toEqual({ h: 0.3, s: 0.25, v: 0.75 })
  // Pointer 2 didn't press, so its move is ignored; pointer 1 then leaves the area and is clamped
  // to the top right corner.
  point('pointermove', 90, 90, 2)
  point('pointermove', 400, -50)
  // In the same frame: nothing was waited for.
  expect([color, thumbAt()]).toEqual([{ h: 0.3, s: 1, v: 1 }, [200, 0]])
  // The cancel ends the drag and counts as its release, so the next move changes nothing.
  point('pointercancel', 0, 0)
  point('pointermove', 10, 10)
  expect(color.s).toBe(1)
  expect(onRelease).toHaveBeenCalledTimes(1)

  area.focus()
  // Right and up stop at the edge. Left then gives 195 / 200 = 0.975, and down 1 - 5 / 120, about
  // 0.958.
  await userEvent.keyboard('{ArrowRight}{ArrowUp}{ArrowLeft}{ArrowDown}')
  await expect.poll(() => [color.s, color.v].map((share) => Math.round(share * 1000))).toEqual([975, 958])
  // One release came from the drag, and one from each of the four keys.
  expect(onRelease).toHaveBeenCalledTimes(5)
})
