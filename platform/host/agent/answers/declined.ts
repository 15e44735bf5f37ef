/*
 * Finds a reason or a way out for each part of a message that led to nothing, and words it in the
 * person's language. `adviceFor` goes from the most specific explanation to the vaguest and gives
 * nothing where none fits; `declined` calls it once per part, sorts the parts by the result and
 * fills the placeholders from the design that is shown. `answerOf` also asks `adviceFor` whether a
 * remark without an order deserves a reply, so a looser pattern here makes the agent talk back
 * more often. The order of the tests and of the list of advices decides which reason wins.
 */
import type { Language, Translated } from '../../design/plan/DesignPlan'
import type { Shown } from '../requests/Edit'
import { hasWords } from '../requests/Found'
import { bare, unquoted } from '../requests/grammar'
import { textsMeant, thingsNamed } from '../requests/meant'
import type { Order } from '../requests/Order'
import { noLogo } from '../requests/styles'
import { errands, fillers, ornaments, things, wherever } from '../requests/vocabulary'
import { isForPage } from '../requests/words'
import { speechIn } from './speech'

/** What would work instead, for each kind of request that the agent can’t carry out. {text} is what the design says about it. */

export interface Advice extends Translated<string> {
  /** It answers a question, so that nobody waits for a change. */
  readonly isAnswer?: true
}

/**
 * Reached in two ways: through the words for printing and sending in the list below, and through
 * `anErrand`, which matches only at the start of a part.
 */
const outside: Advice = {
  en: 'I only work on the design itself. Exported from the editor, it can be printed or sent.',
  de: 'Ich arbeite nur am Design selbst. Aus dem Editor exportiert, lässt es sich drucken oder verschicken.',
}

/**
 * Shared by the requests for better words in the list and by orders of kind `new` that bring no
 * text for the page.
 */
const wording: Advice = {
  en: 'Only you can tell the words; say, for example: change “{text}” to “…”.',
  de: 'Die Worte kennst nur du; sag zum Beispiel: ändere „{text}“ in „…“.',
}

/** Only what can hardly be said of anything else: a wrong reason is worse than none. */
const advices: readonly (Advice & { readonly words: RegExp })[] = [
  {
    isAnswer: true,
    words: wherever('how (?:do|can) i (?:give|send|upload)', 'wie (?:schicke|sende|gebe|lade) ich'),
    en: 'Attach it to your next message, and I put it in.',
    de: 'Häng es an deine nächste Nachricht, dann setze ich es ein.',
  },
  {
    isAnswer: true,
    words: wherever('(?:what|which) (?:font|typeface)s?', 'welche schrift(?:art)?'),
    en: 'The headline is set in {display}, the rest in {small}.',
    de: 'Die Überschrift steht in {display}, alles andere in {small}.',
  },
  {
    isAnswer: true,
    words: wherever('(?:what|which) colou?rs?', 'welche farben?'),
    en: 'Its colours are {colors}.',
    de: 'Die Farben sind {colors}.',
  },
  {
    isAnswer: true,
    words: wherever(
      '(?:what|which) size, how (?:big|large) (?:is|are), in pixels, is (?:it|this|that) (?:an? )?a\\d',
      'wie groß (?:ist|sind), welches format, in pixeln?, ist (?:das|es) (?:din )?a\\d',
    ),
    en: 'It measures {size}.',
    de: 'Es misst {size}.',
  },
  {
    words: wherever(
      'print(?:ed)? (?:\\d+|it|this|them|some), send (?:it|this|them), e-?mail (?:it|this|them), post (?:it|this|them), upload, publish',
      'drucken lassen, ausdrucken, verschicken, schicken, posten, veröffentlich\\p{L}*, hochladen',
    ),
    ...outside,
  },
  {
    words: wherever(
      'translat\\p{L}*, in(?:to)? (?:english|german|french|spanish|italian|polish|turkish)',
      'übersetz\\p{L}*, (?:auf|ins) (?:englische?|deutsche?|türkische?|französische?|spanische?|italienische?|polnische?)',
    ),
    en: 'I can’t translate. Send me the other words, and I put them in: change “{text}” to “…”.',
    de: 'Übersetzen kann ich nicht. Schick mir die anderen Worte, dann setze ich sie ein: ändere „{text}“ in „…“.',
  },
  {
    words: wherever(
      'too (?:much|many) (?:text|words), less text, fewer words, catchier, funnier, rewrite, rephrase, reword, wording, better words',
      'zu viel text, weniger text, peppiger, lustiger, umschreiben, (?:um)?formulier\\p{L}*',
    ),
    ...wording,
  },
  {
    words: wherever(
      'animat\\p{L}*, transitions?, fade, subtitles',
      'animier\\p{L}*, animation\\p{L}*, übergäng?e?, untertitel',
    ),
    en: 'Animations are set by hand in the editor. I can make the film longer or shorter, for example 20 seconds.',
    de: 'Animationen stellst du im Editor ein. Ich kann den Film länger oder kürzer machen, zum Beispiel 20 Sekunden.',
  },
]

