/*
 * Draws the rows with hand-made connections and checks two things: which buttons each phase offers
 * to either provider, and how long a typed code lives. The second test plays the owner of the
 * connections by drawing again with another phase or address, and records the requests in a mock.
 */
import type { ProviderConnection } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { AgentConnections } from '../index'

/**
 * Labels in document order, with " (off)" after a disabled one, so that one list checks presence,
 * order and state.
 */
const buttons = (provider: string) =>
  [...document.querySelectorAll<HTMLButtonElement>(`[data-provider="${provider}"] button`)].map(
    ({ textContent, disabled }) => `${textContent}${disabled ? ' (off)' : ''}`,
  )
const url = 'https://sign-in.test/1'

test.each<[ProviderConnection, string[], string[]]>([
  [{ phase: 'idle' }, ['Connect'], ['Connect']],
  [{ phase: 'installing' }, ['Connect (off)'], ['Connect (off)']],
  [{ phase: 'waiting' }, ['Open sign-in', 'Cancel'], ['Cancel']],
  [
    { phase: 'waiting', url },
    ['Cancel', 'Copy link', 'Open sign-in'],
    ['Cancel', 'Page shows a code?', 'Open sign-in'],
  ],
  [{ phase: 'checking' }, ['Connect (off)', 'Cancel'], ['Cancel']],
  [{ phase: 'ready' }, ['Reconnect'], ['Reconnect']],
])('%j offers %j to ChatGPT and %j to Claude', (connection, codex, claude) => {
  show(<AgentConnections connections={{ codex: connection, claude: connection }} onRequest={() => {}} />)
  expect(buttons('codex')).toEqual(codex)
  expect(buttons('claude')).toEqual(claude)
})

test('a code belongs to the sign-in page that it was typed for', async () => {
  const onRequest = vi.fn()
  // Without an address the connection is being checked, which takes the code form off the page.
  const connections = (address?: string) => (
    <AgentConnections
      connections={{ claude: address ? { phase: 'waiting', url: address } : { phase: 'checking' } }}
      onRequest={onRequest}
    />
  )
  const draw = show(connections(url))
  const field = page.getByRole('textbox', { name: 'Sign-in code' })
  const submit = page.getByRole('button', { name: 'Submit' })
  await page.getByRole('button', { name: 'Page shows a code?' }).click()
  await field.fill('  ')
  await expect.element(submit).toBeDisabled()
  // Typed but never submitted, so the single request expected below also proves that this code
  // wasn't sent.
  await field.fill(' 42-A ')

  // A longer address is a new sign-in: the field closes, and opens empty when asked for again.
  draw(connections(`${url}2`))
  await expect.element(field).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Page shows a code?' }).click()
  await expect.element(field).toHaveValue('')

  // The spaces around it are trimmed before it is sent.
  await field.fill(' 43-B ')
  await submit.click()
  expect(onRequest).toHaveBeenCalledExactlyOnceWith('auth', { provider: 'claude', action: 'code', code: '43-B' })
  await expect.element(field).toHaveValue('')

  // A code that was refused is typed again for the same page.
  draw(connections())
  // The same address as before the check, so the field is back without another press on "Page
  // shows a code?".
  draw(connections(`${url}2`))
  await expect.element(field).toBeVisible()
})
