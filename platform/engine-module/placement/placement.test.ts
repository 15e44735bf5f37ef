/*
 * Runs the placement calls on a started engine and compares where blocks end up on the page. Each
 * test builds its own page with `startPage`, places blocks with `add` and mostly reads them back
 * through `boxOf`, whose boxes don't depend on the parent or the mode of a block. Where a child of
 * a group or the size of a page has changed, `update` comes before the boxes are read.
 */
import { expect, test } from 'vitest'
import { type PlainEngine, startEngine } from '../testing/startEngine'

/**
 * Every call starts an engine of its own, so tests share no blocks. The `undefined` passed to
 * `setSize` leaves the size modes as they are.
 */
async function startPage(width = 1000, height = 800) {
  const { run } = await startEngine()
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.setSize(page, width, height, undefined, false)
  // The block is appended before it gets its size and place, so those numbers count within its
  // parent.
  const add = (x: number, y: number, w: number, h: number, parent = page) => {
    const block = run.create('graphic')
    run.appendChild(parent, block)
    run.setSize(block, w, h, undefined, false)
    run.setPositionX(block, x)
    run.setPositionY(block, y)
    return block
  }
  return { run, scene, page, add }
}

/**
 * Rounding to hundredths hides floating point noise, and adding 0 turns -0 into 0, which `toEqual`
 * would tell apart.
 */
const boxOf = (run: PlainEngine, block: number) =>
  [
    run.getGlobalBoundingBoxX(block),
    run.getGlobalBoundingBoxY(block),
    run.getGlobalBoundingBoxWidth(block),
    run.getGlobalBoundingBoxHeight(block),
  ].map((value) => Math.round(value * 100) / 100 + 0)

test('groups keep every block in its place, hug their children and scale them', async () => {
  const { run, page, add } = await startPage()
  const [back, front] = [add(100, 100, 50, 50), add(300, 200, 100, 40)]
  run.setRotation(front, 0.5)
  // Taken after the turn, so the box of `front` is the larger one around its turned corners.
  const places = [boxOf(run, back), boxOf(run, front)]
  const outer = run.group([back, front])
  expect([boxOf(run, back), boxOf(run, front)]).toEqual(places)
  expect(run.getChildren(page)).toEqual([outer])

  // Turned and turned back, a group and what leaves it lie where they were.
  run.setRotation(outer, 1)
  const turned = [boxOf(run, back), boxOf(run, front)]
  // `back` is the leftmost child, at 0 within the group. At -30 it makes the group reach further
  // left on `update`, after which its own place counts as 0 again, while `front` must not move on
  // the page.
  run.setPositionX(back, run.getPositionX(back) - 30)
  run.update()
  expect(run.getPositionX(back)).toBe(0)
  expect(boxOf(run, front)).toEqual(turned[1])
  run.setPositionX(back, run.getPositionX(back) + 30)
  run.update()
  expect([boxOf(run, back), boxOf(run, front)]).toEqual(turned)
  run.ungroup(outer)
  expect(run.isValid(outer)).toBe(false)
  expect([boxOf(run, back), boxOf(run, front)]).toEqual(turned)

  const plain = run.group([add(0, 0, 100, 100), add(100, 0, 100, 100)])
  const child = run.getChildren(plain)[1]!
  // The group measures 200 by 100, so both factors are 2: its second child goes from 100 to 200
  // and becomes 200 wide.
  run.setSize(plain, 400, 200, undefined, false)
  expect(boxOf(run, child)).toEqual([200, 0, 200, 200])
  expect(run.isGroupable([page, child])).toBe(false)
})

test('modes keep the frame when they change and take numbers in their own measure', async () => {
  const { run, add } = await startPage()
  const block = add(100, 80, 250, 200)
  run.setPositionXMode(block, 'Percent')
  run.setWidthMode(block, 'Percent')
  // On a page 1000 wide, 100 becomes 0.1 and 250 becomes 0.25.
  expect([run.getPositionX(block), run.getWidth(block)].map((value) => value.toFixed(4))).toEqual(['0.1000', '0.2500'])
  expect(boxOf(run, block)).toEqual([100, 80, 250, 200])
  // The mode is still `Percent`, so 0.5 means half of 1000.
  run.setWidth(block, 0.5, false)
  expect(boxOf(run, block)).toEqual([100, 80, 500, 200])
})

