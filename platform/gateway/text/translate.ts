import { dictionary, languages } from './dictionary'
import { capitalized, inLines, type Replacements, replaceWords, withoutDoubledSpaces } from './sentences'

const british: Replacements = {
  center: 'centre',
  color: 'colour',
  colors: 'colours',
  cozy: 'cosy',
  favorite: 'favourite',
  flavor: 'flavour',
  gray: 'grey',
  jewelry: 'jewellery',
  neighbor: 'neighbour',
  neighborhood: 'neighbourhood',
  organize: 'organise',
  theater: 'theatre',
  traveler: 'traveller',
}
const american: Replacements = Object.fromEntries(Object.entries(british).map(([us, uk]) => [uk, us]))

const spellings: Readonly<Record<string, Replacements>> = { 'English (US)': american, 'English (UK)': british }

const withoutSpaces: readonly string[] = ['Mandarin Chinese', 'Japanese']

/** The column of a language, which people call by the last word of its name too. */
const columnOf = (name: string) =>
  languages.findIndex((language) => language === name || language.split(' ').at(-1) === name)

export const canTranslateInto = (word: string): boolean => columnOf(capitalized(word.toLowerCase())) >= 0

/** Translates word by word what the dictionary knows, from whichever of its languages; the rest stays as it is. */
export function translate(text: string, wish: string): string {
  const language = wish.trim()
  const spelling = spellings[language]
  const target = columnOf(language.replace(/ \(.*/, ''))
  if (target < 0) return text
  const source = languageOf(text, target)
  const words = source === target ? {} : wordsBetween(source, target)
  return inLines(text, (line) => {
    const translated = source === target ? line : withoutDoubledSpaces(replaceWords(line, words))
    const spelt = spelling ? replaceWords(translated, spelling) : translated
    return withoutSpaces.includes(language) ? closedUp(spelt) : capitalized(spelt)
  })
}

/** The language that knows the most words of a text; English where none does. */
function languageOf(text: string, target: number): number {
  const words = new Set(text.toLowerCase().match(/[\p{L}’'-]+/gu))
  const known = languages.map(
    (_, column) => dictionary.filter((row) => words.has(row[column].toLowerCase())).length + (column === 0 ? 0.5 : 0),
  )
  const best = known.indexOf(Math.max(...known))
  return best === target && known[best] < 1 ? 0 : best
}

/** A word with several meanings keeps the first. */
const wordsBetween = (source: number, target: number): Replacements =>
  Object.fromEntries(
    dictionary
      .filter((row) => row[source])
      .toReversed()
      .map((row) => [row[source].toLowerCase(), row[target]]),
  )

const closedUp = (text: string) =>
  text
    .replace(
      /(?<=[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}ー]) (?=[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}])/gu,
      '',
    )
    .replace(
      /(?<=[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}ー])([.!?,])/gu,
      (mark) => ({ '.': '。', '!': '！', '?': '？', ',': '、' })[mark]!,
    )
