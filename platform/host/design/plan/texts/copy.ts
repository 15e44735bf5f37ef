import type { Language, Translated } from '../DesignPlan'

/** What stands where the person gave nothing at all, until they say more. It tells nothing that they didn't. */

interface Copy {
  /** The headline of a brief without a subject: that of its job, else the general one. */
  readonly untitled: string
  readonly untitledJobs: Readonly<Record<string, string>>
  /** Below the headline of what people come to, and of all else. */
  readonly inviting: string
  readonly showing: string
  /** The headings of further pages. */
  readonly series: readonly string[]
}

export const copy: Translated<Copy> = {
  en: {
    untitled: 'Something new',
    untitledJobs: {
      'photo-book-landscape': 'That summer',
      presentation: 'What if?',
      'card-portrait': 'For you',
      'app-store-screenshots-iphone-6-9': 'Say hello',
      'poster-portrait-a2': 'Save the date',
    },
    inviting: 'We look forward to seeing you.',
    showing: 'Take a closer look.',
    series: [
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
  },
  de: {
    untitled: 'Etwas Neues',
    untitledJobs: {
      'photo-book-landscape': 'Jener Sommer',
      presentation: 'Was wäre, wenn?',
      'card-portrait': 'Für dich',
      'app-store-screenshots-iphone-6-9': 'Sag hallo',
      'poster-portrait-a2': 'Merkt es euch vor',
    },
    inviting: 'Wir freuen uns auf euch.',
    showing: 'Schaut genauer hin.',
    series: [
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
  },
}

export const untitled = (language: Language, jobId = ''): string =>
  copy[language].untitledJobs[jobId] ?? copy[language].untitled
