/*
 * Drives a real picker in a browser, with keys and pointer, and checks where the focus lands, what
 * stays open and where the menu lies. The tests share one set of entries that mixes actions, a
 * disabled row, a toggle, a note and a submenu. Focus is compared by the text of the focused
 * element, so labels have to stay distinct. The steps within a test build on each other: each
 * begins with the focus and pointer where the last one left them.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type MenuEntry, Picker } from '../index'

const nothing = () => {}

/**
 * Four of these rows can take the focus: First, Chosen, Toggle and More. The disabled row and the
 * note are passed over.
 */
const entries = (onSelect = nothing, onToggle: (on: boolean) => void = nothing): MenuEntry[] => [
  { key: 'first', label: 'First', onSelect },
  { key: 'off', label: 'Off', disabled: true, onSelect },
  { key: 'chosen', label: 'Chosen', checked: true, onSelect },
  { type: 'toggle', key: 'toggle', label: 'Toggle', checked: false, onToggle },
  { type: 'note', key: 'note', text: 'A note.' },
  {
    type: 'submenu',
    key: 'more',
    label: 'More',
    menuLabel: 'More things',
    entries: [
      { type: 'action', key: 'one', label: 'One', onSelect },
      { type: 'action', key: 'two', label: 'Two', onSelect },
    ],
  },
]

/**
 * Without `exact`, the name "Things" would also match the submenu "More things".
 */
const menu = (name = 'Things') => page.getByRole('menu', { name, exact: true })
const focused = () => document.activeElement?.textContent

test('the keyboard opens a menu, walks through it and leaves it, and nobody around hears of it', async () => {
  const heard = vi.fn()
  // The check runs at the moment of the choice, and so proves that the focus is back on the
  // trigger before `onSelect` is called.
  const onSelect = vi.fn(() => expect(focused()).toBe('Open'))
  show(
    <form onKeyDown={({ key }) => heard(key)}>
      <Picker label="Things" trigger="Open" chevron={false} menuLabel="Things" entries={entries(onSelect)} />
    </form>,
  )
  await userEvent.tab()
  // Each pair is the keys to press and the text that must then have the focus. ArrowUp on First,
  // index 0 of 4, gives (0 - 1 + 4) % 4 = 3, which is More; two ArrowDowns then wrap to 0 and go
  // on to 1, Chosen. In the submenu, ArrowUp wraps from One to Two in the same way.
  const walk: [key: string, focus: string][] = [
    ['{ArrowDown}', 'Chosen'],
    ['{Home}', 'First'],
    ['{ArrowUp}', 'More'],
    ['{ArrowDown}{ArrowDown}', 'Chosen'],
    ['{End}{ArrowRight}', 'One'],
    ['{ArrowUp}', 'Two'],
    ['{ArrowLeft}', 'More'],
    ['{Enter}', 'One'],
    ['{Escape}', 'More'],
    ['{Escape}', 'Open'],
    ['{ArrowUp}', 'More'],
    ['{Tab}', 'Open'],
  ]
  for (const [keys, focus] of walk) {
    await userEvent.keyboard(keys)
    expect(focused(), keys).toBe(focus)
  }
  await expect.element(menu()).not.toBeInTheDocument()
  // Only those that opened the menu, and Enter, which the button itself took.
  expect(heard.mock.calls.flat()).toEqual(['ArrowDown', 'Enter', 'ArrowUp'])

  // The walk ended on the trigger, so ArrowDown opens the menu at Chosen and Enter picks it.
  await userEvent.keyboard('{ArrowDown}{Enter}')
  expect(onSelect).toHaveBeenCalledOnce()
  await expect.element(menu()).not.toBeInTheDocument()
})

