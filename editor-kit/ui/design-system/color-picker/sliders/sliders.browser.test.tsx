/*
 * Checks with the keyboard that a slider reports just its own change, and that the end of each
 * change is told.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { HueSlider, OpacitySlider } from './ColorSlider'

test('each slider changes its own share alone and tells when it is let go', async () => {
  const [onHue, onOpacity, onRelease] = [vi.fn(), vi.fn(), vi.fn()]
  const color = { h: 0.5, s: 0.2, v: 0.8 }
  await showPart(
    <>
      <HueSlider label="Hue" hsvColor={color} onChange={onHue} onRelease={onRelease} />
      <OpacitySlider label="Opacity" hsvColor={color} value={0.4} onChange={onOpacity} onRelease={onRelease} />
    </>,
  )
  // The name comes from the label and the rounded value, as no aria-label is given.
  const hue = page.getByRole('slider', { name: 'Hue: 0.5' })
  await expect.element(hue).toHaveAttribute('aria-valuetext', '50%')
  hue.element().focus()
  // One step is 0.01, so 0.5 becomes 0.51; closeTo allows for floating-point error.
  await userEvent.keyboard('{ArrowRight}')
  expect(onHue).toHaveBeenCalledWith({ h: expect.closeTo(0.51), s: 0.2, v: 0.8 })
  page.getByRole('slider', { name: 'Opacity: 0.4' }).element().focus()
  await userEvent.keyboard('{ArrowLeft}')
  expect(onOpacity).toHaveBeenCalledWith(expect.closeTo(0.39))
  // Once for each slider, as each got one key press.
  expect(onRelease).toHaveBeenCalledTimes(2)
})
