/*
 * Runs the gateway client against a real HTTP server on the local machine, so that requests,
 * streams, cancelling and closed connections are tested as they happen on the wire. Each test
 * scripts the server's answers through small builders for refusals, JSON and event streams, then
 * checks both what the client gives back and what the server was asked. The tables turn a
 * rejection into its message, so that successes and failures share one comparison. The last tests
 * cover the client shared by an editor, the results a token action may give and the texts a person
 * reads.
 */
import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { expect, onTestFinished, test, vi } from 'vitest'
import { createGatewayClient, GatewayError, gatewayErrorNotification, getGatewayClient, isGatewayError } from '.'

type Answer = (response: ServerResponse, request: IncomingMessage) => void

/** A gateway that answers as the test says, one answer after the other and the last one for good. */
async function gateway(...answers: readonly Answer[]) {
  // Grows by one entry for each request, and its length also picks the next answer.
  const asked: { readonly line: string; readonly headers: IncomingMessage['headers']; readonly body: string }[] = []
  const server = createServer(async (request, response) => {
    // The index stops at the last answer: with two answers, a fifth request gets Math.min(4, 1) =
    // 1. With none it is -1, which finds nothing, and the request stays unanswered.
    const answer = answers[Math.min(asked.length, answers.length - 1)]
    // The entry is added once the body has been read and before the answer goes out, so a test
    // that has its answer also finds its request here. Requests that arrive together may get the
    // same answer, as neither is counted yet.
    asked.push({ line: `${request.method} ${request.url}`, headers: request.headers, body: await text(request) })
    answer?.(response, request)
  })
  // Port 0 lets the system pick a free port, which can be read only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  onTestFinished(() => {
    // A test may leave a response open, and close() alone would wait for that connection.
    server.closeAllConnections()
    server.close()
  })
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  // A mock, so that tests can count how often a token is asked for or make one request for it
  // fail.
  const getToken = vi.fn(async () => 'a token')
  return { address, asked, server, getToken, client: createGatewayClient(address, getToken) }
}

const refuses =
  (status: number, body = '', headers: Record<string, string> = {}): Answer =>
  (response) =>
    response.writeHead(status, headers).end(body)

const tells =
  (body: unknown): Answer =>
  (response) =>
    response.end(JSON.stringify(body))

const streams =
  (...pieces: readonly (string | Uint8Array)[]): Answer =>
  (response) => {
    for (const piece of pieces) response.write(piece)
    response.end()
  }

/** Each byte as a piece of its own: lines, names and letters are all cut. */
const inBytes = (body: string) => streams(...[...Buffer.from(body)].map((byte) => Uint8Array.of(byte)))

/**
 * The reader acts on the data line itself; the empty line after it is how the event stream format
 * ends an event.
 */
const event = (name: string, data: unknown) => `event: ${name}\ndata: ${JSON.stringify(data)}\n\n`
const delta = (data: string) => event('generation.delta', { contentType: 'text', data })
const completed = (...output: readonly unknown[]) => event('generation.completed', { output })
const picture = { url: 'made.png', type: 'image_url', content_type: 'image/png' }

/** What a stream gives on the way, and how it ends. */
async function readAll(stream: AsyncGenerator<string, string>) {
  const pieces: string[] = []
  while (true) {
    // Steps by hand because a for await loop would drop the value that the generator returns,
    // which is the result here.
    const { done, value } = await stream.next()
    if (done) return { pieces, result: value }
    pieces.push(value)
  }
}

/**
 * Has no space after the colons and no empty line at the end, and must still be read as a whole
 * event.
 */
const failed = 'event:generation.failed\ndata:{"error":{"code":"upstream_error","message":"No."},"request_id":"r1"}\n'

