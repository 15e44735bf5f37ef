/*
 * Runs the interface's stores without a rendered editor: features and their rules, panels,
 * registered components, focus requests and the captured settings. Each test builds its own store
 * and changes it step by step, so the expectations within one test depend on the sequence of the
 * calls before them.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { autorun } from 'mobx'
import { expect, test, vi } from 'vitest'
import { ConfigurationStore, EngineStore, FeatureStore, PanelPosition, UserInterfaceStore } from '.'

/**
 * An empty object will do, as none of the rules in these tests reads the engine.
 */
const engine = {} as TrelvoEngine

test('a feature is on with its children, as its rules and its default say', () => {
  const store = new FeatureStore()
  const isOn = (id: string) => store.isEnabled(id, { engine })
  store.setDefaultPredicates('zv.zelvan.crop', true)
  store.setDefaultPredicates('zv.zelvan.crop.size', () => true)
  // A default predicate alone turns nothing on; the feature must also be enabled.
  expect(isOn('zv.zelvan.crop')).toBe(false)

  store.enable('zv.zelvan.crop')
  expect([isOn('zv.zelvan.crop'), isOn('zv.zelvan.crop.size')]).toEqual([true, true])
  // The pattern covers the parent and its child, which leaves both off for the rule that follows.
  store.disable('zv.zelvan.*')
  expect(isOn('zv.zelvan.crop')).toBe(false)

  // The earlier answer for the child is now false, so `!false && true` turns it on, while the
  // parent itself stays off.
  store.set(
    'zv.zelvan.crop.size',
    ({ isPreviousEnable, defaultPredicate }) => !isPreviousEnable() && defaultPredicate(),
  )
  // One child is enough for the plain id; a pattern wants them all.
  expect([isOn('zv.zelvan.crop'), isOn('zv.zelvan.crop*')]).toEqual([true, false])
  // Nothing is said about what nobody knows.
  store.enable('zv.zelvan.unknown')
  // Enabling an unregistered id leaves it off, yet a pattern that matches no feature answers true.
  expect([isOn('zv.zelvan.unknown'), isOn('zv.other.*')]).toEqual([false, true])
})

test('a former name of a feature works, and is told once', () => {
  const store = new FeatureStore()
  const log = vi.fn()
  store.setLogger(log)
  store.setDefaultPredicates('zv.zelvan.navigation.zoom', true)
  // `navigate.zoom` is the former name of `navigation.zoom`. It is used twice, here and in the
  // question below, but logged once.
  store.enable('zv.zelvan.navigate.zoom')
  expect(store.isEnabled('zv.zelvan.navigate.zoom', { engine })).toBe(true)
  expect(log).toHaveBeenCalledTimes(1)
  expect(store.list('zv.zelvan.*zoom')).toEqual(['zv.zelvan.navigation.zoom'])
})

test('a rule that fails turns its feature off until it answers again, and is told once', () => {
  const store = new FeatureStore()
  const log = vi.fn()
  store.setLogger(log)
  let selected: string | undefined
  // While `selected` is undefined, reading its length throws a TypeError.
  store.set('zv.zelvan.crop', () => selected!.length > 0)
  const isOn = () => store.isEnabled('zv.zelvan.crop', { engine })
  // Two questions, two failures, and still one message in the log.
  expect([isOn(), isOn()]).toEqual([false, false])
  expect(log).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("'zv.zelvan.crop' failed: TypeError"), 'Error')
  selected = 'a picture'
  expect(isOn()).toBe(true)
})

test('of a group one panel is open, and where it stands follows its opening, then its setting', () => {
  const { panels } = new UserInterfaceStore()
  let side: PanelPosition = PanelPosition.Right
  panels.setPanelPosition('a', () => side)
  // The position given on opening outranks the setting, so `a` stands at the bottom although its
  // setting says right.
  panels.setPanelState('a', { open: true, group: 'inspector', payload: 1, sessionOptions: { position: 'bottom' } })
  panels.setPanelState('library', { open: true, group: 'assetLibrary' })
  expect(panels.getPanelPosition('a')).toBe('bottom')

  panels.setPanelState('b', { open: true, group: 'inspector' })
  // `b` closes `a`, which is in its group; the library belongs to another and stays open.
  expect([panels.isOpen('a'), panels.isOpen('library')]).toEqual([false, true])
  // Closing drops the payload and the session's position, so the setting counts again.
  expect(panels.getPanelState('a')?.payload).toBeUndefined()
  expect(panels.getPanelPosition('a')).toBe('right')

  // The setting is a function that is asked anew, so changing the variable is enough to move the
  // panel.
  side = PanelPosition.Left
  panels.setPanelFloating('b', true)
  expect(panels.getPanelPosition('a')).toBe('left')
  // Its frame tells the group of a panel that is open already.
  panels.setPanelState('c', { open: true, payload: 2, sessionOptions: { floating: true } })
  // Joining the group late closes `b` just as opening in it would, and `c` keeps its payload and
  // session options.
  panels.setPanelGroup('c', 'inspector')
  expect(panels.getPanelState('c')).toMatchObject({ open: true, payload: 2, sessionOptions: { floating: true } })
  expect(panels.isOpen('b')).toBe(false)
})

