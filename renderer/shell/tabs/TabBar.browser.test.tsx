/*
 * Drives TabBar in a browser by keyboard and mouse, with three tabs that tabDescriptors makes from
 * a small design. The callbacks are mocks and the properties stay the same after the first render,
 * so a test checks which calls were made and where the focus ends up, not a changed row. Each test
 * passes the optional actions it needs through showBar, because the bar doesn't offer an action
 * that is missing.
 */
import type { Design } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { tabDescriptors } from 'renderer/rules'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { TabBar, type TabBarProps } from './TabBar'

const flags = { working: false, unseen: new Set<string>(), unsaved: new Set<string>() }

/**
 * The ids follow the order of the names: Front is a, Back is b and Inside is c, with Front
 * selected. The cast allows a design with just these fields.
 */
const design = {
  id: 'd',
  selectedTabId: 'a',
  tabs: ['Front', 'Back', 'Inside'].map((name, index) => ({ id: 'abc'[index], kind: 'design', name, revision: 1 })),
} as unknown as Design

function showBar(actions: Partial<TabBarProps> = {}) {
  const onSelect = vi.fn()
  show(<TabBar tabs={tabDescriptors(design, flags)} panelId="panel" onSelect={onSelect} {...actions} />)
  return onSelect
}

const tab = (name: string) => page.getByRole('tab', { name })

test('the keyboard moves along the tabs, and only Enter selects', async () => {
  const onSelect = showBar()
  // Where a page can be scrolled, some browsers stop there first.
  await expect.element(tab('Front')).toHaveAttribute('tabindex', '0')
  tab('Front').element().focus()
  // Front is the first tab, so going left wraps around to Inside, the last.
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(tab('Inside')).toHaveFocus()
  expect(onSelect).not.toHaveBeenCalled()
  await userEvent.keyboard('{Enter}')
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('c')
})

// Each row holds the start of the title, the keys typed and the expected calls. The field selects
// its text on focus, so typing replaces the old name. "Front " is trimmed to the name it had and
// causes no call.
test.each<[string, string, string[][]]>([
  ['Enter keeps', 'Cover{Enter}', [['a', 'Cover']]],
  ['Escape drops', 'Cover{Escape}', []],
  ['the same name changes', 'Front {Enter}', []],
])('%s a new name once', async (_, keys, renamed) => {
  const onRename = vi.fn()
  showBar({ onRename })
  await tab('Front').dblClick()
  await userEvent.keyboard(keys)
  await expect.element(tab('Front')).toHaveFocus()
  expect(onRename.mock.calls).toEqual(renamed)
})

test('a tab gets its old name back before the host has the new one', async () => {
  const onRename = vi.fn()
  showBar({ onRename })
  // The row still says Front in the second round, as the properties haven't changed. Typing Front
  // is a change only against the remembered Cover.
  for (const name of ['Cover', 'Front']) {
    await tab('Front').dblClick()
    await userEvent.keyboard(`${name}{Enter}`)
  }
  expect(onRename.mock.calls).toEqual([
    ['a', 'Cover'],
    ['a', 'Front'],
  ])
})

test('whoever leaves a new name for something else stays there', async () => {
  const onRename = vi.fn()
  showBar({ onRename })
  await tab('Front').dblClick()
  await userEvent.keyboard('Cover')
  await tab('Back').click()
  // Tab looks at the focus one frame after the field ends. Checking earlier could pass before it
  // had the chance to take the focus back.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  await expect.element(tab('Back')).toHaveFocus()
  expect(onRename).toHaveBeenCalledExactlyOnceWith('a', 'Cover')
})

test('a tab is dragged to another place', async () => {
  const onMove = vi.fn()
  showBar({ onMove })
  await tab('Front').dropTo(tab('Inside'))
  expect(onMove).toHaveBeenCalledExactlyOnceWith('a', 'c')
})

test('a refused deletion says why, and the dialog stays', async () => {
  const onDelete = vi.fn(() => Promise.reject(new Error('The agent is still working on this design.')))
  showBar({ onDelete })
  await tab('Back').click({ button: 'right' })
  await page.getByRole('menuitem', { name: 'Delete…' }).click()
  await expect.element(page.getByRole('button', { name: 'Cancel' })).toHaveFocus()
  await page.getByRole('button', { name: 'Delete' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('The agent is still working on this design.')
  // The menu gave the focus back to its tab before the dialog opened, so that tab is where it is
  // expected again.
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(tab('Back')).toHaveFocus()
  expect(onDelete).toHaveBeenCalledExactlyOnceWith('b')
})
