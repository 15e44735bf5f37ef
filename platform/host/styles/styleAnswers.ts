/*
 * Holds the yes-or-no questions that a style may leave open, and carries out the answers. One list
 * serves both ways: openQuestions picks the entries whose isOpen holds and passes on their words
 * without the functions, and decidedStyle runs decide for the ids that have an answer. The answers
 * are applied in the order of the list, each to the result of the one before.
 */
import type { StyleDocument, TimelineItem, YesNo } from 'renderer/bridge'
import { applyStyleEdit } from 'renderer/style/edits'
import { withButtonsIn } from './edits/buttons'
import { followRoles } from './edits/followColors'
import { withScheme } from './reading/withFoundColors'

type StyleQuestion = Extract<TimelineItem, { readonly type: 'styleQuestions' }>['questions'][number]

interface Decision extends StyleQuestion {
  /** Whether the style leaves it open. */
  readonly isOpen: (document: StyleDocument) => boolean
  readonly decide: (document: StyleDocument, answer: YesNo) => StyleDocument
}

const headlines = ['display', 'heading']

/** What sources rarely say and every design needs to know. */
const decisions: readonly Decision[] = [
  {
    id: 'darkScheme',
    title: 'Should the style have a dark scheme, too?',
    note: 'It is made of the colors that are there.',
    yes: 'Add one',
    no: 'Light only',
    // Exactly one: a style without any scheme has nothing to make a dark one from.
    isOpen: ({ schemes }) => schemes.length === 1,
    decide: (document, answer) => (answer === 'yes' ? withDarkScheme(document) : document),
  },
  {
    id: 'fullStop',
    title: 'Do headlines end with a full stop?',
    yes: 'They do',
    no: 'Never',
    // An answer of no is stored as false, which closes the question; null and undefined leave it
    // open.
    isOpen: ({ textStyles }) =>
      textStyles.some(({ id, details }) => id === 'display' && details?.writing?.fullStop == null),
    // Display alone is asked about, but the answer goes to headings as well. An edit that yields
    // nothing keeps what was decided so far.
    decide: (document, answer) =>
      headlines.reduce(
        (decided, role) =>
          applyStyleEdit(decided, { op: 'textDetail', role, writing: { fullStop: answer === 'yes' } }) ?? decided,
        document,
      ),
  },
]

export const openQuestions = (document: StyleDocument): readonly StyleQuestion[] =>
  decisions
    .filter(({ isOpen }) => isOpen(document))
    .map(({ id, title, note, yes, no }) => ({ id, title, ...(note && { note }), yes, no }))

/** The style as the person has decided. Questions that stand for nothing in it leave it as it is. */
export const decidedStyle = (document: StyleDocument, answers: Readonly<Record<string, YesNo>>): StyleDocument =>
  decisions.reduce((decided, { id, decide }) => (answers[id] ? decide(decided, answers[id]) : decided), document)

function withDarkScheme(document: StyleDocument): StyleDocument {
  const [first] = document.schemes
  // A second yes changes nothing, so a dark scheme that is there isn't made over.
  if (!first || document.schemes.some(({ id }) => id === 'dark')) return document
  const dark = withButtonsIn(withScheme(document, 'dark'), 'dark')
  // withScheme sets colours and roles but no colour use, so the dark scheme takes over that of the
  // first one.
  return followRoles({
    ...dark,
    schemes: dark.schemes.map((scheme) => (scheme.id === 'dark' ? { ...scheme, requested: true } : scheme)),
    colorUse: { ...document.colorUse, dark: document.colorUse[first.id] ?? [] },
  })
}
