import type { Translator } from 'editor-kit/ui/translations'

const nameKey = 'meta.currentLanguage'

/** `cimode` shows the keys of the texts, for translators. */
export const offeredLanguages = ({ options: { supportedLngs } }: Translator): readonly string[] =>
  (supportedLngs || ['en', 'de']).filter((language) => language !== 'cimode')

/** As the language calls itself, where its texts say that. */
export function languageName(i18n: Translator, language: string): string {
  const hasName = ['custom', 'trelvo'].some((namespace) => i18n.getResource(language, namespace, nameKey))
  return hasName ? i18n.t(nameKey, { lng: language }) : `${i18n.t(nameKey)} (${language})`
}
