import { expect, test } from 'vitest'
import { addToText, editorIs, editorIsFree, makeDesign, stored } from './editing'
import { startStudio } from './startStudio'

test('after a crash of the window everything is there that was stored, and what was being written to the agent', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await addToText(page, ' by hand')
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await editorIs(page, 'saved')
  await page.getByLabel('Message your agent').fill('And now')
  const { id } = await stored(page)
  const crashed = page.waitForEvent('crash')
  page.goto('chrome://crash').catch(() => {})
  await crashed

  const again = await studio.open()
  await studio.control({ do: 'openDesign', id })
  await editorIsFree(again)
  expect((await stored(again)).scene).toContain(' by hand')
  expect(await again.getByLabel('Message your agent').inputValue()).toBe('And now')
})
