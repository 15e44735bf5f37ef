/*
 * Rewrites each non-blank line with the phrase table, closes the gaps and hands the joined text to
 * correct. If the result equals the input and the text is a headline of one to three words, a
 * closing phrase goes in before its final marks: "Summer Sale!" would become "Summer Sale, made
 * for you!".
 */
import { correct } from './correct'
import { inLines, isHeadline, type Replacements, replaceWords, withoutDoubledSpaces } from './sentences'

/**
 * Keys must be in small letters: replaceWords lowers what it finds before looking it up.
 */
const better: Replacements = {
  'a lot of': 'many',
  'at this point in time': 'now',
  'in order to': 'to',
  'due to the fact that': 'because',
  'very big': 'vast',
  'very good': 'excellent',
  'very important': 'essential',
  'very nice': 'delightful',
  'very small': 'tiny',
  'very tired': 'exhausted',
  'very happy': 'delighted',
  'very easy': 'effortless',
  'very fast': 'swift',
  'really good': 'excellent',
  amazing: 'remarkable',
  awesome: 'outstanding',
  basically: '',
  best: 'finest',
  big: 'generous',
  cheap: 'affordable',
  cool: 'striking',
  easy: 'effortless',
  good: 'excellent',
  great: 'outstanding',
  important: 'essential',
  just: '',
  new: 'brand-new',
  nice: 'delightful',
  'now open': 'open at last',
  pretty: 'beautiful',
  really: '',
  stuff: 'things',
  welcome: 'a warm welcome',
  very: '',
}

/** Says the same with stronger words and without fillers. */
export function improve(text: string): string {
  const improved = correct(inLines(text, (line) => withoutDoubledSpaces(replaceWords(line, better))))
  if (improved !== text || !text.trim() || !isHeadline(text)) return improved
  return text.trim().replace(/(?=[.!?…]*$)/, ', made for you')
}
