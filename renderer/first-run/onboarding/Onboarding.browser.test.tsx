/*
 * Drives the whole onboarding in a browser by presses and keys, and checks which callbacks it
 * calls and which usage events it counts. `open` mounts it over a recorded bridge and returns the
 * mocks, the list of counted events and `change`, which draws it again with other properties. The
 * mocks store nothing, so a test must itself pass in what a real owner would have changed, such as
 * the account after a login.
 */
import type { Account, UsageEvent } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Onboarding, type OnboardingProperties } from './Onboarding'

const signedIn: Account = { signedIn: true, checked: true }
const signedOut: Account = { signedIn: false, checked: true }
/**
 * Names match in part by default: without `exact`, 'Continue' would also find 'Continue without an
 * agent'.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
const heading = (name: string) => page.getByRole('heading', { name })

/** What was counted, in short: `welcome viewed`. */
function open(more: Partial<OnboardingProperties> = {}) {
  const counted: string[] = []
  const analytics = ({ name, fields }: UsageEvent) => {
    // `onboarding_step_completed` for the step `agent`, with `skipped` set, becomes 'agent
    // completed skipped'.
    counted.push(`${fields.step_name} ${name.replace('onboarding_step_', '')}${fields.skipped ? ' skipped' : ''}`)
  }
  const uiEvent = ({ fields }: UsageEvent) => {
    // Both kinds of event go into one list, so their order among each other is checked as well:
    // 'welcome view' comes from here, 'welcome viewed' from `analytics`.
    counted.push(`${fields.step} ${fields.action}`)
  }
  recordBridge({}, { analytics, uiEvent })
  const properties = {
    onAnswer: vi.fn(async () => {}),
    onConsent: vi.fn(async () => {}),
    onFinish: vi.fn(async () => {}),
    onAccount: vi.fn(),
  }
  const onboarding = (changed: Partial<OnboardingProperties> = {}) => (
    <Onboarding
      flag="off"
      dark={false}
      connections={null}
      ready={[]}
      account={signedIn}
      {...properties}
      {...more}
      {...changed}
    />
  )
  const draw = show(onboarding())
  // Every change starts again from what `open` was given: a second call drops what the first one
  // changed.
  return { ...properties, counted, change: (changed: Partial<OnboardingProperties>) => draw(onboarding(changed)) }
}

test('a new person signs in, answers by keyboard, goes back once and finishes without an agent', async () => {
  const { counted, change, onAccount, onAnswer, onConsent, onFinish } = open({
    account: signedOut,
    useCases: ['Knitting'],
  })
  await press('Sign in to Brisel')
  expect(onAccount).toHaveBeenCalledWith('login')
  // Being signed in is enough to complete the welcome step; nothing more is pressed there.
  change({ account: signedIn })
  await expect.element(heading('Can we see how you use Brisel?')).toHaveFocus()
  // The focus is on the heading, so one Tab reaches the first answer, which is the refusal.
  await userEvent.keyboard('{Tab}{Enter}')
  expect(onConsent).toHaveBeenCalledWith('denied')

  await expect.element(heading('What do you want to create?')).toHaveFocus()
  // Space presses the second choice, then Shift and Tab lead back to the first, which is pressed
  // too.
  await userEvent.keyboard('{Tab}{Tab} {Shift>}{Tab}{/Shift} ')
  await press('Continue')
  // 'Knitting' was selected from the start but isn't among the choices, so it must not be stored
  // with them.
  expect(onAnswer).toHaveBeenLastCalledWith({ useCases: ['Ads in many sizes', 'Social posts and thumbnails'] })
  await press('Back')
  await expect.element(page.getByRole('button', { name: 'Ads in many sizes' })).toHaveAttribute('aria-pressed', 'true')
  await press('Continue')

  await expect.element(heading('How did you hear about Brisel?')).toHaveFocus()
  // Tab enters the group without choosing anything; each arrow then chooses the answer it moves
  // to.
  await userEvent.keyboard('{Tab}{ArrowRight}{ArrowRight}')
  await expect.element(page.getByRole('radio', { name: 'X', exact: true })).toBeChecked()
  await press('Continue')
  expect(onAnswer).toHaveBeenLastCalledWith({ heardFrom: 'X' })
  await press('Continue without an agent')
  expect(onFinish).toHaveBeenCalledOnce()
  // Going back repeats 'viewed' and 'completed' for a step, but 'view' is counted once per step.
  expect(counted).toEqual([
    'welcome view',
    'welcome viewed',
    'welcome completed',
    'consent view',
    'consent viewed',
    'consent completed',
    'usecases view',
    'usecases viewed',
    'usecases completed',
    'heard view',
    'heard viewed',
    'usecases viewed',
    'usecases completed',
    'heard viewed',
    'heard completed',
    'agent view',
    'agent viewed',
    'agent skip',
    'agent completed skipped',
  ])
})

