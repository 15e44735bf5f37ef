/*
 * Runs exports in real engines in a browser, with the flag `exportWorker` on, and judges them by
 * what comes out: pixels, file headers and errors. `openPage` gives a test a red page of 40 by 30,
 * and `middleOf` decodes a picture into one array of its size and middle pixel, so that a single
 * comparison covers both. The engines that `openPage` makes are kept in a list that the cleanup
 * after each test empties.
 */
import { isEngineError } from 'editor-kit/api'
import { afterEach, expect, test, vi } from 'vitest'
import type { EngineFeatureFlags } from '../configuration/EngineConfig'
import { normalizeEngineConfig } from '../configuration/normalizeEngineConfig'
import { TrelvoEngine } from '../TrelvoEngine'
import { ExportWorkerClient } from './ExportWorkerClient'

const engines: TrelvoEngine[] = []
afterEach(() => {
  // `splice(0)` empties the list as it hands the engines over, so the next cleanup doesn't dispose
  // them a second time.
  for (const engine of engines.splice(0)) engine.dispose()
  vi.restoreAllMocks()
})

async function openPage(featureFlags?: EngineFeatureFlags, baseURL = '/assets/') {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init({ baseURL, featureFlags })
  engines.push(engine)
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 40)
  block.setHeight(page, 30)
  // Red, so that the blue and the lime expected further down can't come from the page's own fill.
  block.setColor(block.getFill(page), 'fill/color/value', { r: 1, g: 0, b: 0, a: 1 })
  return { engine, page }
}

async function middleOf(picture: Blob) {
  const bitmap = await createImageBitmap(picture)
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  // The point (20, 15) is the middle of a page of 40 by 30. A blue page gives [40, 30, 0, 0, 255,
  // 255].
  return [bitmap.width, bitmap.height, ...context.getImageData(20, 15, 1, 1).data]
}

test('a picture exported by the worker shows the scene of the window, with what only the window can find', async () => {
  const { engine, page } = await openPage({ exportWorker: true })
  const { block, editor } = engine
  const blue = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="blue" d="M0 0h1v1H0z"/></svg>')}`
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', 'shelf://blue')
  block.setFill(page, fill)
  // This function needs `blue` from the scope around it, which its source text alone doesn't
  // carry. The picture therefore has to be found in the window.
  editor.setURIResolverAsync(async (uri, resolve) => (uri === 'shelf://blue' ? blue : resolve(uri)))
  expect(await middleOf(await block.export(page))).toEqual([40, 30, 0, 0, 255, 255])

  // The other engine finds what has no scheme of its own by the text of the same rule.
  block.setString(fill, 'fill/image/imageFileURI', 'https://shelf.test/green')
  // Uses nothing but its parameters and literals, so its text still works when it is evaluated
  // elsewhere.
  editor.setURIResolverAsync((uri, resolve) =>
    uri === 'https://shelf.test/green'
      ? 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="lime" d="M0 0h1v1H0z"/></svg>'
      : resolve(uri),
  )
  expect(await middleOf(await block.export(page))).toEqual([40, 30, 0, 255, 0, 255])
})

test('an engine whose files lie on another host has its worker and its pictures', async () => {
  const elsewhere = new URL('/assets/', location.href)
  elsewhere.hostname = '127.0.0.1'
  // If the page itself were opened under that host, the test would prove nothing, so it fails here
  // instead.
  expect(elsewhere.origin).not.toBe(location.origin)
  const { engine, page } = await openPage({ exportWorker: true }, elsewhere.href)
  const { block } = engine
  const file = await block.export(page, { mimeType: 'application/pdf' })
  expect(await file.slice(0, 5).text()).toBe('%PDF-')

  const picture = await block.addImage(`${elsewhere.href}zv.zelvan.image/pictures/dunes.webp`, { size: 10 })
  expect(block.getState(block.getFill(picture))).toEqual({ type: 'Ready' })
})

test('whatever ends an export, its caller hears why and no worker is left', async () => {
  const { engine, page } = await openPage({ exportWorker: true })
  // Only watches: the workers are really terminated.
  const ended = vi.spyOn(Worker.prototype, 'terminate')
  const picture = (options: object) => engine.block.export(page, options)
  const missing = new ExportWorkerClient({
    ...normalizeEngineConfig({ baseURL: '/' }),
    core: { baseURL: 'http://127.0.0.1:1/' },
  })
  // `allSettled` waits for all three, where `all` would go on at the first rejection and the
  // workers might be counted too early.
  const outcomes = await Promise.allSettled([
    picture({ abortSignal: AbortSignal.abort() }),
    engine.block.export(4_000_000, {}),
    missing.run('exportStatic', {} as never, {}),
  ])
  const [aborted, unknown, unstarted] = outcomes.map((outcome) => outcome.status === 'rejected' && outcome.reason)
  expect(aborted).toMatchObject({ message: 'AbortSignal received' })
  expect(isEngineError(unknown)).toBe(true)
  expect(unstarted.message).not.toBe('')
  expect(ended).toHaveBeenCalledTimes(3)
  // Comes after the count. Bad options are refused while the arguments are read, before a job is
  // prepared.
  await expect(engine.block.exportVideo(page, { framerate: 'fast' } as never)).rejects.toThrow(/^Invalid arguments\./)
})
