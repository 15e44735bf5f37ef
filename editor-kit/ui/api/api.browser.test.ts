/*
 * Calls the interface API as a host would, on real stores and a real engine, and checks the
 * outcome through getters, results and mocks. Each test builds its own stores with makeAPI, so
 * orders, notices and entries don't carry over. The engine comes from sharedEngine, so what a test
 * registers there is taken out again at its end.
 */
import type { ResultAsset } from 'editor-kit/module'
import { ConfigurationStore, ExperimentalUserInterfaceStore, UserInterfaceStore } from 'editor-kit/ui/stores'
import { sharedEngine } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { ExperimentalUserInterfaceAPI, UserInterfaceAPI } from '.'

/**
 * The editor object is cut down to the engine and a mocked disable, and the cast hides the rest,
 * so a call that needs more of it fails here.
 */
async function makeAPI() {
  const engine = await sharedEngine()
  const store = new UserInterfaceStore()
  const experimental = new ExperimentalUserInterfaceAPI(new ExperimentalUserInterfaceStore())
  const trelvo = { engine, feature: { disable: vi.fn() } }
  const log = vi.fn()
  const ui = new UserInterfaceAPI(store, new ConfigurationStore({}), experimental, trelvo as never, log)
  return { engine, store, ui, log, trelvo }
}

test('wrong calls say what is wrong and change nothing', async () => {
  const { ui, log } = await makeAPI()
  expect(() => ui.setView('other' as never)).toThrow("Invalid view style: other. Must be 'default' or 'advanced'")
  expect(() => ui.setInspectorBarPosition('left' as never)).toThrow('Invalid inspector bar position: left.')
  expect(() => ui.registerComponent(1 as never, () => {})).toThrow('The id must be a string or an array of strings')
  expect(() => ui.setComponentOrder({ in: 'zv.zelvan.canvas.bar' }, ['a'])).toThrow("Canvas bar requires 'at' position")
  expect(() => ui.setComponentOrder({ in: 'nowhere' }, ['a'])).toThrow('Invalid UI area: nowhere')
  // Reading an unknown area doesn't throw as setting does: it gives an empty order and logs an
  // error.
  expect(ui.getComponentOrder({ in: 'nowhere' })).toEqual([])
  expect(log).toHaveBeenCalledWith(
    expect.stringContaining('Unknown UI area: "nowhere". Valid areas: zv.zelvan.dock,'),
    'Error',
  )
  // Gives the hint below a candidate to name.
  ui.registerPanel('harbour.facts', () => {})
  ui.openPanel('harbor')
  expect(log).toHaveBeenLastCalledWith("No panel is registered as 'harbor'. Is 'harbour.facts' meant?", 'Warning')
  expect(ui.getView()).toBe('default')
})

test('a notice that is told again is seen once, unless it leads somewhere, and remains its teller’s own', async () => {
  const { ui, store } = await makeAPI()
  const { notices } = store
  const seen = () => notices.shownNotifications.map(({ message }) => message)
  const failure = { type: 'error', message: 'No connection' } as const
  const first = ui.showNotification(failure)
  const retold = vi.fn()
  // Attached before the same failure is shown again, so that the mock catches the repeat.
  notices.notifications[0]?.retold(retold)
  const second = ui.showNotification(failure)
  expect(retold).toHaveBeenCalledOnce()
  expect(seen()).toEqual(['No connection'])
  // The repeat has an id of its own although only one notice was seen. Changing its message parts
  // the two, and dismissing the first then leaves 'Connected' alone.
  ui.updateNotification(second, { message: 'Connected' })
  expect(seen()).toEqual(['No connection', 'Connected'])
  ui.dismissNotification(first)
  expect(seen()).toEqual(['Connected'])

  const select = { message: 'Image generated', action: { label: 'Select', onClick() {} } }
  for (const notice of [select, select, failure, failure]) ui.showNotification(notice)
  // 'Connected' is still there, both notices with an action count, and the two failures are seen
  // as one: 1 + 2 + 1 = 4.
  expect(seen()).toHaveLength(4)
  // The last one shown stands for both failures, so dismissing it must not bring the other into
  // view.
  notices.dismissNotification(notices.shownNotifications.at(-1)!)
  expect(seen()).not.toContain('No connection')
})

