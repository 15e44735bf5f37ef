/*
 * Corrects a text line by line with a table of common mistakes and a few patterns. Known
 * misspellings are replaced first, so that the patterns for doubled words and articles see the
 * mended words. Spaces and capitals come last, when the wording no longer changes.
 */
import { capitalized, inLines, type Replacements, replaceWords, sentencesOf, withoutDoubledSpaces } from './sentences'

/**
 * Some mistakes show only in company, so they stand as phrases: "its" alone may be right, but "its
 * a" and "its the" are mended.
 */
const misspelt: Replacements = {
  accomodate: 'accommodate',
  acheive: 'achieve',
  adress: 'address',
  alot: 'a lot',
  arguement: 'argument',
  becuase: 'because',
  begining: 'beginning',
  beleive: 'believe',
  buisness: 'business',
  calender: 'calendar',
  cant: "can't",
  collegue: 'colleague',
  comming: 'coming',
  definately: 'definitely',
  didnt: "didn't",
  doesnt: "doesn't",
  dont: "don't",
  enviroment: 'environment',
  exellent: 'excellent',
  freind: 'friend',
  goverment: 'government',
  grammer: 'grammar',
  happend: 'happened',
  "he don't": "he doesn't",
  i: 'I',
  "i'm": "I'm",
  im: "I'm",
  immediatly: 'immediately',
  isnt: "isn't",
  'it are': 'it is',
  'its a': "it's a",
  'its the': "it's the",
  knowlege: 'knowledge',
  libary: 'library',
  neccessary: 'necessary',
  occured: 'occurred',
  oppurtunity: 'opportunity',
  peice: 'piece',
  probaly: 'probably',
  recieve: 'receive',
  recomend: 'recommend',
  seperate: 'separate',
  "she don't": "she doesn't",
  'should of': 'should have',
  sucess: 'success',
  suprise: 'surprise',
  teh: 'the',
  'they was': 'they were',
  thier: 'their',
  tommorow: 'tomorrow',
  tomorow: 'tomorrow',
  truely: 'truly',
  untill: 'until',
  'we was': 'we were',
  wich: 'which',
  wierd: 'weird',
  wont: "won't",
  'you was': 'you were',
}

/** Mends spelling, doubled words, articles, spaces and the beginnings of sentences. */
export const correct = (text: string): string => inLines(text, correctLine)

/**
 * The order matters: "teh the" first becomes "the the" and can then shrink to "the". Of a doubled
 * word the first writing stays, so "The the" gives "The".
 */
function correctLine(line: string): string {
  // "a apple" becomes "an apple", but "a university", "a user" and "a one" are spared by the look
  // ahead, as they begin with a consonant when spoken. The way back leaves out "h", so "an hour"
  // stays. A space is added after a mark just before a letter: "Hello,world" is parted, "3:30" is
  // not.
  const words = replaceWords(line, misspelt)
    .replace(/\b(\p{L}+) \1\b/giu, '$1')
    .replace(/\ba(?= [aeiou](?!ni|se|ne\b))/gi, (article) => `${article}n`)
    .replace(/\ban(?= [bcdfgjklmnpqrstvwxyz])/gi, (article) => article.slice(0, 1))
    .replace(/([,;:!?])(?=\p{L})/gu, '$1 ')
  // Joining with nothing in between relies on `sentencesOf` leaving the spaces in its pieces.
  return sentencesOf(withoutDoubledSpaces(words)).map(capitalized).join('')
}