// Some rows pin down rules of the reader. A data line counts only after an event line, and only
// the first one does. The first entry that passes the filter decides, so one without an address
// fails even if a good one follows. A last line without its line break is dropped, which makes the
// stream end too early.
test.each<[string, Answer, string]>([
  ['in one piece', streams(completed(picture)), 'made.png'],
  ['byte by byte', inBytes(`: hello\r\n${completed(picture).replaceAll('\n', '\r\n')}`), 'made.png'],
  ['data without an event', streams(`data: {"output":[]}\n${completed(picture)}`), 'made.png'],
  ['a second data line', streams('event: other\ndata: 1\ndata: 2\n', completed(picture)), 'made.png'],
  ['among others', streams(completed({ url: 'made.mp4' }, picture)), 'made.png'],
  ['no match', streams(completed({ url: 'made.mp4' })), 'Gateway response did not include a matching output'],
  [
    'a match without an address',
    streams(completed({ type: 'image_url' }, picture)),
    'Gateway response did not include a matching output',
  ],
  ['an early end', streams(delta('x')), 'SSE stream ended without a completion event'],
  ['a cut last line', streams(completed(picture).trim()), 'SSE stream ended without a completion event'],
  ['a failure', streams(failed), 'Gateway generate failed: stream upstream_error - No. (request id: r1)'],
  ['no JSON', streams('event: generation.completed\ndata: {\n'), expect.stringContaining('JSON') as unknown as string],
])('a file: %s', async (_, answer, expected) => {
  const { client } = await gateway(answer)
  // Looks at the type alone, so the entry for made.mp4, which has none, never matches.
  const outputFilter = ({ type }: { readonly type?: string }) => type === 'image_url'
  const outcome = await client.generate('m', {}, { outputFilter }).catch((error: Error) => error.message)
  expect(outcome).toEqual(expected)
})

// The pieces hold the whole text so far, not the single deltas. A stream that breaks off keeps the
// text it had, and a completed one may be empty; only a stream with neither text nor completion is
// an error.
test.each<[string, Answer, Awaited<ReturnType<typeof readAll>> | string]>([
  [
    'cut letters',
    inBytes(delta('Grüße ') + delta('🎈') + completed()),
    { pieces: growing('Grüße ', '🎈'), result: 'Grüße 🎈' },
  ],
  ['broken off', streams(delta('Half')), { pieces: ['Half'], result: 'Half' }],
  ['nothing to say', streams(completed()), { pieces: [], result: '' }],
  ['an empty stream', streams(), 'SSE stream ended without content'],
  ['a failure', streams(failed), 'Gateway generate failed: stream upstream_error - No. (request id: r1)'],
])('a text: %s', async (_, answer, expected) => {
  const { client } = await gateway(answer)
  expect(await readAll(client.generateStream('m', {})).catch((error: Error) => error.message)).toEqual(expected)
})

/**
 * Builds the expected pieces: 'a' and 'b' become 'a' and 'ab'.
 */
function growing(...pieces: readonly string[]): string[] {
  return pieces.map((_, index) => pieces.slice(0, index + 1).join(''))
}

// Without a usable body the status gives the code: 429 is not in the table and lies below 500, so
// it is unknown, while 502 becomes internal_error. An error that is a plain string counts as no
// body. In the last row the type stands in for the missing code, and the blank header gives way to
// the trimmed id from the body.
test.each<[Answer, string, Record<string, unknown>]>([
  [refuses(402), '402 insufficient_credits', {}],
  [refuses(404), '404 model_not_found', {}],
  [refuses(429), '429 unknown', {}],
  [refuses(502, '<h1>Bad gateway</h1>'), '502 internal_error', {}],
  [refuses(503, '{"error":"busy"}'), '503 provider_unavailable', {}],
  [
    refuses(
      400,
      '{"error":{"type":"validation_error","message":"Too long.","provider":"p","upstream_status":422},"request_id":" r2 "}',
      { 'x-request-id': '  ' },
    ),
    '400 validation_error - Too long. (request id: r2)',
    { provider: 'p', upstreamStatus: 422, requestId: 'r2' },
  ],
])('a refused request tells why: %#', async (answer, told, facts) => {
  const { client } = await gateway(answer)
  // Keeps the error itself and not just its message, since its fields are checked too.
  const error = await client.fetchSchema('m').catch((error: unknown) => error)
  expect(isGatewayError(error)).toBe(true)
  expect(error).toMatchObject({ message: `Gateway schema failed: ${told}`, operation: 'schema', ...facts })
})

