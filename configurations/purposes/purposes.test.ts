/*
 * Follows a purpose from its text form to the choice that a person makes. The tests read and write
 * the text, check it against a page's size, resolve it from the page, a tab's lists, a job or a
 * video's size, and then tick placements inside a category. Purposes are compared in their text
 * form, so the order of the ids between the brackets counts in each expectation.
 */
import { expect, test } from 'vitest'
import { configForSetup } from '../setups/editorCatalog'
import { configFormats } from './configFormats'
import { formatPagePurpose, parsePagePurpose } from './PagePurpose'
import { categoryChoices, tickPlacementInCategory } from './placementsOfPurpose'
import { type PurposeInput, resolvePagePurpose } from './resolvePagePurpose'
import { validatePagePurpose } from './validatePagePurpose'

const story = { width: 1080, height: 1920 }
const post = { width: 1080, height: 1350 }
const square = { width: 1080, height: 1080 }
const wide = { width: 1920, height: 1080 }
const shortVideo = 'category:social-media/short-video'
/**
 * Repeats one id on purpose: the parser's limit is on the length of the list, not on how many
 * different ids it holds, so 20 pass and 21 do not.
 */
const ids = (count: number) => Array(count).fill('tiktok').join(',')

test('only the exact form of a purpose is read, and written back as it was', () => {
  for (const text of ['none', 'placement:tiktok', 'category:app/icon[apple-icon,play-icon]', `category:a[${ids(20)}]`])
    expect(formatPagePurpose(parsePagePurpose(text)!)).toBe(text)
  const others = [
    'None',
    'placement:',
    'category:app/icon[]',
    'category:a/b/c',
    'placement:tiktok ',
    'placement:tiktok\n',
  ]
  // Nothing is trimmed or repaired on the way in: a trailing blank or newline, a capital letter or
  // an empty pair of brackets makes the whole value unreadable.
  for (const text of [...others, `category:a[${ids(21)}]`, null, 3]) expect(parsePagePurpose(text)).toBeUndefined()
})

// Rows give the value, the page, the purpose that remains and the problem, if any. The long value
// has 71 characters: the cut at 60 keeps the quotation mark and 59 times `x`, and quoting then
// adds a backslash. Naming all four short-video placements gives the plain category, and so does a
// narrowing of which nothing fits the page.
test.each([
  ['placement:ig-grid', { width: 2160, height: 2700 }, 'placement:ig-grid'],
  [
    'placement:ig-grid',
    story,
    undefined,
    'placement `ig-grid` is for 1080 × 1350 pages and their ratio, not for this page',
  ],
  ['placement:nope', story, undefined, 'unknown placement `nope`'],
  ['category:social-media', story, undefined, 'unknown category `social-media`'],
  [
    `"${'x'.repeat(70)}`,
    story,
    undefined,
    `not a purpose: "\\"${'x'.repeat(59)}" (use "placement:<id>", "category:<id>" or "none")`,
  ],
  [`${shortVideo}[meta-vertical,tiktok,yt-vertical,snapchat]`, story, shortVideo],
  [
    `${shortVideo}[tiktok,tiktok,ig-grid,nope]`,
    story,
    `${shortVideo}[tiktok]`,
    'left out: `ig-grid` is in category `social-media/post`, unknown placement `nope`',
  ],
  [`${shortVideo}[tiktok]`, square, shortVideo, 'left out: `tiktok` is not for this page'],
])('the purpose %s on a page of %j', (value, size, purpose, problem?: string) => {
  const validated = validatePagePurpose(value, size)
  expect(validated.purpose && formatPagePurpose(validated.purpose)).toBe(purpose)
  expect(validated.problem).toBe(problem)
})

/**
 * One set of lists serves several rows and shows their precedence: an entry for the page's key,
 * then one for its size, then the general list. Key `a` has an empty list, which still wins over
 * the square format and so gives `none`.
 */
const lists = {
  placements: ['profile-circle', 'tiktok'],
  formats: [{ ...square, placements: ['profile-circle'] }],
  pages: [{ key: 'a', placements: [] }],
}

