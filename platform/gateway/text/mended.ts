import { capitalized } from 'basics/words'

/**
 * What nobody writes on purpose, in either of the studio's languages. Words that also are somebody's name, or right in the other
 * language, are no part of it.
 */
const misspelt: Readonly<Record<string, string>> = {
  accomodate: 'accommodate',
  accomodation: 'accommodation',
  acheive: 'achieve',
  adress: 'address',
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
  dont: "don't",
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
  teh: 'the',
  tommorow: 'tomorrow',
  tommorrow: 'tomorrow',
  truely: 'truly',
  untill: 'until',
  wierd: 'weird',

  addresse: 'adresse',
  agressiv: 'aggressiv',
  entgültig: 'endgültig',
  garnicht: 'gar nicht',
  imobilien: 'immobilien',
  maschiene: 'maschine',
  nähmlich: 'nämlich',
  orginal: 'original',
  rythmus: 'rhythmus',
  seperat: 'separat',
  standart: 'standard',
  terasse: 'terrasse',
  vieleicht: 'vielleicht',
  vorraussetzung: 'voraussetzung',
  wilkommen: 'willkommen',
  zumindestens: 'zumindest',
}

/** Little words that never stand twice in a row. Others may: "had had", "New York, New York", "die, die". */
const neverTwice = 'the|an|and|of|our|your|my|with|from|ein|eine|und|mit|von|unser|unsere|für'

/** Words with a small letter that begin a sentence after a full stop, but for a mistake. Others may be a brand's or a part of a name. */
const beginnings =
  'the|an|we|you|they|he|she|it|this|that|these|there|our|your|my|and|but|or|if|come|join|wir|ihr|sie|er|es|das|der|die|ein|eine|und|aber|wenn|hier|jetzt|unser|unsere|komm|kommt'

/** They end with a full stop that ends no sentence. */
const shortened =
  'approx|incl|excl|dept|prof|resp|sept|tues|thurs|inkl|exkl|zzgl|evtl|mind|bzgl|vorm|nachm|tägl|abzgl|vgl|gegr'

/** A word stands by itself: no part of an address, a price, a time or a name with dots. */
const before = `(?<![^\\s("“„‘])`
const behind = `(?=[.,;:!?…)"”“’]*(?:\\s|$))`

const spelling = new RegExp(`${before}(?:${Object.keys(misspelt).join('|')})${behind}`, 'giu')
const doubled = new RegExp(`${before}(${neverTwice}) \\1(?! \\1\\b)${behind}`, 'giu')
const sentenceStart = new RegExp(
  `(?<=${before}(?!(?:${shortened})\\.)\\p{L}\\p{Ll}{3,}\\. )(?:${beginnings})(?=,? \\p{L})`,
  'gu',
)

/** Some texts are written small on purpose. */
const beginsLarge = /^\P{L}*\p{Lu}/u

/**
 * Mends only what is surely wrong: known misspellings, doubled little words, blanks too many within a line, and small letters after a
 * full stop that ends a sentence. Everything else stays to the letter.
 */
export const mended = (text: string): string =>
  text
    .replace(spelling, (word) => writtenLike(word, misspelt[word.toLowerCase()] ?? word, text))
    .replace(doubled, '$1')
    // Beside numbers, and where there are more of them, they hold a place.
    .replace(/(?<=[\p{L},.!?]) {2}(?=\p{L})/gu, ' ')
    .replace(/(?<=\p{L}) ,(?= )/gu, ',')
    .replace(sentenceStart, (word) => (beginsLarge.test(text) ? capitalized(word) : word))

/** SALE, Sale or sale, with the apostrophes of the text. */
function writtenLike(model: string, word: string, text: string): string {
  // Teh is a drink.
  if (model.length < 4 && model !== model.toLowerCase()) return model
  const typeset = text.includes('’') ? word.replace("'", '’') : word
  if (model === model.toUpperCase()) return typeset.toUpperCase()
  return /^\p{Lu}/u.test(model) ? capitalized(typeset) : typeset
}