test('a panel that is opened lies over the others of its side, also when it was open behind them', () => {
  const { panels } = new UserInterfaceStore()
  // The method is handed over without its store, so it has to work unbound.
  const inFront = () => ['library', 'inspector', 'settings'].filter(panels.isInFront)
  panels.setPanelPosition('settings', 'right')
  for (const id of ['library', 'settings', 'inspector']) panels.openInFront(id, {})
  // Library and inspector share a side, where the later one covers the earlier; settings stands
  // alone at the right.
  expect(inFront()).toEqual(['inspector', 'settings'])
  // The library is still open behind the inspector, and opening it again brings it forward.
  panels.openInFront('library', { payload: 1 })
  expect(inFront()).toEqual(['library', 'settings'])
  panels.closePanel('library')
  // With the library closed, the inspector is uncovered again.
  expect(inFront()).toEqual(['inspector', 'settings'])
  // In a small editor all stand at one side.
  for (const id of ['inspector', 'settings']) panels.setDrawnPosition(id, 'bottom')
  // Both are now drawn at the bottom, and the inspector was opened after settings.
  expect(inFront()).toEqual(['inspector'])
})

test("a host's own panel that comes again takes the place of the former one", () => {
  const store = new UserInterfaceStore()
  const [former, latter] = [() => undefined, () => undefined]
  store.registerCustomPanel('own', former)
  store.panels.openInFront('own', {})
  // Registering the same id again replaces the entry instead of adding one, and closes the panel
  // opened under the former.
  store.registerCustomPanel('own', latter)
  expect(store.customPanels.map(({ onMount }) => onMount === latter)).toEqual([true])
  expect(store.panels.isOpen('own')).toBe(false)
})

test('a reader of a store hears of what it read, and of nothing else', () => {
  const store = new UserInterfaceStore()
  // The key is absent at first; the observable map tracks that too, so adding it later wakes the
  // reader.
  const read = vi.fn(() => store.registeredComponents.get('a'))
  const stop = autorun(read)
  store.registerComponent('b', () => {})
  store.panels.setPanelState('x', { open: true })
  // This one call is the first run of `autorun`; neither the other component nor the panel caused
  // another.
  expect(read).toHaveBeenCalledTimes(1)
  store.registerComponent('a', () => {})
  expect(read).toHaveBeenCalledTimes(2)
  stop()
})

test('a focus request goes to the region that has the focus, then to the canvas, then waits', () => {
  const store = new EngineStore()
  const asked: string[] = []
  const answer = (region: string, isTaken: boolean) => () => {
    asked.push(region)
    return isTaken
  }
  store.registerFocusResolver('layers', answer('layers', false))
  store.setActiveFocusRegion('layers')
  store.onFocusRequest(() => asked.push('listener'))
  // The layers refuse and the canvas has no resolver yet, so the listener is told and the request
  // waits.
  store.requestFocus(7)
  expect(asked).toEqual(['layers', 'listener'])
  store.registerFocusResolver('canvas', answer('canvas', true))
  store.retryPendingFocus()
  // The retry asks the layers first again, then the canvas, which takes the focus; the listener
  // hears nothing this time.
  expect(asked.slice(2)).toEqual(['layers', 'canvas'])
})

test('the settings of the panel come back as they were captured', () => {
  const store = new ConfigurationStore({ locale: 'de', ui: { scale: () => 'large' } })
  const captured = store.capturePanelSettings()
  store.locale = 'en'
  store.assetLibraryPanelInsertAutoClose = () => false
  // The new function answers false where the captured one answers true, and the locale differs as
  // well.
  expect(store.panelSettingsDifferFrom(captured)).toBe(true)
  store.restorePanelSettings(captured)
  // The scale is the same function as before, so comparing by identity finds no difference.
  expect(store.panelSettingsDifferFrom(captured)).toBe(false)
  expect(store.locale).toBe('de')
})
