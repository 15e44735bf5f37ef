/*
 * Runs the detection without replacing codecs or files. The first test checks which findings and
 * answers arrive; the second checks how runs end that share a token or are cancelled.
 */
import { expect, test, vi } from 'vitest'
import { CapabilityDetection } from './CapabilityDetection'

test('codecs and files are tried out, and the run ends answered', async () => {
  const detection = new CapabilityDetection()
  const found = new Map<string, boolean>()
  const answered = vi.fn()
  const detect = (group: string) =>
    detection.detect((name, supported) => found.set(name, supported), group, 1, answered)
  expect(await Promise.all([detect('codec'), detect('storage'), detect('unheard of')])).toEqual([true, true, false])
  // The unknown group never calls back, so three calls bring two answers.
  expect(answered.mock.calls).toEqual([[true], [true]])
  // Two audio encoders, four video codecs both ways and two storage findings: 2 + 8 + 2.
  expect(found.size).toBe(12)
  // What every build of the browser can do, if the machine has the time for it: a codec that takes too long counts as missing.
  const free = ['opusEncode', 'vp9Encode', 'vp9Decode', 'av1Decode', 'tempFileStorage', 'concurrentFileRead']
  const missing = () => free.filter((name) => !found.get(name))
  for (let runs = 0; missing().length > 0 && runs < 5; runs++) await detect('codec')
  expect(missing()).toEqual([])
})

test('a new run takes the place of one with its token and group, a cancelled one says nothing', async () => {
  const detection = new CapabilityDetection()
  const first = vi.fn()
  const second = vi.fn()
  const runs = [
    detection.detect(first, 'storage', 7, first),
    detection.detect(second, 'storage', 7, second),
    detection.detect(first, 'storage', 8, first),
  ]
  detection.cancel(8)
  expect(await Promise.all(runs)).toEqual([false, true, false])
  expect(first).not.toHaveBeenCalled()
  // Two storage findings and one completion.
  expect(second).toHaveBeenCalledTimes(3)
})
