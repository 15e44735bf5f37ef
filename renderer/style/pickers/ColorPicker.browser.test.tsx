/*
 * Runs the colour picker in a real browser and looks at what it previews and what it commits.
 * Typed values, drags, keys and the disabled state are each covered.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ColorPicker } from './ColorPicker'

const area = page.getByRole('slider', { name: 'Saturation and brightness' })
const field = (name: string) => page.getByRole('textbox', { name, exact: true })

function showPicker(hex: string, disabled = false) {
  const onPreview = vi.fn()
  const onCommit = vi.fn()
  const draw = show(<ColorPicker hex={hex} disabled={disabled} onPreview={onPreview} onCommit={onCommit} />)
  return { onPreview, onCommit, draw }
}

// Short hex is widened and committed in lower case. Five digits or a channel of 256 are refused,
// and the field goes back to the old value. Typing the present colour commits nothing. R set to 0
// leaves green at 128, hence `#008000`.
test.each([
  ['Hex', 'FA0', ['#ffaa00'], '#FFAA00'],
  ['Hex', '#12345', [], '#FF8000'],
  ['Hex', '#ff8000', [], '#FF8000'],
  ['R', '256', [], '255'],
  ['R', '0', ['#008000'], '0'],
])('%s typed as %s commits %j', async (name, text, committed, shown) => {
  const { onCommit } = showPicker('#ff8000')
  await field(name).fill(text)
  await userEvent.keyboard('{Enter}')
  expect(onCommit.mock.calls.flat()).toEqual(committed)
  await expect.element(field(name)).toHaveValue(shown)
})

test('a drag previews on its way, commits once, and through grey the hue stays', async () => {
  const { onPreview, onCommit, draw } = showPicker('#ff8000')
  const { width, height } = area.element().getBoundingClientRect()
  const drag = (x: number, y: number) =>
    userEvent.dragAndDrop(area, area, { sourcePosition: { x: 4, y: 4 }, targetPosition: { x, y }, steps: 6 })
  // The left edge has no saturation, so half way down gives a middle grey.
  await drag(0, height / 2)
  expect(onCommit).toHaveBeenCalledOnce()
  const grey = onCommit.mock.lastCall![0]
  expect(onPreview.mock.calls.length).toBeGreaterThan(3)

  // The grey goes back in as the new `hex`, as a parent would do after the commit. Grey has no hue
  // of its own, so the picker has to remember it.
  draw(<ColorPicker hex={grey} disabled={false} onPreview={onPreview} onCommit={onCommit} />)
  await drag(width - 1, 0)
  // The top right corner is full saturation and brightness. Only the orange hue from the start
  // gives ff, about 80 and about 00 there; the pattern leaves room for rounding.
  expect(onCommit.mock.lastCall![0]).toMatch(/^#ff[78]\w0[0-3]$/)
})

test('keys preview at every press and commit when they are let go', async () => {
  const { onPreview, onCommit } = showPicker('#ff8000')
  await userEvent.tab()
  // The key is pressed twice without being let go, then released, so there are several previews
  // before the commit.
  await userEvent.keyboard('{ArrowDown>}{ArrowDown>}{/ArrowDown}')
  expect(onPreview.mock.calls.length).toBeGreaterThan(1)
  expect(onCommit.mock.lastCall).toEqual(onPreview.mock.lastCall)
})

test('a disabled picker is passed by', async () => {
  const { onPreview } = showPicker('#ff8000', true)
  // Disabled controls take no focus, so the arrow key has nothing to act on.
  await userEvent.tab()
  await userEvent.keyboard('{ArrowDown}')
  expect(onPreview).not.toHaveBeenCalled()
})