// A source that applies ends the search even when it yields `none`: neither `bogus` nor lists
// without a match let the job speak. The `website` job has placements that fit the story but give
// no purpose, which also rules out the video's size; without a job, the same page gets the
// short-video category.
test.each<[string, PurposeInput, string, string]>([
  [
    'the page decides, even by a mistake',
    { page: story, value: 'bogus', zones: lists, jobId: 'tiktok-video' },
    'none',
    'page',
  ],
  ['a list by format', { page: square, zones: lists }, 'placement:profile-circle', 'tab'],
  ['a list for all pages', { page: story, zones: lists }, 'placement:tiktok', 'tab'],
  ['lists without a match keep the job out', { page: wide, zones: lists, jobId: 'youtube-banner' }, 'none', 'tab'],
  ['an empty list by key', { page: square, key: 'a', zones: lists }, 'none', 'tab'],
  ['a placement listed twice', { page: story, zones: { placements: ['tiktok', 'tiktok'] } }, 'placement:tiktok', 'tab'],
  ['the job, by the shape of the page', { page: post, jobId: 'campaign-set' }, 'placement:ig-grid', 'job'],
  ['the same job on a taller page', { page: story, jobId: 'campaign-set' }, 'placement:meta-story', 'job'],
  ['a job without guidance', { page: story, jobId: 'website', designType: 'video' }, 'none', 'none'],
  ["a video's size", { page: story, designType: 'video' }, `${shortVideo}[meta-vertical,tiktok,yt-vertical]`, 'size'],
  ['a size that says nothing', { page: wide, designType: 'video' }, 'none', 'none'],
])('a page is for: %s', (_, input, purpose, from) => {
  const resolution = resolvePagePurpose(input)
  expect([formatPagePurpose(resolution.purpose), resolution.from]).toEqual([purpose, from])
})

// The result follows the order of the category, not of the ticks: adding `meta-vertical` to
// `tiktok` puts it first. Unticking the last placement is refused, because an empty narrowing has
// no text form.
test.each([
  [shortVideo, 'snapchat', `${shortVideo}[meta-vertical,tiktok,yt-vertical]`],
  [`${shortVideo}[meta-vertical,tiktok,yt-vertical]`, 'snapchat', shortVideo],
  [`${shortVideo}[tiktok]`, 'meta-vertical', `${shortVideo}[meta-vertical,tiktok]`],
  [`${shortVideo}[tiktok]`, 'tiktok', undefined],
  [`${shortVideo}[tiktok]`, 'all', shortVideo],
  [shortVideo, 'all', undefined],
  [shortVideo, 'ig-grid', undefined],
  // One placement leaves nothing to choose.
  ['category:social-media/pin', 'pinterest-vertical', undefined],
])('from %s, a tick on %s gives %s', (purpose, target, next) => {
  const ticked = tickPlacementInCategory(parsePagePurpose(purpose)!, story, target)
  expect(ticked && formatPagePurpose(ticked)).toBe(next)
})

// On this page only two of the covers can be ticked. Unticking `yt-banner` must leave the four
// covers that the menu leaves out in the list, or the narrowing would exclude them without the
// person having chosen that.
test('a placement that the menu does not show keeps its place while others are ticked', () => {
  const covers = parsePagePurpose('category:social-media/cover')!
  const choices = categoryChoices(covers, wide)!
  expect(choices.ticked).toEqual(['yt-banner', 'discord-banner'])
  expect(formatPagePurpose(tickPlacementInCategory(covers, wide, 'yt-banner')!)).toBe(
    'category:social-media/cover[discord-banner,youtube-thumbnail,linkedin-video-thumbnail,twitch-video-thumbnail,twitch-offline-banner]',
  )
})

test('a configuration speaks of its artboards, or its page, and of the formats with safe zones', () => {
  expect(configFormats(configForSetup('R'))).toEqual([square, post, story, wide])
  const safeZones = {
    show: true,
    formats: [
      { ...post, placements: [] },
      { ...story, placements: [] },
    ],
  }
  // The page leads when there are no artboards, and the zone format of the same size adds no
  // second entry.
  expect(configFormats({ page: post, safeZones })).toEqual([post, story])
})
