import { useCallback, useContext, useSyncExternalStore } from 'react'
import { I18nContext } from 'react-i18next'
import type { Translator } from './createTranslator'
import type { TranslationKey } from './editorTranslations'

interface TranslateOptions {
  /** The answer when no table has the key. */
  readonly defaultValue?: string
  /** Another language than the current one. */
  readonly lng?: string
  /** Chooses between the forms for one and for several. */
  readonly count?: number
  /** What fills the placeholders. */
  readonly [placeholder: string]: unknown
}

/** A key that is written out must stand in the tables; one that is put together at run time may also come from a host. */
type Key<K extends string> = K extends TranslationKey ? K : Record<never, never> extends Record<K, 1> ? K : never

/** Gives the text of a key, or of the first known one of several. A plain label comes back as itself. */
export type Translate = <const K extends string>(
  key: (K & Key<K>) | readonly (K & Key<K>)[],
  options?: TranslateOptions,
) => string

/** The built-in texts with the host's own over them. */
export const customNamespace = 'custom'

const lookups = new WeakMap<Translator, Translate>()

/** The same lookup until the language or the texts change, so that what is made with it can be kept as long. */
export function translateWith(translator: Translator): Translate {
  const present = lookups.get(translator)
  if (present) return present
  const lookup = (key: string | readonly string[], options?: TranslateOptions) => {
    // An editor begins with hundreds of texts in which nothing is filled in, and the full lookup takes long for each.
    const text =
      typeof key === 'string' && !options && translator.getResource(translator.language, customNamespace, key)
    return typeof text === 'string' && !/[{$]/.test(text) ? text : translator.t(key as string, options)
  }
  lookups.set(translator, lookup)
  return lookup
}

/** Must hear of a change before any part of the interface does. */
export function renewLookup(translator: Translator): void {
  const renew = () => lookups.delete(translator)
  translator.on('languageChanged', renew)
  translator.store.on('added', renew)
}

/** The lookup for React parts, which render again when the language or the texts change. */
export function useTranslate(): Translate {
  const translator = useContext(I18nContext)?.i18n
  if (!translator) throw new Error('No translator found in context')
  const subscribe = useCallback(
    (onChange: () => void) => {
      translator.on('languageChanged', onChange)
      translator.store.on('added', onChange)
      return () => {
        translator.off('languageChanged', onChange)
        translator.store.off('added', onChange)
      }
    },
    [translator],
  )
  return useSyncExternalStore(subscribe, () => translateWith(translator))
}
