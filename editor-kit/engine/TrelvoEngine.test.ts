/*
 * Runs whole engines in a script, without a page, and tests what such a script relies on:
 * reactions, events, assets, actions, exports and errors at start. Most tests get an engine with a
 * scene and one page from `startEngine`. Engines listed in `engines` are disposed after each test,
 * which also fails if native answers were left undeleted.
 */
import type { NativeEngine } from 'editor-kit/module'
import { undeletedAnswers } from 'platform/engine-module'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TrelvoEngine } from './TrelvoEngine'

const engines: TrelvoEngine[] = []
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => {
  // `splice(0)` empties the shared list at once, so a failing check here can't hand an engine on
  // to the next test.
  for (const engine of engines.splice(0)) {
    // Fetched before dispose, because the check after it still needs it. `Reflect.get` reads the
    // member without the type checker's view of its access.
    const native = Reflect.get(engine, 'native') as NativeEngine
    engine.dispose()
    expect(undeletedAnswers(native)).toEqual({})
  }
  vi.restoreAllMocks()
})

async function startEngine() {
  const engine = await TrelvoEngine.init()
  // Listed before anything else can throw, so that the engine is disposed even when the set-up
  // fails.
  engines.push(engine)
  const page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  return { engine, page }
}

test('a tracked read reports a change once per update, and an unrelated change not at all', async () => {
  const { engine, page } = await startEngine()
  const heard = { width: 0, name: 0 }
  const follow = (key: keyof typeof heard, read: () => unknown) => {
    const reaction = engine.reactor.createReaction(key)
    reaction.track(read)
    reaction.subscribe(() => {
      heard[key]++
      // Tracked again after each report, since the second width has to be heard too.
      reaction.track(read)
    })
  }
  follow('width', () => engine.block.getWidth(page))
  follow('name', () => engine.block.getName(page))
  for (const width of [300, 400]) {
    engine.block.setWidth(page, width)
    // The height is the unrelated change, and the second `_update` has nothing new to tell. Two
    // widths must therefore give 2 reports, not 4, and the name none.
    engine.block.setHeight(page, width)
    engine.editor._update()
    engine.editor._update()
  }
  expect(heard).toEqual({ width: 2, name: 0 })
})

test('a script places pictures from its disk in their own size, and may end its engine twice', async () => {
  const { engine } = await startEngine()
  const { block } = engine
  const picture = await block.addImage(new URL('../../platform/content/samples/sample-photo.png', import.meta.url).href)
  // No size was given, so the block takes the pixel size of the picture.
  expect([block.getWidth(picture), block.getHeight(picture)]).toEqual([1600, 1067])
  engine.dispose()
  engine.dispose()
  // Leaves nothing for `afterEach`, as this test has already disposed its engine.
  engines.length = 0
})

test('a script hears what happens while it waits for it', async () => {
  const { engine, page } = await startEngine()
  const { asset, block, editor } = engine
  const heard = new Set<string>()
  const all = new Promise<void>((resolve) => {
    // A set counts repeated reports of one kind once, so the promise resolves when the fourth
    // different kind arrives. Resolving again later has no effect.
    const hear = (what: string) => () => void (heard.add(what).size === 4 && resolve())
    engine.event.subscribe([page], hear('event'))
    block.onSelectionChanged(hear('selection'))
    editor.onHistoryUpdated(hear('history'))
    asset.onAssetSourceUpdated(hear('assets'))
  })
  // All four listeners are in place before the first change. Nothing calls `_update` here: the
  // reports have to come while the script waits.
  block.select(page)
  block.setName(page, 'front')
  editor.addUndoStep()
  asset.assetSourceContentsChanged('zv.zelvan.typeface.builtin')
  await all
})

test('a script has the assets that pages are served, with their fonts', async () => {
  const { engine, page } = await startEngine()
  const { asset, block } = engine
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await engine.addDefaultAssetSources()
  await engine.addDemoAssetSources({ sceneMode: 'Video' })
  const { assets } = await asset.findAssets('zv.zelvan.typeface', { page: 0, perPage: 1 })
  const { typeface } = assets[0]!.payload!
  const text = block.create('text')
  block.appendChild(page, text)
  block.setFont(text, typeface!.fonts[0]!.uri, typeface!)
  // Setting the font doesn't wait for it to load, so the state is asked again until it is ready.
  await vi.waitFor(() => expect(block.getState(text)).toEqual({ type: 'Ready' }))
})

test('copied blocks can be pasted again and again; cutting nothing deletes nothing', async () => {
  const { engine, page } = await startEngine()
  const { actions, block } = engine
  // Nothing is selected or copied yet, so both actions answer false.
  expect(await actions.run('cut')).toBe(false)
  expect(await actions.run('paste')).toBe(false)
  const shape = block.create('graphic')
  block.appendChild(page, shape)
  block.setName(shape, 'star')
  block.select(shape)
  expect(await actions.run('copy')).toBe(true)
  await actions.run('paste')
  await actions.run('paste')
  expect(block.getChildren(page).map((child) => block.getName(child))).toEqual(['star', 'star', 'star'])
  // The selection moves to the newest copy: index 2, after the original and the first paste.
  expect(block.findAllSelected()).toEqual([block.getChildren(page)[2]])
})

