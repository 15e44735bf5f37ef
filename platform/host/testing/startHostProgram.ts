/*
 * Starts the host through a shell, reads its address from the output and its token from the page
 * served there, and returns both with ways to end it. Every way of ending sends a signal and then
 * waits for the same exit.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { onTestFinished } from 'vitest'
import type { RunningHost } from '..'

/** The host as a process of its own, as it runs for the person, which can be killed. Its data lies in `data`. */
export async function startHostProgram(folder: string, settings: Readonly<Record<string, string>>, limit = '') {
  const window = join(folder, 'window')
  await mkdir(window, { recursive: true })
  await writeFile(join(window, 'index.html'), '<!doctype html><script src="window.js"></script>')
  const inProject = (path: string) => new URL(`../../../${path}`, import.meta.url)
  const loader = inProject('tools/typescript/register.mjs').href
  const command = [process.execPath, '--import', loader, fileURLToPath(inProject('platform/host/main.ts'))]
  // With `exec` the host takes the shell's place, so signals reach the host itself. A limit needs
  // its own separator: "ulimit -n 64;" runs first, then the host under it. The second "sh" only
  // fills $0.
  const program = spawn('sh', ['-c', `${limit} exec "$@"`, 'sh', ...command], {
    env: {
      ...process.env,
      BRISEL_HOST_DATA: join(folder, 'data'),
      BRISEL_HOST_WINDOW: window,
      BRISEL_HOST_PORT: '0',
      ...settings,
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  // The log of a test is shown if it fails.
  program.stderr.on('data', (words) => console.error(String(words)))
  // Listened for from the start, so an early exit isn't missed and `end` can be called again after
  // it.
  const ended = once(program, 'exit')
  const end = async (signal: NodeJS.Signals) => {
    program.kill(signal)
    await ended
  }
  onTestFinished(() => end('SIGKILL'))
  // This also fires when the output ends with nothing written. Then `read` gives null, and the
  // sentence used as the address makes `fetch` fail.
  await once(program.stdout, 'readable')
  const address = String(program.stdout.read() ?? 'It ended without an address.').trim()
  const [, token = ''] = /content="([\da-f]+)"/.exec(await (await fetch(address)).text()) ?? []
  const host: RunningHost = { address, token, close: () => end('SIGTERM') }
  return { host, program, ended, kill: () => end('SIGKILL') }
}
