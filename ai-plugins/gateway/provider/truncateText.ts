interface TruncateOptions {
  readonly ellipsis?: string
  /** Ends after a whole sentence where one is short enough. */
  readonly preserveSentences?: boolean
  /** Texts up to this length stay whole in any case. */
  readonly minLength?: number
}

/** Shortens a text to a length, after a whole word where there is one. */
export function truncateText(
  text: string,
  maxLength: number,
  { ellipsis = '...', preserveSentences = false, minLength = 0 }: TruncateOptions = {},
): string {
  if (text.length <= Math.max(minLength, maxLength)) return text
  const cut = Math.max(0, maxLength - ellipsis.length)
  const sentence = preserveSentences
    ? [...text.matchAll(/[.!?](?=\s|$)/g)].findLast(({ index }) => index <= cut)
    : undefined
  if (sentence) return text.slice(0, sentence.index + 1) + ellipsis
  const beginning = text.slice(0, cut)
  const lastBlank = beginning.lastIndexOf(' ')
  return (lastBlank > 0 ? beginning.slice(0, lastBlank) : beginning) + ellipsis
}
