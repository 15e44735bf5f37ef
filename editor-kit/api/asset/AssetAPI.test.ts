import type { Answer, AssetQuery, AssetResult, Completion, NativeEngine, NativeResult } from 'editor-kit/module'
import { expect, test, vi } from 'vitest'
import { AssetAPI } from './AssetAPI'
import type { AssetSource } from './AssetSource'

const valid = <Value>(value: Value) =>
  ({ isValid: () => true, value: () => value, delete: () => {} }) as unknown as NativeResult<Value>

/** A registry that keeps what it is given and answers with what the test says. */
function start({ page = {}, applied = 5 }: { page?: Partial<AssetResult>; applied?: number } = {}) {
  // The recorded arguments are how a test later gets hold of the callbacks made for a source.
  const added = vi.fn((..._: unknown[]) => valid(undefined))
  const queries: AssetQuery[] = []
  const steps: string[] = []
  const engine = {
    isDeleted: () => false,
    // Block 5 alone counts as existing, which lets a test have the engine answer with a block that
    // isn't there.
    isValid: (id: number) => id === 5,
    addAssetSource: added,
    // The completion is called before the operation's handle is returned, so the code under test
    // has to cope with an answer that comes at once.
    findAssetSourceAssets(_id: string, query: AssetQuery, done: Completion<AssetResult>) {
      queries.push(query)
      done(valid({ assets: [], total: 0, currentPage: 0, ...page }))
      return 1
    },
    applyAssetSourceAsset(id: string, asset: { id: string }, _placement: unknown, done: Completion<number>) {
      steps.push(`engine ${id} ${asset.id}`)
      done(valid(applied))
      return 1
    },
  }
  return { asset: new AssetAPI(engine as unknown as NativeEngine), added, queries, steps }
}

test('a query is completed, and its page read as callers expect', async () => {
  // A next page of -1 means that there is none and must not reach the caller.
  const { asset, queries } = start({ page: { nextPage: -1 } })
  expect(await asset.findAssets('source', { tags: 'red', locale: undefined })).toEqual({
    assets: [],
    total: 0,
    currentPage: 0,
  })
  // The single tag has become a list, and the locale given as undefined still ends up as a string.
  expect(queries[0]).toMatchObject({ tags: ['red'], locale: '', perPage: 0, sortingOrder: 'None', filter: [] })
  expect(await start({ page: { nextPage: 2 } }).asset.findAssets('source')).toMatchObject({ nextPage: 2 })
})

test('a source answers the engine, and its failures too', async () => {
  // The position is the index among the arguments of addAssetSource: 1 is findAssets, 2 is
  // fetchAsset and 8 is applyAssetToBlock.
  const ask = async (source: Partial<AssetSource>, position: number, ...question: unknown[]) => {
    const { asset, added } = start()
    asset.addSource({ id: 'mine', findAssets: () => null, ...source })
    const answer = vi.fn()
    const callback = added.mock.calls[0]![position] as (...given: unknown[]) => void
    callback(...question, { invoke: answer } satisfies Answer<unknown>)
    // The callback's type promises nothing to await, so the test polls until the answer has
    // arrived.
    await vi.waitFor(() => expect(answer).toHaveBeenCalledOnce())
    return answer.mock.calls[0]![0]
  }
  const fail = (error: unknown) => async () => {
    throw error
  }
  expect(await ask({}, 1, {})).toEqual({ assets: [], total: 0, currentPage: 0 })
  expect(await ask({ findAssets: () => ({ assets: [{ id: 'a' }], total: 1, currentPage: 0 }) }, 1, {})).toMatchObject({
    assets: [{ id: 'a', active: false, context: { sourceId: 'mine' } }],
  })
  expect(await ask({ findAssets: fail(new Error('offline')) }, 1, {})).toBe('offline')
  expect(await ask({ findAssets: async () => ({}) as AssetResult }, 1, {})).toContain('without a list of assets')
  // A thrown undefined has no message, so the text names the function that failed instead.
  expect(await ask({ findAssets: fail(undefined) }, 1, {})).toBe('Unknown error in user-defined `findAssets`')
  expect(await ask({ fetchAsset: async () => null }, 2, 'a', 'en')).toBeNull()
  expect(await ask({ applyAssetToBlock: async () => {} }, 8, { id: 'a' }, 5)).toEqual({})
})

test('the latest middleware runs first, the engine last', async () => {
  const { asset, steps } = start()
  const step = (name: string) =>
    asset.registerApplyMiddleware((source, { id }, next, { clipType }) => {
      steps.push(`${name} ${clipType}`)
      return next(source, { id: `${id}+${name}` })
    })
  step('first')
  const removeSecond = step('second')
  expect(await asset.apply('source', { id: 'a' }, { clipType: 'overlay' })).toBe(5)
  // Each step adds its name before passing the asset on, so the id a+second+first shows the order
  // as well as the list does.
  expect(steps).toEqual(['second overlay', 'first overlay', 'engine source a+second+first'])

  removeSecond()
  steps.length = 0
  // The signal is aborted before the call, so even the middleware that is still registered must
  // not run.
  const signal = AbortSignal.abort()
  await expect(asset.apply('source', { id: 'a' }, { abortSignal: signal })).rejects.toThrow('AbortSignal received')
  expect(steps).toEqual([])
  // The engine answers with 9, which isValid denies, so the caller gets no block.
  expect(await start({ applied: 9 }).asset.apply('source', { id: 'a' })).toBeUndefined()
})
