/*
 * Checks how the registries share entries between the window and its editors, and what becomes of
 * these when an id is taken again, removed or left by a closed editor. The stores hang on
 * `globalThis`, so the tests can put a host's own object or accessor there, and each test has to
 * start without them. Prompt pictures and translations are checked for what they refuse to
 * overwrite or exceed.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { createTranslator, I18nAPI } from 'editor-kit/ui/translations'
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import type { PluginActionDefinition, QuickActionDefinition } from '../contract'
import {
  ActionRegistry,
  addPromptImage,
  CallbacksRegistry,
  canAddPromptImage,
  mergeTranslations,
  promptImageEntries,
} from '.'

const stores = globalThis as unknown as Record<string, unknown>
// Without this, entries of one test would still be found by the next, as the stores outlive the
// registry objects.
afterEach(() => {
  for (const key of Object.keys(stores)) if (key.startsWith('__zelvan')) delete stores[key]
})

/**
 * Each call makes a new `execute`, and `toEqual` compares functions by reference, so two plugins
 * with the same id still count as different.
 */
const plugin = (id: string, pluginId = id): PluginActionDefinition => ({ type: 'plugin', id, pluginId, execute() {} })
const quick = (id: string): QuickActionDefinition => ({ type: 'quick', id, kind: 'image', render() {} })

test('an action takes the place of another one, which can no longer take it away', () => {
  const heard: string[] = []
  const registry = ActionRegistry.get()
  registry.subscribeBy({ type: 'plugin' }, ({ id }, event) => heard.push(`${id} ${event}`))
  const removeFirst = registry.register(plugin('apps'))
  const second = plugin('apps')
  const removeSecond = registry.register(second)
  registry.register(quick('zv.zelvan.editImage'))
  // The second registration has already dropped the first entry, so this removes nothing and tells
  // no subscriber.
  removeFirst()
  expect(registry.getBy({ type: 'plugin' })).toEqual([second])
  // `pluginId` sorts out plugin actions only, so the quick action passes although it has none.
  expect(registry.getBy({ pluginId: 'other' }).map(({ id }) => id)).toEqual(['zv.zelvan.editImage'])
  expect(registry.getBy({ kind: 'image' }).map(({ id }) => id)).toEqual(['zv.zelvan.editImage'])
  removeSecond()
  removeSecond()
  // Three events from two registrations and three removals: only the first `removeSecond` found
  // its entry, and the filter kept the quick action out.
  expect(heard).toEqual(['apps registered', 'apps registered', 'apps unregistered'])
})

test('a host gives each editor its own store, also between two uses', () => {
  const editors = [undefined, undefined] as unknown[]
  let current = 0
  // It must be enumerable for `Object.keys` in the cleanup to find it, and configurable for
  // `delete` to work.
  Object.defineProperty(stores, '__zelvan_callbacks_registry__', {
    configurable: true,
    enumerable: true,
    get: () => editors[current],
    set: (store) => {
      editors[current] = store
    },
  })
  const onCancelGeneration = vi.fn()
  CallbacksRegistry.get().register(7, { onCancelGeneration })
  current = 1
  // The getter now gives the second slot, still empty, so a registry kept from the earlier call
  // would fail here.
  expect(CallbacksRegistry.get().get(7)).toEqual({})
  current = 0
  expect(CallbacksRegistry.get().get(7)).toEqual({ onCancelGeneration })
})

