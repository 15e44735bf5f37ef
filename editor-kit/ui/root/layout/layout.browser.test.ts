/*
 * Tests the layout in a real browser: parts that follow feature rules, the scale, notices in both
 * of their places, and the small editor whose panels cover the canvas. The tests work on an editor
 * from `sharedEditor`, so several put back what they change. The interface follows a change only
 * after a while, hence most checks poll a function that looks the elements up anew. `smallEditor`
 * prepares the narrow case for two of the tests.
 */
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, onTestFinished, test } from 'vitest'
import { userEvent } from 'vitest/browser'

test('a feature that a host lets depend on the design shows and hides its part as the design changes', async () => {
  const { addRectangle, trelvo, engine, page, select, view } = await sharedEditor()
  // Keys are feature ids without their prefix, values find the part in the page. Their order
  // counts, since `shown` walks the same entries and is compared with the list of keys.
  const parts = {
    'navigation.bar': '[data-cy="navigation-bar"]',
    'canvas.bar': '[data-cy="canvas-bar-top"]',
    'inspector.bar': '[data-ozm-focus-region="inspectorBar"]',
    'canvas.menu': '[data-cy="canvas-actions"]',
    dock: '[data-cy="dock-left"]',
    'video.timeline': '#timeline-scroll-container',
    rulers: '[class*="OZM_Ruler-module"]',
  }
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, ['zv.zelvan.separator'])
  trelvo.facade!.engineStore.showRulers = true
  // The rule is a function, so its answer follows the page's name: 'Plain' turns the parts off,
  // any other name, even an empty one, turns them on.
  for (const name of Object.keys(parts))
    trelvo.feature.set(`zv.zelvan.${name}*`, ({ engine }) => engine.block.getName(page) !== 'Plain')
  onTestFinished(() => {
    // The newest rule is heard first, so a plain `true` answers before the rule of this test is
    // asked.
    for (const name of Object.keys(parts)) trelvo.feature.set(`zv.zelvan.${name}*`, true)
  })
  select(addRectangle())
  // A part that isn't found yields an empty list, which `flatMap` drops.
  const shown = () => Object.entries(parts).flatMap(([name, selector]) => (view.querySelector(selector) ? name : []))
  await expect.poll(shown).toEqual(Object.keys(parts))
  engine.block.setName(page, 'Plain')
  await expect.poll(shown).toEqual([])
  engine.block.setName(page, '')
  await expect.poll(shown).toEqual(Object.keys(parts))
})

test('whoever asks for a scale that depends on the room gets the one in force', async () => {
  const { trelvo } = await sharedEditor()
  const former = trelvo.ui.getScale()
  // Without a known width the default of 0 applies, and 0 is not above 100, so the answer is
  // 'normal' until there is one.
  trelvo.ui.setScale(({ containerWidth = 0 }) => (containerWidth > 100 ? 'large' : 'normal'))
  await expect.poll(() => document.querySelector('main.ozm-large')).toBeTruthy()
  // What comes back is the result of the function, not the function that was set.
  expect(trelvo.ui.getScale()).toBe('large')
  trelvo.ui.setScale(former)
})

test('in a small editor nothing beneath a panel that covers the canvas can be reached, and notices have their own room', async () => {
  const { view, ui, canBeReached, openByKey } = await smallEditor()
  ui.setPanelFloating('notes', true)
  await expect.poll(canBeReached).toBe(true)
  // This is a function that looks for the panel, not the element itself, so `end` below measures
  // the panel of the moment.
  const panel = await openByKey()
  await expect.poll(canBeReached).toBe(false)
  const notice = ui.showNotification({ message: 'Kept', type: 'error' })
  const end = () => panel()!.getBoundingClientRect().bottom
  const top = () => view.querySelector('[data-cy="notification"]')?.getBoundingClientRect().top
  // While there is no notice its top counts as 0, which the panel's end doesn't lie above, so the
  // poll goes on until the notice stands.
  await expect.poll(() => end() < (top() ?? 0)).toBe(true)
  ui.dismissNotification(notice)
  await userEvent.keyboard('{Escape}')
  await expect.poll(canBeReached).toBe(true)
})

