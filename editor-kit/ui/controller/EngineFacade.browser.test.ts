/*
 * Runs the facade against a real engine in a browser and checks what its services do together: new
 * scenes, pages, copies, groups, history and the end after a fatal error. Before each test a new
 * facade is built on the shared engine, with a stub in place of the editor object. Results are
 * read from the engine itself, from the actions that the stub was asked to run, and from the names
 * of the UI events, which are gathered in one list.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { NativeError } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { ConfigurationStore, type EditorConfiguration, EngineStore } from 'editor-kit/ui/stores'
import { sharedEngine } from 'editor-kit/ui/testing'
import { createTranslator } from 'editor-kit/ui/translations'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { EngineFacade } from './EngineFacade'

let engine: TrelvoEngine
let facade: EngineFacade
/**
 * Stands in for the editor's actions, so that tests can see which zoom or scroll was asked for
 * without one taking place.
 */
const run = vi.fn(async () => {})
const steps: string[] = []
const log = vi.fn()

beforeEach(async () => {
  engine = await sharedEngine()
  // The logger is a mock, since messages that the facade logs are part of what is tested.
  const configuration = { logger: log, locale: 'en', featureFlags: {} } as unknown as EditorConfiguration
  const stores = { configurationStore: new ConfigurationStore(configuration), engineStore: new EngineStore() }
  facade = new EngineFacade(engine, { configuration, i18n: await createTranslator(), ...stores })
  onTestFinished(() => facade.dispose())
  // Holds just the parts of the editor object that these tests need; the cast hides that the rest
  // is absent.
  facade.trelvo = {
    actions: { run },
    feature: { isEnabled: () => true },
    utils: { calculateViewportPadding: () => ({ paddingX: 10, paddingY: 20 }) },
    ui: { getAssetLibraryEntry: () => ({ sourceIds: ['formats'] }) },
  } as unknown as EditorObject
  facade.canvas = engine.element ?? null
  // The mocks and the list live as long as the module, so what an earlier test or the setup left
  // in them has to go.
  run.mockClear()
  log.mockClear()
  steps.length = 0
  // The listener gets events in batches, which are flattened here to their names in order.
  facade.getUIEventEmitter().addGlobalListener((events) => steps.push(...events.map(({ event }) => event)))
})

test('a new design has one page of the default format, and nothing to undo', async () => {
  const scene = await facade.initializeEmptyScene('Design')
  // The source named by the stub has not been added yet, so the search for a format fails, a
  // message is logged and the built-in format is used.
  expect(log.mock.calls[0]?.[0]).toContain('No default page format could be found.')
  expect([facade.getPageDimensions(), engine.scene.getDesignUnit(), engine.scene.getLayout()]).toEqual([
    { width: 148, height: 105 },
    'Millimeter',
    'VerticalStack',
  ])
  expect(engine.block.getFloat(scene, 'scene/dpi')).toBe(300)
  expect([engine.scene.getPages().length, engine.editor.canUndo()]).toEqual([1, false])
  expect(run).toHaveBeenLastCalledWith('zoom.toPage', { page: 'first', autoFit: true })

  // With the source in place, the preset marked as default wins although it comes second. Its unit
  // is Pixel, and the scene's dpi becomes 72 instead of 300.
  engine.asset.addLocalSource('formats')
  onTestFinished(() => engine.asset.removeSource('formats'))
  for (const [id, meta] of [
    ['a', {}],
    ['b', { default: true }],
  ] as const)
    engine.asset.addAssetToSource('formats', {
      id,
      meta,
      payload: { transformPreset: { type: 'FixedSize', width: 640, height: 480, designUnit: 'Pixel' } },
    })
  const next = await facade.initializeEmptyScene()
  expect(engine.block.getString(next, 'scene/pageFormatId')).toBe('b')
  expect(engine.block.getFloat(next, 'scene/dpi')).toBe(72)
})

