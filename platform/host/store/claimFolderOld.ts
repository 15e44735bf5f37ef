import { randomBytes } from 'node:crypto'
import { link, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { get } from 'node:http'
import { join } from 'node:path'
import { Refusal, systemCode } from '../Refusal'

const lockName = 'host.lock'
const answerWithinMs = 3000

export interface FolderClaim {
  /** The host answers the address with this path for as long as it lives. */
  readonly path: string
  release(): Promise<void>
}

/**
 * Makes this host the only one on its data folder. The lock names an address of the living host: whoever finds a lock asks
 * there, so the lock of a killed one holds nobody up, whatever runs under its old process number.
 */
export async function claimFolder(folder: string, port: number): Promise<FolderClaim> {
  const path = `/${randomBytes(16).toString('hex')}`
  const lock = join(folder, lockName)
  const mine = `${lock}.${process.pid}.${port}`
  const content = `http://127.0.0.1:${port}${path}`
  await writeFile(mine, content, { mode: 0o600 })
  try {
    // A link is made whole or not at all, so no one ever reads half a lock.
    while (!(await linked(mine, lock))) {
      const found = await readFile(lock, 'utf8').catch(() => '')
      // This host has the port already, so whoever named it in the lock is gone.
      const isOwnPort = found.startsWith(`http://127.0.0.1:${port}/`)
      if (!isOwnPort && (await isAlive(found))) throw new Refusal(`Another Brisel is using the folder ${folder}.`)
      await removeStale(lock, found)
    }
  } finally {
    await rm(mine, { force: true })
  }
  return {
    path,
    release: async () => {
      if ((await readFile(lock, 'utf8').catch(() => '')) === content) await rm(lock, { force: true })
    },
  }
}

async function linked(from: string, to: string): Promise<boolean> {
  try {
    await link(from, to)
    return true
  } catch (error) {
    if (systemCode(error) === 'EEXIST') return false
    throw error
  }
}

/** Two hosts may find the same stale lock: the slower one must not take away the lock that the quicker one has made meanwhile. */
async function removeStale(lock: string, found: string): Promise<void> {
  const taken = `${lock}.stale.${process.pid}`
  await rename(lock, taken).catch(() => undefined)
  const moved = await readFile(taken, 'utf8').catch(() => found)
  if (moved !== found) await linked(taken, lock)
  await rm(taken, { force: true })
}

function isAlive(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    if (!address.startsWith('http://127.0.0.1:')) return resolve(false)
    const request = get(address, { timeout: answerWithinMs, agent: false }, (response) => {
      response.resume()
      resolve(response.statusCode === 204)
    })
    // It took the call and is only too busy to answer.
    request.on('timeout', () => {
      resolve(true)
      request.destroy()
    })
    request.on('error', () => resolve(false))
  })
}
