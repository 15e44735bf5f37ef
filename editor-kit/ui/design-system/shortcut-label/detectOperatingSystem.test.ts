import { expect, test } from 'vitest'
import { detectOperatingSystem } from './detectOperatingSystem'

test.each([
  ['MacIntel', 'Safari', 'Mac OS'],
  ['iPhone', 'Safari', 'iOS'],
  ['Win32', 'Chrome', 'Windows'],
  ['Linux armv81', 'Android 15', 'Android'],
  ['Linux x86_64', 'Chrome', 'Linux'],
  ['', '', undefined],
])('%s with %s is %s', (platform, userAgent, system) => {
  expect(detectOperatingSystem({ platform, userAgent } as Navigator)).toBe(system)
})
