/*
 * Checks how a host's options are laid over the defaults, what happens when a setting's function
 * throws, and in which language an unsupported browser is reported.
 */
import { expect, test } from 'vitest'
import { unsupportedText } from '../creation/assertBrowser'
import { mergeInterfaceOptions } from './mergeInterfaceOptions'
import { type EditorOptions, normalizeEditorConfig } from './normalizeEditorConfig'

test('given options lie over the defaults, which stay as they are', () => {
  const defaults = { dock: { show: true, size: 1 }, list: [1, 2], bar: { at: 'top' } }
  const former = structuredClone(defaults)
  // `false` turns off only the dock's `show` and keeps its `size`. A list replaces the default
  // list as a whole, and `undefined` counts as not given, so `at` stays 'top'.
  expect(mergeInterfaceOptions(defaults, { dock: false, list: [3], bar: { at: undefined, title: 'A' } })).toEqual({
    dock: { show: false, size: 1 },
    list: [3],
    bar: { at: 'top', title: 'A' },
  })
  expect(defaults).toEqual(former)

  const { ui, locale } = normalizeEditorConfig({ ui: { scale: 'large' } }, 'https://host.test/kit/')
  expect([ui.scale, ui.baseURL, ui.elements?.navigation?.position, locale]).toEqual([
    'large',
    'https://host.test/kit/ui/',
    'top',
    'en',
  ])
})

test('functions for theme and scale that fail leave the editor its own', () => {
  const said: string[] = []
  const fail = () => {
    throw new Error('broken')
  }
  const logger = (message: string) => void said.push(message)
  const { theme, ui } = normalizeEditorConfig({ theme: fail, ui: { scale: fail }, logger }, 'https://host.test/')
  // Nothing fails until the settings are called. Each then answers with its fallback, and the two
  // calls together leave two messages.
  expect([theme, ui.scale].map((setting) => (setting as () => string)())).toEqual(['light', 'modern'])
  expect(said).toHaveLength(2)
})

// 'de-AT' falls back to 'de', and 'fr' to the default locale, unless the host brings a French text
// of its own.
test.each<[EditorOptions, RegExp]>([
  [{ locale: 'de-AT' }, /Browser wird/],
  [{ locale: 'fr' }, /browser/],
  [{ locale: 'fr', i18n: { fr: { 'dialog.unsupportedBrowser.message': 'Non' } } }, /^Non$/],
])('an unsupported browser is told of in the best language there is: %j', (options, text) => {
  expect(unsupportedText(options)).toMatch(text)
})
