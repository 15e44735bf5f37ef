/*
 * Tries the bars of the editor in a real browser: dock, inspector bar, navigation bar and canvas
 * menu. Before each test a fresh text of two paragraphs is put on the page and selected, and the
 * bars are cut down to the few components that the tests press. The tests then click or type as a
 * person would, and read the result from the engine, the panels or the focused element.
 */
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'

let at: EditorAtWork
let text: number

beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  text = block.create('text')
  block.appendChild(at.page, text)
  block.replaceText(text, 'One\nTwo')
  // Keeps the making of the text out of the step that a test goes on to make.
  editor.addUndoStep()
  const { ui } = at.trelvo
  const bar = ['text.style', 'text.alignHorizontal'].map((name) => `zv.zelvan.${name}.inspectorBar`)
  ui.setComponentOrder({ in: 'zv.zelvan.inspector.bar' }, bar)
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['zv.zelvan.text.list.unordered.canvasMenu'])
  // Comes last, because the inspector bar and the canvas menu show what suits the selection.
  at.select(text)
})

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

test('a button of the dock opens the library entries that there are', async () => {
  const { ui } = at.trelvo
  // Of the two entries that the dock button names, only `plates` is registered at first, so `cups`
  // has to be left out with a warning.
  ui.addAssetLibraryEntry({ id: 'plates', sourceIds: [] })
  const entry = { id: 'zv.zelvan.assetLibrary.dock', key: 'dishes', label: 'Dishes', entries: ['cups', 'plates'] }
  ui.setComponentOrder({ in: 'zv.zelvan.dock' }, [entry])
  const told = vi.spyOn(console, 'warn').mockImplementation(() => {})
  await button('Dishes').click()
  const isOpenOn = (...entries: string[]) =>
    ui.isPanelOpen('//zv.zelvan.panel/assetLibrary', { payload: { entries, title: 'Dishes' } })
  expect(isOpenOn('plates')).toBe(true)
  expect(told).toHaveBeenCalledWith("No asset library entry is registered as 'cups'.")

  // Without this, the second check could meet the panel that the first click opened.
  ui.closePanel('*')
  ui.addAssetLibraryEntry({ id: 'cups', sourceIds: [] })
  await button('Dishes').click()
  expect(isOpenOn('cups', 'plates')).toBe(true)
})

test('weights that lie in one file are told apart', async () => {
  const { block } = at.engine
  // The three fonts share this one address, so the file can't tell them apart; weight and
  // subfamily must.
  const uri = new URL('assets/ui/fonts/InterVariable.woff2', document.baseURI).href
  const font = (weight: 'normal' | 'bold' | 'extraBold', subFamily: string) =>
    ({ uri, weight, subFamily, style: 'normal' }) as const
  block.setTypeface(text, {
    name: 'Inter',
    fonts: [font('extraBold', 'Extra Bold'), font('bold', 'Bold'), font('normal', 'Regular')],
  })
  block.setTextFontWeight(text, 'extraBold')
  await button(/Extra Bold/).click()
  const options = page.getByRole('option')
  // The fonts were given from heaviest to lightest, yet the list is expected from lightest to
  // heaviest.
  await expect
    .poll(() => options.elements().map((each) => [each.textContent, each.ariaSelected]))
    .toEqual([
      ['Regular', 'false'],
      ['Bold', 'false'],
      ['Extra Bold', 'true'],
    ])
  // Index 1 is Bold in the order just checked.
  await options.nth(1).click()
  expect(block.getTextFontWeights(text)).toEqual(['bold'])
})

test('where paragraphs are aligned differently, the bar says so and changes them only to a real choice', async () => {
  const { block } = at.engine
  const alignments = () => [0, 1].map((paragraph) => block.getTextHorizontalAlignment(text, paragraph))
  // Only the second paragraph gets an alignment of its own; the first stays `undefined` and
  // follows the block.
  block.setTextHorizontalAlignment(text, 'Right', 1)
  // The order matters: `Mixed` must leave the difference as it is, so that `Center` still has one
  // to remove.
  for (const [choice, expected] of [
    ['Mixed', [undefined, 'Right']],
    ['Center', [undefined, undefined]],
  ] as const) {
    await button('Select text alignment').click()
    await page.getByRole('option', { name: choice }).click()
    expect(alignments()).toEqual(expected)
  }
  // The choice went to the block itself, and the second paragraph's own value was cleared, which
  // is why both read `undefined` above.
  expect(block.getEnum(text, 'text/horizontalAlignment')).toBe('Center')
})

test('an ordinary mouse gets to the end of a bar that has no room', async () => {
  const bar = page.getByRole('region', { name: 'Inspector Bar' })
  await expect.element(bar).toBeVisible()
  const content = bar.element().firstElementChild!
  // Narrows the bar until its content overflows; otherwise there would be nothing to scroll.
  Object.assign((bar.element() as HTMLElement).style, { maxWidth: '120px' })
  // A plain wheel reports only `deltaY`, and those 20 pixels must arrive as 20 pixels of
  // `scrollLeft`. The event starts at a child and has to bubble up to be handled.
  content.firstElementChild!.dispatchEvent(new WheelEvent('wheel', { deltaY: 20, bubbles: true, composed: true }))
  expect(content.scrollLeft).toBe(20)
  Object.assign((bar.element() as HTMLElement).style, { maxWidth: '' })
})

test('a list made beside the element is a step of its own', async () => {
  await button('Bulleted list').click()
  expect(at.engine.block.getTextListStyle(text, 0)).toBe('Unordered')
  // Exactly one event is expected, so a second emit for the same click would fail here.
  expect(at.steps).toEqual(['action.property.update'])
})

test('after a preview the play head is back, and undo goes on with the design, however the preview has ended', async () => {
  const { trelvo, engine, page: sheet } = at
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, ['zv.zelvan.preview.navigationBar'])
  engine.block.setDuration(sheet, 8)
  // The place to come back to: 2 seconds, within the duration of 8. The preview moves it to 4
  // below.
  engine.block.setPlaybackTime(sheet, 2)
  engine.block.setName(text, 'Before')
  engine.editor.addUndoStep()
  const preview = button('Preview')
  // The preview is ended once by its own button and once by a change of role, which doesn't go
  // through the button.
  for (const end of [() => preview.click(), () => trelvo.facade!.roles.setRegularRole('Creator')]) {
    await preview.click()
    await expect.element(preview).toHaveAttribute('aria-pressed', 'true')
    engine.block.setPlaybackTime(sheet, 4)
    await end()
    await expect.poll(() => engine.block.getPlaybackTime(sheet)).toBe(2)
    expect(engine.editor.canUndo()).toBe(true)
  }
  // A single undo takes the name away again, so neither preview may have left a step on top of it.
  engine.editor.undo()
  expect(engine.block.getName(text)).toBe('')
})

test('Escape closes a list of the canvas menu and leaves the keyboard at its button', async () => {
  at.trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['zv.zelvan.options.canvasMenu'])
  const options = button('More options')
  await expect.element(options).toBeVisible()
  options.element().focus()
  // Opened by key and not by click, so that the focus moves into the menu.
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => getDeepActiveElement()?.closest('[role=menu]')).toBeTruthy()
  await userEvent.keyboard('{Escape}')
  // The focus may come back a little after the key press, hence the polling.
  await expect.poll(getDeepActiveElement).toBe(options.element())
  expect(options.element().ariaExpanded).toBe('false')
})
