// Installs the packages of the lock file that are missing. Plain JavaScript, since nothing else can run before it.
import { spawnSync } from 'node:child_process'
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
    const npm = spawnSync('npm', [way, '--no-audit', '--no-fund'], {
      cwd: root,
      stdio: ['ignore', 'ignore', 'inherit'],
      shell: process.platform === 'win32',
    })
    if (npm.status !== 0)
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

/** Several commands may start at once in a fresh checkout; one installs and the others wait, unless it was stopped in the middle. */
async function takeLock() {
  mkdirSync(join(root, '.brisel'), { recursive: true })
  for (;;) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' })
      return () => rmSync(lock, { force: true })
    } catch (error) {
      if (error.code !== 'EEXIST') throw error
    }
    const installer = readInstaller()
    // A file that is still empty was made this very moment.
    if (installer && !isRunning(installer)) rmSync(lock, { force: true })
    else await new Promise((resolve) => setTimeout(resolve, 200))
  }
}

function readInstaller() {
  try {
    return Number(readFileSync(lock, 'utf8'))
  } catch {
    return undefined
  }
}

function isRunning(id) {
  try {
    process.kill(id, 0)
    return true
  } catch (error) {
    return error.code === 'EPERM'
  }
}
