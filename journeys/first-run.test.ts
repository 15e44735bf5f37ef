/*
 * Walks through the gate in front of the studio: signing in, the opening questions, and the agent
 * step, until the start page shows. One test answers the questions and restarts, one skips them by
 * keyboard, and one brings back somebody who was signed out. `studio.control` plays the account's
 * side, while the page is worked as a person would. The first two end by comparing the stored
 * preferences, since the start page alone doesn't tell which answers were kept.
 */
import type { Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { button } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { pressByKeyboard } from './byKeyboard'
import { startStudio } from './startStudio'

/**
 * Used as an expectation: a heading that doesn't come lets the wait time out, and the test fails.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).waitFor()
const startPage = 'What’s your next design?'

/**
 * Asks through the window's own bridge, so the answer comes from the snapshot and not from what is
 * on screen.
 */
const storedPreferences = (page: Page) =>
  page.evaluate(async () => ((await window.brisel!.invoke('snapshot')) as Snapshot).preferences)

test('a new person signs in at the second try, answers, and is in the studio, now and after a restart', async () => {
  // Nobody signs in by themselves before the test says so.
  const studio = await startStudio({ profile: 'new', speed: 100 })
  const page = await studio.open()
  await button(page, 'Sign in to Brisel').click()
  await page.getByRole('main').getByText('Finish signing in in your browser.').waitFor()
  await button(page, 'Cancel').click()
  await button(page, 'Sign in to Brisel').click()
  // The Cancel button shows that the second try is under way. The account is signed in after that,
  // so the first, cancelled try can't be what let the person in.
  await button(page, 'Cancel').waitFor()
  await studio.control({ do: 'account', state: 'signedIn' })

  await heading(page, 'Can we see how you use Brisel?')
  await button(page, 'Yes').click()
  await button(page, 'Print').click()
  await button(page, 'Continue').click()
  await heading(page, 'How did you hear about Brisel?')
  // Going back must not lose Print, which was pressed before. Presentations is added after it, yet
  // the expected list has it first, so the stored order isn't the order of pressing.
  await button(page, 'Back').click()
  await button(page, 'Presentations').click()
  await button(page, 'Continue').click()
  await page.getByRole('radio', { name: 'Other' }).click()
  await button(page, 'Continue').click()
  await heading(page, 'Bring your own Agent')
  await button(page, 'Continue without an agent').click()
  await heading(page, startPage)

  // The old page is closed, so what the next one shows can't come from anything it still held.
  await page.close()
  await studio.restart()
  const again = await studio.open()
  await heading(again, startPage)
  expect(await storedPreferences(again)).toMatchObject({
    onboarded: true,
    analyticsConsent: 'granted',
    useCases: ['Presentations', 'Print'],
    heardFrom: 'Other',
  })
})

test('by keyboard alone, questions are skipped, and the first connected agent leads into the studio', async () => {
  const studio = await startStudio({ profile: 'new' })
  const page = await studio.open()
  await pressByKeyboard(page, button(page, 'Sign in to Brisel'))
  await pressByKeyboard(page, button(page, 'No, thanks'))
  await heading(page, 'What do you want to create?')
  await pressByKeyboard(page, button(page, 'Continue'))
  await heading(page, 'How did you hear about Brisel?')
  await pressByKeyboard(page, button(page, 'Continue'))
  // The pattern can fit several agents, and Playwright refuses to act on more than one match,
  // hence the first.
  await pressByKeyboard(page, button(page, /^Connect: /).first())
  await heading(page, startPage)
  expect(await storedPreferences(page)).toMatchObject({ onboarded: true, analyticsConsent: 'denied', useCases: [] })
})

test('someone signed out comes back in after a time-out and an unreachable account, and waits for the workspace', async () => {
  const studio = await startStudio({ speed: 1 })
  const page = await studio.open()
  await heading(page, startPage)
  await studio.control({ do: 'account', state: 'timedOut' })
  await page.getByText('Sign-in timed out.').waitFor()
  // Set before Try again is pressed, so that this press meets the unreachable account.
  await studio.control({ do: 'account', state: 'unreachable' })
  await pressByKeyboard(page, button(page, 'Try again'))
  await pressByKeyboard(page, page.locator('.gate').getByRole('button', { name: 'Sign in to Brisel' }))
  await heading(page, 'Preparing your workspace…')
  // A bare `inert` reads as an empty string and a missing one as null, so anything but null means
  // that the studio behind the gate can't be used yet.
  expect(await page.locator('.main').getAttribute('inert')).not.toBeNull()
  // The gate has to be gone before the next click, as an inert studio takes none.
  await page.locator('.gate').waitFor({ state: 'detached' })
  await button(page, 'Designs').click()
  await heading(page, 'Your designs')
})