test('what the editor writes into a loaded scene is not undone', async () => {
  await facade.initializeEmptyScene('Design')
  const { block, scene } = engine
  const title = () => scene.getPages().map((page) => block.getString(page, 'page/titleTemplate'))
  // The title is emptied before saving, so that the loaded scene lacks it and the facade has to
  // write it in again.
  block.setString(scene.getPages()[0]!, 'page/titleTemplate', '')
  await scene.loadFromString(await scene.saveToString())
  await expect.poll(title).toEqual(['Page {{ozm.page_index}}'])
  // Gives the undo below a step of its own to take back; the title must not go with it.
  block.setWidth(scene.getPages()[0]!, 50)
  engine.editor.addUndoStep()
  engine.editor.undo()
  expect(title()).toEqual(['Page {{ozm.page_index}}'])
})

test('a page that is added looks like the last one, is shown and makes a step', async () => {
  await facade.initializeEmptyScene('Design', { width: 300, height: 200, unit: 'Pixel', fixedOrientation: false })
  const { block } = engine
  const [first] = engine.scene.getPages() as [number]
  const red = { r: 1, g: 0, b: 0, a: 1 }
  block.setColor(block.getFill(first), 'fill/color/value', red)
  // Drops the events of the setup, so that the comparison below starts with the added page.
  steps.length = 0
  const page = facade.addPage()
  expect(engine.scene.getPages()).toEqual([first, page])
  expect([block.getFrameWidth(page), block.getColor(block.getFill(page), 'fill/color/value')]).toEqual([300, red])
  expect([steps, block.findAllSelected()]).toEqual([['action.page.add'], [page]])
  expect(run).toHaveBeenLastCalledWith('scroll.toPage', { pageId: page, animate: true })

  facade.moveSelectedPageUp()
  // The page is already first after the previous call. Moving it again leaves the order alone but
  // still emits its event, hence two entries below.
  facade.moveSelectedPageUp()
  expect(engine.scene.getPages()).toEqual([page, first])
  expect(steps.slice(1)).toEqual(['action.pageMove.up.description', 'action.pageMove.up.description'])

  // No pages are named, so both are exported and the returned options list their indices.
  const { blobs, options } = await facade.export({ mimeType: 'image/png', cover: { width: 30, height: 20 } })
  expect([blobs.map(({ type }) => type), options.pages]).toEqual([
    ['image/png', 'image/png'],
    [0, 1],
  ])
})

test('copies lie beside what they were made of, and groups open up again', async () => {
  await facade.initializeEmptyScene('Design', { width: 500, height: 1000, unit: 'Pixel', fixedOrientation: false })
  const { block } = engine
  const [page] = engine.scene.getPages() as [number]
  const [one, two] = [0, 0].map(() => {
    const text = block.create('text')
    block.appendChild(page, text)
    return text
  }) as [number, number]
  // From here on the list is compared as a whole at the end, so the order of the calls below
  // matters.
  steps.length = 0
  const copies = facade.duplicateBlocks([one, two])
  expect(copies.map((id) => block.getPositionX(id))).toEqual([10, 10])
  expect([...block.findAllSelected()].sort()).toEqual([...copies].sort())
  expect(facade.engineStore.requestFocusForDesignElementId).toBe(copies[0])

  const group = facade.groupBlocks(copies)!
  block.select(copies[1]!)
  // The active group follows the selection with a delay, so it is polled.
  await expect.poll(() => facade.engineStore.activeGroup).toBe(group)
  // One copy inside the group is selected, so its parent becomes the selection rather than
  // nothing.
  facade.selectParentOrDeselectAll()
  expect(block.findAllSelected()).toEqual([group])
  facade.ungroupBlocks(group)
  expect(copies.map((id) => block.getParent(id))).toEqual([page, page])
  // Keeps one error out of the console. A page can't be grouped with a block that lies on it: the
  // result is null, and no second group event appears in the steps.
  vi.spyOn(console, 'error').mockReturnValueOnce()
  expect(facade.groupBlocks([page, one])).toBeNull()
  facade.deleteBlocks(copies)
  expect(steps).toEqual([
    'action.block.duplicate',
    'action.group',
    'element.group.change',
    'action.ungroup',
    'action.block.delete',
  ])
})

