import {
  capitalized,
  inLines,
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
    (line: string) => line.replace(/\s*\([^)]*\)|\s+[–—-]\s+[^–—.!?]*(?:[–—]|(?=[.!?]|$))/g, ''),
    (line: string) => line.replace(/,\s+(?:which|who|where|so that|as well as|and|but|while|with)\b[^,.!?]*/gi, ''),
  ]
  let short = text
  for (const step of steps) {
    if (short.length <= most) return short
    short = inLines(short, (line) => capitalized(withoutDoubledSpaces(step(line))))
  }
  const sentences = [...sentencesOf(short)]
  while (sentences.length > 1 && sentences.join('').length > most) sentences.pop()
  short = sentences.join('').trim()
  if (short.length <= most) return short
  // One long sentence is left: its beginning says the most.
  const words = short.split(/(?<=\s)/)
  while (words.length > 1 && words.join('').trim().length > most) words.pop()
  const beginning = withoutDanglingWords(words)
    .join('')
    .trim()
    .replace(/[,;:]$/, '')
  return beginning + (/[.!?]$/.exec(short)?.[0] ?? '')
}
