import { expect, test } from 'vitest'
import { unsupportedText } from '../creation/assertBrowser'
import { mergeInterfaceOptions } from './mergeInterfaceOptions'
import { type EditorOptions, normalizeEditorConfig } from './normalizeEditorConfig'

test('given options lie over the defaults, which stay as they are', () => {
  const defaults = { dock: { show: true, size: 1 }, list: [1, 2], bar: { at: 'top' } }
  const former = structuredClone(defaults)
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

test.each<[EditorOptions, RegExp]>([
  [{ locale: 'de-AT' }, /Browser wird/],
  [{ locale: 'fr' }, /browser/],
  [{ locale: 'fr', i18n: { fr: { 'dialog.unsupportedBrowser.message': 'Non' } } }, /^Non$/],
])('an unsupported browser is told of in the best language there is: %j', (options, text) => {
  expect(unsupportedText(options)).toMatch(text)
})
