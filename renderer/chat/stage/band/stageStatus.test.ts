/*
 * Checks what the stage says about its items and when it takes the next step to be due. The
 * wording cases pass mixed items and compare the whole sentence. The planning cases vary one
 * settled generation field by field, and the last test covers the start of the wait for clips
 * along with the clock text.
 */
import { clockTime } from 'basics/words'
import type { Generation, GenerationItem } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { pendingSince, planningDueAt, stageItemsText } from './stageStatus'

/**
 * With neither an address nor a failure, the default item counts as pending.
 */
const item = (fields: Partial<GenerationItem> = {}): GenerationItem => ({ key: 'i:0', ratio: 1, ...fields })
const of = (count: number, media?: GenerationItem['media']) => Array.from({ length: count }, () => item({ media }))

// Kinds come out in a fixed order, not in the order of the items: speech stands before video in
// the first input and after it in the text.
test.each([
  [[...of(3), ...of(1, 'speech'), ...of(2, 'video')], '2 video clips, speech and 3 images'],
  [[...of(1, 'music'), ...of(1)], 'music and 1 image'],
  [[...of(2, 'speech'), ...of(2, 'music'), ...of(1, 'sound')], '2 speech clips, 2 music tracks and 1 sound'],
  [of(1, 'video'), '1 video clip'],
])('%#: %s', (items, text) => expect(stageItemsText(items)).toBe(text))

const made = item({ url: 'a.png' })
const settled: Generation = { phase: 'generating', items: [made], startedAt: 1000, settledAt: 5000 }

// The due time is the later of two: 5000 + 18,000 = 23,000 after settling, and 20,000 + 8000 =
// 28,000 after a wait. Without a settling time the start stands in, giving 1000 + 18,000.
test.each<[string, Generation, number | undefined]>([
  ['some time after the last picture', settled, 23_000],
  ['counted from the start where the end is unknown', { ...settled, settledAt: null }, 19_000],
  ['not soon after a wait', { ...settled, waitedAt: 20_000 }, 28_000],
  ['never while waiting', { ...settled, waiting: true }, undefined],
  ['never while something is pending', { ...settled, items: [made, item()] }, undefined],
  ['never when everything failed', { ...settled, items: [item({ failed: true })] }, undefined],
  ['never without any time', { ...settled, startedAt: null, settledAt: null }, undefined],
])('the layout is planned %s', (_, generation, due) => {
  expect(planningDueAt(generation, true)).toBe(due)
  // An inactive agent has no due time, whatever the generation holds.
  expect(planningDueAt(generation, false)).toBeUndefined()
})

test('the wait for clips is counted from the earliest, and pictures have none', () => {
  // The picture has the earliest start but no media kind, so it is passed over and 4000 wins.
  const clips = [
    item({ media: 'video', startedAt: 9000 }),
    item({ media: 'video', startedAt: 4000 }),
    item({ startedAt: 1 }),
  ]
  expect(pendingSince(clips)).toBe(4000)
  expect(pendingSince([item({ startedAt: 1 })])).toBeUndefined()
  expect([clockTime(7000), clockTime(90_900), clockTime(-5)]).toEqual(['0:07', '1:30', '0:00'])
})
