import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import { join } from 'node:path'
import { type PageSource, settingsFrom, startHost } from 'platform/host'
import { createServer as createViteServer } from 'vite'
import { bundleStartUpScript } from './build'
import { projectRoot } from './typescript/areas.mjs'
import { windowConfig } from './window-config'

// One host for development, with the page straight from its sources. Started and ended by `dev.ts`.

/** Never listens: the host hands it the lines over which pages hear of changed sources. The page's policy admits no other port. */
const reloading = createServer()
const vite = await createViteServer({
  ...windowConfig(),
  appType: 'custom',
  server: { middlewareMode: true, hmr: { server: reloading }, fs: { allow: [projectRoot] } },
})
const startUpScript = await bundleStartUpScript()

/** The page's path and its file. Beside the studio: the engine alone, and the parts of the editor's interface, to work on. */
const pages: Readonly<Record<string, string>> = {
  '/': 'renderer/index.html',
  '/index.html': 'renderer/index.html',
  '/bare.html': 'tools/bare/bare.html',
  '/editor.html': 'tools/editor/editor.html',
  '/parts.html': 'tools/parts/parts.html',
}

const source: PageSource = {
  async page(path) {
    const file = pages[path]
    return file && vite.transformIndexHtml(path, await readFile(join(projectRoot, file), 'utf8'))
  },
  file: (request, response) =>
    new Promise((resolve, reject) => {
      response.once('close', () => resolve(true))
      vite.middlewares(request, response, (error?: unknown) => (error ? reject(error) : resolve(false)))
    }),
  upgrade: (request, socket, head) => void reloading.emit('upgrade', request, socket, head),
  startUpScript: async () => startUpScript,
}

const host = await startHost({ ...settingsFrom(process.env, join(projectRoot, '.brisel', 'data')), pages: source })
console.log(host.address)
process.send?.(host.address)

process.once('SIGTERM', async () => {
  await host.close()
  await vite.close()
  process.exit(0)
})
// Ctrl+C reaches this process, too: `dev.ts` answers it.
process.on('SIGINT', () => {})
