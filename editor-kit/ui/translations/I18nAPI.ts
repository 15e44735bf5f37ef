import { matchesPattern } from 'editor-kit/api'
import { runInAction } from 'mobx'
import { defaultLocale, type Translator } from './createTranslator'
import type { TranslationTable } from './editorTranslations'
import { describeError, type ErrorTexts } from './engineErrors'
import { customNamespace, type Translate, translateWith } from './translate'

/** The languages and texts of one editor, as its host and its parts use them. */
export class I18nAPI {
  readonly #store: { locale: string }
  readonly #translator: Translator

  constructor(store: { locale: string }, translator: Translator) {
    this.#store = store
    this.#translator = translator
  }

  /** The text of a key, or of the first known one of several; without any, `defaultValue` or the key itself. */
  get translate(): Translate {
    return translateWith(this.#translator)
  }

  getLocale(): string {
    return this.#store.locale || defaultLocale
  }

  /** The editor's facade lets the translator follow. */
  setLocale(locale: string): void {
    runInAction(() => {
      this.#store.locale = locale
    })
  }

  /** The languages that have texts; in the matcher, "*" stands for any run of characters. */
  listLocales({ matcher = '*' }: { readonly matcher?: string } = {}): string[] {
    return Object.keys(this.#translator.store.data).filter((locale) => matchesPattern(locale, matcher))
  }

  /** Puts texts over those that stand, by locale; an empty locale means the current one. */
  setTranslations(translations?: Readonly<Record<string, TranslationTable>>): void {
    for (const [locale, table] of Object.entries(translations ?? {})) {
      this.#translator.addResourceBundle(locale || this.getLocale(), customNamespace, table, true, true)
    }
  }

  /** The texts in use by locale, the built-in ones included. */
  getTranslations(locales: readonly string[] = this.listLocales()): Record<string, Record<string, string>> {
    return Object.fromEntries(
      locales.map((locale) => [locale, { ...this.#translator.getResourceBundle(locale, customNamespace) }]),
    )
  }

  localizedEngineErrorMessage(error: unknown): ErrorTexts | undefined {
    return describeError(error, this.translate)
  }
}
