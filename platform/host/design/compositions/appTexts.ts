import type { Translated } from '../plan/DesignPlan'

type Promised = readonly [title: string, text: string]

/** What the screenshots of an app say and show until the person tells more about it. */
interface AppTexts {
  readonly promises: readonly [Promised, ...Promised[]]
  /** What the app greets with, and how far one has come in it. */
  readonly screens: readonly (readonly [greeting: string, progress: string])[]
}

export const appTexts: Translated<AppTexts> = {
  en: {
    promises: [
      ['Say hello', 'Made for every day.'],
      ['One thing at a time', 'The next step, and nothing else.'],
      ['See how far you are', 'Progress that you can feel.'],
      ['It fits your day', 'A minute is enough.'],
      ['Clear at a glance', 'What matters comes first.'],
      ['Begin again, anytime', 'A missed day is only a day.'],
    ],
    screens: [
      ['Good morning', 'Two of three done'],
      ['This week', 'Next on Thursday'],
      ['Your month', '18 of 24 days'],
    ],
  },
  de: {
    promises: [
      ['Sag hallo', 'Für jeden Tag gemacht.'],
      ['Eins nach dem anderen', 'Der nächste Schritt, sonst nichts.'],
      ['Sieh, wie weit du bist', 'Fortschritt, den man spürt.'],
      ['Passt in deinen Tag', 'Eine Minute genügt.'],
      ['Klar auf einen Blick', 'Was zählt, kommt zuerst.'],
      ['Jederzeit neu beginnen', 'Ein Tag Pause ist nur ein Tag.'],
    ],
    screens: [
      ['Guten Morgen', 'Zwei von drei erledigt'],
      ['Diese Woche', 'Weiter am Donnerstag'],
      ['Dein Monat', '18 von 24 Tagen'],
    ],
  },
}
