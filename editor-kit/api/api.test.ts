/*
 * Exercises the block, scene, editor and event APIs, mostly on a started engine and, for
 * resolvers, staged files and a refused movement, on a stub with a few operations. The main
 * concerns are that native objects are freed, that values keep their form and unit, and that
 * failing listeners, failing resolvers and cancelled work do no further harm. `start` gives a test
 * a fresh engine, and `addPage` must come before anything that needs a page.
 */
import type { ByteCompletion, NativeEngine, NativeError, NativeResult } from 'editor-kit/module'
import { startEngine } from 'platform/engine-module/testing/startEngine'
import { afterEach, expect, test, vi } from 'vitest'
import { type AbortOptions, BlockAPI, EditorAPI, EngineError, EventAPI, SceneAPI } from '.'
import { annotationMethods } from './block/annotations'
import { appearanceMethods } from './block/appearance'
import { placementMethods } from './block/placement'
import { propertyMethods } from './block/properties'
import { structureMethods } from './block/structure'
import { textMethods } from './block/text'
import { timeMethods } from './block/time'
import { editorMethods } from './editor/methods'
import type { Description } from './frame/methods/Description'
import { sceneMethods } from './scene/methods'

// The staged-files test replaces `navigator`; undoing it here also covers a test that fails
// halfway.
afterEach(() => vi.unstubAllGlobals())

async function start() {
  const { native, undeleted } = await startEngine()
  const logger = vi.fn()
  const api = {
    block: new BlockAPI(native),
    scene: new SceneAPI(native),
    editor: new EditorAPI(native, { logger }),
    event: new EventAPI(native),
  }
  const addPage = (size = 100) => {
    api.scene.create('Free', { page: { size } })
    return api.scene.getPages()[0]!
  }
  return { ...api, native, undeleted, logger, addPage }
}

test('whatever is asked, and whatever becomes of it, leaves nothing undeleted in the engine', async () => {
  const { block, scene, editor, undeleted, addPage } = await start()
  const page = addPage()
  const blocks = {
    ...structureMethods,
    ...propertyMethods,
    ...placementMethods,
    ...appearanceMethods,
    ...textMethods,
    ...timeMethods,
    ...annotationMethods,
  }
  for (const [api, methods] of [
    [block, blocks],
    [scene, sceneMethods],
    [editor, editorMethods],
  ] as const) {
    for (const [name, { parameters }] of Object.entries<Description>(methods)) {
      const id = block.create('text')
      // An earlier method in the loop may have removed the page or replaced its scene, so the new
      // block is attached only while the page exists.
      if (block.isValid(page)) block.appendChild(page, id)
      // Order matters, as each parameter takes the first value it accepts: the fresh block's id
      // leads so that it serves wherever a number fits, and the names below are tried last.
      const candidates = [id, 'opacity', true, [id], { r: 1, g: 1, b: 1, a: 1 }, { from: 0, to: 0 }, [], {}]
      const names = ['Free', 'Linear', 'Alpha', 'Normal', 'Union', 'Design', 'Pixel', 'Radian']
      // Implied parameters are left out, since a caller does not pass them. A parameter that
      // accepts none of the values gets undefined.
      const given = parameters
        .filter(({ implied }) => !implied)
        .map((parameter) => [...candidates, ...names].find((value) => parameter.passes(value)))
      const method = Reflect.get(api, name) as (...given: unknown[]) => unknown
      // The async wrapper turns a direct throw into a rejection, so refusals of both kinds are
      // swallowed. Awaiting it lets asynchronous work end before the undeleted objects are
      // counted.
      await (async () => method.apply(api, given))().catch(() => {})
      expect(undeleted(), name).toEqual({})
    }
  }
})

