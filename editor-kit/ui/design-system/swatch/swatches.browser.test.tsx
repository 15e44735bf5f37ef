/*
 * Checks in a browser that a swatch's accessible name tells its colour, and that a field's swatch
 * opens and closes its picker. The names show the rule for labels: a single readable colour is
 * added in hex, while a list, a gradient or nothing leaves the bare name.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ColorPreviewButton, ColorPreviewField } from '.'

test.each([
  ['one colour', { r: 1, g: 0.5, b: 0, a: 1 }, 'Fill: #FF8000'],
  ['a hex text', '#ffffff', 'Fill: #FFFFFF'],
  ['several', ['#fff', '#000'], 'Fill'],
  ['a gradient', 'linear-gradient(red, blue)', 'Fill'],
  ['none', null, 'Fill'],
])('a swatch says its colour: %s', async (_, previewColor, name) => {
  await showPart(<ColorPreviewButton aria-label="Fill" previewColor={previewColor} />)
  // Without `exact`, "Fill" would also match "Fill: #FF8000", and the rows without a code would
  // prove nothing.
  await expect.element(page.getByRole('button', { name, exact: true })).toBeVisible()
})

test('a property’s swatch opens its picker, unless the property is off', async () => {
  const onClose = vi.fn()
  const field = (isPropertyEnabled: boolean) => (
    <ColorPreviewField
      name="stroke"
      label="Stroke"
      mode="minimal"
      previewColor="#ff8000"
      isPropertyEnabled={isPropertyEnabled}
      onClose={onClose}
    >
      <button type="button">Picker</button>
    </ColorPreviewField>
  )
  const { draw } = await showPart(field(true))
  const swatch = page.getByRole('button', { name: 'Stroke' })
  await swatch.click()
  // This click waits for the picker's button, so it fails if the swatch has opened nothing.
  await page.getByText('Picker').click()
  await swatch.click()
  // Polled, as closing may be reported a moment after the click has ended.
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
  draw(field(false))
  await expect.element(swatch).toBeDisabled()
})
