/*
 * Checks over real connections whom the host answers, by the origin, host name, token and method
 * of a call. Each test starts a host of its own and builds paths from its address and token. Two
 * helpers reduce a call to its status or to whether a WebSocket opened, so a refusal is a value to
 * compare and not an exception.
 */
import { once } from 'node:events'
import { request } from 'node:http'
import { connect } from 'node:net'
import { expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { startTestHost } from '../testing/testHost'

const foreign = 'http://another-site.test'

function statusOf(address: string, headers: Record<string, string> = {}, method = 'GET'): Promise<number | undefined> {
  return new Promise((resolve, reject) => {
    request(address, { headers, method }, (response) => {
      // The body is of no interest, but unread it would hold up the connection.
      response.resume()
      resolve(response.statusCode)
    })
      .on('error', reject)
      .end()
  })
}

const lineOpens = (address: string, origin?: string) =>
  new Promise<boolean>((resolve) => {
    const socket = new WebSocket(address.replace('http', 'ws'), { origin })
    socket.on('open', () => {
      socket.close()
      resolve(true)
    })
    // A refused handshake arrives as an error, which counts as "did not open".
    socket.on('error', () => resolve(false))
  })

test('the page of another site can neither read the state nor send a channel', async () => {
  const { address, token } = await startTestHost()
  // An origin has no slash at the end, unlike the address, to which paths are added directly.
  const own = new URL(address).origin
  expect(await statusOf(address, { Origin: own })).toBe(200)
  expect(await statusOf(address, { Origin: foreign })).toBe(403)
  // A name of another site that was bent to this computer.
  expect(await statusOf(address, { Host: 'another-site.test' })).toBe(403)
  // The right token does not make up for a foreign origin.
  expect(await statusOf(`${address}${token}/brisel/tile/a/b/c`, { Origin: foreign })).toBe(403)

  expect(await lineOpens(`${address}${token}/line`, own)).toBe(true)
  expect(await lineOpens(`${address}${token}/line`, foreign)).toBe(false)
  expect(await lineOpens(`${address}${'0'.repeat(token.length)}/line`, own)).toBe(false)
  expect(await lineOpens(`${address}line`)).toBe(false)
})

test('a caller that asks for a line and hangs up does not take the host down', async () => {
  const { address } = await startTestHost()
  const { host, port } = new URL(address)
  for (let tries = 0; tries < 60; tries++) {
    const socket = connect(Number(port), '127.0.0.1')
    const closed = once(socket, 'close')
    socket.on('error', () => {})
    // The reset waits until the request is written and one more turn of the event loop has passed,
    // so that the hang-up can fall into the host's handling of the upgrade.
    socket.write(`GET /line HTTP/1.1\r\nHost: ${host}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`, () =>
      setImmediate(() => socket.resetAndDestroy()),
    )
    await closed
  }
  expect(await statusOf(address)).toBe(200)
})

test('the token stands in the page alone, and no other site may frame it', async () => {
  const { address, token } = await startTestHost()
  const page = await fetch(address)
  expect(await page.text()).toContain(token)
  expect(page.headers.get('content-security-policy')).toBe("frame-ancestors 'self'")
  // Another site can run a script from here with a script tag but can't read the page's text, so
  // the token must not be in the script.
  expect(await (await fetch(`${address}brisel-start-up.js`)).text()).not.toContain(token)
})

test('a frame without an origin reads the viewer’s script and the agent’s pictures, and nothing else', async () => {
  const { address, token } = await startTestHost()
  // Browsers send the word "null" as the origin of a sandboxed frame. Below, 404 means that the
  // call passed the check of origins and found no file; 403 means that it was stopped.
  const asked = (path: string, method?: string) => statusOf(`${address}${path}`, { Origin: 'null' }, method)
  // Let through, though there is none here.
  for (const path of ['agent-viewer.js', `${token}/brisel/generated/x/assets/y.png`])
    expect(await asked(path), path).toBe(404)
  for (const path of [
    '',
    'main.js',
    `${token}/brisel/asset/x/assets/y.png`,
    `${token}/brisel/generated/../asset/x/assets/y.png`,
    `${token}/brisel/gateway/v1/models`,
    `${'0'.repeat(token.length)}/brisel/generated/x/assets/y.png`,
  ])
    expect(await asked(path), path).toBe(403)
  // Reading is all that such a frame may do: the first and last of these paths are refused for
  // their method.
  for (const path of ['agent-viewer.js', `${token}/control`, `${token}/inbox/x`, `${token}/brisel/generated/x`])
    expect(await asked(path, 'POST'), path).toBe(403)
  expect(await lineOpens(`${address}${token}/line`, 'null')).toBe(false)
})

// The address is parsed as a URL before it is sent, which resolves ".." and "%2e%2e" on the way;
// "..%2f" goes out as it stands.
test.each([
  'asset/DESIGN/assets/..%2f..%2f..%2fsettings.json',
  'asset/DESIGN/assets/%2e%2e/design.json',
  'asset/DESIGN/../../settings.json',
  'asset/../settings.json',
  'asset/DESIGN/exports/aa/0123456789/..',
  'brand/../settings.json',
  'tile/DESIGN/none/x.png',
  'unknown/x',
])('%s leads nowhere', async (path) => {
  const { address, token } = await startTestHost()
  // Token and origin give no cause for a 403 here, so 404 speaks of the path itself.
  expect(await statusOf(`${address}${token}/brisel/${path.replace('DESIGN', 'designs')}`)).toBe(404)
})
