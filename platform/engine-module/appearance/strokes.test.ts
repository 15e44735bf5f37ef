/*
 * Checks dashes and caps by what is drawn: each test builds a page in an engine of its own,
 * changes the stroke and compares exported pictures. The first compares whole pictures with one
 * another. The second reads one row of pixels and expects the places where ink begins and ends.
 * Its steps build on each other, as caps that were set stay set.
 */
import { expect, test } from 'vitest'
import { exportPicture, startEngine } from '../testing/startEngine'

test('an odd number of dashes repeats itself, and dashes of no length leave no gaps', async () => {
  const { native, run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const [shape, text] = [run.create('graphic'), run.create('text')]
  run.setShape(shape, run.createShape('rect'))
  run.replaceText(text, 'O', -1, -1)
  run.setTextFontSize(text, 60, -1, -1)
  for (const block of [shape, text]) {
    run.appendChild(page, block)
    run.setStrokeEnabled(block, true)
  }
  const drawn = (dashes: readonly number[]) => {
    for (const block of [shape, text]) run.setStrokeDashArray(block, dashes)
    return exportPicture(native, page)
  }
  expect(await drawn([9])).toEqual(await drawn([9, 9]))
  expect(await drawn([0, 0])).toEqual(await drawn([]))
  // Without this the two comparisons above would also hold if dashes were never drawn.
  expect(await drawn([9])).not.toEqual(await drawn([]))
})

test('an open line and each of its dashes end as they are told to, on both sides', async () => {
  const { native, run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 100, 20, undefined, false)
  const line = run.create('graphic')
  run.appendChild(page, line)
  run.setShape(line, run.createShape('vector_path'))
  run.setString(run.getShape(line), 'shape/vector_path/path', 'M0 50L50 50L100 50')
  run.setSize(line, 60, 20, undefined, false)
  run.setPositionX(line, 20)
  run.setStrokeEnabled(line, true)
  run.setStrokeWidth(line, 10)
  const inked = async () => {
    const pixels = await exportPicture(native, page, 'application/octet-stream')
    // Row 10 runs through the middle of the page, which is 20 high. A pixel takes four bytes, and
    // a first byte below 128 counts as ink.
    const row = Array.from({ length: 100 }, (_, x) => pixels[(10 * 100 + x) * 4]! < 128)
    return row.flatMap((isInked, x) => (isInked !== (row[x - 1] ?? false) ? [x] : []))
  }
  run.setStrokeEndCap(line, 'Square')
  // The line runs from 20 to 80. A square cap adds half the width of 10, hence 85.
  expect(await inked()).toEqual([20, 85])
  run.setStrokeStartCap(line, 'Round')
  expect(await inked()).toEqual([15, 85])
  run.setStrokeDashArray(line, [20, 20])
  run.setStrokeDashEndCap(line, 'Square')
  // The dashes cover 20 to 40 and 60 to 80, and their square ends add 5 to each. The line's round
  // start no longer reaches back to 15.
  expect(await inked()).toEqual([20, 45, 60, 85])
})
