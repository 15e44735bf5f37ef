import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, onTestFinished, test } from 'vitest'
import { userEvent } from 'vitest/browser'

test('a feature that a host lets depend on the design shows and hides its part as the design changes', async () => {
  const { addRectangle, editor, engine, page, select, view } = await sharedEditor()
  const parts = {
    'navigation.bar': '[data-cy="navigation-bar"]',
    'canvas.bar': '[data-cy="canvas-bar-top"]',
    'inspector.bar': '[data-ozm-focus-region="inspectorBar"]',
    'canvas.menu': '[data-cy="canvas-actions"]',
    dock: '[data-cy="dock-left"]',
    'video.timeline': '#timeline-scroll-container',
    rulers: '[class*="OZM_Ruler-module"]',
  }
  editor.ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, ['zv.zelvan.separator'])
  editor.facade!.engineStore.showRulers = true
  for (const name of Object.keys(parts))
    editor.feature.set(`zv.zelvan.${name}*`, ({ engine }) => engine.block.getName(page) !== 'Plain')
  select(addRectangle())
  const shown = () => Object.entries(parts).flatMap(([name, selector]) => (view.querySelector(selector) ? name : []))
  await expect.poll(shown).toEqual(Object.keys(parts))
  engine.block.setName(page, 'Plain')
  await expect.poll(shown).toEqual([])
  engine.block.setName(page, '')
  await expect.poll(shown).toEqual(Object.keys(parts))
})

test('whoever asks for a scale that depends on the room gets the one in force', async () => {
  const { editor } = await sharedEditor()
  const former = editor.ui.getScale()
  editor.ui.setScale(({ containerWidth = 0 }) => (containerWidth > 100 ? 'large' : 'normal'))
  await expect.poll(() => document.querySelector('main.ozm-large')).toBeTruthy()
  expect(editor.ui.getScale()).toBe('large')
  editor.ui.setScale(former)
})

test('in a small editor nothing beneath a panel that covers the canvas can be reached, and Escape closes it', async () => {
  const { editor, view } = await sharedEditor()
  const host = (view.getRootNode() as ShadowRoot).host as HTMLElement
  host.style.width = '500px'
  onTestFinished(() => void host.style.removeProperty('width'))
  const { ui } = editor
  ui.registerPanel('notes', ({ builder }) => void builder.Button('first', { label: 'First' }))
  ui.setPanelFloating('notes', true)
  const canBeReached = () => !view.querySelector('[class*="Canvas-module__uiElements"]')!.closest('[inert]')
  await expect.poll(canBeReached).toBe(true)
  ui.openPanel('notes')
  await expect.poll(canBeReached).toBe(false)
  view.querySelector<HTMLElement>('[data-shortcut-scope="notes"] button')!.focus()
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => ui.isPanelOpen('notes')).toBe(false)
  await expect.poll(canBeReached).toBe(true)
})
