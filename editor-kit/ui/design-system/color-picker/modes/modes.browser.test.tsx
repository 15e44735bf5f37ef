/*
 * Checks the eye dropper button and the choice of a colour space in a browser. The eye dropper is
 * replaced by a stub, whose `open` decides how each picking ends.
 */
import { showPart } from 'editor-kit/ui/testing'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { getDeepActiveElement } from '../../keyboard'
import { ColorSpaceSelect } from './ColorSpaceSelect'
import { EyeDropperButton } from './EyeDropperButton'

afterEach(() => vi.unstubAllGlobals())

test('the eye dropper hands on what was picked, nothing after a cancel, and takes the focus back', async () => {
  const open = vi.fn()
  vi.stubGlobal(
    'EyeDropper',
    class {
      open = open
    },
  )
  const onPick = vi.fn()
  const { draw } = await showPart(<EyeDropperButton tooltip="Pick" onPick={onPick} />)
  const button = page.getByRole('button', { name: 'Pick' })

  // Answers are used up in order: the first press is cancelled, the second picks.
  open.mockRejectedValueOnce(new DOMException('', 'AbortError')).mockResolvedValueOnce({ sRGBHex: '#12a45b' })
  await button.click()
  // The focus comes back last, so once it is there a wrong call of `onPick` would have happened.
  await expect.poll(getDeepActiveElement).toBe(button.element())
  expect(onPick).not.toHaveBeenCalled()
  await button.click()
  await expect.poll(() => onPick.mock.calls).toEqual([['#12a45b']])

  // A promise that never settles keeps the picking open while the button is taken away.
  open.mockReturnValueOnce(new Promise(() => {}))
  await button.click()
  draw(null)
  expect(open.mock.lastCall?.[0].signal.aborted).toBe(true)
})

test('the choice of a colour space says what is chosen and what for', async () => {
  const onChange = vi.fn()
  const options = [
    { value: 'sRGB', label: 'RGB' },
    { value: 'CMYK', label: 'CMYK' },
  ] as const
  await showPart(<ColorSpaceSelect value="CMYK" onChange={onChange} label="Mode" options={options} />)
  await page.getByRole('button', { name: 'CMYK – Mode' }).click()
  await page.getByRole('option', { name: 'RGB' }).click()
  expect(onChange.mock.calls[0]?.[0]).toBe('sRGB')
})
