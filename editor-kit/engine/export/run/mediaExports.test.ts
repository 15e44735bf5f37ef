import type { ByteCompletion, MediaProgress, NativeEngine } from 'editor-kit/module'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { loadEngine } from '../../loading/loadEngine'
import { createObservable } from '../../observables'
import { TrelvoEngine } from '../../TrelvoEngine'
import { runAudioExport, runVideoExport } from './mediaExports'

/** Stands for the engine's own work on the file. */
type MediaOperation = (steps: { progress: MediaProgress; done: ByteCompletion; native: NativeEngine }) => void

let operation: MediaOperation
let native: NativeEngine

vi.mock('../../loading/loadEngine', async (original) => {
  const actual = await original<typeof import('../../loading/loadEngine')>()
  return { loadEngine: vi.fn(actual.loadEngine) }
})

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.stubGlobal('OffscreenCanvas', class {})
})
afterEach(() => {
  vi.mocked(loadEngine).mockReset()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

async function startExport(kind: 'video' | 'audio', inactivityTimeout: number, abortSignal?: AbortSignal) {
  const engine = await TrelvoEngine.init()
  const page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  const sceneString = await engine.scene.saveToString()
  engine.dispose()
  const config = { baseURL: engine.getBaseURL(), core: { baseURL: `${engine.getBaseURL()}core/` }, presets: {} }
  const actual = await vi.importActual<typeof import('../../loading/loadEngine')>('../../loading/loadEngine')
  vi.mocked(loadEngine).mockImplementationOnce(async (_, ...rest) => {
    native = await actual.loadEngine(undefined, ...rest)
    const start = (...given: unknown[]) => {
      const [progress, done] = given.slice(4) as [MediaProgress, ByteCompletion]
      operation({ progress, done, native })
      return 1
    }
    return Object.assign(native, { exportVideoToBuffer: start, exportAudioToBuffer: start })
  })
  const visibility = createObservable(true)
  const job = { sceneString, config, exportOptions: { block: page }, workerOptions: { buffers: [] }, inactivityTimeout }
  const run = kind === 'video' ? runVideoExport : runAudioExport
  return { visibility, result: run(job, { logger: () => {}, visibility, abortSignal }) }
}

test('a video export steps its engine until the file is there, then gives the engine up', async () => {
  operation = ({ progress, done, native }) => {
    const update = native.update.bind(native)
    let frames = 0
    native.update = () => {
      update()
      progress(++frames, frames, 30)
      if (frames === 30) done(new Uint8Array([1, 2, 3]))
      return true
    }
  }
  const { result } = await startExport('video', 1000)
  expect(await result).toEqual({ data: new Uint8Array([1, 2, 3]), mimeType: 'video/mp4' })
  expect(native.isDeleted()).toBe(true)
})

test('an export that stands still is ended, but never while the page is hidden', async () => {
  let now = 0
  vi.spyOn(Date, 'now').mockImplementation(() => now)
  const started = vi.fn()
  operation = started
  const { visibility, result } = await startExport('video', 1000)
  const ended = vi.fn()
  result.catch(ended)
  await vi.waitFor(() => expect(started).toHaveBeenCalled())
  const updates = vi.spyOn(native, 'update')
  visibility.update(false)
  now = 5000
  await vi.waitFor(() => expect(updates.mock.calls.length).toBeGreaterThan(3))
  expect(ended).not.toHaveBeenCalled()
  visibility.update(true)
  now = 7000
  await expect(result).rejects.toThrow('Video export timed out due to inactivity.')
  expect(native.isDeleted()).toBe(true)
})

test('an export that is called off before it begins makes no engine', async () => {
  const { result } = await startExport('video', 1000, AbortSignal.abort())
  await expect(result).rejects.toThrow('AbortSignal received')
  // The window's own.
  expect(loadEngine).toHaveBeenCalledTimes(1)
})

test('sound waits for its encoder, and an abort ends it', async () => {
  const updates = vi.fn(() => true)
  operation = ({ progress, native }) => {
    native.update = updates
    progress(30, 15, 100)
    updates.mockClear()
    setTimeout(() => progress(30, 25, 100), 50)
  }
  const abort = new AbortController()
  const { result } = await startExport('audio', 5000, abort.signal)
  const ended = expect(result).rejects.toThrow('AbortSignal received')
  await vi.waitFor(() => expect(updates).toHaveBeenCalled())
  abort.abort()
  await ended
})
