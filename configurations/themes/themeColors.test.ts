/*
 * Checks the names, order and a few values of the shell variables, for the dark theme and for what
 * falls back to light.
 */
import { expect, test } from 'vitest'
import { shellVariables } from './themeColors'

test('every theme but the dark one gives the light variables', () => {
  const dark = shellVariables('dark')
  // The colors keep the key order of `themes.json`, and the color scheme comes last.
  expect(Object.keys(dark)).toEqual(
    ['base', 'surface', 'raised', 'bubble', 'border', 'text', 'muted', 'color-scheme'].map((name) => `--shell-${name}`),
  )
  expect(dark).toMatchObject({ '--shell-base': '#24221e', '--shell-color-scheme': 'dark' })
  for (const theme of ['light', 'system', undefined])
    expect(shellVariables(theme)).toMatchObject({ '--shell-base': '#faf8f7', '--shell-color-scheme': 'light' })
})
