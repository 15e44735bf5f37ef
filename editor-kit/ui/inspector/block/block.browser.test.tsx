/*
 * Drives the inspector in a browser through a shared editor. `beforeEach` fetches the editor into
 * `at` and opens the inspector; the tests then add and select blocks through the engine, act by
 * roles and keys, and wait for what the panel shows. Engine calls take effect before the interface
 * has rendered, so what is shown is mostly polled, while names and selection can be read directly.
 */
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { inspectorPanelId } from 'editor-kit/ui/frame'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  at.trelvo.ui.openPanel(inspectorPanelId)
})

const title = () => page.getByRole('heading', { level: 2 }).first()
const renameButton = () => page.getByRole('button', { name: 'Rename' })

test('the inspector names what is selected and offers what fits it', async () => {
  const [first, second] = [at.addRectangle(), at.addRectangle(200)]
  await expect.element(title()).toHaveTextContent('Document')
  expect(renameButton().query()).toBeNull()
  at.engine.block.setName(first, 'Card')
  at.select(first)
  await expect.element(title()).toHaveTextContent('Card')
  await expect.element(page.getByRole('tab', { name: 'Placeholder' })).toBeVisible()
  await expect.element(page.getByText('Appearance')).toBeVisible()
  at.select(first, second)
  await expect.element(title()).toHaveTextContent('2 elements selected')
  expect(page.getByRole('tab').query()).toBeNull()
  const selectionHeading = page.getByRole('heading', { name: 'Selection' })
  // The finer feature alone is switched off, yet the heading has to go as well: no title may stay
  // behind without its button.
  at.trelvo.feature.disable('zv.zelvan.group.create')
  await expect.poll(() => selectionHeading.query()).toBeNull()
  at.trelvo.feature.enable('zv.zelvan.group.create')
  await expect.element(selectionHeading).toBeVisible()
  await page.getByRole('button', { name: 'Group' }).click()
  await expect.element(page.getByRole('button', { name: 'Ungroup' })).toBeVisible()
})

test('a name is kept by Enter or by turning elsewhere, taken back by Escape, and never lands on another element', async () => {
  const { block } = at.engine
  const [first, second] = [at.addRectangle(), at.addRectangle(200)]
  // Reads the names afresh at each call, so that `expect.poll` can wait for a rename to arrive.
  const names = () => [first, second].map((id) => block.getName(id))
  const rename = async (name: string) => {
    await renameButton().click()
    await userEvent.keyboard(name)
  }
  at.select(first)
  await rename('One{Enter}')
  await expect.poll(names).toEqual(['One', ''])
  await rename('Two{Escape}')
  // Enter without typing changes nothing and must leave no step: after three attempts `steps`
  // still holds the one rename to "One".
  await rename('{Enter}')
  expect([names(), at.steps]).toEqual([['One', ''], ['action.block.rename']])

  // No Enter here: selecting the second block while the field is open must write "Three" to the
  // first, not to the newly selected one.
  await rename('Three')
  at.select(second)
  await expect.poll(names).toEqual(['Three', ''])
  await expect.element(renameButton()).toBeVisible()

  // The field now belongs to the second block, which goes while "Four" is still being typed. The
  // text must be dropped and not fall to the first.
  await rename('Four')
  block.destroy(second)
  await expect.element(title()).toHaveTextContent('Document')
  expect(block.getName(first)).toBe('Three')
})

test('a list that is open for one element closes when another is shown', async () => {
  const [first, second] = [at.addRectangle(), at.addRectangle(200)]
  at.select(first)
  await page.getByRole('button', { name: 'Blend Mode' }).click()
  const choice = page.getByRole('option', { name: 'Multiply' })
  await expect.element(choice).toBeVisible()
  at.select(second)
  await expect.poll(() => choice.query()).toBeNull()
  // Closing the list must not cost the new selection.
  expect(at.engine.block.findAllSelected()).toEqual([second])
})

test('in the advanced view closing the inspector drops the selection, and the document is shown', async () => {
  at.trelvo.ui.setView('advanced')
  // Registered before the first step that can fail, so that the view is put back for the tests
  // that share this editor even when this one stops halfway.
  onTestFinished(() => at.trelvo.ui.setView('default'))
  at.select(at.addRectangle())
  await page.getByRole('button', { name: 'Close' }).click()
  await expect.element(title()).toHaveTextContent('Document')
  // The close button is gone too, because on a large screen the empty inspector can't be closed.
  expect([at.engine.block.findAllSelected(), page.getByRole('button', { name: 'Close' }).query()]).toEqual([[], null])
})

test('an element may go in the same moment in which features or the language change', async () => {
  const { feature, i18n } = at.trelvo
  onTestFinished(() => {
    i18n.setLocale('en')
    feature.enable('zv.zelvan.*')
  })
  // The locale stays German through the second round, which is why both rounds wait for
  // "Dokument".
  for (const change of [() => i18n.setLocale('de'), () => feature.disable('zv.zelvan.shape.*')]) {
    const rectangle = at.addRectangle()
    at.select(rectangle)
    await expect.element(title()).not.toHaveTextContent('Dokument')
    // Nothing is awaited between destroying and changing, so components can be rendered for the
    // change while they still hold the destroyed block.
    at.engine.block.destroy(rectangle)
    change()
    await expect.element(title()).toHaveTextContent('Dokument')
  }
})

test('the panel of a topic takes the keyboard from whoever opens it, and gives it back', async () => {
  const opener = document.body.appendChild(document.createElement('button'))
  onTestFinished(() => opener.remove())
  const { ui } = at.trelvo
  const shadow = `${inspectorPanelId}/shadow`
  at.select(at.addRectangle())
  opener.focus()
  ui.openPanel(shadow)
  await expect.poll(() => document.activeElement).not.toBe(opener)
  // Handed something else, it leaves whoever works in it where they are.
  await userEvent.keyboard('{Tab}')
  const reached = getDeepActiveElement()
  ui.openPanel(shadow, { payload: {} })
  // That focus stays put can't be polled, since a poll would pass at once. Two frames give a wrong
  // move of focus time to happen.
  await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  expect(getDeepActiveElement()).toBe(reached)
  ui.closePanel(shadow)
  await expect.poll(() => document.activeElement).toBe(opener)
})
