/*
 * Lets twelve living hosts race for a folder whose lock names a server that hangs up, and expects
 * a single one to get it. The living servers answer 204, so their locks count as held, while the
 * hang-up marks the old lock as stale. Pauses of under 6 ms before claims and hang-ups vary the
 * order over forty rounds.
 */
import { once } from 'node:events'
import { writeFile } from 'node:fs/promises'
import { createServer, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { expect, onTestFinished, test } from 'vitest'
import { testFolder } from '../testing/testHost'
import { claimFolder } from './claimFolderOld'

async function listen(answer: RequestListener): Promise<number> {
  const server = createServer(answer)
  await once(server.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => {
    server.closeAllConnections()
    server.close()
  })
  return (server.address() as AddressInfo).port
}

test('of hosts that start at once after a crash one has the folder, whoever finds the old lock when', async () => {
  const soon = () => pause(Math.random() * 6)
  const gone = await listen(async ({ socket }) => {
    await soon()
    socket.destroy()
  })
  const hosts = await Promise.all(Array.from({ length: 12 }, () => listen((_, answer) => answer.writeHead(204).end())))
  for (let round = 0; round < 40; round++) {
    const folder = await testFolder()
    await writeFile(join(folder, 'host.lock'), `http://127.0.0.1:${gone}/`)
    const claims = hosts.map((port) => soon().then(() => claimFolder(folder, port)))
    // Losers reject with a refusal, so all outcomes are awaited instead of failing at the first.
    const outcomes = await Promise.allSettled(claims)
    expect(outcomes.filter(({ status }) => status === 'fulfilled')).toHaveLength(1)
  }
})
