/*
 * Pins how campaign parameters join an address: before its own query and its fragment, and
 * encoded. An empty source counts as none, and a question mark behind the hash starts no query.
 */
import { expect, test } from 'vitest'
import { withCampaignParameters } from './withCampaignParameters'

test.each([
  ['https://a.b/c', undefined, 'https://a.b/c'],
  ['https://a.b/c', { source: '' }, 'https://a.b/c'],
  ['https://a.b/c?a=1', { source: 'editor' }, 'https://a.b/c?utm_source=editor&a=1'],
  ['https://a.b/c#part', { source: 'a b', medium: 'c&d' }, 'https://a.b/c?utm_source=a%20b&utm_medium=c%26d#part'],
  ['https://a.b/?a=1#x?y', { medium: 'api' }, 'https://a.b/?utm_medium=api&a=1#x?y'],
])('%s with %o', (url, utm, expected) => {
  expect(withCampaignParameters(url, utm)).toBe(expected)
})