test('notices stand in an element of the host’s as they do in the editor, which gets the focus back from there', async () => {
  const { addRectangle, trelvo, engine, select, view } = await sharedEditor()
  const { ui } = trelvo
  const place = document.createElement('aside')
  document.body.append(place)
  ui.placeNotifications(place)
  onTestFinished(() => {
    ui.placeNotifications()
    place.remove()
  })
  // A query doesn't enter a shadow root, so the search goes by way of the host element.
  const room = () => place.querySelector('.ozm-public')?.shadowRoot
  const notice = () => room()?.querySelector<HTMLElement>('[data-cy="notification"]')
  select(addRectangle())
  engine.editor.addUndoStep()
  engine.editor.undo()
  engine.editor.redo()
  await new Promise(requestAnimationFrame)
  // As a plugin does that comes while the person works.
  trelvo.i18n.setTranslations({ en: { 'notes.title': 'Notes' } })
  await expect.poll(() => notice()?.textContent).toBe('Redo')
  // A grid shows that the editor's styles have arrived in the shadow root, since elements aren't
  // laid out as one by themselves.
  await expect.poll(() => getComputedStyle(notice()!).display).toBe('grid')
  expect(view.querySelector('[data-cy="notification"]')).toBe(null)
  notice()!.querySelector<HTMLElement>('[name="closeNotificationItem"]')!.focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(notice).toBeFalsy()
  // The close button is gone together with its notice, so the focus has to be back within the
  // editor's own root.
  await expect.poll(() => (view.getRootNode() as ShadowRoot).activeElement?.ariaLabel).toMatch(/^Edit/)
})

test.each([true, false])(
  'in a small editor Escape closes a panel and leads back to its button (floating: %s)',
  async (isFloating) => {
    const { view, ui, openByKey, focused } = await smallEditor()
    // The timeline stays in the document while a panel covers the canvas, so its mere presence
    // proves nothing; the option makes `visibility: hidden` count as unseen too.
    const areClipsSeen = () =>
      view.querySelector('#timeline-scroll-container')?.checkVisibility({ visibilityProperty: true })
    await expect.poll(areClipsSeen).toBe(true)
    ui.setPanelFloating('notes', isFloating)
    await openByKey()
    await expect.poll(areClipsSeen).toBe(false)
    // The name of the button that closes the panel comes up after a while, and takes no key for itself.
    await expect.poll(() => focused()?.hasAttribute('data-tooltip-open')).toBe(true)
    await userEvent.keyboard('{Escape}')
    await expect.poll(() => ui.isPanelOpen('notes')).toBe(false)
    await expect.poll(() => focused()?.textContent).toBe('Notes')
    await expect.poll(areClipsSeen).toBe(true)
  },
)

/** An editor of 500 pixels with a panel, and a button for it in the dock. */
async function smallEditor() {
  const { trelvo, view } = await sharedEditor()
  const root = view.getRootNode() as ShadowRoot
  const host = root.host as HTMLElement
  // Set on the host of the shadow root, and taken away again when the test ends.
  host.style.width = '500px'
  const { ui } = trelvo
  onTestFinished(() => {
    ui.closePanel('notes')
    host.style.removeProperty('width')
  })
  ui.registerPanel('notes', ({ builder }) => void builder.Button('first', { label: 'First' }))
  ui.registerComponent('notes.dock', ({ builder }) =>
    builder.Button('notes', { label: 'Notes', onClick: () => ui.openPanel('notes') }),
  )
  ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, ['notes.dock'])
  const panel = () => view.querySelector('[data-shortcut-scope="notes"]')
  // The button is ordered for the dock at the left, yet looked for at the bottom, because a small
  // viewport has no docks at the sides.
  const opener = () =>
    [...view.querySelectorAll<HTMLElement>('[data-cy="dock-bottom"] button')].find(
      (each) => each.textContent === 'Notes',
    )
  return {
    view,
    ui,
    // An element can't be reached if it or anything around it is inert.
    canBeReached: () => !view.querySelector('[class*="Canvas-module__uiElements"]')!.closest('[inert]'),
    focused: () => root.activeElement,
    async openByKey() {
      await expect.poll(opener).toBeTruthy()
      opener()!.focus()
      await userEvent.keyboard('{Enter}')
      // Opening counts as done only when the focus is inside the panel, so that the keys pressed
      // next go there.
      await expect.poll(() => panel()?.contains(root.activeElement)).toBe(true)
      return panel
    },
  }
}
