/*
 * Names of seven colours and of transparency, which editorTranslations merges with the other
 * tables into one record per language.
 */
import type { TextTable } from './TextTable'

export const colorTexts = {
  'color.black': ['Black', 'Black'],
  'color.blue': ['Blue', 'Blue'],
  'color.cyan': ['Cyan', 'Cyan'],
  'color.green': ['Green', 'Green'],
  'color.magenta': ['Magenta', 'Magenta'],
  'color.red': ['Red', 'Red'],
  'color.transparent': ['Transparent', 'Transparent'],
  'color.yellow': ['Yellow', 'Yellow'],
} satisfies TextTable
