/*
 * Merges the text tables into one flat record for each language, and derives the type of all known
 * keys from the same tables.
 */
import * as tables from './texts'
import type { TextTable } from './texts/TextTable'

type Tables = typeof tables
/** Every key that the built-in tables hold. */
export type TranslationKey = { [Name in keyof Tables]: keyof Tables[Name] }[keyof Tables] & string

export type TranslationTable = Readonly<Record<string, string>>

/**
 * Should two tables hold the same key, the later entry wins in both languages, since fromEntries
 * overwrites.
 */
const entries = Object.values<TextTable>(tables).flatMap((table) => Object.entries(table))

export const editorTranslationsEn = Object.fromEntries(entries.map(([key, [english]]) => [key, english])) as Readonly<
  Record<TranslationKey, string>
>
export const editorTranslationsDe = Object.fromEntries(entries.map(([key, [, german]]) => [key, german])) as Readonly<
  Record<TranslationKey, string>
>

/** The built-in texts by locale. */
export const editorTranslations = { en: editorTranslationsEn, de: editorTranslationsDe } as const
