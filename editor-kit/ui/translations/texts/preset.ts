/*
 * Names document presets in English and German, one pair of texts for each key.
 */
import type { TextTable } from './TextTable'

export const presetTexts = {
  'preset.document.business-card': ['Business card', 'Business card'],
  'preset.document.din-a4': ['Din a4', 'Din a4'],
  'preset.document.social-story': ['Social story', 'Social story'],
} satisfies TextTable
