import type { Language, Translated } from '../DesignPlan'

/** What stands where the person gave nothing at all, until they say more. It tells nothing that they didn't. */

/** The headline of a job, and of all others. */
const headlines: Translated<Readonly<Record<string, string>>> = {
  en: {
    'photo-book-landscape': 'That summer',
    presentation: 'What if?',
    'card-portrait': 'For you',
    'app-store-screenshots-iphone-6-9': 'Say hello',
    'poster-portrait-a2': 'Save the date',
  },
  de: {
    'photo-book-landscape': 'Jener Sommer',
    presentation: 'Was wäre, wenn?',
    'card-portrait': 'Für dich',
    'app-store-screenshots-iphone-6-9': 'Sag hallo',
    'poster-portrait-a2': 'Merkt es euch vor',
  },
}

export const untitled = (language: Language, jobId = ''): string =>
  headlines[language][jobId] ?? (language === 'de' ? 'Etwas Neues' : 'Something new')

/** The headings of the pages behind the cover. */
export const furtherPages: Translated<readonly string[]> = {
  en: [
    'The idea',
    'How it works',
    'Look closer',
    'Who it’s for',
    'Why now',
    'Step by step',
    'One more thing',
    'The next step',
    'Pass it on',
  ],
  de: [
    'Die Idee',
    'So geht es',
    'Genauer hinsehen',
    'Für wen',
    'Warum jetzt',
    'Schritt für Schritt',
    'Noch etwas',
    'Der nächste Schritt',
    'Sagt es weiter',
  ],
}
