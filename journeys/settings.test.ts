/*
 * Tests the settings in two journeys, and both end with a look after a restart. The first reads
 * all settings as one list, changes them by keyboard and compares the list again. The second takes
 * three tool servers, two remote and one run by a command, from adding to removal, and records
 * throughout what the window receives. The local server is a real program beside this file, which
 * the agent gets to use in between.
 */
import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import { button, sendBrief } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { pressByKeyboard } from './byKeyboard'
import { startStudio } from './startStudio'

/**
 * Ends only when the heading is there, so callers can read or press at once.
 */
async function openSettings(page: Page): Promise<void> {
  await button(page, /^Account menu/).click()
  await page.getByRole('menuitem', { name: 'Settings' }).click()
  await page.getByRole('heading', { name: 'Make yourself at home.' }).waitFor()
}

const toggle = (page: Page, name: string) => page.getByRole('switch', { name })

/** Every setting and how it stands, as a person reads it. */
const settingsOf = (page: Page) =>
  page.evaluate(() => {
    // Takes the first name there is: the label, then the element that `aria-labelledby` points to,
    // then the control's own text. Without such an element the lookup gives null and the text is
    // used.
    const nameOf = (control: Element) =>
      control.getAttribute('aria-label') ??
      document.getElementById(control.getAttribute('aria-labelledby') ?? '')?.textContent ??
      control.textContent
    // Holds only what is chosen or switched on, so a switch that is off shows by its absence. The
    // names come in the order of the page, and fields with values follow after them.
    const chosen = document.querySelectorAll(
      '.settings :is([role="radio"][aria-checked="true"], [role="switch"]:checked, .settings-chips [aria-pressed="true"])',
    )
    const typed = document.querySelectorAll<HTMLInputElement>('.settings :is(select, [type="number"])')
    return [...[...chosen].map(nameOf), ...[...typed].map((control) => `${nameOf(control)}: ${control.value}`)]
  })

test('every setting is changed by keyboard, and stands like that after a restart', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await openSettings(page)
  await expect
    .poll(() => settingsOf(page))
    .toEqual([
      'System',
      'Sound when ready',
      'Show the design while the agent works',
      'Social posts and thumbnails',
      'Print',
      'Editor top bar',
      'Summary',
      'Update channel: stable',
      'Attachment limit in GB: 0.5',
    ])

  // From 'System' the arrow leads to 'Dark', which the list below expects.
  await pressByKeyboard(page, page.getByRole('radio', { name: 'System' }), 'ArrowLeft')
  // Space turns each switch over: the two that were on leave the list, and 'Show content outside
  // the page' joins it.
  for (const name of ['Sound when ready', 'Show content outside the page', 'Show the design while the agent works'])
    await pressByKeyboard(page, toggle(page, name), 'Space')
  await pressByKeyboard(page, button(page, 'Presentations'))
  // 'Print' was chosen at the start, so this press takes it out, while the one before adds
  // 'Presentations'.
  await pressByKeyboard(page, button(page, 'Print'))
  await pressByKeyboard(page, page.getByRole('combobox', { name: 'Update channel' }), 'ArrowDown')
  for (const name of ['Create packs', 'Attachment limit', 'Editor top bar', 'Share usage data'])
    await pressByKeyboard(page, toggle(page, name), 'Space')
  const size = page.getByRole('spinbutton', { name: 'Attachment limit in GB' })
  await size.fill('1.5')
  // Enter hands the number over; `fill` alone doesn't press anything.
  await size.press('Enter')
  const changed = [
    'Dark',
    'Show content outside the page',
    'Social posts and thumbnails',
    'Presentations',
    'Create packs',
    'Attachment limit',
    'Summary',
    'Share usage data',
    'Update channel: beta',
    'Attachment limit in GB: 1.5',
  ]
  await expect.poll(() => settingsOf(page)).toEqual(changed)
  // Shows that the choice has taken effect in the window and isn't just marked in the settings.
  expect(await page.locator('.app.dark').count()).toBe(1)

  // More bytes than can be counted.
  await size.fill('99999999')
  await size.press('Enter')
  await page.getByRole('alert').getByText('This size can’t be used.').waitFor()
  // The refused number must not stay in the field: the list has 1.5 again, as before.
  await expect.poll(() => settingsOf(page)).toEqual(changed)

  await studio.restart()
  // The page is loaded anew as well, so the values can't come from what the old one remembered.
  await page.reload()
  await openSettings(page)
  await expect.poll(() => settingsOf(page)).toEqual(changed)
})

