import type { Language, Translated } from '../DesignPlan'

/** What stands where the person gave nothing at all, until they say more. It tells nothing that they didn't. */

interface Copy {
  /** The headline of a brief without a subject: that of its job, else the general one. */
  readonly untitled: string
  readonly untitledJobs: Readonly<Record<string, string>>
  /** Below the headline of what people come to, and of all else. */
  readonly inviting: string
  readonly showing: string
  /** The headings of further pages: of a talk, and of any other series. */
  readonly talk: readonly string[]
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
    talk: [
      'The problem',
      'The idea',
      'How it works',
      'Who it’s for',
      'Why now',
      'The plan',
      'What it takes',
      'The risks',
      'The next step',
    ],
    series: ['Here it is', 'Look closer', 'Step by step', 'And then?', 'One more thing', 'Pass it on'],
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
    talk: [
      'Das Problem',
      'Die Idee',
      'So geht es',
      'Für wen',
      'Warum jetzt',
      'Der Plan',
      'Was es braucht',
      'Die Risiken',
      'Der nächste Schritt',
    ],
    series: ['Da ist es', 'Genauer hinsehen', 'Schritt für Schritt', 'Und dann?', 'Noch etwas', 'Sagt es weiter'],
  },
}

export const untitled = (language: Language, jobId = ''): string =>
  copy[language].untitledJobs[jobId] ?? copy[language].untitled
