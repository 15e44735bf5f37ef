/*
 * Gives a text another tone by swapping words, evening out the ends of sentences and adding stock
 * phrases. Each tone is a record in `tones`, and `changeTone` applies whichever parts it has. The
 * formal and the relaxed words share one table of contractions, used in one direction and turned
 * around for the other. A headline gets a short tail, a longer text whole sentences around it.
 */
import { capitalized, inLines, isHeadline, type Replacements, replaceWords, withoutDoubledSpaces } from './sentences'

/**
 * `relaxed` turns this table around, so each full form may stand here once: of two contractions
 * with the same full form, the later would win there.
 */
const short: Replacements = {
  "can't": 'cannot',
  "don't": 'do not',
  "doesn't": 'does not',
  "didn't": 'did not',
  "i'm": 'I am',
  "isn't": 'is not',
  "it's": 'it is',
  "let's": 'let us',
  "that's": 'that is',
  "there's": 'there is',
  "they're": 'they are',
  "we'll": 'we will',
  "we're": 'we are',
  "we've": 'we have',
  "what's": 'what is',
  "won't": 'will not',
  "you'll": 'you will',
  "you're": 'you are',
}

const formal: Replacements = {
  ...short,
  awesome: 'outstanding',
  buy: 'purchase',
  cheap: 'cost-effective',
  cool: 'impressive',
  everybody: 'everyone',
  get: 'receive',
  'get started': 'begin',
  guys: 'colleagues',
  hello: 'good day',
  hey: 'good day',
  hi: 'good day',
  kids: 'children',
  'a lot of': 'numerous',
  'check out': 'consider',
  help: 'assist',
  ok: 'acceptable',
  stuff: 'materials',
  thanks: 'thank you',
  tell: 'inform',
  want: 'wish',
  yeah: 'yes',
}

const relaxed: Replacements = {
  ...Object.fromEntries(Object.entries(short).map(([casual, full]) => [full.toLowerCase(), casual])),
  assist: 'help',
  attend: 'come to',
  children: 'kids',
  consider: 'check out',
  discover: 'check out',
  excellent: 'awesome',
  'good day': 'hey',
  hello: 'hey',
  purchase: 'grab',
  receive: 'get',
  'thank you': 'thanks',
  visit: 'drop by',
  welcome: 'hey, come on in',
}

/**
 * A part that is left out changes nothing: without `words` the wording stays, without `ending` the
 * marks stay as they were written.
 */
interface Tone {
  readonly words?: Replacements
  readonly before?: string
  readonly after: string
  /** How sentences end. */
  readonly ending?: '.' | '!'
  /** What a headline gets, which has no room for a sentence. */
  readonly tail: string
}

/**
 * The keys are lower case because the wish is lowercased before it is looked up.
 */
const tones: Readonly<Record<string, Tone>> = {
  professional: {
    words: formal,
    ending: '.',
    after: 'We look forward to hearing from you.',
    tail: ', presented with care',
  },
  casual: { words: relaxed, after: 'No rush, just come by.', tail: ', easy as that' },
  friendly: {
    words: relaxed,
    before: 'Hi there!',
    ending: '!',
    after: 'We’d love to see you!',
    tail: ', just for you!',
  },
  serious: { words: formal, ending: '.', after: 'This matters.', tail: ', without compromise' },
  humorous: { words: relaxed, after: 'Side effects may include smiling.', tail: ', no kidding' },
  optimistic: {
    before: 'Good news!',
    ending: '!',
    after: 'The best is yet to come!',
    tail: ': the best is yet to come!',
  },
}

export function changeTone(text: string, wish: string): string {
  const name = wish.trim().toLowerCase()
  // An unknown tone or a blank text comes back unchanged. Asking for an own key keeps out names
  // that every object inherits, such as "constructor".
  if (!text.trim() || !Object.hasOwn(tones, name)) return text
  const { words, before, after, ending, tail } = tones[name]
  // The capital comes last, because a swapped word may open the line in lower case: "hi" becomes
  // "good day", then "Good day".
  const changed = inLines(text, (line) => {
    const said = words ? replaceWords(line, words) : line
    // A run of marks becomes one: with "." as the ending, "Wow!!! Come in!" turns into "Wow. Come
    // in." Question marks aren't in the set, and the point in "3.50" stays because no space
    // follows it.
    const ended = ending ? said.replace(/(?<![.!])[.!]+(?=\s|$)/g, ending) : said
    return capitalized(withoutDoubledSpaces(ended))
  })
  // Judged by the text as it came, not as changed. The closing marks go first, so that the tail
  // joins on: a headline "Fresh bread!" made casual reads "Fresh bread, easy as that".
  if (isHeadline(text)) return changed.replace(/(?<![.!])[.!]+$/, '') + tail
  // A text without a closing mark needs one before the next sentence: "We bake daily" made casual
  // gives "We bake daily. No rush, just come by."
  const end = /[.!?…]$/.test(changed) ? '' : (ending ?? '.')
  // Leaving out what is missing or empty also saves its space, so a tone without `before` doesn't
  // begin with a blank.
  return [before, changed + end, after].filter(Boolean).join(' ')
}