test('values come back in the form and unit in which they were given', async () => {
  const { block, scene, addPage } = await start()
  const page = addPage(200)
  const text = block.create('text')
  block.appendChild(page, text)

  block.setStrokeColor(text, { c: 0.25, m: 0.5, y: 0.75, k: 1, tint: 0.5 })
  expect(block.getStrokeColor(text)).toEqual({ c: 0.25, m: 0.5, y: 0.75, k: 1, tint: 0.5 })

  // On the 200 by 200 page, 0.5 and 0.25 come to a frame position of 100 and 50, while
  // `getPositionX` still gives the 0.5 that was set.
  block.setPosition(text, 0.5, 0.25, { positionMode: 'Percent' })
  expect([block.getPositionX(text), block.getFrameX(text), block.getFrameY(text)]).toEqual([0.5, 100, 50])
  expect([block.getParent(text), block.getParent(scene.get() as number)]).toEqual([expect.any(Number), null])

  block.replaceText(text, 'Hello')
  // The density has to be set before the pixel size, which is converted with it: 300 pixels at 300
  // dpi are one inch, or 72 points, and points are what comes back when no unit is named.
  block.setFloat(scene.get() as number, 'scene/dpi', 300)
  block.setTextFontSize(text, 300, { unit: 'Pixel' })
  expect(block.getTextFontSizes(text)).toEqual([72])
  expect(block.getTextFontSizes(text, { unit: 'Pixel' })).toEqual([300])
  expect(block.getTextFontSizes(text, { unit: 'Point', from: 0, to: 2 })).toEqual([72])

  // Only the y offset is given, so x must read as 0, and applying the shadow also switches it on.
  block.applyDropShadow(text, { offset: { y: 7 }, color: { name: 'Brand', tint: 0.5, externalReference: '' } })
  expect([block.isDropShadowEnabled(text), block.getDropShadowOffsetX(text), block.getDropShadowOffsetY(text)]).toEqual(
    [true, 0, 7],
  )
  expect(block.getDropShadowColor(text)).toEqual({ name: 'Brand', tint: 0.5, externalReference: '' })
})

test('a new scene has the units and the page that were asked for', async () => {
  const { block, scene } = await start()
  expect([scene.get(), scene.getMode(), scene.getCurrentPage()]).toEqual([null, null, null])
  expect(scene.findNearestToViewPortCenterByType('page')).toEqual([])
  expect(() => scene.getLayout()).toThrow('No scene available.')
  expect(() => scene.setPlaying(true)).toThrow('No page to play')
  await expect(scene.saveToString()).rejects.toThrow('No scene available.')

  scene.createVideo({
    fontSizeUnit: 'Point',
    page: { size: { width: 108, height: 192 }, color: { r: 1, g: 0, b: 0, a: 1 } },
  })
  const page = scene.getPages()[0]!
  expect([scene.getMode(), scene.getDesignUnit(), scene.getFontSizeUnit()]).toEqual(['Video', 'Pixel', 'Point'])
  expect([block.getWidth(page), block.getHeight(page)]).toEqual([108, 192])
  expect(block.getFillSolidColor(page)).toEqual({ r: 1, g: 0, b: 0, a: 1 })

  // A page without a size is not created, so the scene starts with none.
  scene.create('Free', { page: {} })
  expect(scene.getPages()).toEqual([])
})

test('a resolver that fails leaves addresses as they are', () => {
  const { engine, resolve } = engineWithResolver()
  const logger = vi.fn()
  const editor = new EditorAPI(engine, { logger })
  // `standard` is the engine's default resolver, so `a.png` becomes `/base/a.png` first and then
  // gets the suffix.
  editor.setURIResolver((uri, standard) => `${standard(uri)}?v=1`)
  expect(resolve('a.png')).toBe('/base/a.png?v=1')
  expect(logger).not.toHaveBeenCalled()

  editor.setURIResolver(() => undefined as never)
  expect(resolve('a.png')).toBe('a.png')
  const broken = () => {
    throw new Error('offline')
  }
  editor.setURIResolver(broken)
  expect(resolve('a.png')).toBe('a.png')
  expect(logger.mock.calls).toEqual([
    ['URI resolver returned no string for "a.png"; the engine loads the URI unchanged', 'Warning'],
    ['URI resolver failed for "a.png": offline; the engine loads the URI unchanged', 'Warning'],
  ])

  // The resolver is kept per engine, not per API object, so a second `EditorAPI` sees it. Setting
  // the asynchronous resolver clears the synchronous one.
  const another = new EditorAPI(engine)
  expect(another.getURIResolver()).toBe(broken)
  const asynchronous = async (uri: string) => uri
  editor.setURIResolverAsync(asynchronous)
  expect([another.getURIResolver(), another.getURIResolverAsync()]).toEqual([null, asynchronous])
})

