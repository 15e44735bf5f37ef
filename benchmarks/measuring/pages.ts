import { readdir } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, parse } from 'node:path'
import { projectRoot } from 'tools/typescript/areas.mjs'
import { windowConfig } from 'tools/window-config'
import { build, type Plugin, type Rolldown } from 'vite'

const folder = join(projectRoot, 'benchmarks', 'pages')

const types: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
}

/** Built pages with all that their modules import, by their paths below the server. */
export type BuiltPages = ReadonlyMap<string, string | Uint8Array>

/** Makes pages as the window is made. `NAME.html` runs the module `pages/NAME`, whose exports are then called `benchmark`. */
export async function buildPages(names: readonly string[]): Promise<BuiltPages> {
  const config = windowConfig()
  const { output } = (await build({
    ...config,
    root: folder,
    publicDir: false,
    plugins: [config.plugins, htmlOfModules],
    // The figures are what counts.
    logLevel: 'error',
    build: {
      ...config.build,
      write: false,
      rolldownOptions: { ...config.build?.rolldownOptions, input: names.map((name) => join(folder, `${name}.html`)) },
    },
  })) as Rolldown.RolldownOutput
  return new Map(output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]))
}

const isPage = (id: string) => parse(id).dir === folder && extname(id) === '.html'

const htmlOfModules: Plugin = {
  name: 'brisel-benchmark-pages',
  resolveId: (id) => (isPage(id) ? id : undefined),
  load: (id) =>
    isPage(id)
      ? `<!doctype html><script type="module">import * as benchmark from './${parse(id).name}'; window.benchmark = benchmark</script>`
      : undefined,
}

let all: Promise<BuiltPages> | undefined

/** Each run of benchmarks builds its pages once. */
export const allPages = (): Promise<BuiltPages> => {
  all ??= readdir(folder, { withFileTypes: true }).then((entries) =>
    buildPages(entries.filter((entry) => entry.isFile()).map(({ name }) => parse(name).name)),
  )
  return all
}

/** Says whether one of these files was meant. */
export function answerFrom(pages: BuiltPages, { url = '/' }: IncomingMessage, response: ServerResponse): boolean {
  const path = new URL(url, 'http://local').pathname
  const file = pages.get(path)
  if (file === undefined) return false
  response.setHeader('Content-Type', types[extname(path)] ?? 'application/octet-stream').end(file)
  return true
}
