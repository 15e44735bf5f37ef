/*
 * Turns what somebody calls a text into rows of the design with the stretch that is meant.
 * `foundIn` goes from the strictest reading to the loosest: a role such as "date", the words
 * themselves, a counted line, brackets, a page, and at last single words that fit just one row.
 * The first step that finds something ends the search, so their order decides what an ambiguous
 * phrase means.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import { isContact, isPlace, isPrice, isTime, isWhen } from '../../design/plan/brief/wholly'
import type { Shown, ShownRow } from './Edit'
import { pageMeant, pageWords, placeIn } from './pageMeant'
import { isSameWord } from './values'

/** Looks up what somebody speaks of among the texts of the design: their own words first, then what people call such a text. */

export interface Found {
  readonly row: ShownRow
  /**
   * The stretch runs from `from` up to but not including `to`, as `slice` takes it.
   */
  readonly from: number
  readonly to: number
}

/**
 * The lookahead wants something after the article, so "the" alone isn't stripped to nothing.
 */
const article =
  /^(?:the (?:words?|line|text|bit|part)(?: about)?|the|a|an|our|my|your|his|her|das wort|die worte|der|die|das|den|dem|unsere?[nrms]?|beim?|vom) (?=\S)/i

export const unquoted = (said: string): string =>
  said
    .trim()
    .replace(/^[“"„«'](.*)[”"“»']$/u, '$1')
    .trim()

/** Letters as a person may type them. */
const alike = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[’‘`´]/g, "'")
    .replace(/[“”„«»]/g, '"')
    .replace(/[–—]/g, '-')
    .replace(/\u00a0/g, ' ')

function exactly(said: string, { rows }: Shown): readonly Found[] {
  // Offsets found in the changed text are used on the row's own text, so the replacements in
  // `alike` have to stay one character for one.
  const wanted = alike(said)
  if (!wanted) return []
  return rows.flatMap((row) => {
    const text = alike(row.text)
    const found: Found[] = []
    for (let from = text.indexOf(wanted); from >= 0; from = text.indexOf(wanted, from + wanted.length)) {
      const to = from + wanted.length
      // The border only counts where the wanted text itself begins with a letter or digit; "(sold
      // out)" may follow a word directly. `isOver` does the same at the end.
      const isWhole = !/[\p{L}\d]/u.test(text[from - 1] ?? '') || !/[\p{L}\d]/u.test(wanted[0])
      const isOver = !/[\p{L}\d]/u.test(text[to] ?? '') || !/[\p{L}\d]/u.test(wanted.at(-1)!)
      // "35" isn't a part of "135" or "35.5", nor "club" of "club@night.org".
      const isPart = /[\d][.,:]?$/.test(text.slice(0, from)) && /^\d/.test(wanted)
      const isMore = /^[.,:]?\d/.test(text.slice(to)) && /\d$/.test(wanted)
      const isInAddress = /[@.]$/.test(text.slice(0, from)) || /^(?:@|\.\p{L})/u.test(text.slice(to))
      if (isWhole && isOver && !isPart && !isMore && !isInAddress) found.push({ row, from, to })
    }
    return found
  })
}

type RowTest = (row: ShownRow, index: number) => boolean

/** What people call a text that is there. */
const roles: readonly (readonly [words: RegExp, is: RowTest])[] = (
  [
    [
      'headlines?|heading|main title|titles?|band name|name|überschrift|titel',
      (_: ShownRow, index: number) => index === 0,
    ],
    ['names|namen', ({ text }: ShownRow) => /^\p{Lu}\p{L}+(?:, \p{Lu}\p{L}+){2}/u.test(text)],
    ['subtitles?|sublines?|tag ?line|untertitel|unterzeile', (_: ShownRow, index: number) => index === 1],
    ['dates?|day|datum|tag', ({ text }: ShownRow) => isWhen(text) && !isTime(text)],
    [
      'times?|hours|opening hours|uhrzeit|zeiten|öffnungszeiten',
      ({ text }: ShownRow) => isTime(text) || /\d{1,2}(?:[:.]\d\d)? ?(?:–|-|to|bis) ?\d/.test(text),
    ],
    [
      'address|place|venue|location|adresse|anschrift|ort',
      ({ text }: ShownRow) =>
        isPlace(text) ||
        /\p{L}{3,} ?(?:str\.|straße|lane|road|street|platz|square|hall) ?\d*|\d{1,4}\p{L}? \p{Lu}\p{L}+ (?:lane|road|street|row|walk|way)/iu.test(
          text,
        ),
    ],
    ['prices?|price list|preise?', ({ text }: ShownRow) => isPrice(text) || /[€$£]/.test(text)],
    [
      'phone(?: number)?|number|contact|telefon(?:nummer)?|nummer|kontakt',
      ({ text }: ShownRow) => isContact(text) || /\d{3,} ?\d{3,}/.test(text),
    ],
    [
      'web ?site|web address|webseite|webadresse|e-?mail(?: address)?|handle',
      ({ text }: ShownRow) => isContact(text) && /\p{L}/u.test(text),
    ],
  ] as const
).map(([words, is]) => [new RegExp(`^(?:${words})$`, 'iu'), is] as const)

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function foundIn(said: string, shown: Shown): readonly Found[] {
  const words = unquoted(said)
  const bare = words.replace(article, '')
  const whole = (row: ShownRow): Found => ({ row, from: 0, to: row.text.length })
  // Words in quotation marks are never a role: “Date” in quotes means the text that says so. A
  // role that no row fills falls through to the steps below.
  const role = words === said.trim() ? roles.find(([names]) => names.test(bare))?.[1] : undefined
  const inRole = role ? shown.rows.filter(role) : []
  if (inRole.length > 0) return inRole.map(whole)
  // Both forms are tried, since the article may be part of the text. The second also unwraps
  // quotation marks that follow an article.
  for (const wanted of new Set([words, unquoted(bare)])) {
    const found = exactly(wanted, shown)
    if (found.length > 0) return found
  }
  const line = placeIn(words, '(?:lines?|rows?|zeilen?)')
  const counted = line === undefined || !/line|row|zeile/i.test(words) ? undefined : shown.rows.at(line)
  if (counted) return [whole(counted)]
  if (/^(?:(?:part|words|text) )?in (?:the )?brackets$|^klammern?$|^in (?:der )?klammer$/i.test(bare))
    return bracketsIn(shown)
  // "Caption 2", "the last line"
  const place = new RegExp(`${pageWords}|one`, 'iu').test(bare) ? pageMeant(words, shown) : undefined
  // Rows are matched by the page's slot where it has one, else by its position.
  const onPage = shown.rows.find(
    ({ page }) => page === (place === undefined ? -1 : (shown.plan.pages[place].slot ?? place)),
  )
  return onPage ? [whole(onPage)] : named(bare, shown)
}

/** A name may have brackets of its own. */
const bracketsIn = ({ rows }: Shown): readonly Found[] =>
  rows.slice(1).flatMap((row) => {
    // The space before the bracket belongs to the match, so that taking it out leaves no stray
    // space behind.
    const match = / ?\([^()]*\)/.exec(row.text)
    return match ? [{ row, from: match.index, to: match.index + match[0].length }] : []
  })

/**
 * Needs the g flag, because `replace` has to drop each of these words and not only the first.
 */
const small = anyOf('the|and|with|for|from|line|row|bit|part|one|der|die|das|und|mit|für|von|zeile', 'giu')

/** "The hake" is "Hake, brown butter, capers 19.5", and "the heels" are "no heels on the lawn", where nothing else has that word. */
function named(said: string, { rows }: Shown): readonly Found[] {
  const words =
    said
      .toLowerCase()
      .replace(small, ' ')
      .match(/[\p{L}\d]{3,}/gu) ?? []
  if (words.length === 0 || words.length > 5) return []
  const isIn = (text: string) => {
    const own = text.toLowerCase().match(/[\p{L}\d]{3,}/gu) ?? []
    return words.every((word) => own.some((each) => isSameWord(word, each)))
  }
  const fitting = rows.filter(({ text }) => isIn(text))
  // Two rows that fit are as good as none: the caller gets nothing rather than a guess.
  if (fitting.length !== 1) return []
  const [row] = fitting
  const pieces = piecesOf(row.text)
  const piece = pieces.find(({ from, to }) => isIn(row.text.slice(from, to)))
  // "Capers" in "Hake, brown butter, capers 19.5" gives only that piece, 20 to 31. "Hake" is in
  // the first piece and stands for the whole row, as do words spread over several pieces.
  return [piece && piece !== pieces[0] ? { row, ...piece } : { row, from: 0, to: row.text.length }]
}

/** What stands between the commas and brackets of a text. */
export function piecesOf(text: string): readonly { readonly from: number; readonly to: number }[] {
  // A comma only cuts before a space, so "19,50" stays in one piece.
  const cuts = [...text.matchAll(/[,;](?=\s)\s*| ?\(|\)/g)]
  const starts = [0, ...cuts.map(({ index, 0: cut }) => index + cut.length)]
  // "Hake (fresh)" has starts at 0, 6 and 12; the last piece is empty and gets filtered out.
  return starts
    .map((from, index) => ({ from, to: cuts[index]?.index ?? text.length }))
    .filter(({ from, to }) => to > from)
}
