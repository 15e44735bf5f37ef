/*
 * Runs whole editors in a real browser and checks them from outside, through the public API, the
 * DOM in the shadow root and the messages that were logged. Each test gets a fresh host element,
 * and most open their editor by openEditor, which also disposes of it when the test is finished.
 * The interface draws some time after a call returns, so its state is polled, while results of the
 * API are compared at once. Tests that call create directly do so because they end the editor
 * themselves or expect that none comes about.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { createElement, useEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { TrelvoEditorSDK } from '.'
import type { EditorOptions } from './configuration/normalizeEditorConfig'

/**
 * Replaced before each test, so helpers must read it when they are called and not keep an earlier
 * element.
 */
let host: HTMLElement

beforeEach(() => {
  host = document.body.appendChild(document.createElement('main'))
  // An empty element has no height of its own, and mountEditorContainer warns about a host that
  // has width but no height.
  host.style.height = '400px'
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => host.remove())

/**
 * Shared by all tests of the file and emptied by openEditor, so it holds what was logged since the
 * latest call of that helper.
 */
const said: { message: string; level: string }[] = []
const options = {
  baseURL: 'assets/',
  logger: (message: string, level: string) => void said.push({ message, level }),
} satisfies EditorOptions

/**
 * Options in `more` replace the common ones key by key at the top level, without merging nested
 * objects. The editor is disposed of even if the test fails, because the hook is registered as
 * soon as creation has succeeded.
 */
async function openEditor(more: EditorOptions = {}, place: string | Element = host): Promise<TrelvoEditorSDK> {
  said.length = 0
  const trelvo = await TrelvoEditorSDK.create(place, { ...options, ...more })
  onTestFinished(() => trelvo.dispose())
  return trelvo
}

/** Without a page the scene has nothing that could be scrolled to. */
function addPage({ block, scene }: TrelvoEngine, size = 100): number {
  const page = block.create('page')
  block.setWidth(page, size)
  block.setHeight(page, size)
  // A scene that exists already is reused, so a second call adds a page to the same design.
  block.appendChild(scene.get() ?? scene.create(), page)
  return page
}

/**
 * Gives null or undefined as long as the interface isn't mounted, or once it is gone, which lets
 * polls call it at any time. It finds nothing in an editor without a shadow root.
 */
const interfaceOf = (element: HTMLElement) =>
  element.querySelector('#root-shadow')?.shadowRoot?.querySelector<HTMLElement>('[data-ozm-internal-target]')

test('an editor shows its design, in the theme and language of now, beside another one', async () => {
  const other = host.parentElement!.appendChild(document.createElement('main'))
  onTestFinished(() => other.remove())
  // The awaits in the array are evaluated in turn, so the first editor stands before the second is
  // begun.
  const [trelvo, second] = [await openEditor(), await openEditor({ theme: 'dark', locale: 'de' }, other)]
  addPage(trelvo.engine)
  await expect.poll(() => interfaceOf(host)?.querySelector('trelvo-canvas')?.ariaLabel).toBe('Editor canvas')
  trelvo.ui.setTheme('dark')
  trelvo.i18n.setLocale('de')
  await expect.poll(() => interfaceOf(host)?.lang).toBe('de')
  await expect
    .poll(() => interfaceOf(host)?.querySelector('trelvo-canvas')?.ariaLabel)
    .toBe('Arbeitsfläche des Editors')
  expect([...host.classList]).toContain('ozm-dark')

  second.ui.setTheme('light')
  await expect.poll(() => other.className).toContain('ozm-light')
  // The light theme of the second editor must not have reached the first, whose host is still
  // dark.
  expect([...host.classList]).toContain('ozm-dark')
  second.dispose()
  // Neither count can be negative, so a sum of 0 proves that both the children and the classes are
  // gone.
  expect(other.childElementCount + other.classList.length).toBe(0)
  expect(trelvo.engine.scene.getPages()).toHaveLength(1)
})

function ChangedByEffect() {
  const [text, setText] = useState('')
  useEffect(() => setText('changed'), [])
  return text
}

test('an editor that ends leaves the memory, too', async () => {
  // A function of its own, so that its strong reference to the editor ends with it and only the
  // WeakRef gets out. It doesn't use openEditor, whose clean-up callback would hold the editor
  // until the test is over, and the final check could not succeed.
  const open = async () => {
    const trelvo = await TrelvoEditorSDK.create(host, options)
    addPage(trelvo.engine)
    await expect.poll(() => interfaceOf(host)?.querySelector('trelvo-canvas')).toBeTruthy()
    // What the person did last is what the interface remembers longest.
    interfaceOf(host)!
      .querySelector('trelvo-canvas')!
      .dispatchEvent(new MouseEvent('click', { bubbles: true, composed: true }))
    trelvo.dispose()
    return new WeakRef(trelvo)
  }
  const closed = await open()
  // React's development build holds the last tree that an effect has changed, until that happens in another one.
  flushSync(() => createRoot(document.createElement('div')).render(createElement(ChangedByEffect)))
  const session = cdp() as unknown as { send(method: string): Promise<void> }
  // Asks the browser for a collection through the DevTools protocol before each look. A look that
  // still finds the editor keeps it alive only until the current job ends, so a later poll can see
  // it collected.
  const isKept = async () => {
    await session.send('HeapProfiler.collectGarbage')
    return closed.deref() !== undefined
  }
  await expect.poll(isKept, { timeout: 10_000 }).toBe(false)
})

test('an editor that ends leaves the look of the next one on the same element', async () => {
  // Both editors share one host, and the former is created directly because the test disposes of
  // it halfway through.
  const [former, next] = [await TrelvoEditorSDK.create(host, options), await openEditor({ theme: 'dark' })]
  former.dispose()
  await expect.poll(() => host.className).toContain('ozm-dark')
  next.ui.setTheme('light')
  await expect.poll(() => host.className).toContain('ozm-light')
  // Changing the theme has to replace the class: a host with both would match the rules of either
  // theme.
  expect(host.className).not.toContain('ozm-dark')
})

test.each<[string, EditorOptions]>([
  ["its engine can't be loaded", { core: { baseURL: 'nowhere/' } }],
  ['its last step fails', { ui: { colorPalette: ['no colour'] } }],
])("an editor says why it isn't there, and leaves with its element: %s", async (_, faulty) => {
  // Both handlers go to the same `then`, so the failure raised by the first isn't caught by the
  // second and mistaken for the expected reason.
  const reason = await TrelvoEditorSDK.create(host, { ...options, ...faulty }).then(
    () => expect.fail('It has been created.'),
    (error: Error) => error.message,
  )
  // The promise has been rejected, yet the interface stays in the host and shows the same message
  // to the person in front of it.
  await expect.poll(() => interfaceOf(host)?.querySelector('[role=alertdialog]')?.textContent).toContain(reason)
  // The caller never received an editor to dispose of, so taking the host out of the document is
  // what has to clear it.
  host.remove()
  await expect.poll(() => host.childElementCount).toBe(0)
})

test('nothing is made where no editor can be', async () => {
  await expect(TrelvoEditorSDK.create('#missing', options)).rejects.toThrow('Container #missing is invalid!')
  const frame = host.appendChild(document.createElement('iframe'))
  // The body of the frame is no HTMLElement of this window either. The check of the document comes
  // first in mountEditorContainer, which is why the more telling message is expected.
  await expect(TrelvoEditorSDK.create(frame.contentDocument!.body, options)).rejects.toThrow('another document')
  // Has to go before the host's children are counted below, where 0 means that no attempt has left
  // anything.
  frame.remove()
  // Hides WebAssembly to stand for a browser that cannot run the engine. It is put back before the
  // remaining checks.
  vi.stubGlobal('WebAssembly', undefined)
  const onUnsupportedBrowser = vi.fn()
  await expect(TrelvoEditorSDK.create(host, { ...options, callbacks: { onUnsupportedBrowser } })).rejects.toThrow(
    'Current browser type and/or version is not supported',
  )
  vi.unstubAllGlobals()
  expect(onUnsupportedBrowser).toHaveBeenCalledOnce()
  expect(host.childElementCount).toBe(0)
})

test('a reset editor is blank, and former configurations get back what they count on', async () => {
  const trelvo = await openEditor({
    ui: { elements: { navigation: { action: { save: true } }, panels: { inspector: { position: 'right' } } } },
  })
  // Reads the order anew at each call, so the same function serves before and after the reset.
  const order = () => trelvo.ui.getComponentOrder({ in: 'zv.zelvan.navigation.bar' }).map(({ id }) => id)
  expect(order()).toEqual(['zv.zelvan.actions.navigationBar'])
  expect(trelvo.ui.getPanelPosition('//zv.zelvan.panel/inspector')).toBe('right')

  const onReset = vi.fn()
  trelvo.onReset(onReset)
  // The same function is registered twice on purpose: one reset must call it once.
  trelvo.onReset(onReset)
  trelvo.feature.enable('zv.zelvan.settings')
  trelvo.resetEditor()
  expect([order(), trelvo.shortcuts.list({ scopes: '*' }), trelvo.feature.isEnabled('zv.zelvan.settings')]).toEqual([
    [],
    [],
    false,
  ])
  expect(onReset).toHaveBeenCalledOnce()

  const controls = 'zv.zelvan.video.timeline.controls.bar'
  // The version decides which defaults come back to the blank editor: with 1.82.0 this bar stays
  // empty, with 1.81 it gets 9 entries.
  trelvo.setEditorCompatibilityVersion('1.82.0')
  expect(trelvo.ui.getComponentOrder({ in: controls })).toEqual([])
  trelvo.setEditorCompatibilityVersion('1.81')
  expect(trelvo.ui.getComponentOrder({ in: controls })).toHaveLength(9)
  trelvo.setEditorCompatibilityVersion('latest')
  // A text that is no version is refused with a warning, and the 1.81 set before it stays in
  // force.
  expect(trelvo.getEditorCompatibilityVersion()).toBe('1.81')
  expect(said.at(-1)).toEqual({
    message: "Ignoring editor compatibility 'latest': expected a Trelvo version such as '1.85.3'.",
    level: 'Warning',
  })
})

test('uploads go to the host, if it takes their type', async () => {
  const onUpload = vi.fn(async () => ({ id: 'stored' }))
  const trelvo = await openEditor({
    callbacks: { onUpload: { callback: onUpload, supportedMimeTypes: ['image/png', 'image/jpeg'] } },
  })
  const file = (type: string) => new File(['-'], 'a file', { type })
  expect(await trelvo.unstable_upload(file('image/jpeg'))).toEqual({ id: 'stored' })
  await expect(trelvo.unstable_upload(file('image/gif'))).rejects.toThrow(
    'Could not upload a file because the upload handler does not support the MIME type image/gif.',
  )
  // Without a type the question is whether uploads are possible at all. A list passes only if each
  // of its types is supported: PNG is, GIF isn't, so the last answer is false.
  expect(
    [undefined, 'image/png', ['image/png', 'image/gif']].map((types) => trelvo.unstable_supportsUpload(types)),
  ).toEqual([true, true, false])
})

test('shortcuts get the editor, and a missing action rejects', async () => {
  const trelvo = await openEditor()
  const run = vi.fn(() => true)
  const remove = trelvo.shortcuts.set({ keys: 'Mod+Alt+y', run, when: ({ trelvo: given }) => given === trelvo })
  // `Mod` stands for Command on a Mac and for Control elsewhere, so the event sets exactly one of
  // the two.
  const isMac = navigator.platform.startsWith('Mac')
  const press = { key: 'y', code: 'KeyY', altKey: true, ctrlKey: !isMac, metaKey: isMac, bubbles: true }
  // Keys work as soon as there is a design to work on.
  trelvo.feature.enable('zv.zelvan.keyboard.shortcuts')
  addPage(trelvo.engine)
  // Each poll sends the key again, since the canvas may not be there yet or not be listening. The
  // result is undefined until the shortcut has run, and then the arguments of its latest call.
  const pressed = () => {
    interfaceOf(host)!.querySelector('trelvo-canvas')?.dispatchEvent(new KeyboardEvent('keydown', press))
    return run.mock.lastCall
  }
  await expect.poll(pressed).toEqual([{ trelvo }])
  expect(trelvo.shortcuts.has('Mod+Alt+y')).toBe(true)
  remove()
  expect(trelvo.shortcuts.has('Mod+Alt+y')).toBe(false)
  await expect(trelvo.actions.run('nothing')).rejects.toThrow("Action 'nothing' is not registered")
})

test.each<[string, (button: HTMLButtonElement) => void]>([
  ['greys out', (button) => Object.assign(button, { disabled: true })],
  ['goes away', (button) => button.remove()],
])('keys reach the editor after the button that had the focus %s', async (_, end) => {
  const trelvo = await openEditor()
  addPage(trelvo.engine)
  const inner = () => interfaceOf(host)!
  await expect.poll(() => inner().querySelector('trelvo-canvas')).not.toBeNull()
  const button = inner().appendChild(document.createElement('button'))
  button.focus()
  end(button)
  // Asks the shadow root, because `document.activeElement` would name only the element that
  // carries it.
  await expect.poll(() => (inner().getRootNode() as ShadowRoot).activeElement?.ariaLabel).toBe('Edit: Document')
})

test('what is added while the focus is nowhere gets it as soon as it can be reached', async () => {
  const trelvo = await openEditor()
  const { block } = trelvo.engine
  const page = addPage(trelvo.engine)
  const inner = () => interfaceOf(host)!
  await expect.poll(() => inner().querySelector('trelvo-canvas')).not.toBeNull()
  const button = inner().appendChild(document.createElement('button'))
  button.focus()
  // Two nested frames let at least one pass after the button is gone, so the text arrives while
  // nothing has the focus. Although they are requested before the removal, the callbacks run after
  // it, as this code finishes first.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      const text = block.create('text')
      block.appendChild(page, text)
      block.setName(text, 'Headline')
      block.select(text)
    }),
  )
  button.remove()
  const focused = () => (inner().getRootNode() as ShadowRoot).activeElement
  await expect.poll(() => [focused()?.ariaLabel, focused()?.ariaDescription]).toEqual(['Edit: Text', 'Headline'])
})

