/*
 * Follows two pictures from the file chooser into designs: one is dragged in at once, the other is
 * only uploaded. Both are then looked for in another design, and the first again after a reload.
 * `openUploads` expects the list of designs on the screen, so an open design is left before it is
 * called again, unless the page is reloaded.
 */
import { join } from 'node:path'
import { button, editorIs, editorIsFree } from 'tools/testing/inStudio'
import { projectRoot } from 'tools/typescript/areas.mjs'
import { test } from 'vitest'
import { startStudio } from './startStudio'

const picture = (name: string) =>
  join(projectRoot, `platform/content/assets/zv.zelvan.transitions/thumbnails/${name}.png`)

test('a picture of one’s own is dragged into a design, and is at hand in the next one and in the next window', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const openUploads = async (design: RegExp) => {
    await page.getByRole('button', { name: design }).first().click()
    await editorIsFree(page)
    await button(page, 'Uploads').click()
  }
  const choose = async (name: string) => {
    const choosing = page.waitForEvent('filechooser')
    await page.getByText('Add File').click()
    await (await choosing).setFiles(picture(name))
  }
  const card = page.getByRole('button', { name: 'push.png' })

  await openUploads(/Plum bread/)
  await choose('push')
  await card.dragTo(page.locator('trelvo-canvas'))
  // The editor turns dirty only if the drop has changed the design, so this tells that the picture
  // has arrived.
  await editorIs(page, 'dirty')

  // The design is left right after the choice, without waiting for the card. The picture has to
  // reach the next design all the same.
  await choose('chop')
  await button(page, /^Back to/).click()
  await openUploads(/Pottery classes/)
  await card.waitFor()
  await page.getByRole('button', { name: 'chop.png' }).waitFor()

  await page.reload()
  await openUploads(/Pottery classes/)
  // This time a click does what the drag did before.
  await card.click()
  await editorIs(page, 'dirty')
})
