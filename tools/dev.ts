import { spawn } from 'node:child_process'
import { watch } from 'node:fs'
import { join } from 'node:path'
import { readStudioOptions } from './options'
import { projectRoot } from './typescript/areas.mjs'

const servedByTheHost = ['platform/host', 'platform/engine-module/scene-form', 'configurations', 'renderer/bridge']

/**
 * The studio from its sources: the page reloads by itself, and the host starts anew when its own sources change. Each host
 * is a process of its own on the same port, so that the window finds its way back as it does after a crash.
 */
export async function run(args: string[]): Promise<void> {
  readStudioOptions(args)
  const program = [join(projectRoot, 'tools', 'run.mjs'), 'script', join(projectRoot, 'tools', 'dev-host.ts')]
  const start = () => spawn(process.execPath, program, { stdio: ['ignore', 'inherit', 'inherit', 'ipc'] })

  let host = start()
  let restarting = false
  const follow = () => {
    host.on('message', (address: string) => {
      // A free port, once found, stays that of every later host.
      process.env.BRISEL_HOST_PORT = new URL(address).port
    })
    host.on('exit', (code) => {
      if (!restarting) process.exit(code ?? 1)
      restarting = false
      host = start()
      follow()
    })
  }
  follow()

  let pending: NodeJS.Timeout | undefined
  const restart = () => {
    clearTimeout(pending)
    pending = setTimeout(() => {
      if (restarting) return
      restarting = true
      host.kill('SIGTERM')
    }, 150)
  }
  for (const folder of servedByTheHost)
    watch(join(projectRoot, folder), { recursive: true }, (_, name) => {
      if (name && /\.(ts|json)$/.test(name) && !name.includes('.test.')) restart()
    })
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => host.kill('SIGTERM'))
}
