/*
 * Turns the clauses of a message that ask for another language into wishes. A clause has to speak
 * of translating or consist of little more than the language, and it ends in one of three ways: a
 * new plan from inLanguage, a refusal for a language that is not written here, or a pointer for
 * store listings. The replies name the words that inLanguage could not carry over.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import type { Language, Translated } from '../../design/plan/DesignPlan'
import { inLanguage } from '../../design/plan/texts/inLanguage'
import { clausesOf, type Reader, type Wish } from './Wish'

const spoken: readonly (readonly [language: Language, words: RegExp])[] = [
  ['en', anyOf('english|englische?[nrs]?')],
  ['de', anyOf('german|deutsche?[nrs]?')],
]
const others = anyOf(
  'french|spanish|italian|portuguese|dutch|polish|turkish|russian|ukrainian|arabic|chinese|japanese|korean|danish|swedish|norwegian|finnish|czech|greek|französisch|spanisch|italienisch|portugiesisch|niederländisch|polnisch|türkisch|russisch|ukrainisch|arabisch|chinesisch|japanisch|dänisch|schwedisch|tschechisch|griechisch',
)
const translating = anyOf('translat\\p{L}*|übersetz\\p{L}*')
/** "Back to English please", but no headline that ends so. */
const inItAlone = /^(?:\p{L}+ ){0,4}?(?:in|into|to|auf|ins) \p{L}+(?: (?:please|bitte|too|again|now|auch))?[ .!?]*$/iu
const ofWords = anyOf('headline|title|text|add|überschrift|titel')

/** "Translate this into German" */
export const translation: Reader = ({ asked, plan }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    // “Back to English please” needs no verb of translating, as it is a short phrase that ends in
    // the language. ofWords narrows only this shorter way in: “add this to English” is dropped,
    // while “translate the headline into German” passes by its verb.
    if (!translating.test(clause) && (!inItAlone.test(clause) || ofWords.test(clause))) return []
    const range = { from, to: from + clause.length }
    const language = spoken.find(([, words]) => words.test(clause))?.[0]
    const other = others.exec(clause)?.[0]
    if (!language) return other ? [{ ...range, done: notSpoken(other), failed: notSpoken(other) }] : []
    if (plan.setup === 'store-listing') return [{ ...range, done: listing, failed: listing }]
    // This first run on the plan as it stands serves the reply alone, which quotes at most three
    // of the words left. The new plan is worked out separately, from whatever plan the wish is
    // given later.
    const { left } = inLanguage(plan, language)
    const rest = left.slice(0, 3).map((said) => `“${said}”`)
    return [
      {
        ...range,
        // A plan already in the language comes back as the same object, which fits the words under
        // failed.
        plan: (before) => (before.texts.language === language ? before : inLanguage(before, language).plan),
        done: {
          en: `What I wrote is in ${language === 'de' ? 'German' : 'English'} now, with dates and times.${
            rest.length > 0
              ? ` Your own words I can’t translate, so they stay: ${rest.join(', ')}. Tell me what they are to be.`
              : ''
          }`,
          de: `Was von mir ist, steht jetzt auf ${language === 'de' ? 'Deutsch' : 'Englisch'} da, auch Datum und Uhrzeit.${
            rest.length > 0
              ? ` Deine eigenen Worte kann ich nicht übersetzen, also bleiben sie: ${german(rest)}. Sag mir, wie sie heißen sollen.`
              : ''
          }`,
        },
        failed: { en: 'It is in that language already.', de: 'Es steht schon in dieser Sprache da.' },
      },
    ]
  })

/**
 * The order matters: “Tea” becomes „Tea” and then „Tea“. The other way round, the new closing
 * marks would be turned into opening ones as well.
 */
const german = (quoted: readonly string[]) => quoted.join(', ').replaceAll('“', '„').replaceAll('”', '“')

const notSpoken = (language: string): Translated<string> => ({
  en: `I can’t translate into ${language.charAt(0).toUpperCase()}${language.slice(1)}: I only write English and German. Give me the words, as in: the headline is “…”.`,
  de: `Ins ${language.charAt(0).toUpperCase()}${language.slice(1)}e kann ich nicht übersetzen: Ich schreibe nur Deutsch und Englisch. Gib mir die Worte, etwa so: Die Überschrift lautet „…“.`,
})

const listing: Translated<string> = {
  en: 'The screenshots are in English and German already: choose the language beside them.',
  de: 'Die Screenshots gibt es schon auf Deutsch und Englisch: Wähl die Sprache daneben aus.',
}
