import type { Locator, Page } from 'playwright'

/** Goes to a control by Tab alone, as someone without a pointer would, and presses it. */
export async function pressByKeyboard(page: Page, control: Locator, key = 'Enter'): Promise<void> {
  await control.waitFor()
  for (let step = 0; step < 80; step++) {
    if (await control.evaluate((element) => element === document.activeElement)) return page.keyboard.press(key)
    await page.keyboard.press('Tab')
  }
  throw new Error(`Tab does not lead to ${control}.`)
}
