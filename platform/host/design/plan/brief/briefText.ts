/** More than this nobody writes about one design: what follows was pasted along. */
const longestBrief = 12_000

/** A message with single blanks and breaks, so that whatever reads it takes time by its length alone. */
export const briefText = (message: string): string =>
  message
    .slice(0, longestBrief)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/ ?\n[ \n]*/g, '\n')
    .trim()

/** Who wrote a pasted mail to whom, which a second such line gives away. */
const mailHeads =
  /^(?:from|to|cc|sent|date|von|an|gesendet|datum): .*\n|^(?:subject|betreff): (?:(?:re|aw|fwd?|wg): )*/gim
const withoutHeads = (message: string): string =>
  (message.match(mailHeads)?.length ?? 0) > 1 ? message.replace(mailHeads, '') : message

/** The same with empty lines, which end a list, and with the tabs of tables. */
export const longBriefText = (message: string): string =>
  withoutHeads(message.slice(0, longestBrief))
    .replace(/[^\S\n\t]+/g, ' ')
    .replace(/ ?([\n\t]) ?/g, '$1')
    .replace(/\n{3,}/g, '\n\n')
    .trim()

/** A pattern for these words, wherever they stand by themselves. */
export const anyOf = (words: string, flags = 'iu'): RegExp =>
  new RegExp(`(?<![\\p{L}\\d])(?:${words})(?![\\p{L}\\d])`, flags)

/** The same from lists whose entries are parted by commas, a list for each language. `*` is any ending, ß is also ss. */
export function listOf(...lists: readonly string[]): RegExp {
  const all = lists.flatMap((list) => list.split(/,\s+/))
  // "Take out" is more than "take".
  const longestFirst = all.sort((a, b) => b.length - a.length).join('|')
  return anyOf(longestFirst.replaceAll('*', '[\\p{L}-]*').replaceAll('ß', '(?:ß|ss)'), 'giu')
}
