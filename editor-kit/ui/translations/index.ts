/** Every text that the editor shows, in English and German, and the lookup that hosts can put their own texts into. */
export { createTranslator, defaultLocale, type Translator } from './createTranslator'
export {
  editorTranslations,
  editorTranslationsDe,
  editorTranslationsEn,
  type TranslationKey,
  type TranslationTable,
} from './editorTranslations'
export { engineErrorKey, localizeEngineError, translateIfPresent } from './engineErrors'
export { I18nAPI } from './I18nAPI'
export { type Translate, translateWith, useTranslate } from './translate'
