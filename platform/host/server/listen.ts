import { randomInt, randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { Server } from 'node:http'
import { join } from 'node:path'
import { Refusal, systemCode } from '../Refusal'
import { writeDurably } from '../store/durableFiles'

/** Below those that systems give out by themselves. Few programs have a fixed one among them. */
const [lowest, highest] = [20_000, 32_000]
const tries = 20

/** Says the port, and by which name a browser knows the folder, wherever that is moved. */
const addressFile = (folder: string) => join(folder, 'port')

/**
 * Listens on the loopback address, and gives the port. 0 means the data folder's own: what a browser keeps for a window belongs to
 * its address, so that stays from start to start. Unless the first start named one it was drawn by lot, since any other program's page
 * at the same address would share what is kept there.
 */
export async function listen(server: Server, wanted: number, folder: string): Promise<number> {
  if (wanted > 0) {
    const fault = await tryPort(server, wanted)
    if (fault === undefined) return wanted
    throw new Refusal(
      fault === 'EADDRINUSE'
        ? `Port ${wanted} is taken. Choose another one, or none to get a free one.`
        : `Port ${wanted} can't be used.`,
    )
  }
  const { port: own } = await readAddress(folder)
  for (let port = own ?? draw(), left = tries; left > 0; port = draw(), left--)
    if ((await tryPort(server, port)) === undefined) return port
  throw new Refusal('No free port could be found.')
}

/**
 * To be called by the host that has the folder. The first port stays the folder's own, whatever others are used for a while. Gives the
 * folder's name there, and none at others: what a browser keeps at those would be found again by nobody.
 */
export async function keepPort(folder: string, port: number): Promise<string | null> {
  const known = await readAddress(folder)
  const { port: own = port, name = randomUUID() } = known
  if (known.name === undefined)
    await writeDurably(addressFile(folder), `${own} ${name}`).catch((error: unknown) =>
      console.error('The address could not be written down:', error),
    )
  if (own === port) return name
  console.error(
    `This folder is usually open at port ${own}. What your browser keeps there, such as uploads and past results of AI, is back when that port is used again.`,
  )
  return null
}

const draw = () => randomInt(lowest, highest)

async function readAddress(folder: string): Promise<{ readonly port?: number; readonly name?: string }> {
  const [port, name] = (await readFile(addressFile(folder), 'utf8').catch(() => '')).split(' ')
  return Number(port) > 0 && Number(port) < 65_536 ? { port: Number(port), name } : {}
}

/** Gives the system's word for what stands in the way. */
function tryPort(server: Server, port: number): Promise<string | undefined> {
  return new Promise((resolve) => {
    const fail = (error: Error) => resolve(systemCode(error) ?? 'unknown')
    server.once('error', fail)
    server.listen(port, '127.0.0.1', () => {
      server.off('error', fail)
      resolve(undefined)
    })
  })
}
