import { createReadStream } from 'node:fs'
import { cp, mkdir, stat, writeFile } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { dirname, extname, join, relative } from 'node:path'
import type { Plugin } from 'vite'
import { type ServedFile, staticFiles } from '../platform/static-files'
import { bundleScript } from './bundle-script'
import { kitStyleSheets } from './kit-styles/kitStyles'
import { projectRoot } from './typescript/areas.mjs'

const files = [...staticFiles, ...kitStyleSheets]

const types: Record<string, string> = {
  '.css': 'text/css',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.woff2': 'font/woff2',
}

/**
 * Puts the files that the window loads by address (the engine's module files, fonts, content) beside the built page,
 * and answers the same addresses while developing and testing. `folder` leaves a build those below it alone.
 */
export function servedFiles(folder = ''): Plugin {
  let outputFolder = ''
  return {
    name: 'brisel-served-files',
    configResolved(config) {
      outputFolder = config.build.outDir
    },
    configureServer(server) {
      server.watcher.on('change', () => made.clear())
      server.middlewares.use((request, response, next) => {
        answerServedFile(request.url ?? '/', response).then((isAnswered) => isAnswered || next(), next)
      })
    },
    async writeBundle() {
      await Promise.all(
        files
          .filter(({ address }) => `${address}/`.startsWith(folder))
          .map(async (entry) => {
            const target = join(outputFolder, entry.address)
            await mkdir(dirname(target), { recursive: true })
            if (!('from' in entry)) await writeFile(target, await make(entry))
            else await cp(join(projectRoot, entry.from), target, { recursive: true })
          }),
      )
    },
  }
}

/** Answers a request for one of these files, and says whether it was for one. */
export async function answerServedFile(address: string, response: ServerResponse): Promise<boolean> {
  const path = decodeURIComponent(new URL(address, 'http://local').pathname)
  const found = await locate(path)
  if (!found) return false
  response.setHeader('Content-Type', types[extname(path)] ?? 'application/octet-stream')
  if (typeof found === 'string') {
    response.setHeader('Content-Length', (await stat(found)).size)
    createReadStream(found).pipe(response)
  } else response.end(found)
  return true
}

type MadeFile = Exclude<ServedFile, { from: string }>

const made = new Map<ServedFile, Promise<Uint8Array>>()

const make = (entry: MadeFile) => ('make' in entry ? entry.make() : bundleScript(entry.bundle, entry))

/** The file on disk, or the made bytes, behind an address of the page. */
async function locate(path: string): Promise<string | Uint8Array | undefined> {
  for (const entry of files) {
    const base = `/${entry.address}`
    if (path !== base && !path.startsWith(`${base}/`)) continue
    if (!('from' in entry)) {
      if (!made.has(entry)) made.set(entry, make(entry))
      return made.get(entry)
    }
    const folder = join(projectRoot, entry.from)
    const file = join(folder, ...path.slice(base.length).split('/'))
    const isInside = !relative(folder, file).startsWith('..')
    if (isInside && (await stat(file).catch(() => undefined))?.isFile()) return file
  }
  return undefined
}
