import type { Language, Translated } from '../DesignPlan'
import { countedIn } from './promisedIn'

/** What stands where the person gave nothing at all, until they say more. It tells nothing that they didn't. */

/** The headlines of jobs, and of all others. */
const headlines: Readonly<Record<string, Translated<string>>> = {
  'photo-book-landscape': { en: 'That summer', de: 'Jener Sommer' },
  presentation: { en: 'What if?', de: 'Was wäre, wenn?' },
  'card-portrait': { en: 'For you', de: 'Für dich' },
  'folded-card-portrait': { en: 'For you', de: 'Für dich' },
  'app-store-screenshots-iphone-6-9': { en: 'Say hello', de: 'Sag hallo' },
  'poster-portrait-a2': { en: 'Save the date', de: 'Merkt es euch vor' },
}
const usual: Translated<string> = { en: 'Something new', de: 'Etwas Neues' }

export const untitled = (language: Language, jobId = ''): string => (headlines[jobId] ?? usual)[language]

/** The headings of the pages behind the cover. */
const ideas = {
  en: 'The idea, How it works, Look closer, Who it’s for, Why now, Step by step, One more thing, The next step, Pass it on',
  de: 'Die Idee, So geht es, Genauer hinsehen, Für wen, Warum jetzt, Schritt für Schritt, Noch etwas, Der nächste Schritt, Sagt es weiter',
}
export function furtherPages(language: Language, headline: string): readonly string[] {
  const { count = 0, one } = countedIn(headline) ?? {}
  return count > 0 ? Array.from({ length: count }, (_, place) => `${one} ${place + 1}`) : ideas[language].split(', ')
}
