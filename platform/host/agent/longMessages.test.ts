/*
 * Guards against reading time that grows out of hand with the length of a message, once through a
 * whole turn and once through the planning and layout functions alone.
 */
import { expect, test } from 'vitest'
import { composePages } from '../design/composePages'
import { planFromMessage } from '../design/plan/planFromMessage'
import { openTestWindow } from '../testing/testHost'

test('a message of any length and shape to a style is read at once', async () => {
  const window = await openTestWindow()
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  // One text ends in 100,000 spaces, the other in a single word of 100,005 letters: long runs are
  // where backtracking patterns get slow.
  for (const part of [' ', 'a']) {
    const text = `Our style${part.repeat(100_000)}`
    const { id, workingTabId: tabId } = await window.invoke('create', { title: text, kind: 'brand' })
    const start = performance.now()
    await window.invoke('send', { id, tabId, revision: 0, text, modelKey: 'claude:sonnet' })
    await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
    expect(performance.now() - start).toBeLessThan(4000)
  }
})

test('a long list becomes a design without holding up the host', () => {
  const start = performance.now()
  // Two dishes repeated 500 times make a list of 1000 entries.
  composePages(planFromMessage(`Menu for our café: ${'soup, salad, '.repeat(500)}`))
  expect(performance.now() - start).toBeLessThan(15_000)
})
