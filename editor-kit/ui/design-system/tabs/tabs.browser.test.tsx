/*
 * Checks the tabs in a browser under an owner that holds the choice. Keys walk the focus over four
 * tabs, one of them disabled, without changing the panel, and Enter then chooses the focused tab.
 * The ids that link tab and panel are followed both ways, also for a chosen tab that has no panel.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { Tabs } from '.'

/**
 * `hiddenPanel` leaves out the panel of one tab, which can still be chosen.
 */
function Shown({ hiddenPanel }: { hiddenPanel?: string }) {
  const [value, setValue] = useState('b')
  const names = ['a', 'b', 'off', 'c']
  return (
    <Tabs value={value} onValueChange={setValue}>
      <Tabs.List>
        {names.map((name) => (
          <Tabs.Tab key={name} value={name} isDisabled={name === 'off'}>
            {name}
          </Tabs.Tab>
        ))}
      </Tabs.List>
      {names.map((name) => name !== hiddenPanel && <Tabs.Panel key={name} value={name}>{`Panel ${name}`}</Tabs.Panel>)}
    </Tabs>
  )
}

test('keys move the focus over the tabs that can be chosen, and only pressing one chooses it', async () => {
  const { target } = await showPart(<Shown hiddenPanel="c" />)
  const focused = () => getDeepActiveElement()?.textContent
  const panel = () => target.querySelector('[role=tabpanel]')
  const selected = () => target.querySelector('[role=tab][aria-selected=true]')!

  // `b` is the selected tab and so the one stop for the Tab key, although `a` comes first.
  await userEvent.keyboard('{Tab}')
  expect(focused()).toBe('b')
  // `off` is passed over: one step right of `b` is `c`, the next wraps around to `a`, and a step
  // left wraps back to `c`.
  for (const [key, expected] of [
    ['ArrowRight', 'c'],
    ['ArrowRight', 'a'],
    ['ArrowLeft', 'c'],
    ['Home', 'a'],
    ['End', 'c'],
  ]) {
    await userEvent.keyboard(`{${key}}`)
    expect(focused(), key).toBe(expected)
  }
  // After five moves of the focus the panel is still that of `b`.
  expect(panel()?.textContent).toBe('Panel b')
  expect(selected().getAttribute('aria-controls')).toBe(panel()!.id)

  // The focus is on `c` after End, and a button takes Enter as a click.
  await userEvent.keyboard('{Enter}')
  expect([selected().textContent, panel()]).toEqual(['c', null])
  expect(selected().hasAttribute('aria-controls')).toBe(false)
  await userEvent.keyboard('{Home}{Enter}')
  expect(selected().getAttribute('aria-controls')).toBe(panel()!.id)
  expect(panel()!.getAttribute('aria-labelledby')).toBe(selected().id)
})
