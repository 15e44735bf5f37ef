/*
 * Checks that the hex field and the channel fields read typed text correctly, and that they leave
 * alone what wasn't edited, the opacity included.
 */
import type { RGBA } from 'editor-kit/module'
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { HexColorField } from './HexColorField'
import { RGBControls } from './RGBControls'

/**
 * 128 / 255 matches the code FF8000 exactly, and the alpha of 0.5 shows whether a write keeps the
 * opacity.
 */
const sheerOrange = { r: 1, g: 128 / 255, b: 0, a: 0.5 }

function Owner({ told }: { told: (color: RGBA) => void }) {
  const [color, setColor] = useState<RGBA>(sheerOrange)
  return (
    <HexColorField
      value={color}
      onWrite={(written) => {
        told(written)
        setColor(written)
      }}
      inputProps={{ 'aria-label': 'Hex' }}
    />
  )
}

// The short code doubles its digits, so abc becomes AABBCC, and as another colour it comes with
// full opacity. ff8000 is the code already shown, so the alpha of 0.5 stays. The last two can't be
// read: the old code returns and nothing is written.
test.each([
  [' #abc ', 'AABBCC', { r: 170 / 255, g: 187 / 255, b: 204 / 255, a: 1 }],
  ['ff8000', 'FF8000', sheerOrange],
  ['12345', 'FF8000', undefined],
  ['orange', 'FF8000', undefined],
])('the hex field takes "%s" and then shows %s', async (typed, shown, written) => {
  const told = vi.fn()
  await showPart(<Owner told={told} />)
  const field = page.getByRole('textbox', { name: 'Hex' })
  await field.fill(typed)
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveValue(shown)
  expect(told.mock.calls).toEqual(written ? [[written]] : [])
})

test('channels stay within their limits and leave the others alone', async () => {
  const onColorChange = vi.fn()
  await showPart(
    <RGBControls
      color={sheerOrange}
      onColorChange={onColorChange}
      getChannelLabel={(channel) => `Channel ${channel}`}
      hexInputAriaLabel={(spelled) => `Hex ${spelled}`}
    />,
  )
  await expect.element(page.getByRole('textbox', { name: 'Hex F.F.8.0.0.0.' })).toHaveValue('FF8000')
  const blue = page.getByRole('spinbutton', { name: 'Channel b 0' })
  // 300 is cut to 255, which is a share of 1.
  await blue.fill('300')
  await userEvent.keyboard('{Enter}')
  expect(onColorChange.mock.calls).toEqual([[{ ...sheerOrange, b: 1 }]])
})
