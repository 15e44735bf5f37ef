import type { Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { button, editorIs } from 'tools/testing/inStudio'
import { press, until } from './patiently'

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

/** Drags to the side, as one does with clips. */
export async function pull(page: Page, [x, y]: readonly [number, number], by: number): Promise<void> {
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x + by, y, { steps: 6 })
  await page.mouse.up()
}

/** Puts another version of the design in its place. */
export async function pickVariant(page: Page, name: string): Promise<void> {
  const variant = button(page, name)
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
