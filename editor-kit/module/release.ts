/** The release of the kit and its engine: it stands in the names of their files and in the addresses of their content. */
export const engineVersion = '1.85.3'

/** The engine's own files, below the page or wherever else they are served. */
export const engineFiles = {
  program: `assets/core/trelvo-v${engineVersion}-GJHMXOQX.wasm`,
  data: `assets/core/trelvo-v${engineVersion}-MJ3OWM2G.data`,
  exportWorker: `assets/core/worker-host-v${engineVersion}.js`,
} as const

/** Where pages serve the content of the asset library. Saved designs name it, too. */
export const contentFolder = `content/packages/zelvan/trelvo-js/${engineVersion}/assets`