test('settings are taken by their type, and insets side by side', async () => {
  const { editor, logger } = await start()
  editor.setSetting('ozm://grid/spacingX', 12.5)
  expect([editor.getSetting('grid/spacingX'), editor.getSettingFloat('grid/spacingX')]).toEqual([12.5, 12.5])
  expect(() => editor.getSettingFloat('ozm://grid/spacingX')).toThrow(EngineError)
  expect(() => editor.setSetting('ozm://maxConcurrentRequestsPerHost', 2.5)).toThrow(
    "Setting 'ozm://maxConcurrentRequestsPerHost' requires an integer value",
  )
  editor.setSafeAreaInsets({ left: 5, top: 10 })
  // Sides that are left out keep their value: only `top` changes, and `left` stays 5.
  editor.setSafeAreaInsets({ top: 20 })
  expect(editor.getSafeAreaInsets()).toEqual({ left: 5, top: 20, right: 0, bottom: 0 })
  expect([editor.isCapabilitySupported('h264Encode'), editor.isCapabilitySupported('h264Encode')]).toEqual([
    false,
    false,
  ])
  // One entry in all, so asking for the same capability twice is not logged twice.
  expect(logger).toHaveBeenCalledTimes(1)
  await editor.checkCapabilities()
  expect(editor.getCapabilityState('h264Encode')).toBe('unsupported')
})

test('a listener that throws hears the next events too, and none after it has left', async () => {
  const { block, event, editor, native } = await start()
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const heard = vi.fn(() => {
    throw new Error('broken part')
  })
  const leave = event.subscribe([], heard)
  const change = () => {
    block.create('graphic')
    editor._update()
    return heard.mock.calls.length
  }
  expect([change(), change()]).toEqual([1, 2])
  expect(log).toHaveBeenCalledTimes(2)
  leave()
  expect(change()).toBe(2)
  log.mockRestore()

  const leaveLate = event.subscribe([], heard)
  // Leaving after the engine is deleted must not throw, as a listener may outlive the engine it
  // subscribed to.
  native.delete()
  expect(leaveLate).not.toThrow()
})

test('an operation that is called off on its way changes nothing', async () => {
  const { block, scene, addPage } = await start()
  addPage()
  const text = await scene.saveToString()
  const shown = scene.get()
  const fill = block.createFill('image')
  const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="4" height="2"/>'
  const addSource = (options?: AbortOptions) =>
    block.addImageFileURIToSourceSet(fill, 'fill/image/sourceSet', picture, options)
  for (const begin of [
    addSource,
    (options: AbortOptions) => scene.createFromImage(picture, 300, 1, 'Free', 0, false, options),
    (options: AbortOptions) => scene.loadFromString(text, options),
    (options: AbortOptions) => scene.setCMYKProfile('print.icc', options),
  ]) {
    // Each operation needs its own controller, because a signal stays aborted once it has fired.
    const stop = new AbortController()
    const ended = begin({ abortSignal: stop.signal })
    // The abort follows the start, so it reaches an operation that is already under way.
    stop.abort()
    await expect(ended).rejects.toThrow('AbortSignal received')
  }
  // What goes on behind the others has ended by then.
  await addSource()
  // The single entry is from the last `addSource`; the one that was called off added nothing.
  expect(block.getSourceSet(fill, 'fill/image/sourceSet')).toHaveLength(1)
  expect([scene.get(), scene.getCMYKProfileInfo().name]).toEqual([shown, ''])
})

