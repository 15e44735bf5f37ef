import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { TranslationTable } from 'editor-kit/ui/translations'

/** Adds the texts whose keys have none yet, so that a host's own always win, even empty ones. */
export function mergeTranslations(
  { i18n }: Pick<EditorObject, 'i18n'>,
  tables: Readonly<Record<string, TranslationTable | undefined>>,
): void {
  const present = i18n.getTranslations(Object.keys(tables))
  const missing = Object.entries(tables).flatMap(([locale, table = {}]) => {
    const isMissing = ([key, text]: [string, string | undefined]) =>
      text !== undefined && !Object.hasOwn(present[locale] ?? {}, key)
    const texts = Object.entries(table).filter(isMissing)
    return texts.length > 0 ? [[locale, Object.fromEntries(texts)] as const] : []
  })
  if (missing.length > 0) i18n.setTranslations(Object.fromEntries(missing))
}

/** For places that take a finished text and no key. */
export const translateWithFallback = ({ i18n }: Pick<EditorObject, 'i18n'>, key: string, fallback: string): string =>
  i18n.translate(key, { defaultValue: fallback })
