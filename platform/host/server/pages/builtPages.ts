/*
 * Serves a built folder from disk; pages and the start-up script are read anew on each call.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileInside } from '../access/fileInside'
import { sendFile } from '../files/sendFile'
import type { PageSource } from './PageSource'

/** The build's own files, beside the folders of those that are copied. */
const isContentNamed = /^assets\/[^/]+$/

/** The pages of a built folder. */
export function builtPages(folder: string, startUpScript: string): PageSource {
  return {
    async page(path) {
      // A page is one name directly in the folder: "/help.html" gives "help.html", while
      // "/a/help.html" and "/help.js" give undefined. A failed read counts as no page too.
      const name = path === '/' ? 'index.html' : /^\/[\w-]+\.html$/.test(path) ? path.slice(1) : undefined
      return name && (await readFile(join(folder, name), 'utf8').catch(() => undefined))
    },
    async file(request, response) {
      const address = new URL(request.url ?? '/', 'http://host').pathname.slice(1)
      const path = await fileInside(folder, address)
      // "assets/app.js" may be kept for a year without asking, so its name must change with its
      // content; "assets/fonts/a.woff2" lies deeper and is checked again.
      const keeping = { 'Cache-Control': isContentNamed.test(address) ? 'max-age=31536000, immutable' : 'no-cache' }
      return path !== undefined && (await sendFile(request, response, path, keeping))
    },
    startUpScript: () => readFile(startUpScript, 'utf8'),
  }
}
