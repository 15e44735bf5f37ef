/** More than this nobody writes about one design: what follows was pasted along. */
const longestBrief = 12_000

/** A message with single blanks and breaks, so that whatever reads it takes time by its length alone. */
export const briefText = (message: string): string =>
  message
    .slice(0, longestBrief)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/ ?\n[ \n]*/g, '\n')
    .trim()

/** The same with empty lines, which end a list, and with the tabs of tables. */
export const longBriefText = (message: string): string =>
  message
    .slice(0, longestBrief)
    .replace(/[^\S\n\t]+/g, ' ')
    .replace(/ ?([\n\t]) ?/g, '$1')
    .replace(/\n{3,}/g, '\n\n')
    .trim()

/** A pattern for these words, wherever they stand by themselves. */
export const anyOf = (words: string, flags = 'iu'): RegExp =>
  new RegExp(`(?<![\\p{L}\\d])(?:${words})(?![\\p{L}\\d])`, flags)
