/*
 * Drives ColorSelection in a real browser, with Picker as the owner that stores its colour. At
 * each render Picker copies the stored colour and its setter to module variables, through which a
 * test reads the result or plays a change from elsewhere. A test has to await showPicker first,
 * since that fills the root in which hue looks for the slider.
 */
import type { Color } from 'editor-kit/api'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { sharedEngine, showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ColorSelection } from '.'

let color: Color
let setFromElsewhere: (color: Color) => void
let root: ShadowRoot
const onRelease = vi.fn()

function Picker({ start }: { readonly start: Color }) {
  const { editor } = useEditorEngine()
  const [current, setColor] = useState(start)
  color = current
  setFromElsewhere = setColor
  return (
    <ColorSelection
      color={current}
      setColor={setColor}
      includeAlpha
      onRelease={onRelease}
      convertColorSpace={(given, space) => editor.convertColorToColorSpace(given, space)}
    />
  )
}

async function showPicker(start: Color) {
  root = (await showPart(<Picker start={start} />, { engine: await sharedEngine() })).root
}

/**
 * NaN while the slider is not there, which lets a poll go on waiting instead of throwing.
 */
const hue = () => Number(root.querySelector<HTMLInputElement>('[data-cy=hueSlider]')?.value)
const typeHex = async (hex: string) => {
  await page.getByRole('textbox', { name: 'Hex' }).click()
  // Selecting all first makes the typed value replace the old one.
  await userEvent.keyboard(`{Control>}a{/Control}${hex}{Enter}`)
}

test('black keeps the hue that one was at, and another colour brings its own', async () => {
  await showPicker({ r: 0, g: 0, b: 1, a: 1 })
  const blue = hue()
  await typeHex('000000')
  await expect.poll(() => color).toMatchObject({ r: 0, g: 0, b: 0 })
  // Black has no hue of its own, so an unchanged slider shows that the earlier one was kept.
  expect(hue()).toBe(blue)
  await typeHex('00ff00')
  // Blue lies at 240 degrees and green at 120, hence half, whatever the scale of the slider.
  await expect.poll(hue).toBeCloseTo(blue / 2, 1)
})

test('a colour that comes back after one from elsewhere is shown again', async () => {
  const [blue, red] = [
    { r: 0, g: 0, b: 1, a: 1 },
    { r: 1, g: 0, b: 0, a: 1 },
  ]
  await showPicker(blue)
  const before = hue()
  setFromElsewhere(red)
  await expect.poll(hue).toBe(0)
  setFromElsewhere(blue)
  await expect.poll(hue).toBe(before)
})

test('a colour is carried to the press, as a change of its own, and has its inks and tint there', async () => {
  await showPicker({ r: 1, g: 0, b: 0, a: 0.5 })
  // The mock is shared by the tests of this file, so earlier calls must go before one is counted.
  onRelease.mockClear()
  await page.getByRole('button', { name: 'RGB' }).click()
  await page.getByRole('option', { name: 'CMYK' }).click()
  await expect.poll(() => color).toMatchObject({ c: 0, k: 0 })
  expect(onRelease).toHaveBeenCalledOnce()
  await expect.element(page.getByRole('slider', { name: 'Tint' })).toBeVisible()
  expect(page.getByRole('slider', { name: 'Opacity' }).elements()).toEqual([])
})
