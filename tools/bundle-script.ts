import { join } from 'node:path'
import { areas, projectRoot } from './typescript/areas.mjs'

/** The project's import paths, as the bundler takes them. */
export const bundleAliases = Object.fromEntries(areas.map((area) => [area, join(projectRoot, area)]))

/** Makes a module, with everything it imports, one script for pages and workers: a classic one, or still a module. */
export async function bundleScript(source: string, isModule = false): Promise<Uint8Array> {
  const { build } = await import('rolldown')
  const { output } = await build({
    input: join(projectRoot, source),
    platform: 'browser',
    // Node's modules, which some packages ask for only there, are empty.
    resolve: { alias: { ...bundleAliases, fs: false, path: false } },
    // Modules may run in Node too, and then ask it for files.
    ...(isModule ? { external: /^node:/ } : { transform: { define: { 'import.meta': '{}' } } }),
    output: { format: isModule ? 'es' : 'iife', codeSplitting: false, minify: true },
    write: false,
    logLevel: 'warn',
  })
  return new TextEncoder().encode(inPlainLetters(output[0].code))
}

/** Browsers read a script of ASCII alone in half the time. */
const inPlainLetters = (script: string): string =>
  script.replace(/[^\0-\x7f]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
