/*
 * Follows results of AI from the wish to the design: suggested, applied, undone, delayed and
 * failed. The route is the same each time: `openActions` opens the menu, an action is chosen,
 * `agreeToPay` confirms, and `apply` takes the result over. `savedTexts` saves before it reads, so
 * the tests compare what is stored and not what the canvas shows for the moment.
 */
import { promised } from 'ai-plugins/core/testing'
import type { Page } from 'playwright'
import { button, makeDesign, save, sendMessage } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { addToText, pickVariant, stored } from './editing'
import { startStudio } from './startStudio'

const undo = (page: Page) => button(page, 'Undo').click()
const redo = (page: Page) => button(page, 'Redo').click()
const apply = (page: Page) => page.getByRole('button', { name: 'Apply Generation' })

/** The texts of the design as they are stored, once everything is. */
async function savedTexts(page: Page): Promise<readonly string[]> {
  // Without saving first, the stored scene could lack the latest change. A scene without texts
  // gives an empty list.
  await save(page)
  return (await stored(page)).scene.match(/"text\/text":"[^"]*"/g) ?? []
}

/** Opens what AI can do with the first text or picture. */
async function openActions(page: Page, kind: 'Text' | 'Graphic'): Promise<void> {
  // Focusing the element brings up its canvas menu. The AI button is looked for in there, as the
  // name may occur elsewhere too.
  await page
    .getByRole('button', { name: `Edit: ${kind}` })
    .first()
    .focus()
  await page.getByRole('region', { name: 'Canvas Menu' }).getByRole('button', { name: 'AI', exact: true }).click()
}

const agreeToPay = (page: Page) =>
  page.getByRole('alertdialog', { name: 'Generating costs credits' }).getByRole('button', { name: 'Generate' }).click()

test('what AI suggests is no part of the design until it is applied, and waits for the next window', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await addToText(page, ' tommorow')
  // The texts with the spelling mistake are the measure for what follows: suggesting must leave
  // them alone, and undoing must lead back to them.
  const own = await savedTexts(page)
  await openActions(page, 'Text')
  await page.getByRole('button', { name: 'Fix Spelling' }).click()
  await agreeToPay(page)
  await apply(page).waitFor()
  expect(await savedTexts(page)).toEqual(own)
  const { id } = await stored(page)
  await page.close()

  const again = await studio.openDesign(id)
  // Nothing is generated or paid for again in the new window; the waiting suggestion itself is
  // applied.
  await apply(again).click()
  // Only the misspelt word may differ: ' tommorow' becomes ' tomorrow', and every other text has
  // to stay the same to the letter.
  const mended = own.map((text) => text.replace('tommorow', 'tomorrow'))
  expect(await savedTexts(again)).toEqual(mended)
  await undo(again)
  expect(await savedTexts(again)).toEqual(own)
  await redo(again)
  expect(await savedTexts(again)).toEqual(mended)
})

test('a result that comes while another variant is looked at waits on its own', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A greeting card for our neighbours')
  await sendMessage(page, 'Show me variations')
  await pickVariant(page, 'Other colours')
  await addToText(page, ' tommorow')
  // Holds the request back until `answer` is resolved, so the test decides when the result comes.
  const answer = promised<void>()
  await page.route(/gateway.*responses/, (route) => answer.promise.then(() => route.continue()))
  await openActions(page, 'Text')
  await page.getByRole('button', { name: 'Fix Spelling' }).click()
  const asked = page.waitForRequest(/gateway.*responses/)
  await agreeToPay(page)
  // The variant is changed only when the request is on its way, so the result surely belongs to
  // the one that was left.
  await asked
  await pickVariant(page, 'Turned around')
  answer.resolve()
  // The result is looked for where it was asked for, and is still to be applied there.
  await pickVariant(page, 'Other colours')
  await apply(page).click()
  expect((await savedTexts(page)).join()).toContain('tomorrow')
})

test('a wish that could not be fulfilled stands there again', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await openActions(page, 'Graphic')
  await page.getByRole('button', { name: 'Edit Image...' }).click()
  const wish = page.getByPlaceholder('Add a sunset')
  await wish.fill('At night, with stars')
  // The gateway is made to fail only now, after the design has been made with its help.
  await studio.control({ do: 'gateway', failed: true })
  await button(page, 'Change').click()
  await agreeToPay(page)
  await page.getByText(/temporarily unavailable/).waitFor()
  await openActions(page, 'Graphic')
  await page.getByRole('button', { name: 'Edit Image...' }).click()
  // The dialog has been opened anew and nothing typed since, so the text can only be the wish from
  // before.
  expect(await wish.inputValue()).toBe('At night, with stars')
})
