// Installs the packages of the lock file that are missing. Plain JavaScript, since nothing else can run before it.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const lock = join(root, '.brisel', 'installer')

export async function installPackages() {
  if (isInstalled()) return
  const release = await takeLock()
  try {
    if (isInstalled()) return
    console.error('Installing packages…')
    // A clean install first empties the folder, which would pull the ground from under whoever else works in this checkout.
    const way = present(join(root, 'node_modules')) ? 'install' : 'ci'
    const npm = spawn('npm', [way, '--no-audit', '--no-fund'], {
      cwd: root,
      stdio: ['ignore', 'ignore', 'inherit'],
      shell: process.platform === 'win32',
    })
    const [status] = await once(npm, 'exit').catch(() => [])
    if (status !== 0)
      throw Object.assign(new Error('The packages could not be installed. Check the network and try again.'), {
        name: 'Refusal',
      })
  } finally {
    release()
  }
}

/** npm notes what it installed in a lock file of the same form; packages for other systems are not there. */
function isInstalled() {
  const wanted = readPackages('package-lock.json')
  const installed = readPackages(join('node_modules', '.package-lock.json'))
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}

function readPackages(file) {
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages
  } catch {
    return {}
  }
}

const present = (path) => statSync(path, { throwIfNoEntry: false }) !== undefined

const touchMs = 1000
/** Whoever installs touches the lock far more often, also on a busy machine. */
const silentMs = 5000

/**
 * Several commands may start at once in a fresh checkout; one installs and the others wait. That one may be stopped in the middle,
 * so it touches its lock for as long as it lives: a process number would mean another program after a restart or in a container.
 */
async function takeLock() {
  mkdirSync(join(root, '.brisel'), { recursive: true })
  let touched
  let since = 0
  for (;;) {
    try {
      writeFileSync(lock, '', { flag: 'wx' })
      break
    } catch (error) {
      if (error.code !== 'EEXIST') throw error
    }
    const latest = statSync(lock, { throwIfNoEntry: false })?.mtimeMs
    if (latest !== touched) {
      if (touched === undefined) console.error('Another command installs packages. Waiting for it…')
      touched = latest
      since = performance.now()
    } else if (performance.now() - since > silentMs) rmSync(lock, { force: true })
    await new Promise((resolve) => setTimeout(resolve, 200))
  }
  const touching = setInterval(() => writeFileSync(lock, `${Date.now()}`), touchMs)
  return () => {
    clearInterval(touching)
    rmSync(lock, { force: true })
  }
}
