/*
 * Splits a phrase into the words that lead and the words they lead to, and tells what the latter
 * are for. `leadIn` tries the phrase from each of its clauses on, `leadAt` looks there for a mark
 * such as a colon or the start of a quotation, and `leadsTo` judges the head before it. `bySides`
 * cuts a sentence into its sides by itself. Places found in masked text are used to cut the real
 * one, so masking has to keep every character's place.
 */
import { anyOf } from './briefText'
import { clausesIn, masked, type Phrase, part } from './phrases'
import { denials, elsewhere, fillers, formats, kinds, labels, looks, parts, requests, sides } from './vocabulary'
import { consistsOf } from './wholly'

/** Words that only lead to others: "Title: …", "our band is called …", "on the back it says …", "a button with “…”". */
export interface Lead {
  readonly to: keyof typeof labels | 'front' | 'back' | 'item' | 'elsewhere' | 'told' | 'unwanted'
  /** The clauses of the sentence before them. */
  readonly before?: Phrase
  readonly head: Phrase
  readonly body: Phrase
  /** What the sentence goes on with. */
  readonly rest: Phrase
}

/**
 * A colon counts only before a space or the end, so “10:30” has none. After words like “called”
 * the match may be empty, which `leadAt` tells by `said`.
 */
const mark =
  /:(?=\s|$)|\s[–—](?=\s)|\s(?=█)|(?<=\s(?:called|named|heißt|heisst|namens|says?|names|words|namen|steht|drunter|darunter|below)):?(?=\s)/giu
const quotation = /^[“"„«][^”"“»]+[”"“»]/
const names = /^\p{Lu}\S*(?: (?:\p{Lu}|&)\S*)*/u
const longest = 60
/** "First one: …", of several pages */
const ordinal =
  /^(?:the )?(?:first|second|third|fourth|fifth|last|erste[rs]?|zweite[rs]?|dritte[rs]?|vierte[rs]?|letzte[rs]?)(?: (?:one|post|page|slide|story|scene|seite|folie|szene))?$/iu
const naming = anyOf('say|mention|call it|sagen|erwähnen', 'giu')

/** "The word “cheap”, please don't use" */
function isRefused(quote: string): boolean {
  const behind = quote.replace(quotation, '')
  return behind.search(denials) >= 0 && consistsOf(behind, denials, requests, fillers)
}

export function leadIn(phrase: Phrase, hasSides = false): Lead | undefined {
  for (const { from } of clausesIn(phrase)) {
    // `from` counts from the start of the brief, `part` from the start of the phrase.
    const start = from - phrase.from
    const lead = leadAt(part(phrase, start), hasSides)
    if (lead) return start > 0 ? { ...lead, before: part(phrase, 0, start) } : lead
  }
  // "Use a friendly font and don't say “cheap”"
  const [before] = /^.*(?= (?:and|but|und|aber) )/iu.exec(masked(phrase.text).split('█')[0] ?? '') ?? []
  // The greedy pattern stops at the last “and” or “but” before the first quotation. Only an
  // unwanted word is taken from here.
  const lead = before && leadAt(part(phrase, before.length), hasSides)
  if (lead && lead.to === 'unwanted') return { ...lead, before: part(phrase, 0, before.length) }
  return undefined
}

function leadAt(phrase: Phrase, hasSides: boolean): Lead | undefined {
  const text = masked(phrase.text)
  for (const { index, 0: said } of text.matchAll(mark)) {
    // Gives up rather than going on, since later marks would be too far along or behind the
    // quotation as well.
    if (index === 0 || index > longest || text.lastIndexOf('█', index) >= 0) return undefined
    const [head, after] = [part(phrase, 0, index), part(phrase, index + said.length)]
    const to = leadsTo(head, after.text, hasSides)
    // "The name is written by hand" leads to nothing.
    if (!to || (to === 'told' && !said && /^\p{Ll}/u.test(after.text))) continue
    // A list or a look keeps all that follows. Otherwise the body ends with the quotation or the
    // name, so “Blue Note & Friends on Friday” after a name gives “Blue Note & Friends” and leaves
    // the rest; without either, all of it is the body.
    const isWhole = to === 'list' || to === 'look' || (to === 'unwanted' && isRefused(after.text))
    const pattern = to === 'name' ? names : quotation
    const length = (!isWhole && pattern.exec(after.text)?.[0].length) || after.text.length
    return { to, head, body: part(after, 0, length), rest: part(after, length) }
  }
  return undefined
}

/** What the words before a colon or a quotation are for; nothing if they are for the page, too. */
export function leadsTo({ text: head }: Phrase, after = '', hasSides = false): Lead['to'] | undefined {
  // The order of the checks decides: a name needs its label only at the end of the head, while the
  // other labels must fill the head but for fillers. Words for designs count as told only if no
  // quotation follows.
  const isQuote = quotation.test(after)
  if (ordinal.test(head)) return 'item'
  const isOf = (words: RegExp) => head.search(words) >= 0 && consistsOf(head, words, fillers)
  if (hasSides && head.search(elsewhere) >= 0) return 'elsewhere'
  if (hasSides)
    for (const [side, words] of sides.entries())
      if (new RegExp(`^(?:(?:text|and|und|on|the) )*${words.source}`, 'iu').test(head))
        return side === 0 ? 'front' : 'back'
  if (new RegExp(`${labels.name.source}$`, 'iu').test(head)) return names.test(after) || isQuote ? 'name' : undefined
  for (const label of ['title', 'list', 'text'] as const) if (isOf(labels[label])) return label
  if (!isQuote && !consistsOf(head, fillers) && consistsOf(head, ...formats, ...kinds, ...looks, parts, fillers))
    return isOf(labels.look) ? 'look' : 'told'
  if (!isQuote) return undefined
  if (!consistsOf(head, ...kinds, parts, requests, denials, fillers, naming)) return undefined
  return head.search(denials) >= 0 || isRefused(after) ? 'unwanted' : 'text'
}

const says = '(?= (?:it )?(?:says?|steht)(?!\\p{L}))'
const sideStart = new RegExp(sides.map(({ source }) => `(?<=█ )${source}|${source}${says}`).join('|'), 'giu')

/** "Front says … inside says …", "vorne „…“ hinten …" */
export function bySides(sentence: Phrase): readonly Phrase[] {
  // A side named at the very beginning gives 0 twice; the empty part between is filtered out.
  const starts = [0, ...[...masked(sentence.text).matchAll(sideStart)].map(({ index }) => index)]
  return starts.map((start, index) => part(sentence, start, starts[index + 1])).filter(({ text }) => text)
}
