/*
 * Checks the intro's motion by stepping it through simulated time, without a canvas or real clock,
 * and checks how ink is packed into streamers. The motion tests share one small start state and
 * one stepping helper.
 */
import { expect, test } from 'vitest'
import { InkBuffer } from '../pens/InkBuffer'
import { ringHandOff, welcomeRingState } from '../pictures/welcomeRing'
import { hasArrived, type IntroMotion, startDissolve, startGather, startIntro, stepIntroMotion } from './IntroMotion'
import { introTuning } from './introTuning'
import { packSegments, streamerLength } from './packSegments'

const start = { n: 1, lanes: [0], phases: [0.5] }
const dt = 1 / 240

/**
 * Tests the condition before each step and returns the state that first meets it, so the condition
 * must come true at some point.
 */
function run(motion: IntroMotion, until: (motion: IntroMotion, seconds: number) => boolean) {
  let seconds = 0
  for (; !until(motion, seconds); seconds += dt) motion = stepIntroMotion(motion, dt, introTuning)
  return { motion, seconds }
}

test.each([
  ['a drawing forms in the seconds given', startIntro(start, 1.5, introTuning), 1.5],
  ['a drawing gives way at its own pace', startDissolve(start, 2.8), 2.65],
  ['a ring first loosens, then forms the drawing', startGather(start, 0.975, introTuning), 0.9 + 0.975],
])('%s', (_, motion, seconds) => {
  // One decimal allows a difference of 0.05 s, well above a step of 1/240 s.
  expect(run(motion, hasArrived).seconds).toBeCloseTo(seconds, 1)
})

test('a drawing that is handed the recorded ring runs in step with it', () => {
  const ring = ringHandOff()
  expect(ring.spin0).toBeCloseTo(4.167, 2)
  expect(ring.flow0).toBeCloseTo(8.295, 2)
  const { driftNow, spinNow, flowNow, values } = welcomeRingState
  // Runs for the ring's recorded age, 69.2 / 1.15, about 60 s, after which both clocks must show
  // the recorded values.
  const { motion } = run(
    startDissolve(start, values.DISSOLVE, ring),
    (_, seconds) => seconds >= driftNow / values.DRIFT,
  )
  expect(motion.spin).toBeCloseTo(spinNow, 1)
  expect(motion.flow).toBeCloseTo(flowNow, 1)
})

test('the trail of a pen stays together, and given lanes are used again from the start', () => {
  const ink = new InkBuffer(1)
  // Two pens take turns, and x is the index, so x % 2 tells which pen a segment came from.
  for (let i = 0; i < 3 * streamerLength; i++) ink.add(i, 0, 0, 0, 1, 1, 0, 3, i % 2)
  const { segments, lanes } = packSegments(ink, { lanes: [0.25, 0.5], phases: [1, 2] })
  const packed = Array.from({ length: ink.n }, (_, i) => segments.subarray(12 * i, 12 * (i + 1)))
  expect(packed.map(([x]) => x! % 2)).toEqual(packed.map((_, i) => (i < ink.n / 2 ? 0 : 1)))
  // Three streamers with two given lanes: the third takes the first lane again.
  expect(lanes).toEqual([0.25, 0.5, 0.25])
  // The second streamer starts here and carries the second lane and phase, 0.5 and 2.
  expect([...packed[streamerLength]!.subarray(8)]).toEqual([0, Math.fround(1 / streamerLength), 0.5, 2])
})
