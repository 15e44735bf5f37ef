/*
 * Drives the settings panel in a real browser against an editor and checks the results on the
 * engine, the features and the stores, not just on the panel. Before each test the store's reset
 * callbacks run, so what a test then sets through the API counts as the host's configuration, and
 * what it clicks counts as a person's change. Reset has to undo the second and keep the first.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

const id = (name: string) => `//zv.zelvan.panel/${name}`
const reset = () => page.getByRole('button', { name: 'Reset', exact: true })
const button = (name: string) => page.getByRole('button', { name })

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  // A host that configures its editor anew.
  for (const callback of at.trelvo.facade!.configurationStore.resetCallbacks) callback(at.trelvo)
})

test('what was configured comes back, functions too, and nothing else is lost', async () => {
  const { trelvo, engine } = at
  const { feature, ui } = trelvo
  // The position is handed over as a function that reads this variable, so changing it later shows
  // whether the function itself came back or just the value it last gave.
  let side: 'left' | 'right' = 'left'
  const mayResize = () => engine.editor.getRole() === 'Creator'
  ui.setPanelPosition(id('inspector'), () => side)
  feature.set('zv.zelvan.page.resize', mayResize)
  feature.disable('zv.zelvan.stroke')
  const rules = feature.get('zv.zelvan.page.resize')
  const features = () => [
    feature.has('zv.zelvan.crop.size'),
    feature.has('zv.zelvan.stroke.color'),
    feature.isEnabled('zv.zelvan.page.resize'),
  ]
  ui.openPanel(id('settings'))
  // Nothing differs from the configuration yet, though the host has set a position and two
  // features by now.
  await expect.element(reset()).toHaveAttribute('aria-disabled', 'true')

  await button('Show the inspector on the right').click()
  expect(ui.getPanelPosition(id('settings'))).toBe('left')
  await button('Show page labels').click()
  await page.getByRole('checkbox', { name: 'Format Pages' }).click()
  await button('Manage Features').click()
  await page.getByRole('checkbox', { name: 'Crop', exact: true }).first().click()
  await page.getByRole('checkbox', { name: 'Stroke', exact: true }).first().click()
  // Crop is now off, Stroke on, and page resizing off although `mayResize` still holds for a
  // Creator. Reset has to turn each of the three round.
  expect(features()).toEqual([false, true, false])
  await page.getByRole('textbox', { name: 'Search' }).fill('text')
  await button('Back').click()
  await button('Manage Features').click()
  await expect.element(page.getByRole('textbox', { name: 'Search' })).toHaveValue('text')
  await button('Back').click()

  await reset().click()
  await expect.element(reset()).toHaveAttribute('aria-disabled', 'true')
  expect(features()).toEqual([true, false, true])
  expect(feature.get('zv.zelvan.page.resize')).toEqual(rules)
  expect(engine.editor.getSetting('page/title/show')).toBe(false)
  // Had reset stored the plain value 'left', the inspector would stay there; it follows to
  // 'right', so the function is in force again.
  side = 'right'
  ui.setPanelFloating(id('assetLibrary'), false)
  ui.setPanelPosition(id('assetLibrary'), 'left')
  expect([ui.getPanelPosition(id('inspector')), ui.getPanelPosition(id('settings'))]).toEqual(['right', 'left'])
})

test('who tries another role goes on doing so, and returns to the configured one', async () => {
  const { trelvo, engine } = at
  const { roles } = trelvo.facade!
  trelvo.ui.openPanel(id('settings'))
  await expect.element(reset()).toBeVisible()
  roles.setRegularRole('Adopter')
  roles.setPreviewRole('Viewer')
  await reset().click()
  // The preview role outlasts the reset, while the regular role beneath it goes from Adopter back
  // to Creator.
  expect([engine.editor.getRole(), roles.regularRole]).toEqual(['Viewer', 'Creator'])
  roles.setPreviewRole(null)
  expect(engine.editor.getRole()).toBe('Creator')
})

test('of several pages the chosen one is shown, and a colour of the theme is taken back', async () => {
  const { trelvo, engine } = at
  const { block, scene } = engine
  block.duplicate(at.page)
  trelvo.ui.openPanel(id('settings'))
  await page.getByRole('checkbox', { name: 'Single Page Mode' }).click()
  await button('Visible Page').click()
  await page.getByRole('option', { name: 'Page 2' }).click()
  expect(scene.getCurrentPages()).toEqual([scene.getPages()[1]])
  await expect.element(button('Visible Page')).toHaveTextContent('Page 2')

  await button('Accent Color').click()
  await page.getByRole('textbox', { name: 'Hex' }).fill('ff8800')
  await userEvent.keyboard('{Enter}')
  // The store keeps the colour with its alpha, so the six digits typed in come back as eight,
  // ending in ff for opaque.
  expect(trelvo.facade!.configurationStore.customAccentColor).toBe('#ff8800ff')
  await reset().click()
  expect(trelvo.facade!.configurationStore.customAccentColor).toBeUndefined()
  expect(scene.getCurrentPages()).toEqual([])
})

test('what another role may not select is selected no longer', async () => {
  const { trelvo, engine } = at
  const { block } = engine
  // Runs whether the test passes or fails, so the Adopter role isn't left behind.
  onTestFinished(() => trelvo.facade!.roles.setRegularRole('Creator'))
  const [free, barred] = [block.create('text'), block.create('text')]
  for (const text of [free, barred]) {
    block.appendChild(at.page, text)
    block.setScopeEnabled(text, 'editor/select', text === free)
    // Both texts are selected before the role changes; just one of them may stay so.
    block.setSelected(text, true)
  }
  trelvo.ui.openPanel(id('settings'))
  await button('Role').click()
  await page.getByRole('option', { name: 'Adopter' }).click()
  await expect.poll(() => block.findAllSelected()).toEqual([free])
})
