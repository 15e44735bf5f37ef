/*
 * Exports a page as raw pixels and compares where the red underline and the black letters lie in
 * single columns, first on a straight line and then on an arc.
 */
import { expect, test } from 'vitest'
import { rgba } from '../../schema'
import { exportPicture, startEngine } from '../../testing'

test('letters and the lines under them follow a path', async () => {
  const { native, run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 300, 200, undefined, false)
  const text = run.create('text')
  run.appendChild(page, text)
  run.replaceText(text, 'over the hill', -1, -1)
  run.setTextFontSize(text, 40, -1, -1)
  run.setTextDecoration(text, { lines: ['Underline'], style: 'Solid', underlineColor: rgba(1, 0, 0) }, -1, -1)
  /** How low the first red and the first black pixel of a column are. */
  const heightsAt = async (x: number) => {
    const pixels = await exportPicture(native, page, 'application/octet-stream')
    // Four bytes a pixel and 300 pixels a row; only red and green are kept. The pixel at 30, 2
    // begins at byte 2520.
    const column = Array.from({ length: 200 }, (_, y) => pixels.subarray((y * 300 + x) * 4, (y * 300 + x) * 4 + 2))
    const red = column.findIndex(([r, g]) => r! > 200 && g! < 60)
    return { red, black: column.findIndex(([r]) => r! < 60) }
  }
  const middle = () => Math.round(run.getWidth(text) / 2)
  const line = await heightsAt(30)
  expect(line.red).toBeGreaterThan(line.black)
  expect((await heightsAt(middle())).red).toBe(line.red)

  // The arc is 100 wide and 50 high with its top halfway, so the line must lie more than 10 pixels
  // higher there than 60 pixels to the side.
  run.setTextOnPath(text, 'M0 50A50 50 0 0 1 100 50')
  const [side, top] = [await heightsAt(middle() - 60), await heightsAt(middle())]
  expect(top.red).toBeGreaterThan(top.black)
  expect(top.red).toBeLessThan(side.red - 10)
})