test("a host's own panel is styled, also where the browser keeps the rules of the editor's styles to itself", async () => {
  const trelvo = await openEditor()
  addPage(trelvo.engine)
  let place: HTMLElement | undefined
  trelvo.ui.unstable_registerCustomPanel('own', (element) => {
    place = element
    return undefined
  })
  // Acts like a browser that refuses to reveal the rules of a style sheet from another origin. It
  // starts before the panel is opened, so the panel's styles cannot be copied rule by rule.
  const rules = vi.spyOn(CSSStyleSheet.prototype, 'cssRules', 'get').mockImplementation(() => {
    throw new DOMException('Cannot access rules', 'SecurityError')
  })
  onTestFinished(() => rules.mockRestore())
  trelvo.ui.openPanel('own')
  await expect.poll(() => place).toBeDefined()
  // The panel's own root must contain a link to the style sheet, for styles outside a shadow root
  // don't reach into it.
  expect((place!.getRootNode() as ShadowRoot).querySelector('link')?.href).toContain('stylesheets/trelvo.css')
})

test('an editor whose element the host moves stays, can be reset at once, and takes the colours of a theme that comes meanwhile', async () => {
  const trelvo = await openEditor()
  addPage(trelvo.engine)
  await expect.poll(() => interfaceOf(host)?.querySelector('trelvo-canvas')).not.toBeNull()
  const titleColor = () => JSON.stringify(trelvo.engine.editor.getSetting('page/title/color'))
  const before = titleColor()
  // Appending a connected element takes it out and puts it back in one go. Mutation observers are
  // told afterwards, when it is connected again, so watchContainerRemoval doesn't take the move
  // for a removal.
  document.body.append(host)
  // Called in the same turn as the move, before any observer or render could react to it.
  trelvo.resetEditor()
  expect(trelvo.shortcuts.list({ scopes: '*' })).toEqual([])
  trelvo.ui.setTheme('dark')
  await expect.poll(titleColor).not.toBe(before)
  expect(interfaceOf(host)?.querySelector('trelvo-canvas')).not.toBeNull()
})

