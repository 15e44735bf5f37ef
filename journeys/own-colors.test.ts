/*
 * Compares how the editor looks in its usual colours, with forced colours and with more contrast.
 * `looks` reads computed styles through shadow roots as well, because a plain query stops at them.
 * The first reading is the measure for the later ones: contents must stay equal to it, while edges
 * must differ from it. The media are emulated on a page that stays open, so the styles have to
 * follow without a reload.
 */
import type { Page } from 'playwright'
import { button, editorIsFree } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { startStudio } from './startStudio'

/** What tells contents, choices and edges apart, in the editor and around it. */
const looks = (page: Page) =>
  page.evaluate(() => {
    // Puts each element before those in its shadow root and keeps the order of the document, so
    // two readings can be compared place by place.
    const allIn = (root: ParentNode): Element[] =>
      [...root.querySelectorAll('*')].flatMap((element) => [
        element,
        ...(element.shadowRoot ? allIn(element.shadowRoot) : []),
      ])
    // Elements that can't be seen are left out, those with `visibility: hidden` included.
    const seen = allIn(document).filter((element) => element.checkVisibility({ visibilityProperty: true }))
    const styles = (selector: string) =>
      seen.filter((element) => element.matches(selector)).map((e) => getComputedStyle(e))
    const grounds = styles('[style^="background"], [data-cy^="assetLibraryCard"]')
    return {
      contents: grounds.map(({ backgroundColor, backgroundImage }) => `${backgroundColor} ${backgroundImage}`),
      outlines: [...new Set(styles('button[aria-pressed="true"]').map(({ outlineStyle }) => outlineStyle))],
      edges: styles('.chat, [data-cy="dock-left"]').map(({ borderRightColor }) => borderRightColor),
    }
  })

test('with colours of one’s own contents keep theirs and choices are outlined; more contrast reaches window and editor', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  // Fixes the scheme, so that the result doesn't depend on how the computer is set.
  await page.emulateMedia({ colorScheme: 'light' })
  await button(page, 'Designs').click()
  await page.getByRole('button', { name: 'Open Night swim' }).click()
  await editorIsFree(page)
  await page.getByRole('button', { name: 'Edit: Text' }).first().focus()
  await button(page, 'Text').click()
  await button(page, 'Headline').waitFor()

  const usual = await looks(page)
  // Makes sure that there are contents to compare; two empty lists would be equal too.
  expect(usual.contents.length).toBeGreaterThan(5)
  await page.emulateMedia({ forcedColors: 'active' })
  // The styles are gathered in a set, so this holds only if there is a pressed button and every
  // visible one has a solid outline.
  await expect.poll(async () => (await looks(page)).outlines).toEqual(['solid'])
  expect((await looks(page)).contents).toEqual(usual.contents)

  // Forced colours go off again first, since they would replace the border colours that are
  // compared here.
  await page.emulateMedia({ forcedColors: 'none', contrast: 'more' })
  const edges = async () => (await looks(page)).edges
  // One edge that still has a usual colour is enough to fail, be it of the chat or of the dock.
  await expect.poll(async () => (await edges()).some((color) => usual.edges.includes(color))).toBe(false)
})
