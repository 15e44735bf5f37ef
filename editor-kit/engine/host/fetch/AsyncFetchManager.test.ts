/*
 * Runs the fetch entries against a real HTTP server on this machine and a fake engine module. The
 * path of a request picks the server's behaviour, and the tests drive the entries as the module
 * would: start, poll the state until it leaves 0, allocate, then read the body out of memory. The
 * server is shared by the tests, while each setUp() brings a module and a manager of its own.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { pathToFileURL } from 'node:url'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { fakeModule } from '../testing/fakeModule'
import { fetchEntries } from './AsyncFetchManager'

/**
 * The bytes count upwards, so a slice from the wrong place shows: byte 100 holds 100. After 255
 * they start again at 0.
 */
const content = Buffer.from(Array.from({ length: 300 }, (_, index) => index % 256))

function answer(request: IncomingMessage, response: ServerResponse) {
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://server')
  // Redirects still to come: with left=10 the server answers ten times with 302 before it serves
  // the path itself.
  const left = Number(searchParams.get('left') ?? 0)
  if (left > 0) {
    response.writeHead(302, { Location: `${pathname}?left=${left - 1}` }).end()
  } else if (pathname === '/partial') {
    // Sends 150 bytes although the header announces 100, so that the client has to cut the rest
    // off.
    response.writeHead(206, { 'Content-Range': 'bytes 100-199/300' }).end(content.subarray(100, 250))
  } else if (pathname === '/unknown-size') {
    // The asterisk hides the size of the whole, which leaves Content-Length as the only total.
    response.writeHead(206, { 'Content-Range': 'bytes 0-9/*', 'Content-Length': 10 }).end(content.subarray(0, 10))
  } else if (pathname === '/beyond') {
    response.writeHead(416, { 'Content-Range': 'bytes */300' }).end()
  } else if (pathname === '/echo') {
    request.pipe(response.writeHead(200, { 'X-Seen': String(request.headers['x-sent']) }))
  } else if (pathname === '/slow') {
    // The response is never ended, so the fetch stays pending until it is aborted.
    response.writeHead(200).write(content)
  } else if (pathname === '/status') {
    response.writeHead(Number(searchParams.get('is')), 'Odd').end()
  } else response.writeHead(200, { 'Content-Length': content.length }).end(content)
}

const server = createServer(answer)
let base = ''
beforeAll(async () => {
  // Port 0 lets the system choose a free one, which is read back below.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  // Connections that are still open would keep the server from closing.
  server.closeAllConnections()
  server.close()
})

/**
 * The numbers are positions in the manager's own list of methods.
 */
const methods = { GET: 0, POST: 1, HEAD: 2 }

function setUp(memory?: number) {
  const { module, link, text } = fakeModule(memory)
  const entries = fetchEntries(link)
  const start = (path: string, { range = '', method = 'GET' as keyof typeof methods, body = '' } = {}) => {
    const headers = range ? [entries.importFetchCreateHeader(...text('Range'), ...text(range))] : []
    // The header handles lie in memory as 32-bit integers, four bytes each; the word view is
    // therefore indexed by a quarter of the address.
    const list = module._malloc(headers.length * 4)
    module.words.set(headers, list / 4)
    const address = path.startsWith('/') ? base + path : path
    return entries.importFetchStart(
      methods[method],
      ...text(address),
      list,
      headers.length,
      ...text(body),
      ...text('omit'),
    )
  }
  // State 0 is pending; success and failure both end the wait.
  const settled = (handle: number) => vi.waitFor(() => expect(entries.importFetchState(handle)).not.toBe(0))
  const body = (handle: number) => {
    // Has to come first, because the address and length are -1 until the body has been allocated.
    const allocated = entries.importFetchAllocate(handle)
    const address = entries.importFetchResultAddress(handle)
    return allocated ? module.bytes.slice(address, address + entries.importFetchResultLength(handle)) : undefined
  }
  return { entries, start, settled, body }
}

