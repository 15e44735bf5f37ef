/*
 * Ends the creation of an editor early where there is no DOM or the browser isn't supported.
 */
import { supportsBrowser } from 'editor-kit/engine'
import { defaultLocale, editorTranslations } from 'editor-kit/ui/translations'
import type { EditorOptions } from '../configuration/normalizeEditorConfig'

/** Throws where no editor can run, after telling the person or the host. */
export function assertBrowser(options: EditorOptions): void {
  // Asked through `globalThis`, since a bare `document` would itself throw a ReferenceError on a
  // server.
  if (!globalThis.document?.createElement) {
    throw new Error(
      'You are trying to initialize TrelvoEditorSDK in an environment without a DOM. Most likely this happens during server side rendering. In that case you have to look into the documentation of you library how to exclude the initialization of TrelvoEditorSDK on the server.',
    )
  }
  if (supportsBrowser()) return
  // A host's callback takes the place of the alert. The error below is thrown in both cases.
  const tell = options.callbacks?.onUnsupportedBrowser
  if (tell) tell()
  else alert(unsupportedText(options))
  throw new Error('Current browser type and/or version is not supported')
}

/** Found without a translator, which may not run here either. */
export function unsupportedText({ locale = defaultLocale, i18n }: EditorOptions): string {
  // 'de-AT' is looked up as 'de-AT', then 'de', then the default locale, and for each name the
  // host's table goes before the editor's own. Tables without the key, or with an empty text for
  // it, are passed over.
  const key = 'dialog.unsupportedBrowser.message'
  const tables = [locale, locale.replace(/-.*/, ''), defaultLocale].flatMap((name) => [
    i18n?.[name],
    (editorTranslations as Readonly<Record<string, Readonly<Record<string, string>> | undefined>>)[name],
  ])
  return tables.map((table) => table?.[key]).find(Boolean) ?? ''
}
