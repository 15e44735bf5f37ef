/*
 * Pins the menu of purposes for given page sizes, both its labels and their order. The table
 * starts from pages that have no purpose yet, and the last test covers pages that already have
 * one. Both use the default placement list, so a change to that data can change the labels
 * expected here.
 */
import { expect, test } from 'vitest'
import { parsePagePurpose } from './PagePurpose'
import { purposeOptions } from './purposeOptions'

const social = (...names: readonly string[]) => names.map((name) => `Social media / ${name}`)

test.each([
  [
    [1080, 1080],
    [
      ...social('Post', 'Profile', 'Cover', 'Pin'),
      'App / Icon',
      'App / Store',
      'Profile picture',
      'Apple app icon for iOS and iPadOS',
      'Apple app icon for macOS',
      'Google Play store icon',
      'Android adaptive icon',
      'Web app (maskable) icon',
      'Chrome Web Store icon',
      'Microsoft Store box art, 1:1',
    ],
  ],
  [
    [1080, 1350],
    [...social('Post', 'Cover', 'Pin'), 'Instagram post in the profile grid'],
  ],
  [
    [1080, 1920],
    [
      ...social('Short video', 'Story', 'Post', 'Cover', 'Pin'),
      'Instagram and Facebook Reels',
      'Instagram and Facebook Stories',
      'TikTok in-feed',
      'YouTube Shorts',
      'Snapchat Stories, Spotlight and Commercials',
      'Pinterest full-screen Pins and Idea ads',
      'Instagram Reels cover in the profile grid',
    ],
  ],
  [
    [1920, 1080],
    [
      ...social('Post', 'Cover', 'Pin'),
      'App / Store',
      'Broadcast',
      'YouTube channel banner',
      'Discord server banner',
      'Microsoft Store art, 16:9',
      'Broadcast title safe',
      'Legacy title safe (80%)',
    ],
  ],
  [[1000, 1300], []],
])('a page of %j can be for what shows something on it', ([width, height], labels) => {
  // Categories come first, then single placements, then None, and the exact comparison holds that
  // order. At 1000 × 1300 nothing is offered, so None stands alone.
  const options = purposeOptions({ width: width!, height: height! }, { kind: 'none' })
  expect(options.map(({ label }) => label)).toEqual([...labels, 'None'])
})

test('what a page is for stands first when it would not be offered, and once when it is', () => {
  const square = { width: 3000, height: 3000 }
  const [first] = purposeOptions(square, parsePagePurpose('placement:podcast-cover')!)
  expect(first).toEqual({ id: 'placement:podcast-cover', label: 'Podcast cover art' })
  // Options are compared by their id without the narrowing, so `category:app/icon[apple-icon]`
  // counts as the offered `category:app/icon` and no extra entry is put in front.
  const narrowed = parsePagePurpose('category:app/icon[apple-icon]')!
  expect(purposeOptions(square, narrowed)).toEqual(purposeOptions(square, { kind: 'none' }))
})
