import { randomBytes } from 'node:crypto'
import { link, readdir, readFile, readlink, rm, symlink, writeFile } from 'node:fs/promises'
import { get } from 'node:http'
import { join } from 'node:path'
import { Refusal, systemCode } from '../Refusal'

const answerWithinMs = 3000

/**
 * Makes this host the only one on its data folder, and gives a path: the host answers its address for as long as it lives.
 *
 * A lock names that address. Whoever finds one asks there, so the lock of a killed host holds nobody up, whatever runs under its
 * old process number. A new host makes the lock of the next number and only then removes earlier ones. So the latest always stays,
 * and of several hosts that find the same old one a single one takes its place.
 */
export async function claimFolder(folder: string, port: number): Promise<string> {
  const path = `/${randomBytes(16).toString('hex')}`
  for (;;) {
    const latest = Math.max(0, ...(await locksIn(folder)))
    const found = await readLock(lockFile(folder, latest))
    // This host has the port already, so whoever named it in the lock is gone.
    const isOwnPort = found.startsWith(`http://127.0.0.1:${port}/`)
    if (!isOwnPort && (await isAlive(found))) throw new Refusal(`Another Brisel is using the folder ${folder}.`)
    const mine = latest + 1
    if (!(await makeLock(lockFile(folder, mine), `http://127.0.0.1:${port}${path}`))) continue
    const others = (await locksIn(folder)).filter((number) => number !== mine)
    // The number was free only because its host is gone, and another one has come after it.
    const isLate = others.some((number) => number > mine)
    await Promise.all((isLate ? [mine] : others).map((number) => rm(lockFile(folder, number), { force: true })))
    if (!isLate) return path
  }
}

const lockFile = (folder: string, number: number) => join(folder, number === 0 ? 'host.lock' : `host.lock.${number}`)

const locksIn = async (folder: string): Promise<number[]> =>
  (await readdir(folder)).flatMap((name) => {
    const [isLock, number = 0] = /^host\.lock(?:\.(\d+))?$/.exec(name) ?? []
    return isLock ? [Number(number)] : []
  })

/** Makes a lock whole or not at all; false when there is one. A link takes no room, which a full disk would not have. */
async function makeLock(lock: string, address: string): Promise<boolean> {
  try {
    await symlink(address, lock).catch(async (error: unknown) => {
      if (systemCode(error) !== 'EPERM') throw error
      // Some systems let only administrators link to names.
      const draft = `${lock}.${randomBytes(4).toString('hex')}.draft`
      await writeFile(draft, address, { mode: 0o600 })
      await link(draft, lock).finally(() => rm(draft, { force: true }))
    })
    return true
  } catch (error) {
    if (systemCode(error) === 'EEXIST') return false
    throw error
  }
}

const readLock = (lock: string): Promise<string> => readlink(lock).catch(() => readFile(lock, 'utf8').catch(() => ''))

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
