import type { Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { press, until } from './patiently'

const editor = '.brisel-editor-surface'

export const editorIsFree = (page: Page) =>
  page.locator(`${editor}[aria-busy="false"] trelvo-canvas`).waitFor({ timeout: 60_000 })

export const editorIs = (page: Page, state: 'dirty' | 'saving' | 'saved') =>
  page.locator(`${editor}[data-save-state="${state}"]`).waitFor({ timeout: 60_000 })

/** Sends a brief from the start page and waits until the design can be edited. */
export async function makeDesign(page: Page, brief: string): Promise<void> {
  await page.getByLabel('Design brief').fill(brief)
  await page.keyboard.press('Enter')
  await page.getByText('Suggested next').waitFor({ timeout: 60_000 })
  await editorIsFree(page)
}

/** Adds words to the first text of a design, wherever it stands, and goes on writing there. */
export async function writeOn(page: Page, words: string): Promise<void> {
  await page.getByRole('button', { name: 'Edit: Text' }).first().focus()
  await page.getByRole('button', { name: 'Edit Text' }).click()
  await page.keyboard.press('End')
  await page.keyboard.type(words)
}

export async function addToText(page: Page, words: string): Promise<void> {
  await writeOn(page, words)
  await page.keyboard.press('Escape')
}

/** Types into the headline, which lies below a poster's picture, and stays in the text. */
export async function typeOnCanvas(page: Page, text: string): Promise<void> {
  const box = (await page.locator('trelvo-canvas').boundingBox())!
  await page.mouse.dblclick(box.x + box.width * 0.45, box.y + box.height * 0.74)
  await page.keyboard.type(text)
}

export async function writeOnCanvas(page: Page, text: string): Promise<void> {
  await typeOnCanvas(page, text)
  await page.keyboard.press('Escape')
  await editorIs(page, 'dirty')
}

/** Puts another version of the design in its place. */
export async function pickVariant(page: Page, name: string): Promise<void> {
  const variant = page.getByRole('button', { name, exact: true })
  await press(page, 'Variants', variant)
  await until(async () => {
    await variant.click({ timeout: 3000 })
    await page.locator('label[data-active]', { hasText: name }).waitFor({ timeout: 5000 })
    return true
  })
}

/** What the host holds of the design that was changed last. */
export const stored = (page: Page) =>
  page.evaluate(async () => {
    const { active, documents } = (await window.brisel!.invoke('snapshot')) as Snapshot
    const latest = documents.toSorted((a, b) => (b.updatedAt ?? 0) - (a.updatedAt ?? 0))[0]!
    return {
      id: latest.id,
      tabId: latest.workingTabId,
      scene: atob(active?.scene?.slice(4) ?? ''),
      picture: `${latest.thumbnail}#${latest.thumbnailRevision}`,
    }
  })
