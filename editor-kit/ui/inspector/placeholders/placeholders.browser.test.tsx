/*
 * Clicks through the placeholder tab of a rectangle in a real browser and compares three things:
 * the scopes in the engine, the checkboxes shown and the steps recorded. The order of clicks
 * matters, since each expectation builds on what the earlier ones left switched on.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { inspectorPanelId } from 'editor-kit/ui/frame'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  at.trelvo.ui.openPanel(inspectorPanelId)
})

const box = (name: string) => page.getByRole('checkbox', { name, exact: true })

test('a block is a placeholder as long as others may change anything of it', async () => {
  const { block } = at.engine
  const id = at.addRectangle()
  at.select(id)
  await page.getByRole('tab', { name: 'Placeholder' }).click()
  // The editor is shared between tests, so the tab goes back to Design even if an expectation
  // fails on the way.
  onTestFinished(() => page.getByRole('tab', { name: 'Design' }).click())
  await box('Move').click()
  // A function, because both flags have to be read afresh after later clicks.
  const isOpenToOthers = () => [block.isPlaceholderEnabled(id), block.isScopeEnabled(id, 'editor/select')]
  expect([block.isScopeEnabled(id, 'layer/move'), ...isOpenToOthers()]).toEqual([true, true, true])
  await box('Change fill').click()
  await box('Change fill type').click()
  // What depends on it goes with it.
  await box('Change fill').click()
  expect(block.isScopeEnabled(id, 'fill/changeType')).toBe(false)
  await expect.element(box('Change fill type')).toBeDisabled()
  await box('Move').click()
  expect(isOpenToOthers()).toEqual([false, false])
  await page.getByRole('button', { name: 'Enable All' }).click()
  await page.getByRole('button', { name: 'Disable All' }).click()
  // One entry for each click on a checkbox or button: the first setting switched on creates the
  // placeholder, the last one switched off removes it, and those between are changes. Enable All
  // and Disable All count once each, however many settings they write.
  expect(at.steps.map((step) => step.replace('action.placeholder.', ''))).toEqual([
    'create',
    'change',
    'change',
    'change',
    'remove',
    'create',
    'remove',
  ])
})