test('all who need a token wait for one request; a refused token is replaced once', async () => {
  const schema = { name: 'Model' }
  // Two refusals are scripted because both calls go out with the first token.
  const { client, getToken, asked } = await gateway(refuses(401), refuses(401), tells(schema))
  expect(await Promise.all([client.fetchSchema('a/b'), client.fetchSchema('a/b')])).toEqual([schema, schema])
  // One token for both calls at the start and one for both after the refusal.
  expect(getToken).toHaveBeenCalledTimes(2)
  // Two refused requests and their two repeats.
  expect(asked).toHaveLength(4)
  expect(asked[0]!.line).toBe('GET /v1/models/schema?model=a%2Fb')

  // This gateway refuses for good, so the second 401 has to reach the caller instead of starting a
  // third try.
  const closed = await gateway(refuses(401))
  await expect(closed.client.fetchSchema('m')).rejects.toMatchObject({ code: 'unauthorized', status: 401 })
  expect(closed.getToken).toHaveBeenCalledTimes(2)
  expect(closed.asked).toHaveLength(2)
})

test('a token that can’t be had fails every waiting call as it is, and is asked for again', async () => {
  const { client, getToken } = await gateway(tells({}))
  const failure = new Error('Nobody is signed in.')
  // Fails only the first request for a token; later ones give 'a token' again.
  getToken.mockRejectedValueOnce(failure)
  // Two different operations wait for the same token, so one failure has to reject both.
  const calls = [client.fetchSchema('m'), client.upload(new Blob(), 'image/png')]
  for (const outcome of await Promise.allSettled(calls))
    expect(outcome).toEqual({ status: 'rejected', reason: failure })
  // The failure must not be kept: this call asks a second time and succeeds.
  await client.fetchSchema('m')
  expect(getToken).toHaveBeenCalledTimes(2)
})

test('a file goes up with its type alone', async () => {
  // The address is known only after the server has started, so this answer is built when the
  // request comes in.
  const { address, asked, getToken } = await gateway(
    (...asked) => tells({ upload_url: `${address}/put`, asset_url: 'kept' })(...asked),
    refuses(204),
  )
  // The slash at the end must not double in the path, and the authorization given here has to win
  // over the token.
  const client = createGatewayClient(`${address}/`, getToken, { authorization: 'Own', 'x-app': 'brisel' })
  expect(await client.upload(new Blob(['bytes']), 'image/png')).toMatchObject({ asset_url: 'kept' })
  expect(asked).toMatchObject([
    {
      line: 'POST /v1/uploads',
      body: '{"content_type":"image/png"}',
      headers: { authorization: 'Own', 'x-app': 'brisel' },
    },
    { line: 'PUT /put', body: 'bytes', headers: { 'content-type': 'image/png' } },
  ])
  // Headers meant for the gateway must stay out of the request to the upload address, which may
  // belong to another host.
  expect(asked[1]!.headers).not.toHaveProperty('x-app')
  expect(asked[1]!.headers).not.toHaveProperty('authorization')
})

test.each<[string, Answer]>([
  ['before an answer', () => {}],
  ['in a stalled stream', (response) => response.write(delta('One'))],
])('a cancelled generation ends with its own reason and leaves nothing open: %s', async (_, answer) => {
  const closed = vi.fn()
  // The close event of each response shows that the client has let go of its connection.
  const { client, asked } = await gateway((response, request) => {
    response.once('close', closed)
    answer?.(response, request)
  })
  const cancelling = new AbortController()
  const { signal } = cancelling
  const runs = [
    client.generate('m', {}, { abortSignal: signal }),
    readAll(client.generateStream('m', {}, { abortSignal: signal })),
  ]
  // Cancelling waits until both requests have arrived; otherwise they might end before they were
  // ever sent.
  await vi.waitFor(() => expect(asked).toHaveLength(2))
  // The reason is a plain string, so a general abort error or the reader's own 'Generation
  // aborted' in its place would be noticed.
  cancelling.abort('USER_CANCEL')
  for (const outcome of await Promise.allSettled(runs))
    expect(outcome).toEqual({ status: 'rejected', reason: 'USER_CANCEL' })
  await vi.waitFor(() => expect(closed).toHaveBeenCalledTimes(2))
})

