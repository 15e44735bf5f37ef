import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import type { Translator } from './createTranslator'
import type { TranslationKey } from './editorTranslations'

export interface TranslateOptions {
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
type Key<K extends string> = Record<never, never> extends Record<K, 1> ? K : K extends TranslationKey ? K : never

/** Gives the text of a key, or of the first known one of several. A plain label comes back as itself. */
export type Translate = <const K extends string>(
  key: (K & Key<K>) | readonly (K & Key<K>)[],
  options?: TranslateOptions,
) => string

export function translateWith(translator: Translator): Translate {
  return (key: string | readonly string[], options?: TranslateOptions) => translator.t(key as string, options)
}

/** The lookup for React parts, which render again when the language or the texts change. */
export function useTranslate(): Translate {
  const { t, i18n } = useTranslation()
  // `t` is a new one after each change, so that what depends on it is made again.
  return useMemo(() => translateWith(i18n), [t, i18n])
}
