// Installs the packages of the lock file when they are missing or the lock file has changed. Plain JavaScript, since nothing else can run before it.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const stamp = join(root, 'node_modules', '.installed')
const lock = join(root, '.brisel', 'installing')

export async function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex')
  if (installed() === wanted) return
  const release = await takeLock()
  try {
    if (installed() === wanted) return
    console.error('Installing packages…')
    const npm = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], {
      cwd: root,
      stdio: ['ignore', 'ignore', 'inherit'],
      shell: process.platform === 'win32',
    })
    if (npm.status !== 0)
      throw Object.assign(new Error('The packages could not be installed. Check the network and try again.'), {
        name: 'Refusal',
      })
    writeFileSync(stamp, wanted)
  } finally {
    release()
  }
}

function installed() {
  try {
    return readFileSync(stamp, 'utf8')
  } catch {
    return undefined
  }
}

/** Several commands may start at once in a fresh checkout; one installs and the others wait. A lock older than ten minutes was left by a killed one. */
async function takeLock() {
  mkdirSync(join(root, '.brisel'), { recursive: true })
  for (;;) {
    try {
      mkdirSync(lock)
      return () => rmSync(lock, { recursive: true, force: true })
    } catch (error) {
      if (error.code !== 'EEXIST') throw error
    }
    const age = Date.now() - (statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? Date.now())
    if (age > 600_000) rmSync(lock, { recursive: true, force: true })
    else await new Promise((resolve) => setTimeout(resolve, 200))
  }
}
