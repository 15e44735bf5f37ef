/*
 * Pairs each label key with its English text and then its German one.
 */
import type { TextTable } from './TextTable'

export const metaTexts = {
  'meta.currentLanguage': ['Current language', 'Current language'],
  'meta.insertedAt': ['Inserted at', 'Inserted at'],
  'meta.languages': ['Languages', 'Languages'],
} satisfies TextTable