test('a hidden interface leaves the focus to the canvas, whose keys bring it back with its panels', async () => {
  const trelvo = await openEditor()
  addPage(trelvo.engine)
  const { ui } = trelvo
  ui.registerPanel('pages', ({ builder }) => builder.Button('first', { label: 'First page' }))
  ui.openPanel('pages')
  // Matches by label or by name, so it finds the button in whichever way the builder marks it.
  const first = () => interfaceOf(host)?.querySelector<HTMLElement>('[aria-label="First page"], [name="first"]')
  await expect.poll(first).toBeTruthy()
  first()!.focus()
  await trelvo.actions.run('toggleUserInterfaceVisibility')
  await expect.poll(first).toBeFalsy()
  const { activeElement } = interfaceOf(host)!.getRootNode() as ShadowRoot
  // The button that had the focus has vanished with its panel. The focus must lie within the
  // canvas's scope, or the key that shows the interface again would not be heard.
  expect((activeElement as HTMLElement).dataset.shortcutScope).toBe('zv.zelvan.scope.canvas')
  await trelvo.actions.run('toggleUserInterfaceVisibility')
  await expect.poll(first).toBeTruthy()
})

test('a panel that fails on one block says so, and is there again for the next', async () => {
  const trelvo = await openEditor()
  const page = addPage(trelvo.engine)
  // React reports errors caught while rendering to the console, which would clutter the output of
  // a test that provokes one.
  vi.spyOn(console, 'error').mockReturnValue()
  trelvo.ui.registerPanel('fragile', ({ builder, engine }: BuilderRenderContext) => {
    // Fails only while the page is selected, so selecting and deselecting it leads the panel into
    // the error and out again.
    if (engine.block.isSelected(page)) throw new Error('A damaged page')
    builder.Section('section', { children: () => builder.Text('text', { content: 'All is well' }) })
  })
  trelvo.ui.openPanel('fragile')
  const panel = () => interfaceOf(host)?.querySelector('[data-shortcut-scope="fragile"]')?.textContent
  await expect.poll(panel).toContain('All is well')
  trelvo.engine.block.select(page)
  await expect.poll(panel).toContain('A damaged page')
  trelvo.engine.block.setSelected(page, false)
  await expect.poll(panel).toContain('All is well')
})

