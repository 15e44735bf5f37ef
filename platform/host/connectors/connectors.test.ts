/*
 * Runs the person's tool servers from end to end: a small HTTP server answers JSON-RPC, and a
 * window with an agent adds it, asks permission and calls its tool. The first test is one story
 * whose steps build on each other, since the stored secrets, the recorded calls and the permission
 * given carry over from one design to the next. The second needs no server and looks only at how a
 * message picks one.
 */
import { readFile, stat } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { begin, windowWithAgent } from '../testing/agentWindow'
import { testFolder } from '../testing/testHost'
import { serverMeant } from './callsFor'

/**
 * Messages below name neither tool, so only the reading one is offered: `find_notes` begins with a
 * reading verb and its one required text is filled with the subject, while the destructive hint
 * rules out `delete_notes`.
 */
const tools = [
  {
    name: 'find_notes',
    inputSchema: { type: 'object', properties: { query: { type: 'string' } }, required: ['query'] },
  },
  { name: 'delete_notes', inputSchema: { type: 'object' }, annotations: { destructiveHint: true } },
]
/**
 * Keyed by JSON-RPC method. Any other method is answered with the error for an unknown one.
 */
const answers: Readonly<Record<string, object>> = {
  initialize: {
    protocolVersion: '2025-06-18',
    capabilities: { tools: {} },
    serverInfo: { name: 'notes', version: '1' },
  },
  'tools/list': { tools },
  'tools/call': { content: [{ type: 'text', text: 'Bring a *lantern*.' }] },
}

/** A tool server on this machine, which lets in only who brings the right header, and remembers the calls of its tools. */
async function toolServer() {
  const calls: unknown[] = []
  const server = createServer(async (request, response) => {
    // This status is what `Connectors` turns into `needs_signin`.
    if (request.headers.authorization !== 'Bearer 7') return response.writeHead(401).end()
    // The client may try a GET to open an event stream; 405 tells it that there is none.
    if (request.method !== 'POST') return response.writeHead(405).end()
    const { id, method, params } = JSON.parse(Buffer.concat(await request.toArray()).toString())
    // A message without an id is a notification: it is accepted, and gets no result.
    if (id === undefined) return response.writeHead(202).end()
    if (method === 'tools/call') calls.push(params)
    const result = answers[method]
    response.writeHead(200, { 'Content-Type': 'application/json' })
    return response.end(
      JSON.stringify({
        jsonrpc: '2.0',
        id,
        ...(result ? { result } : { error: { code: -32601, message: 'Unknown' } }),
      }),
    )
  })
  // Port 0 lets the system pick a free one, which is known only once the server listens; the
  // address is read after that.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done))
  // `close` alone would leave kept-alive connections open, and a client could go on using them. It
  // may run twice, from the test and when that finishes.
  const close = () => {
    server.close()
    server.closeAllConnections()
  }
  onTestFinished(close)
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/mcp`
  return { server: { type: 'http', url } as const, calls, close }
}

test('a server is ready once it has answered, and its real tools are called as the person allows it', async () => {
  const dataFolder = await testFolder()
  const window = await windowWithAgent({ dataFolder })
  const { server, calls, close } = await toolServer()
  const secrets = { Authorization: 'Bearer 7' }
  const added = await window.invoke('userServers', { op: 'add', name: 'notes', server, secrets })
  expect(added).toMatchObject([{ name: 'notes', state: 'ready' }])
  expect(JSON.stringify([added, window.snapshot])).not.toContain('Bearer')
  const file = join(dataFolder, 'connector-secrets.json')
  // The mask keeps the bits of group and others: 0o600 gives 0, 0o644 would give 0o044.
  expect((await stat(file)).mode & 0o077, 'nobody else reads it').toBe(0)
  // Added without secrets, so the same server answers 401.
  expect(await window.invoke('userServers', { op: 'add', name: 'closed', server })).toMatchObject([
    {},
    { name: 'closed', state: 'needs_signin' },
  ])
  await window.invoke('userServers', { op: 'remove', name: 'closed' })

  // Waits until the agent is done with this very design, so that the messages are complete.
  const told = async (id: string) => {
    const { active } = await window.until(({ active, busy }) => !busy && active?.id === id && active.scene)
    return JSON.stringify(active!.messages)
  }
  // Begins a design and waits for its permission card; a second card would mean that more than the
  // reading tool was offered.
  const asked = async (brief: string) => {
    const { id } = await begin(window, brief)
    const [card, ...others] = (await window.until(({ permissions }) => permissions?.[id])).permissions![id]!
    expect(others).toEqual([])
    return { id, card: card! }
  }
  const first = await asked('Poster for the night walk, see my notes')
  expect(first.card).toMatchObject({ server: 'notes', tool: 'find_notes', fields: [{ name: 'query' }] })
  await window.invoke('answerPermission', { id: first.id, card: first.card.id, outcome: 'deny' })
  expect(await told(first.id)).toContain('I go on without find_notes.')
  // Denied, so nothing reached the server.
  expect(calls).toEqual([])

  const second = await asked('Flyer for the night walk, see my notes')
  await window.invoke('answerPermission', { id: second.id, card: second.card.id, outcome: 'always' })
  expect(await told(second.id)).toContain('Bring a')
  // What the card showed is exactly what was sent.
  expect(calls).toEqual([{ name: 'find_notes', arguments: JSON.parse(second.card.raw) }])

  const { id } = await begin(window, 'Story for the night walk, see my notes')
  await told(id)
  // One call from the second design and one from this, for which no card was answered.
  expect(calls, 'always allowed').toHaveLength(2)

  // From here on connecting fails before the server has given its version, which makes it
  // `unreachable` instead of `ready`.
  close()
  const last = await begin(window, 'Deck for the night walk, see my notes')
  expect(await told(last.id)).toContain('doesn’t answer')
  expect(await window.invoke('userServers', { op: 'list' })).toMatchObject([{ state: 'unreachable' }])
  await window.invoke('userServers', { op: 'remove', name: 'notes' })
  // The removed server's entry is set to undefined, which JSON leaves out.
  expect(await readFile(file, 'utf8')).toBe('{}')
})

// `shop` isn't found within "workshop", capitals don't matter, and the plus signs of `c++` are
// taken literally. A message that names no server but asks for the person's tools gets the first
// enabled one, here `shop`.
test('a server is meant by its whole name', () => {
  const servers = ['shop', 'c++'].map(
    (name) => ({ id: name, name, enabled: true, server: { type: 'http', url: '' } }) as const,
  )
  const meant = (message: string) => serverMeant(message, servers)?.name
  expect([
    meant('Poster for a workshop'),
    meant('Ask Shop for prices'),
    meant('A talk on C++'),
    meant('Use my tools'),
  ]).toEqual([undefined, 'shop', 'c++', 'shop'])
})
