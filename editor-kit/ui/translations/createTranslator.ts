import { createInstance, type i18n, type Module } from 'i18next'
import { editorTranslations } from './editorTranslations'
import { customNamespace, renewLookup } from './translate'

/** Looks texts up for one editor; `t` is its lookup. React parts get it through `I18nextProvider`. */
export type Translator = i18n

export const defaultLocale = 'en'

/** The built-in texts, as they are. */
const kitNamespace = 'trelvo'

/** Each editor has its own translator, since hosts put their own texts into it. */
export async function createTranslator(): Promise<Translator> {
  const translator = createInstance()
  await translator.use(pluralForms).init({
    resources: Object.fromEntries(
      Object.entries(editorTranslations).map(([locale, table]) => [
        locale,
        // Adding texts changes a table in place.
        { [kitNamespace]: { ...table }, [customNamespace]: { ...table } },
      ]),
    ),
    lng: defaultLocale,
    fallbackLng: defaultLocale,
    ns: [customNamespace, kitNamespace],
    defaultNS: customNamespace,
    fallbackNS: kitNamespace,
    // Keys are flat, and plain labels with dots and colons are looked up too.
    keySeparator: false,
    nsSeparator: false,
    interpolation: { escapeValue: false },
  })
  renewLookup(translator)
  return translator
}

/** One form for a count of 1, and `<key>_plural` for the others. */
const pluralForms = {
  type: 'i18nFormat',
  addLookupKeys(candidates: string[], key: string, _locale: string, _namespace: string, options: { count?: unknown }) {
    // The last candidate is tried first.
    if (options.count !== undefined && options.count !== 1) candidates.push(`${key}_plural`)
    return candidates
  },
} satisfies Module & Record<string, unknown>
