/*
 * Holds six pairs of title and text in English and the same six in German, in the same order, as
 * plain data without logic.
 */
import type { Translated } from '../plan/DesignPlan'

/**
 * The list type below asks for at least one such pair, so a language with an empty list doesn't
 * compile.
 */
type Promised = readonly [title: string, text: string]

/** What the screenshots of an app promise until the person tells more about it. */
export const appPromises: Translated<readonly [Promised, ...Promised[]]> = {
  en: [
    ['Say hello', 'Made for every day.'],
    ['One thing at a time', 'The next step, and nothing else.'],
    ['See how far you are', 'Progress that you can feel.'],
    ['It fits your day', 'A minute is enough.'],
    ['Clear at a glance', 'What matters comes first.'],
    ['Begin again, anytime', 'A missed day is only a day.'],
  ],
  de: [
    ['Sag hallo', 'Für jeden Tag gemacht.'],
    ['Eins nach dem anderen', 'Der nächste Schritt, sonst nichts.'],
    ['Sieh, wie weit du bist', 'Fortschritt, den man spürt.'],
    ['Passt in deinen Tag', 'Eine Minute genügt.'],
    ['Klar auf einen Blick', 'Was zählt, kommt zuerst.'],
    ['Jederzeit neu beginnen', 'Ein Tag Pause ist nur ein Tag.'],
  ],
}
