import { join } from 'node:path'
import type { InlineConfig, Plugin } from 'vite'
import { kitStyles } from './kit-styles/kitStyles'
import { servedFiles } from './served-files'
import { areaAliases, projectRoot } from './typescript/areas.mjs'

/** How the studio's window is built; development and the build share it. */
export function windowConfig(): InlineConfig {
  return {
    configFile: false,
    root: join(projectRoot, 'renderer'),
    // Relative addresses: the page works in any folder of any server.
    base: './',
    cacheDir: join(projectRoot, '.brisel', 'vite'),
    resolve: { alias: areaAliases },
    plugins: [kitStyles(), servedFiles(), codeAhead],
    logLevel: 'warn',
    worker: workers,
    build: {
      rolldownOptions: {
        // One wide character, and the browser keeps the whole file in twice the memory.
        output: { charset: 'ascii' },
        // On a busy machine it would tell whoever starts the studio how slow it is.
        // Libraries mark their modules for servers that draw pages; there is none.
        checks: { bundlerTimings: false, moduleLevelDirective: false },
        onLog: (level, log, tell) => {
          if (!isKnownRemark(log.message)) tell(level, log)
        },
      },
      target: 'es2023',
      // Older browsers would get `light-dark()` rewritten into a form that doesn't follow the chosen theme.
      cssTarget: 'chrome123',
      emptyOutDir: true,
      chunkSizeWarningLimit: 8000,
      modulePreload: { polyfill: false },
    },
  }
}

/** They load a large library only when they need it. */
export const workers: InlineConfig['worker'] = { format: 'es' }

/**
 * Lets all code come once the page rests: a browser never asks again for a module that didn't come the first time. Readers of rare
 * pictures are large, and belong to workers, which do ask again.
 */
const codeAhead: Plugin = {
  name: 'brisel-code-ahead',
  transformIndexHtml: (_page, { bundle = {} }) =>
    Object.keys(bundle)
      .filter((name) => /\.(?:js|css)$/.test(name) && !/(?:wasm-bundle|UTIF|jpeg-js)-/.test(name))
      .map((name) => ({ tag: 'link', attrs: { rel: 'prefetch', href: `./${name}` } })),
}

/** The drawing library names Node's modules for its use in scripts; a page never gets there. */
const isKnownRemark = (message: string) => /"(?:fs|path)" has been externalized .*canvaskit/.test(message)
