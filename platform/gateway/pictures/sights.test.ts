/*
 * Checks that each sight is found by its own name, and that a German prompt is put into English
 * words.
 */
import { expect, test } from 'vitest'
import { inOwnWords } from './inOwnWords'
import { sights } from './sights'
import { inPrompts } from './Words'

test('a prompt that says the name of a sight gets it', () => {
  for (const [name, words] of Object.entries(sights)) expect(name).toMatch(inPrompts(words))
})

test('things and places are understood in German', () => {
  expect(inOwnWords('Ein Fahrrad am Strand und eine Katze')).toBe('a bicycle at beach and a cat')
})
