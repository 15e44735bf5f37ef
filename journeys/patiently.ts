import { setTimeout as pause } from 'node:timers/promises'
import type { Locator, Page } from 'playwright'
import { button } from 'tools/testing/inStudio'

/** For journeys in which the host comes and goes: what fails is tried again, as somebody does who finds that a press had no effect. */
export async function until(holds: () => Promise<unknown>): Promise<void> {
  const patience = Date.now() + 60_000
  while (!(await holds().catch(() => false))) {
    if (Date.now() > patience) throw new Error(`It never came to: ${holds}`)
    await pause(300)
  }
}

/** Presses a button until what it opens is there. */
export const press = (page: Page, name: string | RegExp, shown: Locator) =>
  until(async () => {
    if (await shown.isVisible()) return true
    await button(page, name).first().click({ timeout: 3000 })
    await shown.waitFor({ timeout: 5000 })
    return true
  })

export const goHome = (page: Page) =>
  until(async () => {
    if (await page.getByLabel('Design brief').isVisible()) return true
    await button(page, /^Back to|^New$/)
      .first()
      .click({ timeout: 3000 })
    return page.getByLabel('Design brief').isVisible()
  })