test('the person’s own tool servers are added, signed in, ruled and removed, and their secrets never come back', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const received: string[] = []
  // The event comes only for connections opened after this line. That is why the page is reloaded
  // next.
  page.on('websocket', (line) => line.on('framereceived', ({ payload }) => received.push(String(payload))))
  await page.reload()
  await openSettings(page)

  await button(page, 'Add server').click()
  await page.getByLabel('Name', { exact: true }).fill('notes')
  await page.getByLabel('URL').fill('notes.test')
  await page.getByLabel('Header name').fill('Authorization')
  await page.getByLabel('Header value').fill('Bearer hush-remote')
  await button(page, 'Add').click()
  await page.getByRole('alert').getByText('Enter the server’s address, beginning with https://.').waitFor()
  await page.getByLabel('URL').fill('https://notes.test/mcp')
  await button(page, 'Add').click()
  await page.getByText('Remote · notes.test').waitFor()

  await button(page, 'Add server').click()
  await page.getByLabel('Name', { exact: true }).fill('crm')
  await page.getByLabel('URL').fill('https://crm.test')
  await page.getByLabel('Sign-in').selectOption('Sign in when needed')
  await page.getByLabel('OAuth client id').fill('brisel')
  // Each secret in this test contains 'hush', so one search at the end covers them all.
  await page.getByLabel('OAuth client secret').fill('hush-client')
  await button(page, 'Add').click()
  await button(page, 'Sign in').click()
  // The button goes away once the sign-in has succeeded. No other server may show one here, as
  // Playwright demands a single match.
  await button(page, 'Sign in').waitFor({ state: 'detached' })

  await button(page, 'Add server').click()
  await button(page, 'Add by command').click()
  await page.getByText('This runs a program on this computer with your permissions.').waitFor()
  await page.getByLabel('Name', { exact: true }).fill('files')
  await page.getByLabel('Command').fill('node')
  // Found from this file's own place, so it doesn't matter in which folder the tests are started.
  const program = fileURLToPath(new URL('noteServer.mjs', import.meta.url))
  // Two lines make two arguments, so a path with spaces in it stays whole.
  await page.getByLabel('Arguments, one per line').fill(`--no-warnings\n${program}`)
  await page.getByLabel('Variable name').fill('API_KEY')
  await page.getByLabel('Variable value').fill('hush-local')
  await button(page, 'Add').click()
  await page.getByText(`On this computer · node --no-warnings ${program}`).waitFor()

  // A rule is made where the agent asks, and taken back here.
  await button(page, 'New').click()
  // Mentioning the files makes the agent ask for the tool, and the card with the choice appears.
  await sendBrief(page, 'A poster for a jazz night, see my files')
  await page.getByRole('button', { name: 'Always allow this tool' }).first().click()
  await button(page, /^Back to/).click()
  await openSettings(page)
  // A locator is looked up anew at each use, so this one also serves after the restart.
  const files = page.locator('.user-server').filter({ hasText: 'On this computer' })
  await files.getByText('Permissions').click()
  await files.getByText('Always allowed').waitFor()
  // Chosen by its visible label here; after the restart the same option is read by its value,
  // 'changes-only'.
  await files.getByRole('combobox', { name: 'Approvals for files' }).selectOption('only for changes')
  await files.getByRole('button', { name: 'Ask each time' }).click()
  // This text stands in for an empty list, so the rule from the chat has really gone.
  await files.getByText('A tool you always allow on a card in the chat is listed here.').waitFor()
  await files.getByRole('switch', { name: 'Use files' }).click()
  await files.getByText('Off').waitFor()

  await studio.restart()
  await page.reload()
  await openSettings(page)
  await files.getByText('Off').waitFor()
  await files.getByText('Permissions').click()
  expect(await files.getByRole('combobox').inputValue()).toBe('changes-only')
  // Removes the topmost server each time, so the names have to follow the order on the page. The
  // second button carries the name and would not be found if another server came first.
  for (const name of ['notes', 'crm', 'files']) {
    await button(page, 'Remove').first().click()
    await button(page, `Remove ${name}`).click()
  }
  await page.getByText('No MCP servers yet.').waitFor()
  // Proves that messages were recorded at all. With an empty record the next line would hold
  // without saying anything.
  expect(received.join()).toContain('https://notes.test/mcp')
  expect(received.join()).not.toContain('hush')
})
