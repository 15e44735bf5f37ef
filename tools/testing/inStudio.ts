import type { Page } from 'playwright'

/** A control of the studio's window, for journeys and benchmarks alike. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

const editor = '.brisel-editor-surface'

export const editorIsFree = (page: Page) =>
  page.locator(`${editor}[aria-busy="false"] trelvo-canvas`).waitFor({ timeout: 60_000 })

export const editorIs = (page: Page, state: 'dirty' | 'saving' | 'saved') =>
  page.locator(`${editor}[data-save-state="${state}"]`).waitFor({ timeout: 60_000 })

/** Sends a brief from the start page. */
export async function sendBrief(page: Page, brief: string): Promise<void> {
  await page.getByLabel('Design brief').fill(brief)
  await page.keyboard.press('Enter')
}

export async function sendMessage(page: Page, text: string): Promise<void> {
  await page.getByLabel('Message your agent').fill(text)
  await page.keyboard.press('Enter')
}

/** Until the agent has finished its turn and the design can be edited. */
async function isMade(page: Page): Promise<void> {
  await page.getByText('Suggested next').waitFor({ timeout: 60_000 })
  await editorIsFree(page)
}

export async function makeDesign(page: Page, brief: string): Promise<void> {
  await sendBrief(page, brief)
  await isMade(page)
}

interface File {
  readonly name: string
  readonly mimeType: string
  readonly buffer: Buffer
}

/** Adds files to the message that is being written. */
export async function attach(page: Page, ...files: readonly File[]): Promise<void> {
  await button(page, 'Add files and folders').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('menuitem', { name: 'Add photos & files' }).click()
  await (await chooser).setFiles([...files])
}

/** Opens a photo in an editor: the agent edits a picture by itself when it gets one for that. */
export async function bringPhoto(page: Page, photo: File): Promise<void> {
  await sendBrief(page, 'fail')
  await page.locator('.chat-interruption').waitFor()
  await attach(page, photo)
  await page.getByLabel(`Use ${photo.name} as`).selectOption('edit')
  await page.getByLabel('Message your agent').fill('Make it warmer')
  // Nothing is sent while the host still takes the choice: the button can't be pressed, and Enter does nothing.
  await button(page, 'Send message').click()
  await isMade(page)
}

export async function save(page: Page): Promise<void> {
  await button(page, 'Save').click()
  await editorIs(page, 'saved')
}
