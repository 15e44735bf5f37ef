/*
 * Runs whole engines against a local HTTP server and checks how addresses resolve, how types are
 * told, how requests are limited and shared, and how failed reads recover. The server and its
 * records serve all tests in turn: `asked`, `mostOpen` and `missing` carry over from one to the
 * next, while each test starts its own engine, disposed of afterwards.
 */
import { once } from 'node:events'
import { readFile } from 'node:fs/promises'
import { createServer, type Server } from 'node:http'
import { createRequire } from 'node:module'
import type { AddressInfo } from 'node:net'
import { TrelvoEngine } from 'editor-kit/engine'
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest'

let server: Server
let base: string
let open = 0
let mostOpen = 0
const asked: string[] = []
/**
 * Answered with 404 until a test takes the path out, which lets a file appear between two reads.
 */
const missing = new Set(['/missing', '/late.svg', '/late.woff2'])
const font = createRequire(import.meta.url).resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff2')

beforeAll(async () => {
  server = createServer(async ({ url = '' }, response) => {
    asked.push(url)
    // Left before counting, as it would stay in `open` for good.
    if (url === '/never') return
    mostOpen = Math.max(mostOpen, ++open)
    // The first part is answered once there is another question.
    if (url === '/part0') await once(server, 'request')
    open--
    if (missing.has(url)) response.writeHead(404)
    else if (url.endsWith('.woff2')) return response.end(await readFile(font))
    response.end(url.endsWith('.svg') ? '<?xml version="1.0"?>\n<svg xmlns="http://www.w3.org/2000/svg"/>' : url)
  }).listen(0)
  // Port 0 lets the system choose, so the port is known only once the server listens.
  await once(server, 'listening')
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  vi.spyOn(console, 'log').mockImplementation(() => {})
})
afterAll(() => server.closeAllConnections())

const engines: TrelvoEngine[] = []
afterEach(() => {
  // `splice(0)` empties the list as it hands the engines out, so none is disposed of twice.
  for (const engine of engines.splice(0)) engine.dispose()
  vi.useRealTimers()
})

async function startEngine(): Promise<TrelvoEngine> {
  const engine = await TrelvoEngine.init()
  engines.push(engine)
  return engine
}

test('addresses lead where the resolver says, and files are known by what they hold', async () => {
  const { editor } = await startEngine()
  const buffer = editor.createBuffer()
  // AVIF is told by bytes 4 to 11, so the first four are left unwritten.
  editor.setBufferData(buffer, 4, new TextEncoder().encode('ftypavif'))
  editor.setURIResolver((uri, byDefault) => (uri.startsWith('design:') ? 'pictures/leaf.svg' : byDefault(uri)))
  editor.setSetting('basePath', `${base}/files`)
  expect(await editor.getAbsoluteURI('design:leaf')).toBe(`${base}/files/pictures/leaf.svg`)
  const types = [
    ['design:leaf', 'image/svg+xml'],
    [buffer, 'image/avif'],
    ['data:text/css,%61b', 'text/css'],
    // Whoever tries every way to end these comments is never done.
    [`data:text/plain,${'<!---->'.repeat(60)}`, 'text/plain'],
    ['data:;base64,iVBORw0KGgo=', 'image/png'],
    ['bundle://zv.zelvan.trelvo/fonts/zelvan_font_inter_semibold.otf', 'font/otf'],
    [new URL('../README.md', import.meta.url).href, 'application/octet-stream'],
  ] as const
  for (const [uri, type] of types) expect(await editor.getMimeType(uri), uri).toBe(type)
})

test('a server is asked for a few files at once, and for each of them once', async () => {
  const { editor } = await startEngine()
  editor.setSetting('maxConcurrentRequestsPerHost', 2)
  // Parts 0 to 3, each twice: 8 calls that must lead to 4 requests.
  const uris = Array.from({ length: 8 }, (_, index) => `${base}/part${index % 4}`)
  await Promise.all(uris.map((uri) => editor.getMimeType(uri)))
  // The peak must reach the limit as well as keep to it; `/part0` waits for a second request, so
  // the overlap does not hang on timing.
  expect(mostOpen).toBe(2)
  expect(asked.filter((url) => url.startsWith('/part'))).toHaveLength(4)
})

test('a missing file and a server that never answers are told in a sentence', async () => {
  const { editor } = await startEngine()
  await expect(editor.getMimeType(`${base}/missing`)).rejects.toThrow(`"${base}/missing" could not be read: HTTP 404.`)
  vi.useFakeTimers()
  // The expectation is attached before time moves on, or the rejection would come with nobody
  // handling it.
  const reading = expect(editor.getMimeType(`${base}/never`)).rejects.toThrow('could not be read.')
  await vi.advanceTimersByTimeAsync(31_000)
  await reading
})

test('a picture that was missing is read again when somebody names it again', async () => {
  const { block } = await startEngine()
  const picture = block.createFill('image')
  // Writes the same address both times: the naming itself, not a new value, must start the second
  // read.
  const name = () => block.setString(picture, 'fill/image/imageFileURI', `${base}/late.svg`)
  name()
  await expect.poll(() => block.getState(picture).type).toBe('Error')
  missing.delete('/late.svg')
  name()
  await expect.poll(() => block.getState(picture).type).toBe('Ready')
})

test('a font that was missing is read again when all resources are asked for', async () => {
  const { block, editor } = await startEngine()
  const text = block.create('text')
  block.replaceText(text, 'Late')
  const uri = `${base}/late.woff2`
  block.setFont(text, uri, { name: 'Late', fonts: [{ uri, subFamily: 'Regular', weight: 'normal', style: 'normal' }] })
  const state = () => {
    editor._update?.()
    return block.getState(text).type
  }
  await expect.poll(state).toBe('Error')
  missing.delete('/late.woff2')
  // Once this is awaited, one look at the state must do, without polling.
  await block.forceLoadResources([text])
  expect(state()).toBe('Ready')
})