/**
 * Tested after the list of advices and after the `add` orders, so an added thing with a place in
 * its wording never gets the advice about moving.
 */
const placed = wherever(
  '(?:to the |bottom |top |on the |further )(?:left|right), in the (?:middle|corner), cent(?:er|re)d?, align\\p{L}*, margins?, rotated?, further (?:up|down)',
  'nach (?:links|rechts|oben|unten), (?:unten|oben) (?:links|rechts), (?:in die|in der) (?:mitte|ecke), zentrier\\p{L}*, abst(?:and|ände), rand, drehen, weiter (?:oben|unten)',
)
const byHand: Advice = {
  en: 'Things are moved by hand in the editor. I can bring one text before or after another, for example: move “{text}” to the end.',
  de: 'Verschoben wird von Hand im Editor. Ich kann einen Text vor oder hinter einen anderen bringen, zum Beispiel: setze „{text}“ ans Ende.',
}
const undrawn: Advice = {
  en: 'I can’t draw this; it can be added by hand in the editor.',
  de: 'Das kann ich nicht zeichnen; im Editor lässt es sich von Hand ergänzen.',
}
/**
 * Has no placeholder, since there is nothing on the design to quote. It also answers a remark
 * without an order that says something is missing.
 */
const unknown: Advice = {
  en: 'I don’t know it yet; say, for example: add “…”.',
  de: 'Das kenne ich noch nicht; sag zum Beispiel: ergänze „…“.',
}

/**
 * The lookbehind keeps the end of a longer word from counting as a page word. Group 1 has to stay
 * the number, so `things.page` must not bring a capturing group of its own.
 */
const pageNumber = new RegExp(`(?<!\\p{L})(?:${things.page}) (\\d+)`, 'iu')

/** A part of a message that led to nothing: an order, or what is said without one. */
export type Part = Pick<Order, 'said'> & Partial<Order>

/** What would work instead of it; nothing where only the example of all orders helps. */
export function adviceFor({ said, kind, text = '', about }: Part, shown: Shown): Advice | undefined {
  // With 5 pages, “slide 12” gives 12 > 5 and the answer names the 5. Without a page number the
  // comparison is with NaN, which is false, so the search goes on.
  const { length } = shown.plan.pages
  // "Make slide 12 red"
  if (Number(pageNumber.exec(said)?.[1]) > length)
    return { en: `It has only ${length} of them.`, de: `Davon gibt es nur ${length}.` }
  if (!shown.plan.logo && /logo/i.test(said)) return noLogo
  // Words meant to stand on the page are no request to the agent: an order to add “Upload your
  // photos” must not be answered as if something were to be uploaded.
  const isTold = kind && kind !== 'look' && isForPage(text)
  // The first match in the list wins, so an entry placed earlier takes precedence over a later one
  // that fits as well.
  const known = isTold
    ? undefined
    : (advices.find(({ words }) => said.search(words) >= 0) ?? (anErrand.test(said) ? outside : undefined))
  if (known) return known
  // An `add` order ends here with one of the two advices and so never counts as not understood.
  if (kind === 'add') return text.search(ornaments) >= 0 ? undrawn : unknown
  if (kind && said.search(placed) >= 0) return byHand
  // Below this line there is always an order. A remark that gets nothing here is left out by
  // `answerOf`, unless it is all that there is to answer.
  if (!kind) return said.search(missing) >= 0 ? unknown : undefined
  // "Change 8 pm to 9", where it doesn't say 8 pm
  const thing = bare(unquoted(about ?? (kind === 'gone' || kind === 'move' ? text : '')))
  // Something must remain besides filler words, or the answer would claim not to find a thing that
  // nobody named.
  if (/[\p{L}\d]/u.test(thing.replace(fillers, '')) && textsMeant(thing, shown).length === 0)
    return {
      en: `I don’t find ${speechIn('en').quoted(thing)} on it.`,
      de: `${speechIn('de').quoted(thing)} finde ich darauf nicht.`,
    }
  // What still gets nothing is reported by `declined` as not understood, together with an example.
  return kind === 'new' && (!text || !isForPage(text)) ? wording : undefined
}