test('the pointer toggles without closing, opens submenus by pointing and closes with a press elsewhere', async () => {
  const onToggle = vi.fn()
  show(
    <>
      <p>Elsewhere</p>
      <Picker label="Things" trigger="Open" menuLabel="Things" entries={entries(nothing, onToggle)} />
    </>,
  )
  await page.getByRole('button', { name: 'Things' }).click()
  await expect.element(menu()).toHaveAccessibleDescription('A note.')
  await page.getByRole('menuitemcheckbox', { name: 'Toggle' }).click()
  // The handler gets the new state, not the one shown. The menu must still be open for the steps
  // that follow.
  expect(onToggle).toHaveBeenCalledExactlyOnceWith(true)

  // Pointing opens a submenu without taking the focus, so Escape is then heard by the main menu,
  // which closes the submenu and focuses its row.
  const hadFocus = document.activeElement
  await page.getByRole('menuitem', { name: 'More' }).hover()
  await expect.element(menu('More things')).toBeVisible()
  expect(document.activeElement).toBe(hadFocus)
  await userEvent.keyboard('{Escape}')
  expect(focused()).toBe('More')
  // The pointer still rests on More, so it has to leave the row before it can point at it again.
  await page.getByRole('menuitemcheckbox', { name: 'Toggle' }).hover()
  await page.getByRole('menuitem', { name: 'More' }).hover()
  await expect.element(menu('More things')).toBeVisible()
  await page.getByRole('menuitemradio', { name: 'First' }).hover()
  await expect.element(menu('More things')).not.toBeInTheDocument()
  // What goes away with the focus gives it back.
  await page.getByRole('menuitem', { name: 'More' }).click()
  expect(focused()).toBe('One')
  await page.getByRole('menuitemradio', { name: 'First' }).hover()
  expect(focused()).toBe('More')

  await page.getByText('Elsewhere').click()
  await expect.element(menu()).not.toBeInTheDocument()
})

test('a menu stays within the window beside its trigger, and closes when that is disabled', async () => {
  // The bottom right corner tests both limits at once: aligned to the trigger's left edge, a wider
  // menu would run out of the window, and below the trigger there is no room.
  const picker = (disabled: boolean) => (
    <div style={{ position: 'fixed', right: 0, bottom: 0 }}>
      <Picker label="Things" trigger="Open" menuLabel="Things" disabled={disabled} align="left" entries={entries()} />
    </div>
  )
  const draw = show(picker(false))
  await page.getByRole('button', { name: 'Things' }).click()
  const trigger = page.getByRole('button', { name: 'Things' }).element().getBoundingClientRect()
  // The rectangle measured next includes any transform of an opening animation, so the animations
  // have to finish first.
  await Promise.all(
    menu()
      .element()
      .getAnimations()
      .map(({ finished }) => finished),
  )
  const { left, right, top, bottom } = menu().element().getBoundingClientRect()
  expect(top).toBeGreaterThanOrEqual(8)
  expect(left).toBeGreaterThanOrEqual(8)
  expect(right).toBeLessThanOrEqual(innerWidth - 8)
  // The menu opens above, its bottom edge one gap of 8 pixels from the trigger. Rounding absorbs
  // fractions of a pixel.
  expect(Math.round(trigger.top - bottom)).toBe(8)
  draw(picker(true))
  await expect.element(menu()).not.toBeInTheDocument()
})

test('a menu that is longer than the window begins where the choice is', async () => {
  const entries = Array.from({ length: 60 }, (_, index) => ({
    key: String(index),
    label: `Style ${index}`,
    checked: index === 50,
    onSelect: nothing,
  }))
  show(<Picker label="Styles" trigger="Open" menuLabel="Styles" entries={entries} />)
  await page.getByRole('button', { name: 'Styles' }).click()
  const choice = page.getByRole('menuitemradio', { name: 'Style 50' })
  await expect.element(choice).toHaveFocus()
  // Focus alone could lie on a row scrolled out of sight, so the row's place in the window is
  // checked as well.
  const { top, bottom } = choice.element().getBoundingClientRect()
  expect(top).toBeGreaterThan(0)
  expect(bottom).toBeLessThan(innerHeight)
})
