/*
 * Two texts about the document: its title and its page settings.
 */
import type { TextTable } from './TextTable'

export const documentTexts = {
  'document.pageSettings': ['Page settings', 'Page settings'],
  'document.title': ['Document', 'Document'],
} satisfies TextTable