test('what a host has given to the interface fails alone', async () => {
  const trelvo = await openEditor()
  const { ui } = trelvo
  const page = addPage(trelvo.engine)
  vi.spyOn(console, 'error').mockReturnValue()
  // Stands in for every callback that a host can pass below, so each place that calls one has to
  // cope with an error.
  const fail = () => {
    throw new Error('Not now')
  }
  ui.setScale(fail)
  ui.setTheme(fail)
  ui.setPanelPosition('own', fail)
  ui.addAssetLibraryEntry({ id: 'broken', sourceIds: fail, title: fail })
  ui.setReplaceAssetLibraryEntries(fail)
  // Building this panel succeeds, and what it returns is the function that throws.
  ui.unstable_registerCustomPanel('own', () => fail)
  trelvo.engine.block.select(page)
  trelvo.feature.enable(['zv.zelvan.library.panel', 'zv.zelvan.notifications'])
  ui.openPanel('//zv.zelvan.panel/assetLibrary.replace')
  for (const id of ['own', '//zv.zelvan.panel/assetLibrary']) {
    ui.openPanel(id, { payload: { entries: ['broken'] } })
    await expect.poll(() => interfaceOf(host)?.querySelector(`[data-shortcut-scope="${id}"]`)).toBeTruthy()
    ui.closePanel(id)
  }
  const closed = ui.showDialog({ content: 'First', onClose: fail })
  // An error in onClose does reach a caller that closes the dialog itself.
  expect(() => ui.closeDialog(closed)).toThrow('Not now')
  ui.showDialog({ content: 'Second', actions: [null as never], onClose: fail })
  ui.showDialog('Third')
  ui.showNotification({ message: 'Nothing', action: { label: {} as string, onClick: fail } })
  ui.showNotification('Something')
  // The dialog and the notification may come in either order in the tree, but both must be there
  // in spite of the broken ones before them.
  await expect.poll(() => interfaceOf(host)?.textContent).toMatch(/Something.*Third|Third.*Something/)
  expect(interfaceOf(host)?.querySelector('trelvo-canvas')).not.toBeNull()
})

test('calls before there is an editor reach the next one alone', async () => {
  TrelvoEditorSDK.ui.setTheme('dark')
  TrelvoEditorSDK.ui.setComponentOrder({ in: 'loading' }, ['zv.zelvan.spinner'])
  TrelvoEditorSDK.i18n.setTranslations({ en: { 'common.delete': 'Away' } })
  // Created one after the other: the first empties the queue of static calls, and the second finds
  // nothing in it and keeps the light theme and the usual "Delete".
  const [first, second] = [
    await openEditor(),
    await openEditor({}, document.body.appendChild(document.createElement('i'))),
  ]
  expect([first, second].map(({ ui, i18n }) => [ui.getTheme(), i18n.translate('common.delete')])).toEqual([
    ['dark', 'Away'],
    ['light', 'Delete'],
  ])
  for (const { shadowRoot } of document.querySelectorAll('.ozm-public'))
    expect(shadowRoot!.textContent).not.toMatch(/Reload/)
})
