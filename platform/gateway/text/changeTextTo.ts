/*
 * Finds out from a wish in free words what to do with a text, and does it by fixed rules. A
 * language named in the wish comes first and leads to a translation; then the patterns in `wishes`
 * are tried in order, and the first match decides. So "a numbered list" gives numbers, because
 * that pattern stands before the one for lists. A wish that fits nothing is stripped of its
 * command words, and what is left is added to the text or, without a text, begins a new one.
 */
import { changeTone } from './changeTone'
import { correct } from './correct'
import { improve } from './improve'
import { lengthen } from './lengthen'
import { capitalized, inLines, sentencesOf, withoutDanglingWords } from './sentences'
import { shorten } from './shorten'
import { canTranslateInto, translate } from './translate'

/**
 * `found` is the match within the wish, not within the text. Its first group carries the quoted
 * words or the name of a tone.
 */
type Rewrite = (text: string, found: RegExpExecArray) => string

/**
 * Cuts a text into the items of a list. Up to 60 characters, counted over the whole text, commas
 * part items too: "Bread, milk, eggs." gives "Bread", "milk" and "eggs". One closing full stop,
 * comma or semicolon is dropped, while "!" and "?" stay. Empty items fall out, so blank lines get
 * no mark.
 */
const trimmedSentences = (text: string) =>
  text
    .split('\n')
    .flatMap(sentencesOf)
    .flatMap((sentence) => (text.length > 60 ? sentence : sentence.split(/,\s+/)))
    .map((sentence) => sentence.trim().replace(/[.,;]$/, ''))
    .filter(Boolean)

/**
 * At most the first six words of the first item, before dangling words are taken off. In a short
 * text the first item already ends at a comma. An empty text counts as an empty item.
 */
const heading = (text: string) =>
  withoutDanglingWords((trimmedSentences(text)[0] ?? '').split(/\s+/).slice(0, 6)).join(' ')

/**
 * The index starts at 0, so a mark that counts has to add 1 itself.
 */
const listed = (text: string, mark: (index: number) => string) =>
  trimmedSentences(text)
    .map((sentence, index) => `${mark(index)} ${capitalized(sentence)}`)
    .join('\n')

/** What a person may ask for in free words; the first that fits is done. */
const wishes: readonly (readonly [words: RegExp, rewrite: Rewrite])[] = [
  [/["“„»]([^"”“«]+)["”“«]/, (_, found) => found[1]],
  [/\b(?:upper ?case|capitals|all caps)\b/i, (text) => text.toUpperCase()],
  [/\blower ?case\b/i, (text) => text.toLowerCase()],
  [/\bnumber(?:ed|s)\b/i, (text) => listed(text, (index) => `${index + 1}.`)],
  [/\b(?:bullet|list|points)\b/i, (text) => listed(text, () => '•')],
  [
    /\b(?:head(?:line|ing)|title|slogan|tagline)\b/i,
    (text) => heading(text).replace(/(?<!\p{L})\p{L}/gu, (letter) => letter.toUpperCase()),
  ],
  [
    /\bhash ?tags?\b/i,
    (text) =>
      (text.match(/\p{L}{4,}/gu) ?? [])
        .slice(0, 6)
        .map((word) => `#${capitalized(word)}`)
        .join(' '),
  ],
  [/\bquestion\b/i, (text) => `Ready for this? ${inLines(text, (line) => line.replace(/[.!]$/, '?'))}`],
  [/\bemojis?\b/i, (text) => `✨ ${text.trim()} 🎉`],
  [/\bquote\b/i, (text) => `“${text.trim()}”`],
  [/\bannouncement\b/i, (text) => `We are pleased to announce: ${changeTone(text, 'professional')}`],
  [/\b(?:invitation|invite)\b/i, (text) => `You are warmly invited. ${text.trim()}`],
  [/\b(?:poem|haiku|rhyme)\b/i, (text) => `${heading(text)},\na quiet light on the page,\nand the day begins.`],
  [/\b(?:shorter|shorten|brief|concise)\b/i, (text) => shorten(text)],
  [/\b(?:longer|lengthen|expand|more detail)/i, (text) => lengthen(text)],
  [/\b(?:spelling|grammar|correct|fix)\b/i, (text) => correct(text)],
  [/\b(professional|casual|friendly|serious|humorous|optimistic)\b/i, (text, found) => changeTone(text, found[1])],
  [/\bformal\b/i, (text) => changeTone(text, 'professional')],
  [/\b(?:funny|funnier|joke)\b/i, (text) => changeTone(text, 'humorous')],
  [/\b(?:better|improve|stronger)\b/i, (text) => improve(text)],
]

/** Changes a text as a person asks in free words. Without a text, it writes one about what they say. */
export function changeTextTo(text: string, wish: string): string {
  // Asked before the wishes, so a wish for something shorter in a language is translated and not
  // shortened.
  const language = wish.match(/\p{L}+/gu)?.find(canTranslateInto)
  // "GERMAN" and "german" both become "German", the way the dictionary's languages are written.
  if (language && text) return translate(text, capitalized(language.toLowerCase()))
  // Without a text just the first wish is open, the one for quoted words, since it takes its
  // result from the wish itself. It has to stay first in the list.
  for (const [words, rewrite] of text ? wishes : wishes.slice(0, 1)) {
    // The patterns carry no "g" flag, so `exec` starts at the beginning each time and remembers
    // nothing between calls.
    const found = words.exec(wish)
    if (found) return rewrite(text, found)
  }
  // "Make it about cats!" leaves "cats". The look behind lets a match begin only at the first mark
  // of a run, so a long run isn't tried again from each of its marks.
  const subject = wish
    .replace(
      /^(?:please\s+)?(?:change|make|turn|write|rewrite|say)\s+(?:it|this|the text|me)?\s*(?:(?:in)?to|about|as|more)?\s*/i,
      '',
    )
    .replace(/(?<![.!?])[.!?]+$/, '')
  // With the text "Open today." and the subject "cats" this gives "Open today – cats"; without a
  // text, "Cats." is followed by what `lengthen` gives for an empty one.
  return text
    ? `${text.trim().replace(/(?<![.!?])[.!?]+$/, '')} – ${subject}`
    : `${capitalized(subject)}. ${lengthen('')}`
}