/** What somebody else has to do. */
const anErrand = new RegExp(`^(?:${errands}) (?:it|this|them|\\d|an?|the|es|das|die|den) ?`, 'iu')

/** "Add our phone number", "the address is missing" */
const missing = wherever('add, include, mention, missing', 'ergänze?n?, fehl(?:t|en), hinzu\\p{L}*, dazu')

/** The text that a wish speaks of, else the first. */
function textNear(said: string, { rows }: Shown): string {
  const words = thingsNamed(said, rows)
  // The order of the rows decides, not that of the words: the first row holding any of them is
  // taken.
  const own = rows.find(({ text }) => words.some((word) => hasWords([word], text)))
  return (own ?? rows[0])?.text ?? '…'
}

const sizeOf = ({ plan: { pages } }: Shown): string => {
  const { width = 0, height = 0, dpi } = pages[0] ?? {}
  // Pages with a dpi are told in millimetres: 2480 by 3508 pixels at 300 dpi give 210 × 297 mm.
  // Without one, the pixels are told as they are.
  const [sides, unit] = dpi
    ? [[width, height].map((side) => Math.round((side / dpi) * 25.4)), 'mm']
    : [[width, height], 'px']
  return `${sides.join(' × ')} ${unit}`
}

/** Why nothing came of each of these parts of a message, and what would work. */
export function declined(parts: readonly Part[], shown: Shown, language: Language): readonly string[] {
  const { say, named, short, some } = speechIn(language)
  const { display, text: small } = shown.plan.typefaces
  const { ground, ink, accent } = shown.plan.palette
  const told = parts.map((part) => ({ part, advice: adviceFor(part, shown) }))
  const known = told.flatMap(({ part, advice }) => (advice && !advice.isAnswer ? part.said : []))
  const unclear = told.flatMap(({ part, advice }) => (advice ? [] : part.said))
  // The quotation marks around {text} are replaced along with it, as `short` is also used without
  // any in the example below. Each placeholder is filled once, so an advice may hold it only once.
  const filled = (advice: string, part: Part) =>
    advice
      .replace(/[“„]\{text\}[”“]/, () => short(textNear(part.said, shown)))
      .replace('{display}', display)
      .replace('{small}', small)
      .replace('{size}', sizeOf(shown))
      .replace('{colors}', some([ground, ink, accent]))
  // Duplicates go after filling: “print it” and “email them” share one sentence, while advices
  // that quote different texts both stay.
  const advised = new Set(told.flatMap(({ part, advice }) => (advice ? filled(advice[language], part) : [])))
  const example = short(textNear(unclear.join(' '), shown))
  return [
    known[0] && say(`I changed nothing for ${named(known)}.`, `Für ${named(known)} habe ich nichts geändert.`),
    ...advised,
    unclear[0] &&
      say(
        `I didn’t understand ${named(unclear)}, so nothing changed for it. You can say, for example: change ${example} to “…”, or make it bigger.`,
        `${named(unclear)} habe ich nicht verstanden, also ist dafür alles wie zuvor. Sag zum Beispiel: ändere ${example} in „…“, oder mach es größer.`,
      ),
  ].filter((said) => said !== undefined)
}