test('the copy of a clip gets a row of its own where it would hide what it was made of', async () => {
  await facade.initializeEmptyScene('Video', { width: 500, height: 1000, unit: 'Pixel', fixedOrientation: false })
  const { block } = engine
  const [page] = engine.scene.getPages() as [number]
  // Puts a clip in a new row, copies it, and tells whether the copy landed in the same row and
  // when it starts.
  const copyIn = (isManaged: boolean) => {
    const row = block.create('track')
    const clip = block.create('text')
    block.appendChild(page, row)
    block.setBool(row, 'track/automaticallyManageBlockOffsets', isManaged)
    block.appendChild(row, clip)
    // A managed row sets the offsets of its clips itself, so a start is given in the other case
    // alone.
    if (!isManaged) block.setTimeOffset(clip, 2)
    const [copy] = facade.duplicateBlocks([clip]) as [number]
    return { isBeside: block.getParent(copy) === row, start: block.getTimeOffset(copy) }
  }
  // In an unmanaged row the copy would cover the clip at 2 seconds. It keeps that start but goes
  // into another row.
  expect(copyIn(false)).toEqual({ isBeside: false, start: 2 })
  expect(copyIn(true)).toMatchObject({ isBeside: true })
})

test('a row that was emptied stays away when a later step is undone', async () => {
  const { block, scene } = engine
  await facade.initializeEmptyScene('Video')
  const page = scene.getCurrentPage()!
  const [row, clip] = [block.create('track'), block.create('graphic')]
  block.appendChild(page, row)
  block.appendChild(row, clip)
  // Emits an event that closes an undo step and waits until listeners have had it. The names must
  // differ, as an earlier event of the same name would end the wait at once.
  const step = async (event: string) => {
    facade.getUIEventEmitter().emit(event)
    await expect.poll(() => steps).toContain(event)
  }
  await step('clip')
  block.destroy(clip)
  await step('deletion')
  // The row is not removed together with its last clip but shortly after, without a step of its
  // own.
  await expect.poll(() => block.isValid(row)).toBe(false)
  block.setName(page, 'changed')
  await step('name')
  facade.getUndoManager().undo()
  // Undoing the name brings the empty row back for a moment, until it is cleaned up again.
  expect([block.getName(page), block.isValid(row)]).toEqual(['', true])
  await expect.poll(() => block.isValid(row)).toBe(false)
  // This second undo has to reach the deletion, which shows that the repeated cleanup added
  // nothing to the history.
  facade.getUndoManager().undo()
  expect(block.isValid(clip)).toBe(true)
})

test('what is undone on another page is shown', async () => {
  await facade.initializeEmptyScene('Design')
  const [first] = engine.scene.getPages() as [number]
  const second = facade.addPage()
  const text = engine.block.create('text')
  engine.block.appendChild(first, text)
  engine.block.select(text)
  facade.getUIEventEmitter().emit('action.block.add')
  engine.block.setPositionX(text, 5)
  facade.getUIEventEmitter().emit('action.block.move')
  // The change was made on the first page, so the view has to be on the second before the undo, or
  // there would be nothing to scroll to.
  await engine.scene.zoomToBlock(second)
  await expect.poll(() => engine.scene.getCurrentPage()).toBe(second)
  // Leaves just the calls that the undo causes.
  run.mockClear()
  facade.getUndoManager().undo()
  await expect.poll(() => run.mock.calls).toEqual([['scroll.toPage', { pageId: first }]])
})

test("an engine that can't go on is told of once, and the controller ends", async () => {
  // Spied on before the second facade is built, so the first recorded call is the one from its
  // constructor.
  const tell = vi.spyOn(engine._legacyApi, 'setErrorCallback')
  const { configuration, i18n, configurationStore, engineStore } = facade
  const failing = new EngineFacade(engine, { configuration, i18n, configurationStore, engineStore })
  const onError = vi.fn()
  failing.addErrorCallbackListener(onError)
  const texts = { id: 'X', category: '', hint: '', docs: '', isSilent: false, args: {}, publicMessage: 'Out of memory' }
  // A native error gives its texts through methods, so each text is wrapped in a function.
  const error = Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, () => text]))
  // Calls the registered callback by hand, as the engine would on a failure.
  tell.mock.calls[0]![0]({ ...error, delete() {} } as unknown as NativeError)
  expect(onError.mock.calls).toEqual([[expect.objectContaining({ message: 'Out of memory' })]])
  expect(log).toHaveBeenCalledWith('Out of memory', 'Error')
  // Disposal has replaced the callback, which shows as a last call with false.
  expect(tell).toHaveBeenLastCalledWith(expect.anything(), false)
})
