/*
 * Draws the grid in a real browser and compares where its items land, then narrows it until no
 * column has any width left.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { MasonryGrid } from '.'

const grid = (width: number) => (
  <MasonryGrid width={width} columnCount={3}>
    {({ columnWidth, gap }) =>
      [50, 104, 8, 20].map((height) => (
        <MasonryGrid.Item key={height} height={height} width={columnWidth} gap={gap}>
          item
        </MasonryGrid.Item>
      ))
    }
  </MasonryGrid>
)

test('items of different heights lie one gap apart in columns of whole pixels', async () => {
  const { target, draw } = await showPart(grid(332))
  const origin = target.getBoundingClientRect()
  const boxes = () =>
    [...target.querySelectorAll('[style*=span]')].map((item) => {
      const { x, y, width, height } = item.getBoundingClientRect()
      return [x - origin.x, y - origin.y, width, height]
    })
  // Two gaps of 8 leave 316 pixels, so columns are 105 wide. Height 50 rounds up to 56, and the
  // fourth item goes under the shortest column.
  await expect.poll(boxes).toEqual([
    [0, 0, 105, 56],
    [113, 0, 105, 104],
    [226, 0, 105, 8],
    [226, 16, 105, 24],
  ])
  draw(grid(16))
  expect(target.textContent).not.toContain('item')
})
