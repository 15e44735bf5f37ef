/*
 * Runs the gateway behind a real test host and talks to it through the client that plugins use,
 * with a signed-in window beside it to watch the credits. The first test goes through each
 * capability and reads the files that come back, the second takes a detail far out of range and a
 * full disk, and the third goes through failures, refusals and the states of an account. Orders to
 * the host's control address bring about the faults, and they have to be given before the request
 * they concern.
 */
import { createGatewayClient } from 'ai-plugins/gateway'
import { readPictureSize } from 'editor-kit/pictures'
import { BufferSource, Input, MP4, WAVE } from 'mediabunny'
import { StoringWatch } from 'platform/host/store/StoringWatch'
import { TestWindow } from 'platform/host/testing/TestWindow'
import { startTestHost } from 'platform/host/testing/testHost'
import { expect, onTestFinished, test, vi } from 'vitest'

/** The gateway behind a host's own address, as a window reaches it. */
async function openGateway() {
  const host = await startTestHost()
  const outside = `${host.address}${host.token}`
  // Kept before the stub takes its place, since the stub would otherwise call itself without end.
  const fetchOutside = fetch
  vi.stubGlobal('fetch', (address: string, request?: RequestInit) =>
    fetchOutside(address.replace('brisel://', `${outside}/brisel/`), request),
  )
  onTestFinished(() => void vi.unstubAllGlobals())
  const control = (command: object) => fetch(`${outside}/control`, { method: 'POST', body: JSON.stringify(command) })
  const window = await TestWindow.open(host)
  await window.invoke('account', { action: 'login' })
  // The credits are read with a non-null assertion below, so the account has to be signed in
  // before a test asks for them.
  await window.until(({ account }) => account.signedIn)
  const client = createGatewayClient('brisel://gateway', async () => 'brisel-app')
  const read = async (address: string) => new Uint8Array(await (await fetch(address)).arrayBuffer())
  // `credits` is a function, so that each call reads the window's present snapshot instead of the
  // balance at the start.
  return { client, control, window, read, credits: () => window.snapshot.account.credits! }
}

/**
 * Takes films and speech alike, since the reader finds out from the bytes which of the two formats
 * it has.
 */
const opened = (bytes: Uint8Array) => new Input({ source: new BufferSource(bytes), formats: [MP4, WAVE] })

test('every kind of model answers with a real file or text, and takes its credits', async () => {
  const { client, window, read, credits } = await openGateway()
  const models = await (await fetch('brisel://gateway/v1/models?groupBy=capability')).json()
  // The order counts too: it is that in which the capabilities first occur in the list of models.
  expect(Object.keys(models)).toEqual([
    'text2text',
    'text2image',
    'image2image',
    'text2video',
    'image2video',
    'text2speech',
  ])
  for (const { id } of Object.values<{ id: string }[]>(models).flat())
    expect((await client.fetchSchema(id)).input_schema).toHaveProperty('properties')
  const before = credits()

  const content = 'Improve this.\n<original_text>\nA truely good day\n</original_text>\n'
  const texts: string[] = []
  for await (const text of client.generateStream('anthropic/claude-sonnet-4.6', {
    messages: [{ role: 'user', content }],
  }))
    texts.push(text)
  // The last text alone has to be the whole answer, so the stream must hand out all that is
  // written so far, not just the newest piece.
  expect(texts.at(-1)).toBe('A truly good day')

  const picture = await client.generate('google/nano-banana-2', {
    prompt: 'A red boat',
    format: { width: 200, height: 120 },
  })
  expect(readPictureSize(await read(picture))).toMatchObject({ width: 200, height: 120 })

  const { asset_url } = await client.upload(new Blob([(await read(picture)) as BlobPart]), 'image/png')
  const edited = await client.generate('google/nano-banana-2-edit', {
    prompt: 'Make it night',
    image_urls: [asset_url],
  })
  // No format is given here, so the size has to come from the uploaded picture.
  expect(readPictureSize(await read(edited))).toMatchObject({ width: 200, height: 120 })
  // The same size would also fit an unchanged copy, so the bytes have to differ.
  expect(await read(edited)).not.toEqual(await read(picture))

  const film = await client.generate('google/veo-3.1-fast-image', {
    prompt: '',
    image_urls: [asset_url],
    duration: '1s',
  })
  // `1s` isn't among the choices of the schema, but `makeFilm` reads the number in it and allows
  // one second. That gives 24 frames at 24 a second and keeps the test quick.
  expect(await opened(await read(film)).computeDuration()).toBeCloseTo(1)
  const heard = await client.generate('google/veo-3.1-fast', {
    prompt: 'The sea',
    duration: '1s',
    generate_audio: true,
  })
  expect(await opened(await read(heard)).getPrimaryAudioTrack()).toMatchObject({ codec: 'flac' })
  const speech = await client.generate('elevenlabs/eleven-v3-tts', { prompt: 'Good morning, everyone!' })
  expect(await opened(await read(speech)).computeDuration()).toBeGreaterThan(1)

  // One text, two pictures, two films and one speech make 95 credits. The window may hear of the
  // last of them later than the client, hence the wait.
  await window.until(() => credits() === before - 1 - 4 - 4 - 40 - 40 - 6)
  const { id } = await window.invoke('create', { title: 'With a film' })
  expect(await window.invoke('persistGeneratedMedia', { id, url: film })).toMatch(
    /^workspace:\/\/assets\/[\da-f]{64}\.mp4$/,
  )
})

