/*
 * Drives the keyboard handling of a bare canvas in a real browser, with real focus and typed keys.
 * It covers three things in order: the engine's element gains focus after Escape, moving to an
 * outside field ends text editing or keeps it, and detaching takes everything back.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { expect, onTestFinished, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { attachKeyboard } from './attachKeyboard'

test('a text is edited until the person turns to another field, but for one that is a tool for it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  const host = document.body.appendChild(document.createElement('main'))
  // `size` gets `false` and `name` gets `true`: only the second should end text editing when
  // focused.
  const [size, name] = ['false', 'true'].map((exits) => {
    const field = document.body.appendChild(document.createElement('input'))
    field.setAttribute('data-exit-text-edit-mode', exits)
    return field
  })
  onTestFinished(() => {
    engine.dispose()
    for (const element of [host, size!, name!]) element.remove()
  })
  host.append(engine.element!)
  const { block, scene, editor, actions } = engine
  // Counted before attaching, so the end can show that no added action stays behind.
  const before = actions.list().length
  const detach = attachKeyboard(engine, host)
  const page = block.create('page')
  const text = block.create('text')
  block.appendChild(scene.create(), page)
  block.appendChild(page, text)
  block.select(text)
  // Sooner than the engine tells of either mode.
  editor.setEditMode('Text')
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
  await expect.poll(() => document.activeElement).toBe(engine.element)
  for (const [field, mode] of [
    [name, 'Transform'],
    [size, 'Text'],
  ] as const) {
    editor.setEditMode('Text')
    await userEvent.keyboard('Hi')
    field!.focus()
    // Both rounds expect `Hi`, not `HiHi`, so typing after the second entry must replace the text.
    expect([block.getString(text, 'text/text'), editor.getEditMode()]).toEqual(['Hi', mode])
    await new Promise(requestAnimationFrame)
  }
  detach()
  await userEvent.keyboard('{Delete}')
  expect([block.isValid(text), actions.list().length]).toEqual([true, before])
})
