import { spawnSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { Refusal } from './refusal'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']

/** The browser that tests and benchmarks drive: `BRISEL_CHROMIUM`, else the one on the PATH, else nothing. */
export function findChromium(): string | undefined {
  if (process.env.BRISEL_CHROMIUM) return process.env.BRISEL_CHROMIUM
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const path = join(folder, name)
      try {
        accessSync(path, constants.X_OK)
        return path
      } catch {
        // Not in this folder.
      }
    }
  }
  return undefined
}

/** Installs Chromium by the system's package manager where this user may do so. */
export function requireChromium(): string {
  const found = findChromium()
  if (found) return found
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    console.error('Installing Chromium…')
    const environment = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    spawnSync('apt-get', ['update'], { stdio: 'ignore', env: environment })
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
      stdio: 'ignore',
      env: environment,
    })
    const installed = findChromium()
    if (installed) return installed
  }
  throw new Refusal(
    'The tests need Chromium: install it with your package manager, or name its file in BRISEL_CHROMIUM.',
  )
}
