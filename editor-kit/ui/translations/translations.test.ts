/*
 * Tests text lookup and the API around it on a real translator, without an interface. Every test
 * gets a new translator, a plain object as the locale store and an I18nAPI that joins the two, so
 * texts set by one test do not reach the next. The cases go from plain lookups through a host's
 * own texts to the wording of errors.
 */
import { EngineError } from 'editor-kit/api'
import { beforeEach, describe, expect, it } from 'vitest'
import { createTranslator, type Translator } from './createTranslator'
import { I18nAPI } from './I18nAPI'

let translator: Translator
let store: { locale: string }
let i18n: I18nAPI

beforeEach(async () => {
  translator = await createTranslator()
  // Lookups without `lng` are expected in English because of this start value.
  store = { locale: 'en' }
  i18n = new I18nAPI(store, translator)
})

describe('a lookup', () => {
  // A region falls back to its language, so de-AT reads German, and a language without texts falls
  // back to English.
  it.each([
    ['de', 'Abbrechen'],
    ['de-AT', 'Abbrechen'],
    ['fr', 'Cancel'],
  ])('in %s gives the nearest language', (lng, text) => {
    expect(i18n.translate('common.cancel', { lng })).toBe(text)
  })

  it('nests texts, fills placeholders and knows one and several', () => {
    expect(i18n.translate('component.fileOperation.save')).toBe('Save')
    expect(i18n.translate('action.block.delete', { count: 1 })).toBe('Delete')
    expect(i18n.translate('action.block.delete', { count: 3 })).toBe('Delete (3)')
    // The value is full of things that could be taken for instructions: markup, the `$&` of a
    // string replacement, a nested text and a placeholder. All of it must come out as it went in.
    expect(i18n.translate('input.stepper.change', { property: '<b>$& $t(common.cancel) {{x}}</b>' })).toBe(
      'Change <b>$& $t(common.cancel) {{x}}</b>',
    )
  })

  it('leaves the names in a page title to the engine', () => {
    // Each placeholder is filled with another placeholder, which must survive the lookup so that
    // it can be filled later.
    const names = { number: '{{ozm.page_index}}', separator: '{{ozm.separator}}', name: '{{ozm.name}}' }
    expect(i18n.translate('input.page.titleTemplate', { ...names, lng: 'de' })).toBe('Seite {{ozm.page_index}}')
  })

  // Some of these come close to being keys: 'common' only begins some, and 'constructor' is a
  // property that every plain object inherits.
  it.each(['common', 'constructor', 'Ratio 16:9', 'v1.5 (final).', 'Hello {{name}}', ''])(
    'gives the plain label "%s" back',
    (label) => {
      expect(i18n.translate(label)).toBe(label)
    },
  )

  it('takes the first known key, and else the default', () => {
    // `String()` widens the type to string. With the literal 'none' the key would be known in full
    // while typing, and refused as one that no table has.
    const id = String('none')
    expect(i18n.translate([`panel.${id}`, 'common.cancel'])).toBe('Cancel')
    expect(i18n.translate(`panel.${id}`, { defaultValue: 'Other' })).toBe('Other')
  })

  it('refuses a misspelt key while typing', () => {
    // @ts-expect-error
    i18n.translate('common.cancle')
  })
})

it("puts a host's texts over the built-in ones of its locale", () => {
  i18n.setTranslations({ de: { 'common.cancel': 'Zurück' }, fr: { 'common.cancel': 'Annuler' } })
  expect(i18n.translate('common.cancel', { lng: 'de' })).toBe('Zurück')
  // Only German and French were given, so the current English keeps its built-in text.
  expect(i18n.translate('common.cancel')).toBe('Cancel')
  // The host's text replaces a single key and leaves its neighbours, and a locale without texts
  // gives an empty object.
  expect(i18n.getTranslations(['de', 'it'])).toEqual({
    de: expect.objectContaining({ 'common.cancel': 'Zurück', 'common.close': 'Schließen' }),
    it: {},
  })
  expect(i18n.listLocales()).toEqual(['en', 'de', 'fr'])
  expect(i18n.listLocales({ matcher: 'd*' })).toEqual(['de'])

  i18n.setLocale('de')
  expect(store.locale).toBe('de')
  i18n.setTranslations({ '': { 'common.cancel': 'Weg' } })
  expect(i18n.translate('common.cancel', { lng: 'de' })).toBe('Weg')
})

it('keeps the texts of one editor from the next', async () => {
  // The second translator is made after the change, so this fails if the host's text was written
  // into tables that both share.
  i18n.setTranslations({ en: { 'common.cancel': 'Leave' } })
  expect((await createTranslator()).t('common.cancel')).toBe('Cancel')
})

describe('an error', () => {
  const bound = new EngineError({
    code: 'BLOCK.PROPERTY_BOUND',
    category: '',
    message: 'Bound to {{name}}.',
    hint: 'Remove the binding.',
    args: { name: 'angle' },
    docs: '',
    silent: false,
  })

  it('is told in its own words until a table has some', () => {
    // Without a text in the tables, the message keeps its placeholder unfilled and the hint serves
    // as description.
    expect(i18n.localizedEngineErrorMessage(bound)).toEqual({
      message: 'Bound to {{name}}.',
      description: 'Remove the binding.',
    })
    // The code BLOCK.PROPERTY_BOUND is looked up as 'error.blockPropertyBound', and `args` fills
    // {{name}} with "angle".
    i18n.setTranslations({ en: { 'error.blockPropertyBound': 'It follows {{name}}' } })
    expect(i18n.localizedEngineErrorMessage(bound)?.message).toBe('It follows angle')
  })

  // Other errors give their message as the description alone. With nothing to say there is no
  // result, and a thrown string is taken as it is.
  it.each([
    [new Error('Out of space'), { description: 'Out of space' }],
    [new Error(''), undefined],
    [undefined, undefined],
    ['late', { description: 'late' }],
  ])('of another kind: %s', (error, texts) => {
    expect(i18n.localizedEngineErrorMessage(error)).toEqual(texts)
  })
})
