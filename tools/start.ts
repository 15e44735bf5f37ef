/*
 * Starts the built studio, prints its address and leaves it running until a signal closes it.
 */
import { spawn } from 'node:child_process'
import { join } from 'node:path'
import { readStudioOptions } from './options'
import { startBuiltStudio } from './startBuiltStudio'
import { projectRoot } from './typescript/areas.mjs'

/** Builds what has changed, starts the host and opens the studio's window. */
export async function run(args: string[]): Promise<void> {
  // Must come first: it writes the flags into `process.env`, which the next line hands to the
  // host.
  const { open } = readStudioOptions(args)
  const host = await startBuiltStudio(process.env, join(projectRoot, '.brisel', 'data'))
  console.log(host.address)
  // After `once` the default returns, so repeating the same signal ends a process that is slow to
  // close.
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => host.close().finally(() => process.exit(0)))
  if (open) openInBrowser(host.address)
}

function openInBrowser(address: string): void {
  // On Linux a screen shows by the variables of X11 or Wayland; other systems are taken to have
  // one.
  const hasScreen = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY
  if (!hasScreen) return
  const [program, ...args] =
    process.platform === 'darwin'
      ? ['open', address]
      : process.platform === 'win32'
        ? ['cmd', '/c', 'start', address]
        : ['xdg-open', address]
  // Without a browser the printed address still serves.
  spawn(program, args, { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref()
}
