/*
 * Presses real keys to check which declared shortcut answers and whether the focused element still
 * gets the key. One test redraws the same parts with other conditions and keys; the other mounts
 * two editors, whose shortcuts share the window's one registry.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { type Shortcut, useKeyboardShortcuts } from '.'

function Keys({ shortcuts, children }: { shortcuts: Shortcut | Shortcut[] | null; children?: React.ReactNode }) {
  useKeyboardShortcuts(shortcuts)
  return children
}

test('of several parts that want a key the oldest that applies gets it, by its latest render', async () => {
  const [first, second, typed] = [vi.fn(), vi.fn(), vi.fn()]
  const content = (firstApplies: boolean, keys = 'Escape') => (
    <>
      <Keys shortcuts={{ keys, when: () => firstApplies, run: first }} />
      <Keys shortcuts={[{ keys: ['g', 'Escape'] }, { keys: 'Escape', run: second }]} />
      <input onKeyDown={typed} />
    </>
  )
  const { target, draw } = await showPart(content(true))
  target.querySelector('input')?.focus()
  const press = async () => {
    // Clears the counts but keeps return values, so the `false` set further down outlasts this.
    for (const spy of [first, second, typed]) spy.mockClear()
    await userEvent.keyboard('{Escape}')
    return [first, second, typed].map((spy) => spy.mock.calls.length)
  }
  expect(await press()).toEqual([1, 0, 0])
  // Only the condition changes, so the first part keeps its registration and its place before the
  // second.
  draw(content(false))
  expect(await press()).toEqual([0, 1, 0])
  draw(content(true))
  expect(await press()).toEqual([1, 0, 0])
  // Other keys in between send it to the end.
  draw(content(true, 'F8'))
  // The keys went from Escape to F8 and back, and each change registers the part anew, now behind
  // the second.
  draw(content(true))
  expect(await press()).toEqual([0, 1, 0])
  second.mockReturnValue(false)
  expect(await press()).toEqual([0, 1, 1])
  // Both parts are gone and the input is a new element, which needs the focus again.
  draw(<input onKeyDown={typed} />)
  target.querySelector('input')?.focus()
  expect(await press()).toEqual([0, 0, 1])
})

test('a key pressed in one of two editors is not for the other', async () => {
  const runs = [vi.fn(), vi.fn()]
  const editors = await Promise.all(
    runs.map((run) =>
      showPart(
        <Keys shortcuts={{ keys: 'Mod+k', run }}>
          <button type="button">Name</button>
        </Keys>,
      ),
    ),
  )
  const counts = () => runs.map((run) => run.mock.calls.length)
  // Whichever editor registered first, entries of the one without the key press are passed over.
  editors[1]!.target.querySelector('button')?.focus()
  await userEvent.keyboard('{ControlOrMeta>}k{/ControlOrMeta}')
  expect(counts()).toEqual([0, 1])
  editors[0]!.target.querySelector('button')?.focus()
  await userEvent.keyboard('{ControlOrMeta>}k{/ControlOrMeta}')
  expect(counts()).toEqual([1, 1])
})
