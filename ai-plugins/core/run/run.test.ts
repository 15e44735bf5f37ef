import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { GenerateOptions, GenerationMiddleware, GenerationProvider, ProviderAnswer } from '../contract'
import { createProviderGenerate } from '.'
import { buildDummyText } from './dry-run/buildDummyText'
import { sineToneWav } from './dry-run/sineToneWav'

const picture = { kind: 'image', url: 'picture.png' } as const

/**
 * `middleware` belongs to the provider, while `options.middlewares` are the caller's and run
 * inside those. The engine made here has a `block`, without which each run would count as aborted
 * because its editor is closed.
 */
function ask(
  answer: (signal: AbortSignal | undefined) => Promise<ProviderAnswer>,
  options: GenerateOptions = {},
  provider: Partial<GenerationProvider> = {},
  middleware: readonly GenerationMiddleware[] = [],
) {
  const generate = createProviderGenerate({
    provider: {
      id: 'painter',
      kind: 'image',
      ...provider,
      output: { middleware, generate: (_, { abortSignal }) => answer(abortSignal) },
    },
    trelvo: {} as EditorObject,
    engine: { block: {} } as TrelvoEngine,
  })
  return generate({ prompt: 'A whale' }, { debug: false, ...options })
}

async function readAll<Item>(stream: AsyncIterable<Item>): Promise<Item[]> {
  const items = []
  for await (const item of stream) items.push(item)
  return items
}

/**
 * `isAbortError` looks for an `Error` of this name, so a plain one with the name changed will do.
 */
const aborted = () => Object.assign(new Error('stopped'), { name: 'AbortError' })

test.each<[string, () => Promise<ProviderAnswer>, object]>([
  ['an output', async () => picture, { status: 'success', type: 'sync', output: picture }],
  ['nothing', async () => undefined, { status: 'error', message: 'No output generated' }],
  ['an error', async () => new Error('Out of paint'), { status: 'error', message: 'Out of paint' }],
  ['a failure', () => Promise.reject('Out of paint'), { status: 'error', message: 'Out of paint' }],
  ['an abort', () => Promise.reject(aborted()), { status: 'aborted', message: 'stopped' }],
  ["the person's cancel", () => Promise.reject('USER_CANCEL'), { status: 'aborted', message: 'USER_CANCEL' }],
])('a provider that gives %s', async (_, answer, result) => {
  // `toMatchObject` leaves aside the `middlewareOptions` and `error` that answers also carry.
  expect(await ask(answer)).toMatchObject(result)
})

test('whatever a provider gives after a cancel, its run is aborted', async () => {
  const controller = new AbortController()
  // Cancels during the provider's work and then fails with an error that doesn't look like an
  // abort, so only the signal can tell.
  const late = async () => {
    controller.abort('USER_CANCEL')
    throw new TypeError('network error')
  }
  expect((await ask(late, { abortSignal: controller.signal })).status).toBe('aborted')
  // The signal has fired by now, so this run must end before its provider is asked.
  const never = vi.fn()
  expect(await ask(never, { abortSignal: controller.signal })).toEqual({ status: 'aborted' })
  expect(never).not.toHaveBeenCalled()
})

test('middlewares stand around the provider in their order, and what they opened is closed at the end', async () => {
  const steps: string[] = []
  const named =
    (name: string): GenerationMiddleware =>
    async (input, options, next) => {
      steps.push(`${name} ${input.prompt}`)
      options.addDisposer(() => void steps.push(`close ${name}`))
      // The added mark shows that the inner middleware gets the input as the outer one passed it
      // on.
      const output = await next({ prompt: `${input.prompt}!` }, options)
      steps.push(`after ${name}`)
      return output
    }
  const failing = async () => {
    steps.push('provider')
    throw new Error('Out of paint')
  }
  const result = await ask(async () => picture, { middlewares: [named('inner')] }, {}, [named('outer')])
  expect(result.status).toBe('success')
  // `splice(0)` hands over the steps and empties the list, so the failing run below is checked on
  // its own.
  expect(steps.splice(0)).toEqual([
    'outer A whale',
    'inner A whale!',
    'after inner',
    'after outer',
    'close inner',
    'close outer',
  ])
  const prevented: GenerationMiddleware = (input, options, next) => {
    options.preventDefault()
    return next(input, options)
  }
  const failed = await ask(failing, { middlewares: [prevented] }, {}, [named('outer')])
  expect([failed.status, failed.middlewareOptions?.defaultPrevented()]).toEqual(['error', true])
  // There is no 'after outer', because `next` threw, yet the disposer has run.
  expect(steps).toEqual(['outer A whale', 'provider', 'close outer'])
})

test('a streamed run is closed when its text has been read', async () => {
  const close = vi.fn()
  async function* words() {
    yield 'A'
    yield 'A whale'
  }
  const opening: GenerationMiddleware = (input, options, next) => {
    options.addDisposer(close)
    return next(input, options)
  }
  const result = await ask(async () => words(), { middlewares: [opening] }, { kind: 'text' })
  if (result.status !== 'success' || result.type !== 'async') return expect.fail(result.status)
  // The run has already answered, but its stream is unread, so nothing may be closed yet.
  expect(close).not.toHaveBeenCalled()
  // Array items are evaluated in order, so the calls are counted after the stream has been read.
  expect([await readAll(result.output), close.mock.calls.length]).toEqual([['A', 'A whale'], 1])
})

test.each([
  [11, 'generated', '[DRY RUN - '],
  [50, 'improved', '[DRY RUN - Dummy Text] Enhanced text that demonstr'],
  [50, 'unknown', '[DRY RUN - Dummy Text] AI-generated content mainta'],
])('a made-up text of %i letters, %s', (length, type, text) => {
  // The cut falls in the marker at 11 letters and in the body at 50. Twenty times as many letters
  // need the continuations.
  expect(buildDummyText(length, type)).toBe(text)
  expect(buildDummyText(length * 20, type)).toHaveLength(length * 20)
})

test('a made-up sound is a file of its length', async () => {
  const file = await (await fetch(sineToneWav(220, 3))).arrayBuffer()
  // Without the 44 bytes of the header, two bytes for each sample leave 44,100 × 3.
  expect((file.byteLength - 44) / 2).toBe(132_300)
})

test('a dry run writes a text as long as the quoted one, without asking the provider', async () => {
  // The dry run waits before its answer and between its slices, so the clock is moved by hand.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  vi.spyOn(console, 'info').mockReturnValue()
  const provider = vi.fn()
  // Not awaited here, since the run can't answer until the clock has moved on.
  const run = ask(provider, { dryRun: true }, { kind: 'text' })
  await vi.advanceTimersByTimeAsync(2000)
  const result = await run
  if (result.status !== 'success' || result.type !== 'async') return expect.fail(result.status)
  const reading = readAll(result.output)
  // 50 letters go out in steps of 3, which makes 17 items with 16 pauses of 100 ms, so 2000 ms are
  // enough.
  await vi.advanceTimersByTimeAsync(2000)
  // 'A whale' quotes nothing and the input names neither language nor type, hence 50 letters of
  // `improved`.
  expect((await reading).at(-1)).toEqual({ kind: 'text', text: buildDummyText(50, 'improved') })
  expect(provider).not.toHaveBeenCalled()
})
