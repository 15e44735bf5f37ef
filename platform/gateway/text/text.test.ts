/*
 * Checks answerMessages through whole prompts: clear mistakes are mended, what may be meant or
 * needs understanding is refused with an error, and long input ends in time. The helpers differ in
 * where the wish stands: marked puts it in a tag behind the text, plain in the sentence before it.
 */
import { expect, test } from 'vitest'
import { answerMessages, inPieces } from '.'

const ask = (content: string) => answerMessages({ messages: [{ role: 'user', content }] })

const marked = (mark: string, wish: string, text = 'Summer Sale') =>
  ask(`\nRewrite it.\n<original_text>\n${text}\n</original_text>\n<${mark}>\n${wish}\n</${mark}>\n`)
const plain = (wish: string, text: string) =>
  ask(`\nYou are tasked with ${wish}.\n\n<original_text>\n${text}\n</original_text>\n\nOnly return the text.\n`)
const fixed = (text: string) => plain('fixing spelling and grammar errors', text)

test.each([
  ['We dont recieve it untill  tomorrow', "We don't receive it until tomorrow"],
  ['SEPERATE ROOMS, it’s quiet. Isnt it?', 'SEPARATE ROOMS, it’s quiet. Isn’t it?'],
  ['Fresh bread from the the oven. come by , we open early.', 'Fresh bread from the oven. Come by, we open early.'],
  ['Herzlich wilkommen auf der Terasse', 'Herzlich willkommen auf der Terrasse'],
  ['Unser Standart ist hoch', 'Unser Standard ist hoch'],
])('what is surely wrong is mended: %j', (text, better) => {
  expect(fixed(text)).toBe(better)
  // No pattern in beyondRules matches this introduction, so it takes the same path to mended as
  // fixing does.
  expect(plain('improving a text', text)).toBe(better)
})

// The soup line has two wide gaps and two single blanks: 2 × 3 > 2 makes it a list, so its gaps
// stay.
test.each([
  'www.jazz.com/the-begining · info@recieve.org',
  'Doors 19:30  Show 20:00\nTickets   £5 . . . £12.50',
  'We had had tea approx. the same time. eBay, adidas and Teh Tarik came too.',
  'slow mornings. the good kind.',
  'Im Garten, in dem die, die kommen, im Schatten sitzen. Z. B. das Team.',
  'You should of course come. New York, New York!',
  'La maison dont je rêve',
  'Wir und und und … mit Café Standart',
  'The The and Anna Smith  Main Street 5',
  'Ecke Schillerstr. und Goethestr.',
  'Live: Toots feat. the Wailers, Sept. the 5th',
  'soup  salad  bread and butter',
  'Recieve & Sons, Hill & Wierd, Seperat GmbH',
])('what may be meant stays to the letter: %j', (text) => {
  // The refusal is the proof: it is thrown only when mended gives back exactly the same text.
  expect(() => fixed(text)).toThrow('Nothing was found that is surely wrong')
})

test.each([
  ['Please make it all upper case', 'SUMMER SALE'],
  ['a list of bullet points', '• Summer Sale'],
  ['change it to “Good <b>morning</b>”', 'Good <b>morning</b>'],
])('a wish that needs no understanding is done: %j', (wish, expected) => {
  expect(marked('change_text_to', wish)).toBe(expected)
})

// In the "Sale" wish, words follow the closing quotation mark, so the quoted part is not taken as
// the new text.
test.each([
  () => marked('change_text_to', 'remove the capitals'),
  () => marked('change_text_to', 'make the word "Sale" sound friendlier'),
  () => marked('desired_tone', 'humorous'),
  () => marked('target_language', 'French'),
  () => plain('given a text to shorten', 'Fresh bread every morning'),
  () => plain('expanding a text to make it longer', ''),
])('what needs understanding is refused with a reason', (refused) => {
  expect(refused).toThrow(/needs? a model that understands texts/)
})

test('a long text takes no longer than its length, whatever it holds', () => {
  const start = performance.now()
  for (const part of ['a', 'a ', '! ', ' ', '(a ', 'Aaaa. ', 'the the ', 'dont ', '.']) {
    const text = `${part.repeat(100_000 / part.length)} b c d e`
    // The misspelling in front gives mended something to change; without it, a part such as "a"
    // would be refused and the test would throw.
    inPieces(fixed(`seperate ${text}`))
    marked('change_text_to', 'one line', text)
  }
  expect(performance.now() - start).toBeLessThan(5000)
})
