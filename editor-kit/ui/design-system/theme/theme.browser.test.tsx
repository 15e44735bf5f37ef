/*
 * Checks the theme in a real browser, through the values that it computes for drawn parts. The
 * tests mount with showPart and pass its target along where the theme of a certain editor is
 * meant. What a hook shows is polled, since it changes only after an observer has run and React
 * has drawn again.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { generateThemeColorStyles, parseCssColorToRGBA, readThemeVariable, useThemePixelToken } from '.'

function Base() {
  return <output>{useThemePixelToken('--ozm-scale-base', 0)}</output>
}

test('two editors on one page each follow their own theme and scale', async () => {
  const [light, dark] = await Promise.all([
    showPart(<Base />, { theme: 'light', scale: 'normal' }),
    showPart(<Base />, { theme: 'dark', scale: 'large' }),
  ])
  const bases = () => [light, dark].map(({ target }) => target.querySelector('output')?.textContent)
  await expect.poll(bases).toEqual(['4', '5'])
  // Without the target both reads would take the first themed element of the page, and the two
  // grounds would be the same.
  const ground = ({ target }: typeof light) => parseCssColorToRGBA('ozm-elevation-1', undefined, target)
  expect(ground(light).r).toBeGreaterThan(0.9)
  expect(ground(dark).r).toBeLessThan(0.2)
})

test('a length in other units is measured; a share of nothing falls back with one warning', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { target, root, draw } = await showPart(null)
  const host = root.host as HTMLElement
  // With a root font of 16 pixels this is 4.
  host.style.setProperty('--ozm-scale-base', '0.25rem')
  draw(<Base />)
  const shown = () => target.querySelector('output')?.textContent
  await expect.poll(shown).toBe('4')
  host.style.setProperty('--ozm-scale-base', '50%')
  // A percentage isn't measured, so the fallback that Base gives, 0, is shown.
  await expect.poll(shown).toBe('0')
  expect(warn).toHaveBeenCalledTimes(1)
  expect(readThemeVariable('--ozm-none')).toBe('red')
  // The same missing variable reads as 'red' above, but the colour parser asks with an empty
  // fallback and so throws.
  expect(() => parseCssColorToRGBA('ozm-none')).toThrow('ozm-none could not be parsed')
})

test('a custom colour takes the place of the theme’s, with readable letters, until it is cleared', async () => {
  const { target } = await showPart(null, { theme: 'dark' })
  const letters = () => parseCssColorToRGBA('ozm-foreground-default', undefined, target)
  const own = letters()
  generateThemeColorStyles('background', '#ffffff')
  // White counts as light, so the letters are black at the 0.9 of their entry.
  expect(letters()).toEqual({ r: 0, g: 0, b: 0, a: 0.9 })
  generateThemeColorStyles('active', '#000')
  expect(parseCssColorToRGBA('ozm-notice-info', undefined, target)).toEqual({ r: 0, g: 0, b: 0, a: 1 })
  // This doesn't parse as a colour, so it clears the background just as a call without text clears
  // `active`.
  generateThemeColorStyles('background', 'red; } * { display: none }')
  generateThemeColorStyles('active')
  expect(letters()).toEqual(own)
  expect(document.head.querySelectorAll('[id^=colorConfigurator]')).toHaveLength(0)
})
