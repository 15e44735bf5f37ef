/*
 * Follows a brief from the message field to a finished design. In manual mode the person answers
 * questions and approves pictures and a first page; on its own, the agent is moved along in steps
 * so that passing states can be seen; in the last test an unreadable file holds the brief back.
 * Two of the tests have `noteRequests` record what the window asks of the host, and compare both
 * the requests and their order.
 */
import type { Page } from 'playwright'
import { attach, button, editorIsFree, sendBrief } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { noteRequests } from './noteRequests'
import { startStudio, workUntil } from './startStudio'

/** The keyboard is where the next message is written. */
const canWrite = (page: Page) =>
  page.getByLabel('Message your agent').evaluate((field) => field === document.activeElement)

/**
 * Both files are built in memory, so the tests need nothing on disk.
 */
const notes = { name: 'notes.md', mimeType: 'text/markdown', buffer: Buffer.from('# Clay days\n\nDoors 10 am') }
const logo = {
  name: 'logo.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><rect width="90" height="60"/></svg>',
  ),
}

async function chooseFiles(page: Page): Promise<void> {
  await attach(page, notes, logo)
  // Waits for the file that was passed last, so that the brief isn't sent before the list shows
  // it.
  await page.getByRole('list', { name: 'Attached files' }).getByText('logo.svg').waitFor()
}

test('by hand: a brief with two files, a question, pictures with one changed, the first page, then all of them', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  // Has to be in place before the first file is chosen, or the early requests would be missing
  // from the list.
  const asked = await noteRequests(page, 'create', 'attachments add', 'send')
  await chooseFiles(page)
  await button(page, /^Working mode/).click()
  await page.getByRole('menuitemradio', { name: 'Manual' }).click()
  await sendBrief(page, 'Slides for our clay days, 3 slides')
  await page.getByRole('region', { name: 'Design questions' }).getByText('Vessels').click()
  // One design is created, both files go to it, and the message is sent after them. By now the
  // agent has asked its questions, so the message must have gone out.
  expect(await asked()).toEqual(['create', 'attachments add', 'attachments add', 'send'])
  await button(page, 'Submit').click()

  await page.locator('.approval-bar', { hasText: '3 images ready for your review' }).waitFor()
  // Polled, because the focus may move a moment after the bar appears.
  await expect.poll(() => canWrite(page)).toBe(true)
  // A locator looks the element up anew at each use, so `second` also finds a picture that took
  // the place of the old one.
  const second = button(page, 'Open image 2 of 3').locator('img')
  const before = await second.getAttribute('src')
  await page.getByPlaceholder('Ask for changes to the images…').fill('Make the second one calmer')
  await page.keyboard.press('Enter')
  // A changed address is the sign that the second picture was made again. Approving before that
  // could approve the old one.
  await expect.poll(() => second.getAttribute('src')).not.toBe(before)
  await button(page, 'Approve & continue').click()

  await page
    .locator('.approval-bar', { hasText: 'First page ready — edit it or ask for changes, then approve' })
    .waitFor()
  await page.getByLabel('Note for the agent').fill('More air on the others')
  await page.keyboard.press('Enter')
  await page.getByText('Suggested next').waitFor()
  await button(page, 'Passed: show the scores').click()
  await page.getByText('Checks at 8 or more').waitFor()
  // What was sent stands there with its files; the approval with a note is a message like any other.
  const said = page.locator('.message.user')
  // Four entries for five steps: the brief, the answers, the wish for the second picture, and the
  // note with the page approval. Approve & continue leaves no message.
  await expect
    .poll(() => said.allInnerTexts())
    .toEqual([
      expect.stringContaining('logo.svg'),
      expect.stringContaining('Vessels'),
      'Make the second one calmer',
      'More air on the others',
    ])
  // An approval without a word goes on with the turn before it.
  expect(await page.locator('.chat-turn-heading').count()).toBe(4)
  await editorIsFree(page)
})

test('on its own: the agent shows its work, then the design, and goes on with what it suggested', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  // Has to come before the brief, or the agent could run past states that show only briefly. From
  // here `workUntil` takes the work on until the given element is there.
  await studio.control({ do: 'step' })
  await sendBrief(page, 'A poster called Summer Jazz Night')
  await page.locator('.live-draft').getByText('Summer Jazz Night').waitFor()
  await expect.poll(() => canWrite(page)).toBe(true)
  await workUntil(studio, page, page.getByText('Generating 3 images…'))
  await workUntil(studio, page, page.locator('.generation-item.is-page img'))
  // A plain wait, since loading the picture is up to the window and needs no further step of the
  // agent.
  await page.locator('.generation-item.is-page.is-loaded').waitFor()
  await workUntil(studio, page, page.getByText('Finishing up — you can edit now'))
  await workUntil(studio, page, button(page, /^Make it a story too/))
  await button(page, /^Make it a story too/).click()
  // The story opens in a tab of its own, which has to be the selected one.
  await workUntil(studio, page, page.getByRole('tab', { name: /^Summer Jazz Night from/, selected: true }))
})

test('when a file is refused nothing is sent, and the brief stays', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const asked = await noteRequests(page, 'create', 'attachments add', 'send')
  // Decides what the file dialog will answer, so it has to be set before the menu item is clicked.
  await studio.control({ do: 'files', paths: ['/gone/away.png'] })
  await button(page, 'Add files and folders').click()
  await page.getByRole('menuitem', { name: 'Add photos & files' }).click()
  await chooseFiles(page)
  await sendBrief(page, 'A poster for the harbour run')
  await page
    .getByRole('alert')
    .getByText(/^away\.png can't be read\. Anything else you picked is attached here;/)
    .waitFor()
  // Three files were picked and three were tried, so the refusal of one doesn't stop the others.
  // No `send` follows.
  expect(await asked()).toEqual(['create', ...Array(3).fill('attachments add')])
  expect(await page.getByLabel('Message your agent').inputValue()).toBe('A poster for the harbour run')
  await page.getByRole('list', { name: 'Attached files' }).getByText('notes.md').waitFor()
  // The brief still stands in the field, so a second press is enough, this time without the
  // refused file.
  await button(page, 'Send message').click()
  await page.getByText('Suggested next').waitFor()
})