test('percentages are those of the page, also within groups, and never move a block that gets another one', async () => {
  const { run, page, add } = await startPage(1000, 1000)
  const [part, other] = [add(100, 100, 200, 100), add(500, 500, 100, 100)]
  const places = () => [boxOf(run, part), boxOf(run, other)]
  run.setWidthMode(part, 'Percent')
  run.setPositionXMode(part, 'Percent')
  const before = places()
  const group = run.group([part, other])
  // The group is 500 wide, from 100 to 600. Measured by it, the part would have 0.40; measured by
  // the page, it keeps 0.20.
  expect([run.getWidth(part).toFixed(2), ...places()]).toEqual(['0.20', ...before])

  run.setWidthMode(group, 'Percent')
  run.setPositionX(other, run.getPositionX(other) + 300)
  run.update()
  // With `other` now reaching to 900, the group spans 800 from its left side at 100.
  expect([boxOf(run, group), ...places()]).toEqual([[100, 100, 800, 500], before[0], [800, 500, 100, 100]])
  // 0.4 of the page is 400, half of the former 800. The part shrinks to 100, and `other` goes from
  // 700 to 350 behind the group's left side, which is 450 on the page.
  run.setWidth(group, 0.4, false)
  const halved = [
    [100, 100, 100, 100],
    [450, 500, 50, 100],
  ]
  expect(places()).toEqual(halved)
  // The part holds 0.1 of the page and doubles to 200. `other` has a width in lengths and still
  // ends at 500, so the group around them stays 400 wide.
  run.setWidth(page, 2000, false)
  run.update()
  expect([boxOf(run, group), boxOf(run, part)]).toEqual([
    [100, 100, 400, 500],
    [100, 100, 200, 100],
  ])
  run.setWidth(page, 1000, false)
  run.update()
  // Both sides of the page double, so every number of the halved boxes doubles too.
  run.resizeContentAware([page], 2000, 2000)
  expect(places()).toEqual(halved.map((box) => box.map((value) => value * 2)))
  run.ungroup(group)
  expect(places()).toEqual(halved.map((box) => box.map((value) => value * 2)))
})

test('blocks that are put into a group or taken out of it stay where they are', async () => {
  const { run, page, add } = await startPage()
  const [moved, inner] = [add(100, 100, 50, 80), add(300, 200, 60, 60)]
  const group = run.group([inner, add(400, 200, 60, 60)])
  run.setRotation(group, 0.5)
  const place = boxOf(run, moved)
  // First into the turned group, then back out to the page. Either way the numbers of the block
  // change and its box does not.
  for (const parent of [group, page]) {
    run.insertChild(parent, moved, 0)
    run.update()
    expect(boxOf(run, moved)).toEqual(place)
  }
  // What comes from nowhere has been placed for where it goes.
  const made = run.create('graphic')
  // Without a parent there is no place on the page to keep, so the 10 is taken over as it is.
  run.setPositionX(made, 10)
  run.appendChild(group, made)
  expect(run.getPositionX(made)).toBe(10)
})

test('a group that stands alone leaves its blocks when it is dissolved', async () => {
  const { run, add } = await startPage()
  // The copy is not attached to a parent, so dissolving it has none to hand the children to.
  const group = run.duplicate(run.group([add(100, 0, 50, 50), add(300, 0, 50, 50)]), false)
  const children = run.getChildren(group)
  run.ungroup(group)
  expect(children.map((child) => boxOf(run, child))).toEqual([
    [100, 0, 50, 50],
    [300, 0, 50, 50],
  ])
})

test('a block is scaled about its anchor, however it is turned and measured', async () => {
  const { run, add } = await startPage(1000, 1000)
  const block = add(100, 100, 200, 100)
  run.setWidthMode(block, 'Percent')
  // The block turns about its middle at (200, 150), so its box swaps sides around that point.
  run.setRotation(block, Math.PI / 2)
  expect(boxOf(run, block)).toEqual([150, 50, 100, 200])
  // Its upper left corner is seen at the upper right.
  run.scale(block, 2, 0, 0)
  // The anchored corner stays at (250, 50), and the box grows from there to the left and
  // downwards.
  expect(boxOf(run, block)).toEqual([50, 50, 200, 400])
  expect(() => run.scale(block, 0, 0, 0)).toThrow('above 0')
})

