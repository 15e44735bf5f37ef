import { capitalized } from 'basics/words'

/** What nobody writes on purpose, in either of the studio's languages or in another. */
const misspelt: Readonly<Record<string, string>> = {
  accomodate: 'accommodate',
  accomodation: 'accommodation',
  acheive: 'achieve',
  alot: 'a lot',
  arguement: 'argument',
  becuase: 'because',
  begining: 'beginning',
  beleive: 'believe',
  buisness: 'business',
  comming: 'coming',
  definately: 'definitely',
  didnt: "didn't",
  doesnt: "doesn't",
  enviroment: 'environment',
  exellent: 'excellent',
  experiance: 'experience',
  goverment: 'government',
  happend: 'happened',
  immediatly: 'immediately',
  isnt: "isn't",
  knowlege: 'knowledge',
  libary: 'library',
  neccessary: 'necessary',
  occured: 'occurred',
  oppurtunity: 'opportunity',
  probaly: 'probably',
  recieve: 'receive',
  recomend: 'recommend',
  seperate: 'separate',
  sucess: 'success',
  sucessful: 'successful',
  suprise: 'surprise',
  tommorow: 'tomorrow',
  tommorrow: 'tomorrow',
  truely: 'truly',
  wierd: 'weird',

  agressiv: 'aggressiv',
  entgültig: 'endgültig',
  garnicht: 'gar nicht',
  imobilien: 'immobilien',
  maschiene: 'maschine',
  nähmlich: 'nämlich',
  orginal: 'original',
  rythmus: 'rhythmus',
  terasse: 'terrasse',
  vieleicht: 'vielleicht',
  vorraussetzung: 'voraussetzung',
  wilkommen: 'willkommen',
  zumindestens: 'zumindest',
}

/** Right in other languages, or somebody's name: mended only in a text that has these small words of the same language. */
const misspeltAmong: readonly (readonly [words: RegExp, misspelt: Readonly<Record<string, string>>])[] = [
  [
    /(?<!\S)(?:the|we|you|your|our|it|is|are|and|with|this|they|from|for|to|of|at|in|be|miss|forget|wait)(?!\S)/iu,
    { adress: 'address', dont: "don't", teh: 'the', untill: 'until' },
  ],
  [
    /(?<!\S)(?:der|das|und|wir|ein|eine|ist|im|für|mit|unser|unsere)(?!\S)/iu,
    { addresse: 'adresse', seperat: 'separat', standart: 'standard' },
  ],
]

/** Little words that never stand twice in a row. Others may: "had had", "fang an an dich zu glauben", "die, die". */
const neverTwice = 'the|and|of|our|your|und|eine|unser|unsere|für'

/**
 * Words with a small letter that begin a sentence after a full stop, but for a mistake. Others may be a brand's, a part of a name or go on
 * with a list: "Park Blvd. and Vine".
 */
const beginnings =
  'the|an|we|you|they|he|she|it|this|that|these|there|our|your|my|but|if|come|join|wir|ihr|sie|er|es|das|der|die|ein|eine|aber|wenn|hier|jetzt|unser|unsere|komm|kommt'

/** They end with a full stop that ends no sentence. */
const shortened =
  /(?:^|\P{L})(?:approx|incl|excl|dept|prof|univ|resp|sept|tues|thurs|feat|blvd|bros|inkl|exkl|zzgl|evtl|mind|bzgl|vorm|nachm|tägl|abzgl|vgl|gegr|\p{L}*str)\. $/iu

/** A word stands by itself: no part of an address, a price, a time or a name with dots. */
const before = `(?<![^\\s("“„‘])`
const behind = `(?=[.,;:!?…)"”“’]*(?:\\s|$))`

const wordsOf = (words: readonly string[]) => new RegExp(`${before}(?:${words.join('|')})${behind}`, 'giu')
const spelling = wordsOf([misspelt, ...misspeltAmong.map(([, words]) => words)].flatMap(Object.keys))
const doubled = wordsOf([`(${neverTwice})(?: \\1)+`])
const sentenceStart = new RegExp(`(?<=${before}\\p{L}\\p{Ll}{3,}\\. )(?:${beginnings})(?=,? \\p{L})`, 'gu')

/** Some texts are written small on purpose. */
const beginsLarge = /^\P{L}*\p{Lu}/u

/**
 * Mends only what is surely wrong: known misspellings, doubled little words, blanks too many within a line, and small letters after a
 * full stop that ends a sentence. Everything else stays to the letter.
 */
export function mended(text: string): string {
  const spoken = misspeltAmong.filter(([words]) => words.test(text))
  const spelledRight = (word: string, at: number) => {
    const [words, among] = spoken.find(([, misspelt]) => Object.hasOwn(misspelt, word)) ?? []
    return words && among && !isInName(text, at, words) ? among[word] : misspelt[word]
  }
  return (
    text
      .replace(spelling, (word, at: number) =>
        isInCompany(text, at, word) ? word : writtenLike(word, spelledRight(word.toLowerCase(), at), text),
      )
      // "The The" is a name, and "und und und" is meant.
      .replace(doubled, (all, word: string) =>
        all.endsWith(` ${word.toLowerCase()}`) && all.length === word.length * 2 + 1 ? word : all,
      )
      .replace(/.+/g, withoutGaps)
      .replace(/(?<=\p{L}) ,(?= )/gu, ',')
      .replace(sentenceStart, (word, at: number, all: string) =>
        beginsLarge.test(text) && !shortened.test(all.slice(Math.max(0, at - 30), at)) ? capitalized(word) : word,
      )
  )
}

/** Before capitals and numbers, and where a line has many of them, wide blanks hold a place. */
function withoutGaps(line: string): string {
  const count = (blanks: RegExp) => line.match(blanks)?.length ?? 0
  const isList = count(/\S {2,}(?=\S)/g) * 3 > count(/\S (?=\S)/g)
  return isList ? line : line.replace(/(?<=[\p{Ll},]) {2}(?=\p{Ll})/gu, ' ')
}

const companyBehind = /^ (?:[&+] \p{Lu}|(?:and|und) (?:Sons|Söhne|Co|Partners?)\b|(?:Ltd|Inc|LLC|Co|GmbH|AG|KG|UG)\b)/u

/** Recieve & Sons, Hill & Wierd, Seperat GmbH: people have such names. */
const isInCompany = (text: string, at: number, word: string): boolean =>
  /^\p{Lu}/u.test(word) &&
  (companyBehind.test(text.slice(at + word.length, at + word.length + 20)) ||
    /\p{Lu}\S* [&+] $/u.test(text.slice(Math.max(0, at - 30), at)))

/** Large letters beside large ones: Teh Tarik, Café Standart. */
function isInName(text: string, at: number, words: RegExp): boolean {
  const isLarge = (word = '') => /^\p{Lu}/u.test(word) && !words.test(word)
  const [, behindIt] = /^\S+ (\S+)/.exec(text.slice(at, at + 40)) ?? []
  const [beforeIt] = /\S+(?= $)/.exec(text.slice(Math.max(0, at - 20), at)) ?? []
  return isLarge(text.slice(at, at + 1)) && (isLarge(beforeIt) || isLarge(behindIt))
}

/** SALE, Sale or sale, with the apostrophes of the text. */
function writtenLike(model: string, word: string | undefined, text: string): string {
  if (word === undefined) return model
  const typeset = /[’“”„]/.test(text) ? word.replace("'", '’') : word
  if (model === model.toUpperCase()) return typeset.toUpperCase()
  return /^\p{Lu}/u.test(model) ? capitalized(typeset) : typeset
}