test('components are inserted, changed and removed over all places of the dock', async () => {
  const { ui } = await makeAPI()
  const dock = 'zv.zelvan.dock'
  const ids = (order: readonly { id: string }[]) => order.map(({ id }) => id).join(' ')
  ui.setComponentOrder({ in: dock }, ['a'])
  ui.setComponentOrder({ in: dock, at: 'right' }, ['b', { id: 'section', children: ['c'] }])
  // Beside a component, wherever in the dock that one stands.
  ui.insertOrderComponent({ in: dock, after: 'b' }, ['x', 'y'])
  expect(ids(ui.getComponentOrder({ in: dock, at: 'right' }))).toBe('b x y section')
  // A neighbour that isn't found inserts nothing and is reported in the result, without an error
  // thrown.
  expect(ui.insertOrderComponent({ in: dock, before: 'none' }, 'z')).toMatchObject({
    inserted: false,
    insertedCount: 0,
  })
  // The -1 doesn't count from the end: 'first' leads the whole dock in the order checked below.
  ui.insertOrderComponent({ in: dock, position: -1 }, 'first')
  expect(ui.removeOrderComponent({ in: dock, match: 'x*' })).toMatchObject({ removed: 1 })
  // 'c' stands among the children of 'section', so the count of 1 shows that matching reaches into
  // children. The area '*' answers for each area by name, also where nothing matched.
  expect(ui.updateOrderComponent({ in: '*', match: 'c' }, { scrollable: true })).toMatchObject({
    [dock]: { updated: 1 },
    'zv.zelvan.navigation.bar': { updated: 0 },
  })
  expect(ids(ui.getComponentOrder({ in: dock }))).toBe('first a b y section')
  // The new children replace the old: 'c' is gone, and the plain string 'd' reads back as an
  // object with that id.
  ui.updateOrderComponent({ in: dock, match: 'section' }, { children: ['d'] })
  expect(ui.getComponentOrder({ in: dock }).at(-1)?.children).toEqual([{ id: 'd' }])
})

test('orders are found by patterns and by fields, and what is handed out may be changed', async () => {
  const { ui } = await makeAPI()
  const bar = 'zv.zelvan.canvas.bar'
  const look = { size: 1 }
  ui.setComponentOrder({ in: bar, at: 'bottom' }, ['page', 'pages', { id: 'zoom', look }])
  // The ? makes the s before it optional, so 'page' and 'pages' both match and 'zoom' stays. The
  // order was set at 'bottom', so 'below' must reach the same place.
  expect(ui.removeOrderComponent({ in: bar, at: 'below', match: 'pages?*' })).toMatchObject({ removed: 2 })
  // An object in a field is matched by identity: an equal { size: 1 } finds nothing, while the
  // very object that was set finds 'zoom'.
  expect(ui.insertOrderComponent({ in: bar, at: 'bottom', after: { look: { size: 1 } } }, 'a').inserted).toBe(false)
  expect(ui.insertOrderComponent({ in: bar, at: 'bottom', after: { look } }, 'a').inserted).toBe(true)
  // 'zoom' comes first because 'a' was inserted after it.
  const [zoom] = ui.getComponentOrder({ in: bar, at: 'bottom' })
  Object.assign(zoom!.look as object, { size: 2 })
  expect(ui.getComponentOrder({ in: bar, at: 'bottom' })[0]).toEqual({ id: 'zoom', look })
})

test('updates of a library entry build on each other', async () => {
  const { ui } = await makeAPI()
  ui.addAssetLibraryEntry({ id: 'images', sourceIds: ['a'] })
  for (const added of ['b', 'c'])
    ui.updateAssetLibraryEntry('images', { sourceIds: ({ currentIds }) => [...currentIds, added] })
  const { sourceIds } = ui.getAssetLibraryEntry('images') ?? {}
  // The empty currentIds passed here is replaced at each step by the ids of the entry before, so
  // 'a' comes from the entry as added, 'b' from the first update and 'c' from the second.
  expect(typeof sourceIds === 'function' && sourceIds({ currentIds: [] } as never)).toEqual(['a', 'b', 'c'])
})

test('a page can be resized by hand as before, also when its crop preset fails', async () => {
  const { ui, engine, trelvo } = await makeAPI()
  const page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  engine.block.setFill(page, engine.block.createFill('image'))
  const preset = { id: 'square', payload: { transformPreset: { type: 'FixedAspectRatio', width: 1, height: 1 } } }
  // Read at each application of the preset, so one source can first fail and later succeed.
  let fails = true
  engine.asset.addSource({
    id: 'crops',
    findAssets: async () => undefined as never,
    // Answers with the same preset for whatever id is asked.
    fetchAsset: async () => preset as ResultAsset,
    applyAssetToBlock: async () => {
      if (fails) throw new Error('No room')
    },
  })
  const crop = { sourceId: 'crops', presetId: 'square' } as const
  await expect(ui.applyForceCrop(page, crop)).rejects.toThrow('No room')
  // The rejected crop must leave resizing by hand off.
  expect(engine.editor.getSetting('page/allowResizeInteraction')).toBe(false)

  fails = false
  // 100 by 50 is 2:1 against the preset's 1:1, so 'ifNeeded' meets a page whose proportions
  // differ.
  engine.block.setWidth(page, 100)
  engine.block.setHeight(page, 50)
  // Waits until the layout has taken in the new width before the crop is applied.
  await expect.poll(() => engine.block.getFrameWidth(page)).toBe(100)
  await ui.applyForceCrop(page, { ...crop, mode: 'ifNeeded' })
  expect(trelvo.feature.disable).toHaveBeenCalledWith('zv.zelvan.crop.size')
  // Frees the id 'crops' for other users of the shared engine.
  engine.asset.removeSource('crops')
})