test('pages lie in their stack, and keep their places when they leave it', async () => {
  const { run, scene, page } = await startPage(100, 50)
  const second = run.create('page')
  run.setSize(second, 60, 40, undefined, false)
  run.appendChild(scene, second)
  run.setSceneLayout(scene, 'HorizontalStack')
  const [stack] = run.findByType('stack') as [number]
  expect(run.getChildren(stack)).toEqual([page, second])
  run.setFloat(stack, 'stack/spacing', 10)
  // 100 for the first page and 10 for the gap make 110, and the lower page is centred: (50 - 40) /
  // 2 is 5.
  expect(boxOf(run, second)).toEqual([110, 5, 60, 40])
  // The gap is kept in pixels of the screen.
  run.setZoomLevel(scene, 2)
  // At zoom 2, 10 pixels of the screen are 5 units of the scene.
  expect(boxOf(run, second)[0]).toBe(105)
  // Left while still zoomed in, so the place that must be kept is 105, not 110.
  run.setSceneLayout(scene, 'Free')
  run.setZoomLevel(scene, 1)
  expect([run.getPositionX(second), run.getPositionY(second)]).toEqual([105, 5])

  run.setSceneLayout(scene, 'VerticalStack')
  const first = run.create('page')
  // Inserted into the scene, the page still ends up in the stack, at the wanted index.
  run.insertChild(scene, first, 0)
  expect(run.getPages()).toEqual([first, page, second])
  // A stack is as large as its pages: none of them can be a part of it.
  run.setWidthMode(first, 'Percent')
  expect(boxOf(run, first)).toEqual([0, 0, 100, 100])
})

test('a page of another size keeps its grounds covered and the rest in its ratio', async () => {
  const { run, page, add } = await startPage(1000, 500)
  const ground = add(0, 0, 1000, 500)
  // After its quarter turn this block covers just the page, with its own width running down it.
  const turned = add(250, -250, 500, 1000)
  run.setRotation(turned, Math.PI / 2)
  const logos = [add(400, 150, 200, 200), add(400, 150, 200, 200)] as const
  // One logo is measured in lengths and one by the page, and both must come out alike.
  run.setWidthMode(logos[1], 'Percent')
  const text = run.create('text')
  run.appendChild(page, text)
  run.setSize(text, 1000, 500, undefined, false)
  run.setTextFontSize(text, 20, -1, -1)

  // The page grows by 4 and 2. Logos take the smaller factor, from 200 to 400, and their middle
  // goes from (500, 250) to (2000, 500). The font takes it too, from 20 to 40.
  run.resizeContentAware([page], 4000, 1000)
  for (const full of [page, ground, turned, text]) expect(boxOf(run, full)).toEqual([0, 0, 4000, 1000])
  for (const logo of logos) expect(boxOf(run, logo)).toEqual([1800, 300, 400, 400])
  expect(run.getTextFontSizes(text, -1, -1)).toEqual([40])
})

test('blocks are aligned, distributed and stacked', async () => {
  const { run, page, add } = await startPage()
  const [a, b, c] = [add(0, 0, 100, 100), add(130, 40, 100, 100), add(500, 90, 100, 100)]
  // A single block is aligned to its page: (1000 - 100) / 2 is 450.
  run.alignHorizontally([b], 'Center')
  expect(boxOf(run, b)[0]).toBe(450)
  // The outer blocks stay. Of the 600 they span, 300 is free, which makes two gaps of 150 and puts
  // `b` at 250.
  run.distributeHorizontally([a, b, c])
  expect(boxOf(run, b)[0]).toBe(250)
  run.alignVertically([a, b, c], 'Bottom')
  expect([a, b, c].map((block) => boxOf(run, block)[1])).toEqual([90, 90, 90])
  expect(() => run.alignVertically([a], 'Left' as 'Top')).toThrow('Blocks cannot be aligned to "Left".')

  run.sendToBack(c)
  run.bringForward(a)
  expect(run.getChildren(page)).toEqual([c, b, a])
  // The index counts without the moved block itself, so 2 is the end.
  run.insertChild(page, c, 2)
  expect(run.getChildren(page)).toEqual([b, a, c])
})

test('another unit changes the numbers and not the design', async () => {
  const { run, scene, page, add } = await startPage(720, 360)
  const block = add(72, 36, 144, 72)
  run.setStrokeWidth(block, 36)
  run.setDesignUnit(scene, 'Inch')
  // An inch has 72 units here, so 720 becomes 10 and the stroke of 36 becomes 0.5.
  expect([run.getWidth(page), run.getPositionX(block), run.getWidth(block), run.getStrokeWidth(block)]).toEqual([
    10, 1, 2, 0.5,
  ])
  // New blocks are as large, and their strokes as wide, as they would be in pixels.
  const made = run.create('graphic')
  expect([run.getWidth(made) * 72, run.getStrokeWidth(made) * 72].map(Math.round)).toEqual([100, 4])
  run.setDesignUnit(scene, 'Pixel')
  expect(run.getWidth(page)).toBe(720)
})
