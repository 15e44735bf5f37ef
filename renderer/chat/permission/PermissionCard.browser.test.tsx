/*
 * Checks in a real browser that one double click can't answer two permission requests. `Waiting`
 * plays the part of the chat: it keeps the queue, shows its first request and moves on with each
 * answer.
 */
import { useState } from 'react'
import type { PermissionRequest } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { PermissionCard } from './PermissionCard'

const requests = ['read', 'delete'].map(
  (tool): PermissionRequest => ({ id: tool, server: 'notes', tool, fields: [], raw: '' }),
)

function Waiting({ onAnswer }: { readonly onAnswer: (tool: string) => void }) {
  const [[card, ...others], setWaiting] = useState(requests)
  const answer = () => {
    onAnswer(card!.tool)
    // Dropping the answered request at once puts the next card under the pointer, which is the
    // situation under test.
    setWaiting(others)
  }
  // The key gives each request a card of its own. With the queue empty, `card` is undefined and
  // nothing is drawn.
  return card && <PermissionCard key={card.id} card={card} more={others.length} onAnswer={answer} />
}

test('a double click answers the request that was read, not the one that takes its place', async () => {
  const onAnswer = vi.fn()
  show(<Waiting onAnswer={onAnswer} />)
  // The first press answers "read"; the second lands on the "delete" card with a click count of 2
  // and is dropped.
  await userEvent.dblClick(page.getByRole('button', { name: 'Allow once' }))
  expect(onAnswer.mock.calls).toEqual([['read']])
  // A single press afterwards still counts, so the new card isn't left dead.
  await userEvent.click(page.getByRole('button', { name: 'Deny' }))
  expect(onAnswer.mock.calls).toEqual([['read'], ['delete']])
})
