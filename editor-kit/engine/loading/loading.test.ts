/*
 * Feeds made-up device facts and maxima to two pure functions, so no real device or memory takes
 * part. The first table settles which facts outweigh others, the second which sizes are tried and
 * in what order.
 */
import { expect, test } from 'vitest'
import { maxWasmMemoryMegabytes } from './maxWasmMemoryMegabytes'
import { memoryAttempts } from './reserveMemory'

/**
 * Two rows share this user agent, so `maxTouchPoints` alone decides between them: 5 gives 2048, 0
 * gives 4096.
 */
const mac = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Safari/605.1.15'

test.each([
  ['32-bit Windows', { userAgent: 'Windows NT 10.0', platform: 'Win32', deviceMemory: 8 }, 1024],
  ['32-bit browser on 64-bit Windows', { userAgent: 'Windows NT 10.0; WOW64', platform: 'Win32' }, 1024],
  ['32-bit Linux', { userAgent: 'X11', platform: 'Linux armv7l' }, 1024],
  ['64-bit Windows', { userAgent: 'Windows NT 10.0; Win64; x64', platform: 'Win32', deviceMemory: 8 }, 4096],
  ['little memory', { userAgent: 'Windows NT 10.0; Win64; x64', platform: 'Win32', deviceMemory: 4 }, 2048],
  ['a tablet that passes for a Mac', { userAgent: mac, platform: 'MacIntel', maxTouchPoints: 5 }, 2048],
  ['a Mac', { userAgent: mac, platform: 'MacIntel', maxTouchPoints: 0 }, 4096],
  ['an Android tablet in desktop mode', { userAgent: 'X11', platform: 'Linux aarch64', maxTouchPoints: 5 }, 2048],
  ['no web view', { userAgent: '', platform: '' }, 4096],
])('memory ceiling: %s', (_, facts, megabytes) => {
  expect(maxWasmMemoryMegabytes(facts)).toBe(megabytes)
})

// Attempts read maximum/initial. The fixed steps 2048 and 1024 count only up to the maximum, and
// once: 2048 is not tried twice, and 512 leaves only itself.
test.each([
  [4096, false, ['4096/32', '2048/32', '1024/32']],
  [2048, true, ['2048/512', '2048/32', '1024/512', '1024/32']],
  [3000, false, ['3000/32', '2048/32', '1024/32']],
  [512, false, ['512/32']],
])('memory of %d MiB is reserved in falling sizes', (maximum, isIOS, attempts) => {
  expect(memoryAttempts(maximum, isIOS).map((attempt) => `${attempt.maximum}/${attempt.initial}`)).toEqual(attempts)
})