test('rotation steps are degrees, whatever the scene shows angles in, and leave bound and locked blocks and pages alone', async () => {
  const { engine, page } = await startEngine()
  const { actions, block, scene } = engine
  const [free, bound, locked] = [block.create('graphic'), block.create('graphic'), block.create('graphic')]
  block.setTransformLocked(locked, true)
  // The page is selected as well, so that the rotation has to pass over it.
  block.setSelected(page, true)
  for (const shape of [free, bound, locked]) {
    block.appendChild(page, shape)
    block.setSelected(shape, true)
  }
  engine.variable.setNumber('turn', 1)
  // The binding gives this block a rotation of 1 radian, which both steps must leave as it is.
  block.setVariableBinding(bound, 'rotation', 'turn')
  await actions.run('selection.rotateCWExtended')
  // π / 12 is 15 degrees; `getRotation` answers in radians.
  expect(block.getRotation(free)).toBeCloseTo(Math.PI / 12)
  expect([page, locked].map((still) => block.getRotation(still))).toEqual([0, 0])
  scene.setAngleUnit('Degree')
  await actions.run('selection.rotateCCW')
  // 15 − 1 = 14 degrees. The step stays one degree and the answer stays in radians although the
  // scene now shows degrees.
  expect(block.getRotation(free)).toBeCloseTo((14 / 180) * Math.PI)
  expect(block.getRotation(bound)).toBeCloseTo(1)
})

test('a script exports pictures and sounds by itself, and hears why it gets no video and no missing picture', async () => {
  const logger = vi.fn()
  // Started directly and not through `startEngine`, as it needs a flag and a logger of its own.
  const engine = await TrelvoEngine.init({ featureFlags: { exportWorker: true }, logger })
  engines.push(engine)
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const files = await Promise.all([block.export(page), block.exportAudio(page, { duration: 0.1 })])
  expect(files.map(({ type }) => type)).toEqual(['image/png', 'audio/wav'])
  await expect(block.exportVideo(page)).rejects.toThrow('Videos can only be exported on a page.')

  await block.addImage('file:///missing.png', { size: 10 })
  // `files` only sets the count: two more exports, yet the missing picture may be logged just
  // once.
  for (const _ of files) await block.export(page)
  expect(logger.mock.calls.filter(([line]) => line.includes('file:///missing.png'))).toHaveLength(1)
  const clip = new URL('../../platform/content/samples/clips/wide.mp4', import.meta.url).href
  await block.addVideo(clip, 20, 10)
  // With a video on the page even a picture export fails in a script, and the error gives the
  // reason.
  await expect(block.export(page)).rejects.toThrow('can only be read in a browser')
})

test('nobody is left waiting for an engine that is gone', async () => {
  const engine = await TrelvoEngine.init()
  engine.scene.create('Free', { page: { size: 50 } })
  // Started but not awaited, so both are still open when the engine is disposed; each must reject
  // and not hang.
  const pending = [engine.scene.saveToString(), engine.block.export(engine.scene.getPages()[0]!)]
  engine.dispose()
  for (const answer of pending) await expect(answer).rejects.toThrow('The editor was closed before this was done.')
})

test('a missing module file is named with its data package', async () => {
  // Keeps the expected error out of the test output and records it for the last check.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const start = TrelvoEngine.init({ baseURL: 'file:///nowhere/assets' })
  await expect(start).rejects.toMatchObject({
    name: 'WasmLoadError',
    wasmUrl: 'file:///nowhere/assets/core/trelvo-v1.85.3-GJHMXOQX.wasm',
    dataUrl: 'file:///nowhere/assets/core/trelvo-v1.85.3-MJ3OWM2G.data',
  })
  // The calls are joined into one text, in which the two files must stand on lines of their own,
  // the module before its data.
  expect(log.mock.calls.flat().join()).toMatch(/• file:.*GJHMXOQX.wasm\n {2}• file:.*MJ3OWM2G.data/)
})

test('outdated keys are warned of before the engine is there', async () => {
  const logger = vi.fn()
  // The logger is passed to `init` itself, since the warning comes before there is an engine to
  // attach one to.
  const engine = await TrelvoEngine.init({ logger, presets: { typefaces: {} } })
  engines.push(engine)
  expect(logger).toHaveBeenCalledWith(expect.stringContaining('`presets.typefaces`'), 'Warning')
  expect(engine.asset.findAllSources()).toContain('apiFallbackTypefaces')
  // `Object.assign` throws on a member that can't be written, so this shows that `version` is
  // read-only.
  expect(() => Object.assign(engine, { version: '2' })).toThrow()
})
