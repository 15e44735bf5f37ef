/*
 * Drives the tab bar through renaming, duplicating, dragging, closing and reopening, and checks
 * both the names shown and the requests sent. The steps build on each other: from the duplicate
 * on, two tabs are called Poster, so first() and last() decide which one is meant. The requests
 * are noted from before the first change, as their list is compared in full and in order.
 */
import type { Page } from 'playwright'
import { button } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { noteRequests } from './noteRequests'
import { startStudio } from './startStudio'

const tab = (page: Page, name: string) => page.getByRole('tab').filter({ hasText: name }).first()

const selected = (page: Page) => page.getByRole('tab', { selected: true })

const namesOf = (page: Page) => page.locator('.tab-name').allInnerTexts()

test('documents of a design are renamed, moved, closed and brought back, each with one request', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await button(page, /^Night swim/).click()
  await tab(page, 'Night swim').waitFor()
  const asked = await noteRequests(page, 'tabRename', 'tabReorder', 'tabClose', 'tabReopen', 'tabDuplicate')

  await tab(page, 'Night swim').dblclick()
  await page.keyboard.type('Poster')
  await page.keyboard.press('Enter')
  await tab(page, 'Poster').press('Shift+F10')
  await page.getByRole('menuitem', { name: 'Duplicate into a new tab' }).click()
  // Polled, because allInnerTexts reads the bar at once and does not wait for it to change.
  await expect.poll(() => namesOf(page)).toEqual(['Poster', 'Tidewater', 'Poster'])
  await tab(page, 'Poster').dragTo(tab(page, 'Tidewater'))
  await expect.poll(() => namesOf(page)).toEqual(['Tidewater', 'Poster', 'Poster'])

  await page.getByRole('button', { name: 'Close Poster' }).last().click()
  await page.locator('.tab-bar-notice', { hasText: 'Closed “Poster”' }).waitFor()
  // The editor has a button of that name, too.
  await page.locator('.link-button', { hasText: 'Undo' }).click()
  // The next close shows the same words, so this notice has to be gone before waiting for them can
  // prove anything.
  await page.locator('.tab-bar-notice', { hasText: 'Closed “Poster”' }).waitFor({ state: 'hidden' })
  await selected(page).press('Delete')
  await page.locator('.tab-bar-notice', { hasText: 'Closed “Poster”' }).waitFor()
  // The tab that had the focus is closed, so the focus has to be on the one selected now.
  await expect.poll(() => selected(page).evaluate((shown) => shown === document.activeElement)).toBe(true)
  await page.keyboard.press('Meta+Shift+T')
  await expect.poll(() => namesOf(page)).toEqual(['Tidewater', 'Poster', 'Poster'])
  // One close and reopen by mouse and one by keyboard give four requests; with rename, duplicate
  // and reorder that makes seven.
  expect(await asked()).toEqual([
    ...['tabRename', 'tabDuplicate', 'tabReorder'],
    ...['tabClose', 'tabReopen', 'tabClose', 'tabReopen'],
  ])

  // Where not all of them fit, a menu has them all, the closed ones too.
  await page.setViewportSize({ width: 660, height: 800 })
  await selected(page).press('Delete')
  await page.getByRole('button', { name: 'All tabs' }).click()
  await page.getByRole('menuitem', { name: 'Poster Reopen' }).waitFor()
  await page.getByRole('menuitemradio', { name: /^Tidewater/ }).click()
  await page.getByRole('region', { name: 'Style panel' }).waitFor()
  // The style tab is selected at this point, so the editor's panel shows that the shortcut changed
  // tabs.
  await page.keyboard.press('Control+Tab')
  await page.getByRole('region', { name: 'Editor panel' }).waitFor()
})
