/*
 * Checks in a real browser which fonts the list asks for and when, and where the pressed state
 * sits as a row opens and closes.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TypefaceListView, type TypefaceListViewProps } from '.'

/**
 * The address is the weight itself, so the requests tell which font was meant. Bold comes first,
 * so asking for normal can't be mere list order.
 */
const fonts = ['bold', 'normal'].map((weight) => ({ uri: weight, weight, subFamily: `${weight} cut` }))
const typefaces = Array.from({ length: 60 }, (_, index) => ({ id: `${index}`, name: `Face ${index}`, fonts }))

test('fonts are fetched when their row comes near: one at first, the others when it is opened', async () => {
  const asked: string[] = []
  const resolveUri = vi.fn((uri: string) => {
    asked.push(uri)
    // An empty blob is no font and fails to load, which the loader swallows; only the requests
    // count here.
    return URL.createObjectURL(new Blob([]))
  })
  const onSelect = vi.fn()
  const shown = (props: Partial<TypefaceListViewProps> = {}) => (
    <div style={{ height: 100, overflow: 'auto' }}>
      <TypefaceListView
        typefaces={typefaces}
        onSelect={onSelect}
        toggleVariantsAriaLabel={(name) => `Fonts of ${name}`}
        resolveUri={resolveUri}
        {...props}
      />
    </div>
  )
  const { draw } = await showPart(shown())
  // Polled, because a row has to stay near for a moment before it asks.
  await expect.poll(() => asked.length).toBeGreaterThan(5)
  expect(asked.length).toBeLessThan(15)
  expect(new Set(asked)).toEqual(new Set(['normal']))

  await page.getByRole('button', { name: 'Fonts of Face 0' }).click()
  // Only the opened row asks for its second font.
  await expect.poll(() => asked.filter((uri) => uri === 'bold')).toHaveLength(1)
  await page.getByRole('button', { name: 'bold cut' }).click()
  expect(onSelect).toHaveBeenCalledWith(typefaces[0], fonts[0])

  // The list doesn't keep the choice itself, so it has to be drawn again with it.
  draw(shown({ selected: { typeface: typefaces[0]!, font: fonts[0] } }))
  const pressed = page.getByRole('button', { pressed: true })
  await expect.poll(() => pressed.elements().map((button) => button.textContent)).toEqual(['bold cut'])
  await page.getByRole('button', { name: 'Fonts of Face 0' }).click()
  await expect.poll(() => pressed.elements().map((button) => button.textContent)).toEqual(['Face 0'])
})
