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
  expect(await drawn([9])).not.toEqual(await drawn([]))
})
