import {
  capitalized,
  inLines,
  leadsOn,
  type Replacements,
  replaceWords,
  sentencesOf,
  withoutDanglingWords,
  withoutDoubledSpaces,
} from './sentences'

const fillers: Replacements = Object.fromEntries(
  [
    ...['actually', 'also', 'absolutely', 'basically', 'certainly', 'completely', 'definitely', 'especially'],
    ...['extremely', 'fully', 'in fact', 'just', 'of course', 'perhaps', 'quite', 'rather', 'really', 'simply'],
    ...['so', 'that is', 'totally', 'truly', 'very', 'wonderful', 'beautiful', 'great', 'amazing'],
  ].map((word) => [word, '']),
)

/** At most this part of the text stays. */
const kept = 0.68

/** Leaves out fillers, then asides, then whole sentences, until a third is gone. */
export function shorten(text: string): string {
  const most = text.length * kept
  const steps = [
    (line: string) => replaceWords(line, fillers),
    (line: string) => line.replace(/(?<!\s)\s*\([^()]*\)|(?<!\s)\s+[–—-]\s+[^–—.!?]*(?:[–—]|(?=[.!?]|$))/g, ''),
    (line: string) => line.replace(/,\s+(?:which|who|where|so that|as well as|and|but|while|with)\b[^,.!?]*/gi, ''),
  ]
  let short = text
  for (const step of steps) {
    if (short.length <= most) return short
    short = inLines(short, (line) => capitalized(withoutDoubledSpaces(step(line))))
  }
  short = thatFit(sentencesOf(short), most).join('').trim()
  if (short.length <= most) return short
  // One long sentence is left: its beginning says the most.
  const beginning = beginningOf(short.split(/(?<=\s)/), most)
    .join('')
    .trim()
    .replace(/[,;:]$/, '')
  return beginning + (/[.!?]$/.exec(short)?.[0] ?? '')
}

/** Ends where a phrase does. A few words that belong together stay so: nobody wants one of them alone. */
function beginningOf(words: readonly string[], most: number): readonly string[] {
  const fitting = thatFit(words, most)
  const isWhole = (end: number) =>
    leadsOn(words[end]!) && !leadsOn(words[end - 1]!) && words.slice(0, end).filter((word) => !leadsOn(word)).length > 1
  for (let end = fitting.length; end > 1; end--) if (isWhole(end)) return words.slice(0, end)
  return words.length > 7 ? withoutDanglingWords(fitting) : words
}

/** The first parts of a text that together are short enough, in any case one. */
function thatFit(parts: readonly string[], most: number): readonly string[] {
  let length = 0
  const end = parts.findIndex((part) => {
    length += part.length
    return length - part.length + part.trimEnd().length > most
  })
  return end < 0 ? parts : parts.slice(0, Math.max(1, end))
}
