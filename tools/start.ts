import { spawn } from 'node:child_process'
import { dirname, join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { buildStudio } from './build'
import { readStudioOptions } from './options'
import { projectRoot } from './typescript/areas.mjs'

/** Builds what has changed, starts the host and opens the studio's window. */
export async function run(args: string[]): Promise<void> {
  const { open } = readStudioOptions(args)
  const built = await buildStudio()
  const { builtPages, settingsFrom, startHost } = (await import(
    pathToFileURL(built.host).href
  )) as typeof import('platform/host')
  const host = await startHost({
    ...settingsFrom(process.env, join(projectRoot, '.brisel', 'data')),
    sampleFolder: join(dirname(built.host), 'samples'),
    pages: builtPages(built.window, built.startUpScript),
  })
  console.log(host.address)
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => host.close().finally(() => process.exit(0)))
  if (open) openInBrowser(host.address)
}

function openInBrowser(address: string): void {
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
