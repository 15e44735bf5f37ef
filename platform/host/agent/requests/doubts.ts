import type { Translated } from '../../design/plan/DesignPlan'
import type { NewLine } from '../../design/plan/texts/arranged'
import type { Edit } from './Edit'
import { type Found, saidOf, without } from './Found'

/** The questions that the agent asks instead of guessing. */

const both = (text: string): Translated<string> => ({ en: text, de: text })
const quoted = (text: string): Translated<string> => ({ en: `“${text}”`, de: `„${text}“` })

/** "Should “Dogs welcome” be on it?" */
export const askWhetherOn = (added: NewLine): Edit => ({
  asks: {
    question: {
      en: `Should ${quoted(added.text).en} be on it?`,
      de: `Soll ${quoted(added.text).de} darauf stehen?`,
    },
    answers: [{ said: { en: 'Yes', de: 'Ja' }, added }, { said: { en: 'No', de: 'Nein' } }],
  },
})

/** "Instead of “Children free”?" */
export const askWhetherInstead = (old: string, added: NewLine): Edit => ({
  asks: {
    question: { en: `Instead of ${quoted(old).en}?`, de: `Statt ${quoted(old).de}?` },
    answers: [
      { said: { en: 'Yes', de: 'Ja' }, texts: [[old, added.text]] },
      { said: { en: 'No, besides', de: 'Nein, zusätzlich' }, added },
    ],
  },
})

/** Where several texts may be meant, each as it would be. */
export function askWhichChanges(changes: readonly (readonly [was: string, is: string])[]): Edit {
  const [[was, is] = ['', ''], ...others] = changes
  return others.length === 0
    ? {
        asks: {
          question: {
            en: `Should ${quoted(was).en} become ${quoted(is).en}?`,
            de: `Soll aus ${quoted(was).de} ${quoted(is).de} werden?`,
          },
          answers: [{ said: { en: 'Yes', de: 'Ja' }, texts: changes }, { said: { en: 'No', de: 'Nein' } }],
        },
      }
    : {
        asks: {
          question: { en: 'Which one do you mean?', de: 'Was davon meinst du?' },
          answers: changes.map(([was, is]) => ({ said: both(is), texts: [[was, is]] })),
          isSeveral: true,
        },
      }
}

/** Where more than one line would go. */
export const askWhichGoes = (found: readonly Found[]): Edit => ({
  asks: {
    question: { en: 'What should go?', de: 'Was soll weg?' },
    answers: found.map((each) => ({ said: both(saidOf(each).trim()), texts: [[each.row.text, without(each)]] })),
    isSeveral: true,
  },
})
