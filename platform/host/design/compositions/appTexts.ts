import type { Translated } from '../plan/DesignPlan'

/** What the screenshots of an app say and show until the person tells more about it. */
interface AppTexts {
  /** Below the app's name. */
  readonly line: string
  readonly promises: readonly (readonly [title: string, text: string])[]
  readonly screens: readonly AppScreen[]
}

export interface AppScreen {
  readonly greeting: string
  readonly subheading: string
  readonly cardTitle: string
  readonly cardDetail: string
  readonly footer: string
}

export const appTexts: Translated<AppTexts> = {
  en: {
    line: 'Made for every day.',
    promises: [
      ['One thing at a time', 'The next step, and nothing else.'],
      ['See how far you are', 'Progress that you can feel.'],
      ['It fits your day', 'A minute is enough.'],
      ['Clear at a glance', 'What matters comes first.'],
      ['Begin again, anytime', 'A missed day is only a day.'],
    ],
    screens: [
      {
        greeting: 'Good morning',
        subheading: 'Three small things for today',
        cardTitle: 'Today',
        cardDetail: 'Two of three done',
        footer: 'Next at 9 o’clock',
      },
      {
        greeting: 'This week',
        subheading: 'Calm, and on time',
        cardTitle: 'Up next',
        cardDetail: 'Thursday, 20 minutes',
        footer: 'Friday is free',
      },
      {
        greeting: 'Your month',
        subheading: 'A little more than last time',
        cardTitle: 'Since the first',
        cardDetail: '18 of 24 days',
        footer: 'Your best week: the second',
      },
    ],
  },
  de: {
    line: 'Für jeden Tag gemacht.',
    promises: [
      ['Eins nach dem anderen', 'Der nächste Schritt, sonst nichts.'],
      ['Sieh, wie weit du bist', 'Fortschritt, den man spürt.'],
      ['Passt in deinen Tag', 'Eine Minute genügt.'],
      ['Klar auf einen Blick', 'Was zählt, kommt zuerst.'],
      ['Jederzeit neu beginnen', 'Ein Tag Pause ist nur ein Tag.'],
    ],
    screens: [
      {
        greeting: 'Guten Morgen',
        subheading: 'Drei kleine Dinge für heute',
        cardTitle: 'Heute',
        cardDetail: 'Zwei von drei erledigt',
        footer: 'Weiter um 9 Uhr',
      },
      {
        greeting: 'Diese Woche',
        subheading: 'In Ruhe und pünktlich',
        cardTitle: 'Als Nächstes',
        cardDetail: 'Donnerstag, 20 Minuten',
        footer: 'Freitag ist frei',
      },
      {
        greeting: 'Dein Monat',
        subheading: 'Etwas mehr als zuletzt',
        cardTitle: 'Seit dem Ersten',
        cardDetail: '18 von 24 Tagen',
        footer: 'Deine beste Woche: die zweite',
      },
    ],
  },
}