// The last columns are the status, the total and the part of the content that should arrive. The
// range 0-63 is 64 bytes long, just small enough to be cut out of a full answer; 100-199 from a
// server without ranges yields all 300 bytes.
test.each([
  ['a whole file', '/file', {}, 200, 300, [0, 300]],
  ['only its head', '/file', { method: 'HEAD' }, 200, 300, [0, 0]],
  ['more than the range asked for', '/partial', { range: 'bytes=100-199' }, 206, 300, [100, 200]],
  ['a small beginning from a server without ranges', '/file', { range: 'bytes=0-63' }, 200, 300, [0, 64]],
  ['a middle from a server without ranges', '/file', { range: 'bytes=100-199' }, 200, 300, [0, 300]],
  ['a range of an unknown whole', '/unknown-size', { range: 'bytes=0-9' }, 206, 10, [0, 10]],
  ['a range behind ten redirects', '/file?left=10', { range: 'bytes=0-63' }, 200, 300, [0, 64]],
  ['no content', '/status?is=204', {}, 204, 0, [0, 0]],
] as const)('fetches %s', async (_, path, options, status, total, [from, to]) => {
  const { entries, start, settled, body } = setUp()
  const handle = start(path, options)
  // Still in the same turn as the start, so no answer can have arrived, and allocating must
  // refuse.
  expect([entries.importFetchState(handle), entries.importFetchAllocate(handle)]).toEqual([0, false])
  await settled(handle)
  expect(entries.importFetchStatusCode(handle)).toBe(status)
  expect(entries.importFetchTotalBytes(handle)).toBe(total)
  expect(body(handle)).toEqual(new Uint8Array(content.subarray(from, to)))
  // Allocating again answers true without a second copy.
  expect(body(handle)).toBeDefined()
})

// The status stays -1 where no final response came, as after the eleventh redirect. A 416 still
// tells the total through its Content-Range.
test.each([
  ['a redirect too many', '/file?left=11', { range: 'bytes=0-63' }, -1, 0],
  ['a range beyond the end', '/beyond', { range: 'bytes=900-999' }, 416, 300],
  ['a status above 209', '/status?is=210', {}, 210, 0],
  ['a server that is not there', 'http://127.0.0.1:1/', {}, -1, 0],
] as const)('fails on %s', async (_, path, options, status, total) => {
  const { entries, start, settled } = setUp()
  const handle = start(path, options)
  await settled(handle)
  expect(entries.importFetchState(handle)).toBe(3)
  expect([entries.importFetchStatusCode(handle), entries.importFetchTotalBytes(handle)]).toEqual([status, total])
})

test('sends what stood in memory when it started, and reads local files', async () => {
  const { start, settled, body } = setUp()
  const echo = start('/echo', { method: 'POST', body: 'hello' })
  // The file is this test itself, so the text searched for below is the test's own title.
  const file = start(pathToFileURL(import.meta.filename).href)
  await Promise.all([settled(echo), settled(file)])
  expect(new TextDecoder().decode(body(echo))).toBe('hello')
  expect(new TextDecoder().decode(body(file))).toContain('reads local files')
})

test('an aborted fetch ends in an error, a deleted one is unknown', async () => {
  const { entries, start, settled } = setUp()
  const handle = start('/slow')
  // Waits for all 300 bytes, so that the abort hits a fetch that has its status but not its end.
  await vi.waitFor(() => expect(entries.importFetchReceivedLength(handle)).toBe(300))
  expect([entries.importFetchAbort(handle), entries.importFetchAbort(-5)]).toEqual([true, false])
  await settled(handle)
  // The abort changes the state but keeps the status code received before.
  expect([entries.importFetchState(handle), entries.importFetchStatusCode(handle)]).toEqual([3, 200])
  expect([entries.importFetchDelete(handle), entries.importFetchDelete(handle)]).toEqual([true, false])
  expect([entries.importFetchState(handle), entries.importFetchResultAddress(handle)]).toEqual([-1, -1])
})

test('a body that finds no room in memory is a failure and is written nowhere', async () => {
  const { entries, start, settled } = setUp(300)
  const handle = start('/file')
  await settled(handle)
  // The order matters: allocating is what turns the finished fetch into a failed one.
  expect([entries.importFetchAllocate(handle), entries.importFetchState(handle)]).toEqual([false, 3])
})
