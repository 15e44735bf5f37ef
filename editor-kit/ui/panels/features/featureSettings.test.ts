/*
 * Checks the feature search with real translations, reducing each group to the end of its title
 * key and its number of matches.
 */
import { createTranslator, translateWith } from 'editor-kit/ui/translations'
import { expect, test } from 'vitest'
import { searchFeatures } from './featureSettings'

test('features are found by their ids and names, in any case', async () => {
  const t = translateWith(await createTranslator())
  const found = (text: string) =>
    searchFeatures(text, t).map(({ titleKey, features }) => [titleKey.split('.').at(-1), features.length])
  expect(found('cRoP')).toEqual([
    ['page', 1],
    ['crop', 9],
    ['placeholder', 1],
  ])
  // No id contains this word, so the match comes from a translated name.
  expect(found('Straighten')).toEqual([['crop', 1]])
  expect(found('nothing of the kind')).toEqual([])
  // An empty search finds the whole list, so this total changes with each entry added or removed.
  expect(found('').reduce((sum, [, count]) => sum + Number(count), 0)).toBe(192)
})
