import type { Plugin } from 'vite'

/**
 * Each test file begins in a new frame, which would ask for all its modules again. While a run goes on no source changes, so the
 * browser may keep them; what Vitest itself serves differs from frame to frame.
 */
export function cachedModules(): Plugin {
  return {
    name: 'brisel-cached-modules',
    configureServer({ middlewares }) {
      const isWatching = !process.argv.includes('run')
      if (isWatching) return
      middlewares.use((request, response, next) => {
        if (request.headers['sec-fetch-dest'] === 'script' && !request.url?.includes('vitest')) {
          const set = response.setHeader.bind(response)
          response.setHeader = (name, value) =>
            set(name, name.toLowerCase() === 'cache-control' ? 'max-age=3600, immutable' : value)
        }
        next()
      })
    },
  }
}
