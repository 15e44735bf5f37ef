/*
 * Two films go through `testKept`. The first has several scenes and a changed text; the second is
 * cut and reordered on the timeline and gets a caption. The helpers read the timeline as it is
 * drawn, so lengths come from the width of the clips, and the same reading is compared before and
 * after the restart.
 */
import type { Page } from 'playwright'
import { button, makeDesign, save } from 'tools/testing/inStudio'
import { expect } from 'vitest'
import { pull } from './editing'
import { testKept, writtenOn } from './keptDesigns'

testKept('a film of several scenes', {
  make: (page) => makeDesign(page, 'A storyboard for the harbour run, 2 scenes, 8 seconds'),
  ...writtenOn,
})

const openTimeline = (page: Page) => page.getByRole('button', { name: 'Expand Timeline' }).click()
const pictures = (page: Page) => page.locator('[id^="clip-"]', { has: page.getByLabel(/^Picture, /) })
const caption = (page: Page, text = 'Along the quay') => page.locator('[id^="clip-"]').getByText(text)
/**
 * The scale is 40 pixels to a second, rounded to tenths: a clip 136 pixels wide gives 136 / 4 =
 * 34, and so 3.4.
 */
const lengths = (page: Page) =>
  pictures(page).evaluateAll((clips) => clips.map(({ clientWidth }) => Math.round(clientWidth / 4) / 10))

testKept('a film that was cut by hand and has captions', {
  make: (page) => makeDesign(page, 'A short video for our harbour run, with music'),
  async change(page) {
    // What needs AI comes into the dock last.
    await button(page, 'AI').waitFor()
    await page.getByRole('button', { name: 'Captions' }).click()
    await page.getByRole('button', { name: 'Create manually' }).click()
    const field = page.locator('textarea[name="captionContent"]')
    await field.fill('Along')
    await openTimeline(page)
    await caption(page, 'Along').waitFor()
    const { x, y, width } = (await pictures(page).last().boundingBox())!
    // Takes the last clip by its right edge. 80 pixels to the left are two seconds, which leaves
    // 1.4.
    await pull(page, [x + width - 4, y + 16], -80)
    await expect.poll(() => lengths(page)).toEqual([3.4, 3.2, 1.4])
    // Only the right edge has moved, so the old `x` and `y` still meet the clip. It is pulled to
    // the front, where it reads 1.7: a new order also changes lengths.
    await pull(page, [x + 30, y + 16], -300)
    await expect.poll(() => lengths(page)).toEqual([1.7, 3.4, 3.4])
    await save(page)
    // The window is closed while the caption is still being written.
    await field.pressSequentially(' the quay')
  },
  async check(page) {
    await openTimeline(page)
    // Looks for the whole caption, the saved beginning together with the words typed after the
    // save.
    await caption(page).waitFor()
    await expect.poll(() => lengths(page)).toEqual([1.7, 3.4, 3.4])
  },
})
