/*
 * Follows one kept result through the shelves of two tabs: put into the first, copied to the
 * second and removed there.
 */
import { expect, onTestFinished, test } from 'vitest'
import { copyResults, forgetResults, keptResults } from './keptResults'

test('what waits in a tab does so in its copy, until it is decided about there', async () => {
  onTestFinished(() => forgetResults('design'))
  const [first, copy] = [keptResults('design', 'first'), keptResults('design', 'copy')]
  await first.put({ block: 'headline', result: { quickActionId: 'spelling' } as never })
  expect(await copy.all()).toEqual([])
  await copyResults('design', 'first', 'copy')
  const blocks = async () => [await first.all(), await copy.all()].map((all) => all.map(({ block }) => block))
  expect(await blocks()).toEqual([['headline'], ['headline']])
  // The tab is part of the key, so the entry of `first` stays.
  await copy.remove('headline')
  expect(await blocks()).toEqual([['headline'], []])
})
