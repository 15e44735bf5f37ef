/*
 * Checks which reason, if any, keeps the drawn intro from playing, for each flag and for machines
 * that lack one thing.
 */
import type { WelcomeIntro } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { type IntroCapabilities, introFallBackReason } from './introDecision'

/**
 * Passes every check, so a row names only what differs from it.
 */
const able: IntroCapabilities = { reducedMotion: false, webgl2: true, renderer: 'Some Card', cores: 8, memory: 8 }

test.each<[WelcomeIntro, Partial<IntroCapabilities>, string | null]>([
  ['auto', {}, null],
  ['off', {}, 'switched off by the flag'],
  ['on', { reducedMotion: true, webgl2: false }, null],
  ['auto', { reducedMotion: true, webgl2: false }, 'reduced motion is on'],
  ['auto', { webgl2: false }, 'no WebGL 2'],
  ['auto', { renderer: 'ANGLE (SwiftShader Device)' }, 'no graphics hardware (software drawing)'],
  ['auto', { cores: 2 }, 'fewer than four processor cores'],
  ['auto', { memory: 2 }, 'less than 4 GB of memory'],
  ['auto', { cores: undefined, memory: undefined }, null],
])('flag %s with %o: %s', (flag, capabilities, reason) => {
  // An `undefined` in a row overwrites the value in `able`, which is how the last row stands for a
  // browser that doesn't tell its cores or memory.
  expect(introFallBackReason(flag, () => ({ ...able, ...capabilities }))).toBe(reason)
})
