import { join, relative } from 'node:path'
import type { Plugin } from 'rolldown'
import { areas, projectRoot } from './typescript/areas.mjs'

/** The project's import paths, as the bundler takes them. */
export const bundleAliases = Object.fromEntries(areas.map((area) => [area, join(projectRoot, area)]))

interface ScriptForm {
  /** Others import it. */
  readonly isModule?: boolean
  /** Modules that the script loads from files beside it, once it needs them: where those lie by the modules' places. */
  readonly apart?: Readonly<Record<string, string>>
}

/** Makes a module, with everything it imports, one script for pages and workers: a classic one, or still a module. */
export async function bundleScript(source: string, { apart = {}, isModule }: ScriptForm = {}): Promise<Uint8Array> {
  const { build } = await import('rolldown')
  const { output } = await build({
    input: join(projectRoot, source),
    platform: 'browser',
    // Node's modules, which some packages ask for only there, are empty.
    resolve: { alias: { ...bundleAliases, fs: false, path: false } },
    // Modules may run in Node too, and then ask it for files.
    ...(isModule
      ? { external: /^node:/ }
      : { transform: { define: { 'import.meta': '{}', 'typeof process': '"undefined"' } } }),
    plugins: [leaveApart(apart)],
    output: { format: isModule ? 'es' : 'iife', codeSplitting: false, minify: true },
    write: false,
    logLevel: 'warn',
  })
  return new TextEncoder().encode(inPlainLetters(output[0].code))
}

const leaveApart = (apart: Readonly<Record<string, string>>): Plugin => ({
  name: 'brisel-modules-apart',
  async resolveId(name, importer, { kind }) {
    if (kind !== 'dynamic-import') return undefined
    const found = await this.resolve(name, importer, { kind, skipSelf: true })
    const file = found && apart[relative(projectRoot, found.id).replaceAll('\\', '/')]
    return file ? { id: `./${file}`, external: true } : undefined
  },
})

/** Browsers read a script of ASCII alone in half the time. */
const inPlainLetters = (script: string): string =>
  script.replace(/[^\0-\x7f]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
