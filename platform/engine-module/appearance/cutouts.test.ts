/*
 * Checks the position and size of cutouts made from shapes, loaded pictures, groups, strokes and
 * path data. Expected boxes are x, width and height in page units.
 */
import { expect, test } from 'vitest'
import { later, startEngine } from '../testing/startEngine'

/**
 * The drawing is 10 units wide and fills a square of 100, so lengths in it count tenfold.
 */
const drawing = (shape: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10">${shape}</svg>`)}`

test('cutouts follow shapes as they are made and pictures as they are seen', async () => {
  const { native, run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 500, 500, undefined, false)
  const square = (x: number, fill: number) => {
    const block = run.create('graphic')
    run.setShape(block, run.createShape('rect'))
    run.setFill(block, fill)
    run.appendChild(page, block)
    run.setSize(block, 100, 100, undefined, false)
    run.setPositionX(block, x)
    return block
  }
  const picture = (x: number, uri: string) => {
    const fill = run.createFill('image')
    run.setString(fill, 'fill/image/imageFileURI', uri)
    return square(x, fill)
  }
  // Rounded, since a line traced from pixels meets the edge only nearly.
  const boxOf = (cutout: number) =>
    [run.getPositionX(cutout), run.getWidth(cutout), run.getHeight(cutout)].map(Math.round)
  const cut = (...ids: number[]) => run.createCutoutFromBlocks(ids, 2, 4, true)

  const plain = square(0, run.createFill('color'))
  const ball = picture(100, drawing('<circle cx="5" cy="5" r="3"/>'))
  const photo = picture(400, drawing('<path d="M0 0h10v10H0z"/>'))
  // A picture's outline comes from its pixels, so cutting fails until they are loaded.
  expect(() => cut(ball)).toThrow('A picture has not been loaded yet.')
  await later((done) => native.forceLoadResources([ball, photo], done))
  // The circle reaches from 2 to 8 of 10, which is 20 to 80 in the square at 100: it starts at 120
  // and is 60 wide.
  expect(boxOf(cut(ball))).toEqual([120, 60, 60])
  expect(boxOf(cut(photo))).toEqual([400, 100, 100])
  expect(boxOf(cut(plain, ball, photo))).toEqual([0, 500, 100])
  expect(boxOf(cut(run.group([plain, ball])))).toEqual([0, 180, 100])

  run.setStrokeEnabled(photo, true)
  run.setStrokeWidth(photo, 20)
  // Cut as seen, the stroke of 20 counts with the 10 that lie outside on either side: 400 - 10 and
  // 100 + 20.
  expect(boxOf(run.createCutoutFromBlocks([photo], 2, 4, false))).toEqual([390, 120, 120])
  expect(run.isValid(photo)).toBe(true)
})

test('cutouts are combined along the lines that are cut', async () => {
  const { run } = await startEngine()
  const [one, other] = ['M0 0H20V20H0Z', 'M30 0H50V20H30Z'].map((path) => run.createCutoutFromPath(path)) as [
    number,
    number,
  ]
  run.setEnum(one, 'cutout/type', 'Dashed')
  // The offset widens the first square to -10 to 30, where it meets the second, which ends at 50:
  // 60 wide in all.
  run.setFloat(one, 'cutout/offset', 10)
  const both = run.createCutoutFromOperation([one, other], 'Union')
  expect([run.getPositionX(both), run.getWidth(both), run.getEnum(both, 'cutout/type')]).toEqual([-10, 60, 'Dashed'])
  // The two share just the edge at 30, which has no area.
  expect(() => run.createCutoutFromOperation([one, other], 'Intersection')).toThrow('Nothing is left')
  // A line without height is accepted from path data.
  expect(run.getWidth(run.createCutoutFromPath('M0 0H80'))).toBe(80)
})
