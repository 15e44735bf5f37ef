/*
 * Checks how failures and cancellations of the engine reach callers, using hand-made objects in
 * place of native errors, results and engines. Mocked functions count the calls, so the tests can
 * tell whether handles were freed and operations cancelled, besides what the caller receives. The
 * abort tests depend on timing: each places the abort at a different moment relative to the start
 * and end of the operation.
 */
import type { NativeError, NativeResult } from 'editor-kit/module'
import { expect, test, vi } from 'vitest'
import { unwrapResult } from './answers'
import { adaptPersistenceCallback } from './callbacks'
import { EngineError } from './EngineError'
import { runAbortable } from './operations'

const refusal = (facts: { id: string; docs: string; publicMessage: string }) => {
  const error = { ...facts, category: 'block', hint: 'Try another.', isSilent: true, args: { name: 'x' } }
  const answers = Object.fromEntries(Object.entries(error).map(([name, value]) => [name, () => value]))
  return { ...answers, delete: vi.fn() } as unknown as NativeError
}

test('a refusal of the engine becomes an error that says everything, also on another thread', () => {
  // Only the line breaks at the end are dropped: the inner one and the space after "lines" stay in
  // the expected message.
  const error = refusal({ id: 'BLOCK.PROPERTY_BOUND', docs: 'blocks/bound', publicMessage: 'Two\nlines \n\n' })
  const result = { isValid: () => false, error: () => error, delete: vi.fn() } as unknown as NativeResult
  const thrown = (() => {
    try {
      unwrapResult(result)
    } catch (error) {
      return error as EngineError
    }
  })()
  expect(thrown).toMatchObject({
    name: 'EngineError [BLOCK.PROPERTY_BOUND]',
    message: 'Two\nlines ',
    code: 'BLOCK.PROPERTY_BOUND',
    silent: true,
    args: { name: 'x' },
    docsUrl: expect.stringMatching(/^https:.*\/docs\/trelvo\/js\/blocks\/bound\/$/),
  })
  // Throwing must not skip the cleanup: the error and the result are each freed exactly once.
  expect([error.delete, result.delete].map((free) => vi.mocked(free).mock.calls.length)).toEqual([1, 1])

  // Cloning stands for posting to another thread, so the record may hold nothing that a structured
  // clone refuses, such as a function.
  const record = structuredClone((thrown as EngineError).toRecord())
  expect(new EngineError(record).toRecord()).toEqual(record)
  expect(new EngineError({ ...record, code: '', docs: '' })).toMatchObject({ name: 'EngineError', docsUrl: null })
})

test('an operation ends once: with its value, or with the signal that asks the engine to cancel it', async () => {
  const run = (when: 'before' | 'within' | 'later' | 'too late', isDeleted = false) => {
    const controller = new AbortController()
    const engine = { isDeleted: () => isDeleted, cancelAsyncOperation: vi.fn() }
    const start = vi.fn((resolve: (value: string) => void) => {
      // Aborts before the handle 7 is returned and before a listener exists, so `runAbortable` has
      // to look at the signal again after `start`.
      if (when === 'within') controller.abort()
      if (when === 'too late') resolve('done')
      return 7
    })
    if (when === 'before') controller.abort()
    const outcome = runAbortable(engine, controller.signal, start).catch(({ message }: Error) => message)
    // For 'later' this is the first abort; for 'too late' the promise has already settled, so
    // nothing is cancelled.
    controller.abort()
    return outcome.then((value) => [value, start.mock.calls.length, engine.cancelAsyncOperation.mock.calls])
  }
  const aborted = 'AbortSignal received'
  expect(await run('before')).toEqual([aborted, 0, []])
  expect(await run('within')).toEqual([aborted, 1, [[7]]])
  expect(await run('later')).toEqual([aborted, 1, [[7]]])
  expect(await run('later', true)).toEqual([aborted, 1, []])
  expect(await run('too late')).toEqual(['done', 1, []])
})

test('an operation that fails after it was called off troubles nobody', async () => {
  const lost = vi.fn()
  process.on('unhandledRejection', lost)
  const stop = new AbortController()
  let fail = () => {}
  const ended = runAbortable({ isDeleted: () => false, cancelAsyncOperation() {} }, stop.signal, (resolve) => {
    // The late outcome is itself a rejected promise, which `runAbortable` must catch although its
    // own promise has settled.
    fail = () => resolve(Promise.reject(new Error('There is no such block.')))
    return 7
  })
  stop.abort()
  await expect(ended).rejects.toThrow('AbortSignal received')
  fail()
  // Node reports unhandled rejections after the microtasks, so without this turn of the timer the
  // listener would be removed too early.
  await new Promise((resolve) => setTimeout(resolve))
  process.off('unhandledRejection', lost)
  expect(lost).not.toHaveBeenCalled()
})

test('a resource that cannot be stored is reported to the engine in words', async () => {
  const report = async (thrown: unknown) => {
    const done = vi.fn()
    const persist = adaptPersistenceCallback(() => {
      throw thrown
    })
    await persist('blob:1', 'hash', done)
    return done.mock.calls[0]
  }
  // With neither method callable, `String()` throws as well, which leads to the fixed text.
  const unreadable = { toString: null, valueOf: null }
  expect(await report(new Error('The disk is full.'))).toEqual(['blob:1', undefined, 'The disk is full.'])
  expect(await report(new Error(''))).toEqual(['blob:1', undefined, 'Error'])
  expect(await report(unreadable)).toEqual(['blob:1', undefined, 'the callback failed'])
})