test('a picture with endless details is one with many, and none is made that the disk has no room for', async () => {
  const { client, credits, read } = await openGateway()
  // The schema allows a detail of 10 at most. A billion still has to give a readable picture in a
  // time that the test can wait for.
  const draw = () => client.generate('brisel/sketch-1', { prompt: 'Stars', detail: 1e9 })
  expect(readPictureSize(await read(await draw()))).toBeDefined()
  const before = credits()
  // Set on the prototype, so that it reaches the instance inside the host, which the test has no
  // hold of.
  const looking = vi.spyOn(StoringWatch.prototype, 'hasRoom').mockResolvedValue(false)
  onTestFinished(() => looking.mockRestore())
  await expect(draw()).rejects.toMatchObject({ code: 'insufficient_storage' })
  expect(credits()).toBe(before)
  const words = { role: 'user', content: 'Improve this.\n<original_text>\nA truely good day\n</original_text>\n' }
  const text = client.generateStream('anthropic/claude-sonnet-4.6', { messages: [words] })
  // A first piece of text is enough to show that a full disk stops pictures but not writing.
  expect((await text[Symbol.asyncIterator]().next()).done).toBe(false)
})

test('the account decides who may generate, and a broken or cancelled generation costs nothing', async () => {
  const { client, control, credits, window } = await openGateway()
  const before = credits()
  const draw = (abortSignal?: AbortSignal, prompt = 'A tree') =>
    client.generate('google/nano-banana-2', { prompt }, { abortSignal })
  await control({ do: 'gateway', failed: true })
  await expect(draw()).rejects.toMatchObject({ code: 'upstream_error', status: 0, provider: 'google' })
  await expect(
    client.generate('google/nano-banana-2-edit', { prompt: 'x', image_urls: ['https://elsewhere.test/a.png'] }),
  ).rejects.toMatchObject({ code: 'invalid_request' })
  // The failure ordered above concerned one request only, so this refusal comes from the prompt
  // itself.
  await expect(draw(undefined, 'A xylophone')).rejects.toMatchObject({ code: 'declined' })
  const cancelling = new AbortController()
  const cancelled = draw(cancelling.signal)
  // Nothing is awaited between the request and this, so no answer can have arrived before it is
  // cancelled.
  cancelling.abort()
  await expect(cancelled).rejects.toThrow('aborted')

  await control({ do: 'gateway', status: 503, request: 'schema', always: true })
  await expect(client.fetchSchema('google/nano-banana-2')).rejects.toMatchObject({ status: 503 })
  await control({ do: 'gateway', status: 401 })
  // One 401 must not reach the caller: the client still has to come back with the schema.
  expect(await client.fetchSchema('google/nano-banana-2')).toMatchObject({ capability: 'text2image' })
  // One comparison covers every drawing above that failed, was refused or was cancelled, so it
  // stands before the account itself is changed.
  expect(credits()).toBe(before)

  await control({ do: 'account', state: 'outOfCredits' })
  await expect(draw()).rejects.toMatchObject({ code: 'insufficient_credits', status: 402 })
  await expect(client.fetchSchema('google/nano-banana-2')).rejects.toMatchObject({ status: 402 })
  await window.invoke('account', { action: 'logout' })
  await expect(draw()).rejects.toMatchObject({ code: 'unauthorized', status: 401 })
})