test('a reader that has enough closes the line', async () => {
  const responses: ServerResponse[] = []
  const { client } = await gateway((response) => {
    responses.push(response)
    // The response is never ended, so it can close only from the client's side.
    response.write(delta('One') + completed(picture))
  })
  // The delta that comes first is passed over, and the address is returned although the stream is
  // still open.
  expect(await client.generate('m', {})).toBe('made.png')
  for await (const text of client.generateStream('m', {})) {
    expect(text).toBe('One')
    // Leaving the loop ends the generator, whose cleanup cancels the reader of the body.
    break
  }
  // A response that has already closed won't send the event again, so waiting for it alone could
  // hang.
  await Promise.all(responses.map((response) => response.closed || once(response, 'close')))
})

test('an unreachable gateway is a network error', async () => {
  const { client, server } = await gateway()
  // Nothing listens on the port any more. No HTTP answer exists, hence the status 0.
  server.close()
  await expect(client.generate('m', {})).rejects.toMatchObject({ code: 'network_error', status: 0 })
})

test('an editor has one client for a gateway, whose token its action gives', async () => {
  const { address, asked } = await gateway(tells({}))
  const run = vi.fn(async (): Promise<unknown> => 'brisel-app')
  const trelvo = { actions: { run } } as unknown as Parameters<typeof getGatewayClient>[0]
  // The address and the token action make up the key. Another token lifetime finds the same
  // client, while another action gets a client of its own.
  const client = getGatewayClient(trelvo, { gatewayUrl: address, headers: { 'x-first': 'yes' } })
  expect(getGatewayClient(trelvo, { gatewayUrl: address, tokenCacheTTL: 1 })).toBe(client)
  expect(getGatewayClient(trelvo, { gatewayUrl: address, tokenActionId: 'another' })).not.toBe(client)
  await client.fetchSchema('m')
  expect(run).toHaveBeenCalledWith('zv.zelvan.ai.getToken')
  // The headers of the first call still apply, though the second one named none.
  expect(asked[0]!.headers).toMatchObject({ authorization: 'Bearer brisel-app', 'x-first': 'yes' })
})

// Each message needs to be only a part of the one thrown, so the row for the raw key gives just
// its beginning.
test.each([
  ['', "Action 'token' returned an empty token string"],
  ['sk_secret', "The token action 'token' returned a raw API key."],
  [
    { dangerouslyExposeApiKey: '' },
    "Action 'token' returned { dangerouslyExposeApiKey } but the value is not a valid string",
  ],
  [undefined, "Action 'token' must return either a token string or { dangerouslyExposeApiKey: string }"],
])('the token action may not give %j', async (result, message) => {
  // Clients are kept per editor object, so a new object for each row keeps the rows apart.
  const trelvo = { actions: { run: async () => result } } as unknown as Parameters<typeof getGatewayClient>[0]
  await expect(getGatewayClient(trelvo, { tokenActionId: 'token' }).fetchSchema('m')).rejects.toThrow(message)
})

test('the person reads why a gateway declines a wish; other failures have words of ours', () => {
  const told = (code: string) => {
    // The detail is what the notification later finds as the cause of the error.
    const error = new GatewayError({ operation: 'generate', status: 0, code, detail: 'Nobody can draw this.' })
    return gatewayErrorNotification().message({ error })
  }
  expect(told('declined')).toBe('Nobody can draw this.')
  // The detail is left out here: any code but 'declined' leads to a translation key.
  expect(told('invalid_request')).toBe('zv.zelvan.ai.error.invalidRequest')
})
