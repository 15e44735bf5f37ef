/*
 * Plays turns of the scripted agent that fail, time out, are stopped or wait for the person, and
 * checks what the window then says. A scenario is set through studio.control before the brief that
 * it is meant for, because the brief starts the turn. One test also holds the agent and moves it
 * on with workUntil, to meet messages that come in the middle of a turn.
 */
import type { Page } from 'playwright'
import { button, sendBrief, sendMessage } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { startStudio, workUntil } from './startStudio'

/** Begins another design, from wherever the person is. */
async function begin(page: Page, brief: string): Promise<void> {
  const back = button(page, /^Back to/)
  // Either button may be there, depending on where the person is; or() takes the one that exists,
  // and first() keeps the click to one element.
  await (await back.or(button(page, 'New')).first()).click()
  await sendBrief(page, brief)
}

/** Says above the composer what stands in the way. */
const interruption = (page: Page, hasText: string | RegExp) => page.locator('.chat-interruption', { hasText })

test('a turn that ends badly says how, once, and the person can go on', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await begin(page, 'fail')
  await page.getByText(/^Interrupted · \d+s/).waitFor()
  await interruption(page, 'Response interrupted. You can continue this conversation.').waitFor()
  await sendMessage(page, 'A poster for the harbour run')
  await page.getByText('Suggested next').waitFor()
  await interruption(page, 'Response interrupted.').waitFor({ state: 'hidden' })

  await studio.control({ do: 'scenario', names: ['timeout'] })
  await begin(page, 'A flyer for the market')
  await page.getByText(/^Timed out · \d+s/).waitFor()
  // A second note with the same words would make this 2. count() does not wait, so the end of the
  // turn is awaited first.
  expect(await page.getByRole('note').getByText('The agent took too long.').count()).toBe(1)
})

test('pictures that fail are tried again; Escape stops the agent and keeps what it made', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await studio.control({ do: 'scenario', names: ['picturesFail'] })
  // Sent before the brief, so that the agent is already held when the turn begins.
  await studio.control({ do: 'step' })
  await begin(page, 'A poster for the harbour run')
  await workUntil(studio, page, page.getByText('Image generation failed, retrying…'))
  // Goes on from where the retry showed, with a new limit of 51 steps.
  await workUntil(studio, page, page.getByText('Couldn’t generate'))
  await page.getByLabel('Message your agent').press('Escape')
  await page.getByText(/^Stopped · \d+s/).waitFor()
  await button(page, 'Send message').waitFor()
})

test('the agent asks before it uses a tool, and waits for a sign-in', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await studio.control({ do: 'scenario', names: ['permission', 'signIn'] })
  await begin(page, 'A poster for the harbour run')
  const card = page.getByRole('region', { name: /^Allow notes to run/ })
  await card.getByText('1 more waiting').waitFor()
  await card.getByText('Can change or delete data, as the server says').waitFor()
  await button(page, 'Deny').click()
  // The card's locator is resolved anew at each use: after Deny it finds the request that was
  // waiting behind the first.
  await card.getByText('No arguments').waitFor()
  // The pressed button is gone: the keyboard is where the person writes.
  await expect
    .poll(() => page.getByLabel('Message your agent').evaluate((field) => field === document.activeElement))
    .toBe(true)
  await button(page, 'Allow once').click()
  await interruption(page, 'Finish signing in to Brisel in your browser; the agent continues from there.').waitFor()
  await button(page, 'Cancel sign-in').click()
  // The turn has to be over before the count below, or pictures could still come after it.
  await page.getByText('Suggested next').waitFor()
  // Nothing was generated without an account.
  expect(await page.getByText('Generating images').count()).toBe(0)
})
