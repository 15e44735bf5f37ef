/*
 * Checks the geometry of safe zones from placement to drawing: zones are scaled to a page, custom
 * margins become bands, the largest clear rectangle is found among them, and zones turn into path
 * text. Many expectations are exact numbers taken from the default placements, so they depend on
 * that data as well as on the calculations.
 */
import { expect, test } from 'vitest'
import { resolvedPlacements, type Zone } from '../placements'
import { largestClearRect } from './largestClearRect'
import { outlineInnerRect, parseOutline } from './outline'
import { roundedRectPath, zoneShapes } from './zoneShapes'
import { customZoneBands, toDesignUnit, zonesOnPage } from './zonesOnPage'

const placement = (id: string) => resolvedPlacements.find((entry) => entry.id === id)!
const story = { width: 1080, height: 1920 }
const icon = { width: 512, height: 512 }

test('zones scale with the page, round ones without losing their shape', () => {
  // The zones are picked by position, so their order in the placement matters. This page is half
  // of 1080 × 1920, and the depths are halved with it: 269 becomes 134.5 and 65 becomes 32.5.
  const [top, , left, , buttons] = zonesOnPage(placement('meta-vertical'), { width: 540, height: 960 })
  expect([top, left]).toMatchObject([{ size: 134.5 }, { size: 32.5 }])
  expect(buttons).toMatchObject({ x: 426.5, y: 576, width: 113.5, height: 384, label: 'Buttons' })
  // On a page that isn't square the circle stays a circle: it is centred at 540, 600, and its
  // radius is half the shorter side.
  expect(zonesOnPage(placement('profile-circle'), { width: 1080, height: 1200 })).toMatchObject([
    { cx: 540, cy: 600, r: 540 },
  ])
})

test('the app icon outline follows the page, and its inner rectangle is a centred square', () => {
  const outlineOn = (size: typeof icon) => {
    const [zone] = zonesOnPage(placement('apple-icon'), size)
    return (zone as Extract<Zone, { shape: 'keep-path' }>).path
  }
  const [whole, half] = [outlineOn({ width: 1024, height: 1024 }), outlineOn(icon)]
  expect(parseOutline(half)!.flatMap(({ numbers }) => numbers)).toEqual(
    parseOutline(whole)!.flatMap(({ numbers }) => numbers.map((value) => value / 2)),
  )
  const { x, y, width, height } = outlineInnerRect(half)
  // Three equalities in one: the same offset at the left and top, equal width and height, and as
  // much space at the right as at the left.
  expect([y, height, x + width]).toEqual([x, width, 512 - x])
  expect(width).toBeGreaterThan(512 * 0.8)
  // Only one spelling of a path is read: a comma between numbers, a blank before a command letter
  // or a number without its leading zero is refused.
  for (const path of ['M0 0Z', 'M0,0L1 1Z', 'M0 0 L1 1Z', 'M.5 0L1 1Z']) expect(parseOutline(path)).toBeUndefined()
})

test('a custom zone is as deep on every page, and carries its name once', () => {
  const trim = { name: 'Trim', unit: 'mm', top: 0, right: 0, bottom: 3, left: 0 } as const
  // 3 mm at 300 pixels per inch is 3 / 25.4 × 300, about 35.433.
  const [band] = customZoneBands(trim, (value) => toDesignUnit(value, 'mm', 'Pixel', 300))
  expect(band).toMatchObject({ edge: 'bottom', label: 'Trim', size: expect.closeTo(35.433, 3) })
  // Sides of depth 0 give no band, and only the first band carries the label. Without a conversion
  // the depths are taken as they are.
  expect(customZoneBands({ ...trim, top: 10, bottom: 0, left: 10 })).toEqual([
    { shape: 'band', edge: 'top', size: 10, cause: 'tolerance', label: 'Trim' },
    { shape: 'band', edge: 'left', size: 10, cause: 'tolerance' },
  ])
})

// With `meta-vertical` alone the clear part runs from y 269 to 1152, where the buttons begin, so
// it lies above them and not beside them. Adding `yt-vertical` to the last row's pair moves the
// top from 269 to 288, while the bottom stays at 1248.
test.each([
  [['meta-vertical'], { x: 65, y: 269, width: 950, height: 883 }],
  [['meta-vertical', 'tiktok', 'yt-vertical', 'snapchat'], { x: 120, y: 288, width: 660, height: 960 }],
  [['meta-vertical', 'tiktok', 'yt-vertical'], { x: 120, y: 288, width: 660, height: 960 }],
  [['meta-vertical', 'tiktok'], { x: 120, y: 269, width: 660, height: 979 }],
])('%j leave one largest part of the page clear', (ids, clear) => {
  const zones = ids.flatMap((id) => zonesOnPage(placement(id), story))
  expect(largestClearRect(story, zones)).toEqual(clear)
})

test('what stays clear inside a circle is its square; nothing stays clear when all is covered', () => {
  const circle: Zone = { shape: 'keep-circle', cx: 500, cy: 500, r: 500, cause: 'masked' }
  // The square inside a circle of radius 500 has sides of 500 × √2, about 707.107, which leaves
  // 146.447 on either side.
  const clear = largestClearRect({ width: 1000, height: 1000 }, [circle])!
  expect([clear.x, clear.width]).toEqual([expect.closeTo(146.447, 3), expect.closeTo(707.107, 3)])
  expect(largestClearRect(story, [{ shape: 'band', edge: 'top', size: 1920, cause: 'covered' }])).toBeUndefined()
  // Without zones the result is undefined too, not the whole page, so a caller can't take
  // undefined to mean that all is covered.
  expect(largestClearRect(story, [])).toBeUndefined()
})

test('zones are drawn as short paths, with the label inside', () => {
  const band: Zone = { shape: 'band', edge: 'bottom', size: 40.005, cause: 'covered', label: 'Bar' }
  // Starts at 100.005 − 40.005 = 60 and then uses relative steps; numbers are written with at most
  // two decimals, so 40.005 becomes 40.01.
  const strip = 'M0 60h200v40.01h-200Z'
  expect(zoneShapes(band, { width: 200, height: 100.005 })).toMatchObject({
    fill: strip,
    edge: strip,
    label: { text: 'Bar' },
  })
  const circle: Zone = { shape: 'keep-circle', cx: 50, cy: 50, r: 50, cause: 'masked' }
  const round = 'M0 50a50 50 0 1 0 100 0a50 50 0 1 0 -100 0Z'
  // A zone that keeps its inside clear is filled as the page's rectangle plus the circle, while
  // its edge is the circle alone.
  expect(zoneShapes(circle, { width: 100, height: 100 })).toEqual({ fill: `M0 0h100v100h-100Z${round}`, edge: round })
  const rect = { x: 10, y: 0, width: 60, height: 20 }
  // A radius of 99 is cut to 10, half the shorter side, which leaves straight pieces of 40 across
  // and 0 down. Radius 0 gives a plain rectangle without arcs.
  expect(roundedRectPath(rect, 99)).toBe(
    'M20 0h40a10 10 0 0 1 10 10v0a10 10 0 0 1 -10 10h-40a10 10 0 0 1 -10 -10v0a10 10 0 0 1 10 -10Z',
  )
  expect(roundedRectPath(rect, 0)).toBe('M10 0h60v20h-60Z')
})
