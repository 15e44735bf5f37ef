/** Every text that the editor shows, in English and German, and the lookup that hosts can put their own texts into. */
export { createTranslator, defaultLocale, type Translator } from './createTranslator'
export { editorTranslations, type TranslationKey, type TranslationTable } from './editorTranslations'
export { engineErrorKey, localizeEngineError } from './engineErrors'
export { I18nAPI } from './I18nAPI'
export { type Translate, translateWith, useTranslate } from './translate'
