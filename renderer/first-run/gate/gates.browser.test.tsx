/*
 * Runs the gates and the consent dialog in a real browser, where focus, keys and clicks behave as
 * they do for a person. The components are drawn with mock callbacks, so a press is recorded but
 * changes nothing by itself. New account states come only from drawing again, and requests to the
 * host are read from the recorded bridge.
 */
import type { Account } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ConsentDialog, PreparingWorkspaceGate, SignInScreen } from '../index'

// Each row gives the account's differences from a signed-out, unchecked one, the line shown, and
// the buttons as label and action in the order they appear.
test.each<[Partial<Account>, string | undefined, Record<string, string>]>([
  [{}, 'Starting Brisel…', {}],
  [{ checked: true }, undefined, { 'Sign in to Brisel': 'login' }],
  [{ checked: true, error: 'login timed out' }, 'Sign-in timed out.', { 'Sign in to Brisel': 'login' }],
  [{ error: 'ECONNREFUSED' }, "Can't reach Brisel right now.", { 'Try again': 'retry' }],
  [
    { checked: true, error: 'ECONNREFUSED', pending: true },
    'Finish signing in in your browser.',
    { Cancel: 'cancel', 'Reopen sign-in page': 'login' },
  ],
])('an account %j shows %j and offers %j', async (account, line, actions) => {
  const onAccount = vi.fn()
  show(
    <SignInScreen
      flag="off"
      dark={false}
      account={{ signedIn: false, checked: false, ...account }}
      onAccount={onAccount}
    />,
  )
  // A missing line leaves no element, and the optional chain then gives the `undefined` that the
  // second row expects.
  expect(document.querySelector('.signin-status')?.textContent).toBe(line)
  const buttons = page.getByRole('button').all()
  // The mock leaves the account as it is, so the buttons stay in place while they are pressed one
  // after another.
  for (const button of buttons) await button.click()
  expect(buttons.map((button) => button.element().textContent)).toEqual(Object.keys(actions))
  expect(onAccount.mock.calls.flat()).toEqual(Object.values(actions))
})

test('the keyboard stays at the sign-in while that changes', async () => {
  const screen = (account: Partial<Account>) => (
    <SignInScreen
      flag="off"
      dark={false}
      account={{ signedIn: false, checked: true, ...account }}
      onAccount={vi.fn()}
    />
  )
  const draw = show(screen({ error: 'ECONNREFUSED' }))
  await page.getByRole('button', { name: 'Try again' }).click()
  // An unchecked account without an error has no buttons, so the focused one disappears before the
  // next arrives. The focus still has to end up on the new button.
  draw(screen({ checked: false }))
  draw(screen({}))
  await expect.element(page.getByRole('button', { name: 'Sign in to Brisel' })).toHaveFocus()
})

test('while the workspace is prepared there is nothing to press, at rest and without a drawn intro', () => {
  show(<PreparingWorkspaceGate flag="off" dark />)
  const stage = document.querySelector('main')!
  expect(stage.className).toBe('welcome go dark step at-rest')
  // With the flag `off` the stage falls back to rings, which are made of paths; hence no canvas
  // and six paths.
  expect(stage.dataset.intro).toBe('rings')
  expect(stage.querySelectorAll('button, canvas')).toHaveLength(0)
  expect(stage.querySelectorAll('.welcome-ring-backdrop path')).toHaveLength(6)
})

test('the consent dialog takes no typing for an answer, and leaves closing to its owner and its policy to the host', async () => {
  const requests = recordBridge()
  const onAnswer = vi.fn()
  const onClose = vi.fn()
  show(<ConsentDialog onAnswer={onAnswer} onClose={onClose} />)
  // Space and Enter would each press a focused button. The dialog puts the first focus on its
  // heading, so this typing answers nothing.
  await userEvent.keyboard('a poster {Enter}')
  expect(onAnswer, 'to whoever was typing').not.toHaveBeenCalled()
  await page.getByText('What exactly is shared?').click()
  await page.getByRole('link', { name: 'Privacy policy' }).click()
  // Exactly one request is recorded, and it has no payload.
  expect(requests).toEqual([['openPrivacyPolicy', undefined]])
  await userEvent.keyboard('{Escape}')
  expect(onClose).toHaveBeenCalledOnce()
  await page.getByRole('button', { name: 'Yes' }).click()
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith('granted')
  // Still open after Escape and after an answer, because neither mock closes it.
  expect(document.querySelector('dialog')!.open).toBe(true)
})