test('a progress listener that throws costs nobody the export', async () => {
  const { block, addPage } = await start()
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const onProgress = vi.fn(() => {
    throw new Error('broken part')
  })
  expect((await block.export(addPage(), { onProgress })).type).toBe('image/png')
  // There are two progress reports; the listener throws on each, each error is logged, and the
  // image still arrives.
  expect([onProgress.mock.calls.length, log.mock.calls.length]).toEqual([2, 2])
  log.mockRestore()
})

function engineWithResolver() {
  // Reassigned on each `setURIResolver`, so the wrapper returned below looks it up at call time
  // instead of handing out the first function.
  let resolve = (uri: string) => uri
  const done = { isValid: () => true, value: () => {}, delete: () => {} } as unknown as NativeResult
  const engine = engineWith({
    defaultURIResolver: (uri) => `/base/${uri}`,
    setURIResolver(resolver) {
      // Null means that no resolver is set, and the address then passes through unchanged.
      resolve = resolver ?? ((uri) => uri)
      return done
    },
    setURIResolverAsync: () => done,
  })
  return { engine, resolve: (uri: string) => resolve(uri) }
}

/** An engine that does no more than these operations. */
const engineWith = (operations: Partial<NativeEngine>) => ({ isDeleted: () => false, ...operations }) as NativeEngine

test('results that the engine stages as files are read in every export', async () => {
  // The folder returns itself for any subfolder, so a path of any depth ends at a file whose
  // content names its last part.
  const folder = {
    getDirectoryHandle: async () => folder,
    getFileHandle: async (name: string) => ({ getFile: async () => new File([`content of ${name}`], name) }),
  }
  vi.stubGlobal('navigator', { storage: { getDirectory: async () => folder } })
  const staged = new TextEncoder().encode('opfs://trelvo/buffer/17.bin')
  // Hands the staged address, as bytes, to the completion callback in place of the file's content.
  // It passes two results because the color mask export yields two files; a callback that takes
  // one ignores the second.
  const answer = (...given: unknown[]) => {
    const done = given.find((value) => typeof value === 'function' && value.name !== 'onProgress') as ByteCompletion
    ;(done as (...results: Uint8Array[]) => void)(staged, staged)
    return 1
  }
  const block = new BlockAPI(
    engineWith({
      exportToBuffer: (_block, _type, _progress, done) => answer(done),
      exportWithColorMaskToBuffer: (_block, _type, _r, _g, _b, done) => answer(done),
      exportAudioToBuffer: (_block, _offset, _duration, _type, _progress, done) => answer(done),
      saveBlocksToArchive: (_ids, done) => answer(done),
    }),
  )
  const files = [
    await block.export(1, 'image/jpeg'),
    ...(await block.exportWithColorMask(1, 1, 0, 0)),
    await block.exportAudio(1),
    await block.saveToArchive([1]),
  ]
  expect(await Promise.all(files.map((file) => file.text()))).toEqual(files.map(() => 'content of 17.bin'))
  // The color mask export gives two files, which makes five in all; the archive, the last one, is
  // left out of the type check.
  expect(files.slice(0, 4).map(({ type }) => type)).toEqual(['image/jpeg', 'image/png', 'image/png', 'audio/wav'])
})

test('a camera movement that the engine refuses ends its promise', async () => {
  const error = { publicMessage: () => 'There is no such block.', id: () => '', docs: () => '', delete: vi.fn() }
  const refused = {
    isValid: () => false,
    error: () => toNativeError(error),
    delete: vi.fn(),
  } as unknown as NativeResult
  const scene = new SceneAPI(engineWith({ zoomToBlockWithAnimation: () => refused }))
  await expect(scene.zoomToBlock(1, { animate: true })).rejects.toThrow('There is no such block.')
  // The refused result is a native object too and has to be released exactly once, even on the
  // failing path.
  expect(refused.delete).toHaveBeenCalledTimes(1)
})

/**
 * `facts` is spread last, so it overrides the defaults given here.
 */
const toNativeError = (facts: object) =>
  ({ category: () => '', hint: () => '', isSilent: () => false, args: () => ({}), ...facts }) as unknown as NativeError