test('a refused consent keeps its step, unanswered questions are skipped, and a refused end can be tried again', async () => {
  const refused = () => Promise.reject(new Error('No room left.'))
  const { counted, change, onAnswer, onConsent, onFinish } = open()
  await press('Get started')
  // Just the next call is refused; later ones resolve again, so the second 'Yes' gets through.
  onConsent.mockImplementationOnce(refused)
  await press('Yes')
  // The answers are disabled while the request runs, yet the pressed one must have the focus
  // afterwards.
  await expect.element(page.getByRole('button', { name: 'Yes' })).toHaveFocus()
  change({ error: 'No room left.' })
  const placeOf = (selector: string) => document.querySelector(selector)!.getBoundingClientRect()
  expect(placeOf('.error').bottom, 'free of what unfolds').toBeLessThan(placeOf('.consent-details').top)
  await press('Yes')
  await press('Continue')
  await expect.element(heading('How did you hear about Brisel?')).toBeVisible()
  await press('Continue')
  expect(onAnswer).not.toHaveBeenCalled()
  onFinish.mockImplementationOnce(refused)
  await press('Continue without an agent')
  await press('Continue without an agent')
  // Both presses reach `onFinish`, but the list below holds the skip and the completion once each.
  expect(onFinish).toHaveBeenCalledTimes(2)
  expect(counted.filter((event) => /completed|skip/.test(event))).toEqual([
    'welcome completed',
    'consent completed',
    'usecases completed skipped',
    'heard completed skipped',
    'agent skip',
    'agent completed skipped',
  ])
})

test('an agent that gets connected at its step ends the onboarding, one that was connected before does not', async () => {
  // 'codex' is connected before the step opens, so the step offers 'Continue' and waits for a
  // press.
  const { counted, change, onFinish } = open({ ready: ['codex'], replay: true })
  await press('Get started')
  await press('No, thanks')
  await press('Continue')
  await expect.element(heading('How did you hear about Brisel?')).toBeVisible()
  await press('Continue')
  await expect.element(page.getByRole('button', { name: 'Continue', exact: true })).toBeVisible()
  expect(onFinish).not.toHaveBeenCalled()
  // Compared before and after the connections grow by 90 pixels: the copy must not move.
  const copyTop = () => document.querySelector<HTMLElement>('.welcome-copy')!.offsetTop
  const before = copyTop()
  change({ connections: <div style={{ height: 90 }} /> })
  expect(copyTop(), 'while its section grows').toBe(before)
  // 'claude' is new since the step opened, and that ends the onboarding without a press.
  change({ ready: ['codex', 'claude'] })
  await vi.waitFor(() => expect(onFinish).toHaveBeenCalledOnce())
  expect(counted, 'a replay').toEqual([])
})

test('the second half of a double press answers nothing on the next step', async () => {
  open()
  await press('Get started')
  await press('No, thanks')
  const answer = page.getByRole('button', { name: 'Print' })
  // `detail` is a click's place in a quick series: 2 is the second half of a double press.
  const pressAgain = (detail: number) =>
    answer.element().dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail }))
  await expect.element(answer).toBeVisible()
  // No click with 1 came before it on this button, as when the first half fell on the step before.
  pressAgain(2)
  await expect.element(answer).toHaveAttribute('aria-pressed', 'false')
  // A series that starts on this button does answer. If each click toggles, it goes on, off and
  // on, and so ends pressed.
  for (const detail of [1, 2, 3]) pressAgain(detail)
  await expect.element(answer).toHaveAttribute('aria-pressed', 'true')
})
