import { expect, test } from 'vitest'
import { answerMessages, inPieces } from '.'

const ask = (content: string) => answerMessages({ messages: [{ role: 'user', content }] })

const marked = (text: string, mark: string, wish: string) =>
  ask(`\nRewrite it.\n<original_text>\n${text}\n</original_text>\n<${mark}>\n${wish}\n</${mark}>\n`)
const plain = (wish: string, text: string) =>
  ask(`\nYou are tasked with ${wish}.\n\n<original_text>\n${text}\n</original_text>\n\nOnly return the text.\n`)
const translated = (text: string, language: string) =>
  ask(`\n<source_text>\n${text}\n</source_text>\n<target_language>\n${language}\n</target_language>\n`)

test.each([
  [plain('fixing spelling and grammar errors', 'i dont recieve it'), "I don't receive it"],
  [plain('expanding a text to make it longer', ''), 'A fresh idea, ready to grow.'],
  [plain('given a text to shorten', 'Summer in the north'), 'Summer in the north'],
  [plain('given a text to shorten', 'Fresh bread every morning'), 'Fresh bread'],
  [plain('improving a text', 'A very good day'), 'An excellent day'],
  [marked('Summer Sale', 'desired_tone', 'humorous'), 'Summer Sale, no kidding'],
  [marked('Fresh bread. Good coffee.', 'change_text_to', 'a list of bullet points'), '• Fresh bread\n• Good coffee'],
  [marked('Hello', 'change_text_to', 'say "Good <b>morning</b>"'), 'Good <b>morning</b>'],
  [translated('SUMMER SALE\nOpen daily', 'French'), 'SOLDES D’ÉTÉ\nOuvert tous les jours'],
  [translated('Kaffee und Musik', 'English (US)'), 'Coffee and Music'],
  [translated('New collection', 'Japanese'), '新コレクション'],
])('a text comes back as it was asked for: %j', (answer, expected) => {
  expect(answer).toBe(expected)
})

test('a text gets shorter by a third and longer by half at most, and comes in pieces', () => {
  const text =
    'Join us this weekend for a really lovely workshop about flowers, which is fun for everyone. Bring your friends.'
  expect(plain('given a text to shorten', text).length).toBeLessThan(text.length * 0.7)
  const longer = plain('expanding a text to make it longer', text)
  expect(longer.length / text.length).toBeGreaterThan(1.1)
  expect(longer.length / text.length).toBeLessThan(1.5)
  expect(inPieces(longer).length).toBeGreaterThan(5)
  expect(inPieces(longer).join('')).toBe(longer)
})

test('a long text takes no longer than its length, whatever it holds', () => {
  const start = performance.now()
  for (const part of ['a', 'a ', '! ', ' ', '(a ']) {
    const text = `${part.repeat(100_000 / part.length)} b c d e`
    for (const wish of ['given a text to shorten', 'fixing spelling and grammar errors']) inPieces(plain(wish, text))
    marked(text, 'desired_tone', 'friendly')
  }
  expect(performance.now() - start).toBeLessThan(5000)
})
