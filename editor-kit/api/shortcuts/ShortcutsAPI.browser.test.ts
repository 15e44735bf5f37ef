/*
 * Drives a real ShortcutsAPI through DOM key events. Each test calls start, which rebuilds the
 * page, stores the definitions and attaches the API to the body; the returned press then focuses
 * an element and sends it a keydown. What press answers shows the outcome: the id of the action
 * that ran, 'prevented' when only the browser's response was stopped, or undefined when the key
 * was left alone. Started APIs are collected so that their listeners are gone before the next
 * test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { isApplePlatform } from './platform'
import type { ShortcutDefinition } from './ShortcutRule'
import { ShortcutsAPI } from './ShortcutsAPI'

const page = `
  <main data-shortcut-scope="outer">
    <div tabindex="0" id="canvas" data-shortcut-scope="canvas"></div>
    <button id="button"></button>
    <form data-shortcut-scope="form"><input id="field" /><input type="range" id="slider" /></form>
    <div aria-modal="true"><button id="answer"></button></div>
  </main>`

/**
 * The body outlives the page put into it, so an API that isn't disposed would go on hearing the
 * keys of later tests.
 */
const shortcuts: { dispose(): void }[] = []
afterEach(() => {
  // Disposing comes before the real timers return, so a sequence's pending pause is cleared by the
  // same clock that set it.
  for (const api of shortcuts.splice(0)) api.dispose()
  vi.useRealTimers()
})

function start(...definitions: ShortcutDefinition[]) {
  document.body.innerHTML = page
  // The mock is async because runRule chains a catch onto the promise that it expects.
  const run = vi.fn(async (_: string) => {})
  const api = new ShortcutsAPI({ actions: { run } })
  shortcuts.push(api)
  api.set(definitions)
  api.setRoot(document.body)
  /** Presses a key where the focus is put, and says which action ran. */
  const press = (id: string, key: string, init: KeyboardEventInit = {}) => {
    // Without this, the first recorded call could belong to an earlier press.
    run.mockClear()
    const element = document.getElementById(id) as HTMLElement
    // The API looks up the focused element in the document and ignores the event's target, so
    // dispatching alone wouldn't be enough.
    element.focus()
    // Only a cancelable event can report defaultPrevented.
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, composed: true, ...init })
    element.dispatchEvent(event)
    return run.mock.calls[0]?.[0] ?? (event.defaultPrevented ? 'prevented' : undefined)
  }
  return { api, press }
}

const held = { [isApplePlatform() ? 'metaKey' : 'ctrlKey']: true }

test('the scope nearest to the focus decides', () => {
  const { press } = start(
    { keys: 'x', run: 'anywhere' },
    { keys: 'x', run: 'in the page', scope: ['outer'] },
    { keys: 'x', run: 'on the canvas', scope: ['canvas'] },
    { keys: 'Shift+1', run: 'fit' },
  )
  // The scopes around the canvas are canvas, then outer, so the three rules for x rank 0, 1 and 2
  // and the lowest wins. From the button, the canvas rule ranks −1 and drops out.
  expect(press('canvas', 'x')).toBe('on the canvas')
  expect(press('button', 'X')).toBe('in the page')
  expect(press('canvas', '!', { code: 'Digit1', shiftKey: true })).toBe('fit')
})

test('a rule that fails to say whether it is meant leaves the key to the next', () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue()
  const when = () => {
    throw new Error('Nothing is selected')
  }
  const { press } = start({ keys: 'x', run: 'mine', scope: ['canvas'], when }, { keys: 'x', run: 'cut' })
  expect([press('canvas', 'x'), logged.mock.calls.length]).toEqual(['cut', 1])
  logged.mockRestore()
})

test('typing comes first in a text field, and a focused control keeps its keys', () => {
  const { press } = start(
    { keys: 'Mod+c', run: 'copy' },
    { keys: 'Space', run: 'play' },
    { keys: 'Mod+s', run: 'save' },
    { keys: 'Mod+c', run: 'copy the field', scope: ['form'] },
    { keys: 'ArrowLeft', run: 'leave the field', scope: ['form'] },
    { keys: '-', run: 'make it smaller', scope: ['form'] },
    { keys: 'Enter', run: 'open' },
    { keys: 'Mod+z', run: 'undo' },
  )
  expect(press('canvas', 'c', held)).toBe('copy')
  expect(press('field', 'c', held)).toBe('copy the field')
  // Moving the caret stays with the field even against a rule of the field's own scope, unlike
  // copying above.
  expect(press('field', 'ArrowLeft')).toBeUndefined()
  expect([press('field', ' '), press('field', '-')]).toEqual([undefined, undefined])
  expect(press('slider', '-')).toBe('make it smaller')
  // The slider has no text to undo, so the global rule gets the key there.
  expect([press('field', 'z', held), press('slider', 'z', held)]).toEqual([undefined, 'undo'])
  expect(press('field', 's', held)).toBe('save')
  expect([press('button', 'Enter'), press('canvas', 'Enter')]).toEqual([undefined, 'open'])
})

test('no key changes the design behind a dialog', () => {
  const { press } = start({ keys: 'Mod+z', run: 'undo' })
  // A rule is found in both cases, but inside the dialog runRule is skipped and the browser's own
  // undo is still stopped.
  expect([press('answer', 'z', held), press('button', 'z', held)]).toEqual(['prevented', 'undo'])
})

test('a sequence waits a second for its next key', () => {
  vi.useFakeTimers()
  const { press } = start({ keys: ['g', 'd'], run: 'go to design' }, { keys: 'd', run: 'duplicate' })
  press('canvas', 'g')
  vi.advanceTimersByTime(900)
  // Both rules match this d; the one with two steps wins over the one with one.
  expect(press('canvas', 'd')).toBe('go to design')
  press('canvas', 'g')
  vi.advanceTimersByTime(1100)
  expect(press('canvas', 'd')).toBe('duplicate')
})

test('shortcuts are replaced, listed and removed by keys and scopes', () => {
  const { api, press } = start()
  // The first two spell the same combo once normalized and share a scope, so the second replaces
  // the first.
  const remove = api.set([
    { keys: 'shift+mod+Z', run: 'first', scope: ['canvas'] },
    { keys: 'Mod+Shift+z', run: 'second', scope: ['canvas'] },
    { keys: 'y', run: () => false, when: () => true },
  ])
  expect(api.list({ scopes: 'canvas' }).map(({ keys, run }) => [keys, typeof run === 'string' ? run : '()'])).toEqual([
    ['Mod+Shift+z', 'second'],
    ['y', '()'],
  ])
  // A function that answers false leaves the event's default in place.
  expect(press('canvas', 'y')).toBeUndefined()
  expect(api.get({ keys: 'mod+shift+z', scopes: 'can*' })?.run).toBe('second')
  expect(() => api.set({ keys: 'a+b', run: 'x' })).toThrow('Invalid key combo "a+b"')
  expect(() => api.set({ keys: 'a' } as never)).toThrow("Error in argument 'set (shortcut)': At path: run")
  remove()
  expect([api.has('y'), api.has('Mod+Shift+z')]).toEqual([false, false])
})
