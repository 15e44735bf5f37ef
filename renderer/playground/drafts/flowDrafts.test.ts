/*
 * Checks that a draft keeps only known settings that differ from the file, and that unknown ones
 * are named.
 */
import { defaultFlowSettings } from 'configurations'
import { expect, test } from 'vitest'
import { applyFlowDraft, setDraftValue } from './flowDrafts'

test('a draft changes what it names, and says what is unknown here', () => {
  // `build.order` repeats the file's value, so it is neither changed nor dropped. `constructor` is
  // a name that plain objects inherit, and mustn't pass as a setting.
  const draft = { 'imagery.count': '3', 'reviews.images': false, 'build.order': 'firstThenRest', constructor: 1 }
  const applied = applyFlowDraft(defaultFlowSettings, draft)
  expect(applied).toMatchObject({
    flow: { reviews: { images: false }, imagery: { count: 3 } },
    draft: { 'reviews.images': false },
    changes: ['reviews.images'],
    dropped: ['imagery.count: "3"', 'constructor'],
  })
  expect(setDraftValue(defaultFlowSettings, applied.draft, 'reviews.images', true)).toEqual({})
  for (const broken of [null, 'text', []]) expect(applyFlowDraft(defaultFlowSettings, broken).changes).toEqual([])
})