test('each editor has its own, with what the window gives to all, until it is closed', async () => {
  vi.spyOn(console, 'log').mockReturnValue()
  const [left, right] = [{ engine: await TrelvoEngine.init() }, { engine: await TrelvoEngine.init() }]
  onTestFinished(() => right.engine.dispose())
  const heard = vi.fn()
  ActionRegistry.of(right).subscribe(({ id }) => heard(id))
  const [inLeft, inRight] = [plugin('apps'), plugin('apps')]
  ActionRegistry.of(left).register(inLeft)
  ActionRegistry.of(right).register(inRight)
  ActionRegistry.get().register(quick('translate'))
  expect(ActionRegistry.of(left).getBy({ id: 'apps' })).toEqual([inLeft])
  expect(
    ActionRegistry.of(right)
      .getAll()
      .map(({ id }) => id),
  ).toEqual(['apps', 'translate'])
  // The left editor's `apps` isn't heard on the right, while what is registered for the window
  // reaches subscribers of each editor.
  expect(heard.mock.calls).toEqual([['apps'], ['translate']])

  const onCancelGeneration = vi.fn()
  CallbacksRegistry.of(left).register(7, { onCancelGeneration })
  expect(CallbacksRegistry.of(right).get(7)).toEqual({})
  // Asked without an editor, the window's registry looks through the entries of all of them.
  expect(CallbacksRegistry.get().get(7)).toEqual({ onCancelGeneration })
  left.engine.dispose()
  // The editor is closed by now, so an entry made for it late must not stay behind either.
  CallbacksRegistry.of(left).register(8, { onCancelGeneration })
  expect([7, 8].map((block) => CallbacksRegistry.get().get(block))).toEqual([{}, {}])
  expect(ActionRegistry.get().getBy({ type: 'plugin' })).toEqual([inRight])
})

test('an object of the host stands in for the registry of the window and its editors', () => {
  const host = { register: vi.fn(), get: () => ({}) }
  // The host's object has no `in`, so `of` has to hand it out as it is, and the call arrives
  // without an engine.
  stores.__zelvan_callbacks_registry__ = host
  CallbacksRegistry.of({ engine: {} as TrelvoEngine }).register(7, {})
  expect(host.register).toHaveBeenCalledWith(7, {})
})

test('pictures go into the slot of a prompt until it is full', () => {
  const state = new Map<string, unknown>()
  const experimental = {
    getGlobalStateValue: (key: string) => state.get(key),
    setGlobalStateValue: (key: string, value: unknown) => state.set(key, value),
  }
  const trelvo = { ui: { experimental } } as unknown as EditorObject
  // No slot has been entered for this provider yet, so there is nowhere to put the picture.
  expect(addPromptImage(trelvo, 'painter', 'a.png')).toBe(false)
  promptImageEntries().set('painter', { stateId: 'one', maxCount: 1, isList: false })
  promptImageEntries().set('printer', { stateId: 'list', maxCount: 2, isList: true })
  const added = ['a.png', 'a.png', 'b.png', 'c.png'].map((uri) =>
    ['painter', 'printer'].map((id) => addPromptImage(trelvo, id, uri)),
  )
  // Rows are pictures, columns are `painter` and `printer`. The repeated `a.png` gives true even
  // in the full `painter`, because what is attached already is looked for before the count is
  // checked.
  expect(added).toEqual([
    [true, true],
    [true, true],
    [false, true],
    [false, false],
  ])
  // A slot that is no list holds the bare address, the other an array, and the repeated picture is
  // in it once.
  expect([...state.values()]).toEqual(['a.png', ['a.png', 'b.png']])
  expect(canAddPromptImage(trelvo, 'printer')).toBe(false)
})

test("texts of plugins never replace a host's, even an empty one", async () => {
  const i18n = new I18nAPI({ locale: 'en' }, await createTranslator())
  i18n.setTranslations({ en: { 'common.generate': 'Paint', hint: '' } })
  // `hint` counts as present because its key exists, though its text is empty; `de` has no table
  // and adds nothing.
  mergeTranslations({ i18n }, { en: { 'common.generate': 'Generate', hint: 'Try it', more: 'More' }, de: undefined })
  expect(['common.generate', 'hint', 'more'].map((key) => i18n.getTranslations(['en']).en?.[key])).toEqual([
    'Paint',
    '',
    'More',
  ])
})
