/*
 * Drives the queue with a loader that records its calls and fails on demand, to check order,
 * answers and busy reports.
 */
import { expect, test } from 'vitest'
import { latestLoadQueue } from './latestLoadQueue'

test('a load that a newer one has overtaken is skipped, and its failure is nobody’s', async () => {
  const done: string[] = []
  const busy: boolean[] = []
  const load = latestLoadQueue<string>(
    async (revision) => {
      done.push(revision)
      if (revision.startsWith('broken')) throw new Error(revision)
    },
    (isBusy) => busy.push(isBusy),
  )
  const running = load('broken 1')
  // It has begun by then.
  await Promise.resolve()
  expect(await Promise.all([running, load('2'), load('3')])).toEqual([false, false, true])
  expect(done).toEqual(['broken 1', '3'])
  await expect(load('broken 4')).rejects.toThrow('broken 4')
  expect(await load('5')).toBe(true)
  // The first three loads share one pair, since the pending count reaches 0 only after the third.
  expect(busy).toEqual([true, false, true, false, true, false])
})
