import { readFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'
import { transform } from 'lightningcss'
import type { Plugin } from 'vite'
import type { ServedFile } from '../../platform/static-files'
import { filesBelow } from '../filesBelow'
import { importedFiles } from '../import-rules'
import { areaFolder, projectRoot } from '../typescript/areas.mjs'
import { isStyleModule, readStyleModule, styleModuleScript } from './styleModule.mjs'

/** The kit's two style sheets: one for the editor's shadow root, and one with the themes for the element around it. */
export const kitStyleSheets: readonly ServedFile[] = [
  { address: 'assets/ui/stylesheets/trelvo.css', make: async () => encode(gatherRules()) },
  {
    address: 'assets/ui/stylesheets/trelvo-themes.css',
    make: async () => encode(readFileSync(join(projectRoot, 'editor-kit/ui/design-system/theme/themes.css'), 'utf8')),
  },
]

const encode = (css: string) =>
  transform({ filename: 'kit.css', code: new TextEncoder().encode(css), minify: true, targets: { chrome: 123 << 16 } })
    .code

/**
 * The rules of all style modules. Those of a part stand after those of the parts that it uses, so that a class given to a part
 * from outside wins over the part's own.
 */
function gatherRules(): string {
  const seen = new Set<string>()
  const sheets: string[] = []
  const visit = (file: string) => {
    if (seen.has(file) || !file.startsWith('editor-kit/')) return
    seen.add(file)
    if (isStyleModule(join(projectRoot, file))) return void sheets.push(file)
    // A module's own styles come last, wherever it names them.
    const imported = importedFiles(file)
    for (const target of imported.filter((name) => !name.endsWith('.css'))) visit(target)
    for (const target of imported.filter((name) => name.endsWith('.css'))) visit(target)
  }
  const isPart = (file: string) => /\.tsx?$/.test(file) && !/\.(test|specimens)\.tsx?$/.test(file)
  for (const file of filesBelow('editor-kit/ui').filter(isPart)) visit(file)
  return sheets.map((file) => readStyleModule(join(projectRoot, file)).rules).join('\n')
}

const namesPrefix = '\0class-names:'

/** Makes the import of a style module give its class names, and nothing else. */
export function kitStyles(): Plugin {
  return {
    name: 'brisel-kit-styles',
    enforce: 'pre',
    resolveId(source, importer) {
      if (!source.endsWith('.module.css')) return undefined
      const path = areaFolder(source) ?? (importer && resolve(dirname(importer), source))
      // Without the ending, or the bundler's own style modules would take it.
      return path && isStyleModule(path) ? namesPrefix + path.replace(/\.css$/, '') : undefined
    },
    load(id) {
      if (!id.startsWith(namesPrefix)) return undefined
      const path = `${id.slice(namesPrefix.length)}.css`
      this.addWatchFile(path)
      return styleModuleScript(path)
    },
    handleHotUpdate({ file, server }) {
      if (!isStyleModule(file) && !file.endsWith('/theme/themes.css')) return undefined
      server.moduleGraph.invalidateAll()
      server.ws.send({ type: 'full-reload' })
      return []
    },
  }
}
