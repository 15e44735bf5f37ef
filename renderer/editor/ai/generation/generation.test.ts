/*
 * Checks how the gateway's models are loaded and asked for again, and what the middlewares do
 * around a generation. `fetch` is one shared mock, so each test decides what the gateway answers
 * and can count the requests. The model tests call the loaders directly. The others wrap the whole
 * middleware chain around a made-up provider and watch the host, the input that reaches the
 * provider and the result that comes back.
 */
import type { ChainOptions, ProviderAnswer, TextOutput } from 'ai-plugins/core'
import { composeMiddlewares } from 'ai-plugins/core'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { accountNotices } from '../accountNotices'
import { type GenerationHost, gatewayMiddlewares } from './gatewayMiddlewares'
import { awaitGatewayModels, loadGatewayModels } from './gatewayModels'

const film = ['text', 'image', 'video', 'speech'] as const
const request = vi.fn<typeof fetch>()

beforeEach(() => vi.stubGlobal('fetch', request))
// The mock outlives each test, so its answers and counted calls have to be cleared in between.
afterEach(() => {
  vi.unstubAllGlobals()
  request.mockReset()
})

/**
 * Turns { text2image: ['a'] } into { text2image: [{ id: 'a' }] }, the form from which the loader
 * reads ids.
 */
const listed = (models: Readonly<Record<string, readonly string[]>>) =>
  Response.json(Object.fromEntries(Object.entries(models).map(([key, ids]) => [key, ids.map((id) => ({ id }))])))

const usual = 'google/nano-banana-2'

// An exact id wins even where a longer one is listed before it. Without an exact one, the first id
// that starts with the usual one moves to the front, and the rest keep their order.
test.each([
  ['the usual model comes first', listed({ text2image: ['a', `${usual}-pro`, usual] }), [usual, 'a', `${usual}-pro`]],
  [
    'also under a longer id',
    listed({ text2image: ['a', `${usual}-pro`, `${usual}-x`] }),
    [`${usual}-pro`, 'a', `${usual}-x`],
  ],
])('%s', async (_, answer, ids) => {
  request.mockResolvedValue(answer)
  // Capabilities without ids are left out of the map, so one list remains of the six.
  expect([...(await loadGatewayModels(film)).ids.values()]).toEqual([ids])
})

test('without a list there are texts and pictures, unless the account is why', async () => {
  request.mockRejectedValue(new TypeError('Failed to fetch'))
  const offered = [...(await loadGatewayModels(film)).ids.keys()].map(({ id }) => id)
  expect(offered).toEqual(['text2text', 'text2image', 'image2image'])
  request.mockResolvedValue(new Response(null, { status: 402 }))
  await expect(loadGatewayModels(film)).rejects.toMatchObject({ status: 402 })
})

test('the list is asked for again until it comes, or nobody wants it', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const films = { text2video: ['film'] }
  request.mockRejectedValueOnce(new TypeError('Failed to fetch')).mockResolvedValue(listed(films))
  const awaited = awaitGatewayModels(['video'], () => true)
  // The pauses are 2000 and then 4000 ms: the request at 2000 fails, and the one at 6000 brings
  // the list.
  await vi.advanceTimersByTimeAsync(6000)
  expect([...(await awaited)!.ids.values()]).toEqual([['film']])
  const unwanted = awaitGatewayModels(['video'], () => false)
  await vi.advanceTimersByTimeAsync(6000)
  // Still two requests, since `isWanted` is asked after the pause and before anything is fetched.
  expect([await unwanted, request.mock.calls.length]).toEqual([undefined, 2])
})

const hostOf = (changes: Partial<GenerationHost> = {}) => ({
  designId: 'd',
  consent: vi.fn(async () => true),
  notice: vi.fn(),
  keep: async (address: string) => `kept:${address}`,
  // The promise handed over is a branch of its own that rejects with the generation, so it needs
  // its own catch.
  stayFor: (generation: Promise<unknown>) => void generation.catch(() => {}),
  ...changes,
})

const preventDefault = vi.fn()
const options = { preventDefault, engine: {} } as unknown as ChainOptions

const ask = async (host: GenerationHost, answer: (input: unknown) => Promise<ProviderAnswer>, input = {}) => {
  const run = composeMiddlewares(gatewayMiddlewares(host))(answer)
  return (await run(input, options)).result
}

test('files of the design go to the gateway once, and the result comes back as one of them', async () => {
  const picture = 'brisel://asset/d/assets/0123456789ab.png'
  // Makes a new response for each call, because a body can be read only once.
  request.mockImplementation(async (address) =>
    String(address).endsWith('/uploads')
      ? Response.json({ upload_url: 'put:it', asset_url: 'there' })
      : new Response(new Blob(['x'], { type: 'image/png' })),
  )
  const answer = vi.fn(async () => ({ kind: 'image', url: 'made' }) as const)
  const result = await ask(hostOf(), answer, { prompt: 'cat', image_urls: [picture], first_frame_url: picture })
  expect(answer).toHaveBeenCalledWith(
    { prompt: 'cat', image_urls: ['there'], first_frame_url: 'there' },
    expect.anything(),
  )
  expect(result).toEqual({ kind: 'image', url: 'kept:made' })
  // The picture stands in the input twice but is read, announced and uploaded once, in this order.
  expect(request.mock.calls.map(([address]) => address)).toEqual([picture, 'brisel://gateway/v1/uploads', 'put:it'])
})

test('who refuses is asked again, and then no more', async () => {
  const consent = vi.fn(async () => true).mockResolvedValueOnce(false)
  const host = hostOf({ consent })
  const answer = async () => ({ kind: 'image', url: 'made' }) as const
  const run = () => composeMiddlewares(middlewares)(answer)({}, options)
  // One chain serves all three runs, because the consent is remembered in the closure of this
  // call.
  const middlewares = gatewayMiddlewares(host)
  await expect(run()).rejects.toMatchObject({ name: 'AbortError' })
  await run()
  await run()
  // The refusal is forgotten, so the second run asks again; its yes is kept for the third.
  expect(consent).toHaveBeenCalledTimes(2)
})

test('an account without credits is told of in one sentence, also for a text that was to be read later', async () => {
  const refusal = Object.assign(new Error('refused'), { code: 'insufficient_credits' })
  const host = hostOf()
  // Fails only when first read, after the provider has already answered. The notice depends on the
  // chain reading the first piece itself.
  async function* text(): AsyncGenerator<TextOutput, void, void> {
    await Promise.reject(refusal)
    yield { kind: 'text', text: 'never' }
  }
  await expect(ask(host, async () => text())).rejects.toBe(refusal)
  expect(host.notice).toHaveBeenCalledExactlyOnceWith(accountNotices.credits)
  expect(preventDefault).toHaveBeenCalled()
})
