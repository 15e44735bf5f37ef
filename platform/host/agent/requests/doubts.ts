/*
 * Builds edits that put a question to the person, where each answer carries the change it would
 * make: pairs of old and new text, or a line to add. A plain "No" carries nothing. `askWhether`
 * picks the question that fits an edit already worked out, while the others start from candidate
 * texts or from rows found on the design.
 */
import type { Translated } from '../../design/plan/DesignPlan'
import type { NewLine } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { speechIn } from '../answers/speech'
import type { Doubt, Edit } from './Edit'
import { type Found, saidOf, without } from './Found'
import { asShown } from './grammar'

/** The questions that the agent asks instead of guessing. */

const asking = (en: string, de: string, answers: Doubt['answers'], isSeveral?: true): Edit => ({
  asks: { question: { en, de }, answers, ...(isSeveral && { isSeveral }) },
})
const both = (text: string): Translated<string> => ({ en: text, de: text })
const yes = { en: 'Yes', de: 'Ja' }
const no = { said: { en: 'No', de: 'Nein' } }

export const askWhetherOn = (added: NewLine): Edit =>
  asking(`Should “${added.text}” be on it?`, `Soll „${added.text}“ darauf stehen?`, [{ said: yes, added }, no])

export const askWhetherInstead = (old: string, added: NewLine): Edit =>
  asking(`Instead of “${old}”?`, `Statt „${old}“?`, [
    { said: yes, texts: [[old, added.text]] },
    { said: { en: 'No, besides', de: 'Nein, zusätzlich' }, added },
  ])

/** Where several texts may be meant, each as it would be. */
export function askWhichChanges(changes: readonly (readonly [was: string, is: string])[]): Edit {
  const [[was, is] = ['', ''], ...others] = changes
  // A single candidate becomes a yes or no question, since there is nothing to choose between.
  if (others.length === 0) {
    const answers = [{ said: yes, texts: changes }, no]
    // An empty new text stands for removal, so the question is whether the old text should go.
    return is
      ? asking(`Should “${was}” become “${is}”?`, `Soll aus „${was}“ „${is}“ werden?`, answers)
      : asking(`Should “${was}” go?`, `Soll „${was}“ weg?`, answers)
  }
  // The label is the text as it would become, not as it is now.
  const answers = changes.map((change) => ({ said: both(change[1]), texts: [change] }))
  return asking('Which one do you mean?', 'Was davon meinst du?', answers, true)
}

/** The question whether a change is meant at all; looks are shown rather than asked about. */
export function askWhether(means: Edit): Edit {
  const texts = [...(means.texts ?? [])]
  if (means.added) return askWhetherOn(means.added)
  // An edit without texts, such as one that only changes the plan, comes back unchanged and
  // without a question.
  if (texts.length < 2) return texts[0] ? askWhichChanges(texts) : means
  // Removed texts have an empty new wording and are left out of the sentence, though "Yes" still
  // carries them out.
  const [en, de] = (['en', 'de'] as const).map((language) =>
    speechIn(language).named(texts.map(([, is]) => is).filter(Boolean)),
  )
  return asking(`Should it say ${en}?`, `Soll ${de} darauf stehen?`, [{ said: yes, texts }, no])
}

/**
 * Limits the rows on offer, not the extra answer that adds a line: ten rows give six answers and
 * that one.
 */
const mostAsked = 6

/** New words of which nobody can tell what they are for. */
export function askWhichOfAll(text: string, rows: readonly ShownRow[]): Edit {
  const next = asShown(text)
  const answers = rows.slice(0, mostAsked).map((row) => ({ said: both(row.text), texts: [[row.text, next]] as const }))
  const besides = { said: { en: 'Nothing, add it', de: 'Nichts, zusätzlich' }, added: { text: next } }
  return asking(`What should “${next}” replace?`, `Was soll „${next}“ ersetzen?`, [...answers, besides])
}

/** Where more than one line would go. */
export function askWhichGoes(found: readonly Found[]): Edit {
  const goes = (each: Found) => [each.row.text, without(each)] as const
  // Only the label is trimmed. A part found in brackets may begin with a space, which has to go
  // from the row too.
  const answers = found.map((each) => ({ said: both(saidOf(each).trim()), texts: [goes(each)] }))
  return asking('What should go?', 'Was soll weg?', answers, true)
}
