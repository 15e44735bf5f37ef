// Module hooks: the import paths of `areas.mjs`, file endings left out, types taken away, JSON and styles as modules.
import { readFile, stat } from 'node:fs/promises'
import { dirname, extname, join, resolve as resolvePath } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { transform } from 'rolldown/utils'
import { isStyleModule, styleModuleScript } from '../kit-styles/styleModule.mjs'
import { areaFolder, projectRoot } from './areas.mjs'

const projectFile = pathToFileURL(join(projectRoot, 'package.json')).href
/**
 * Tried in this order: an exact path comes before an added ending, and `api.ts` before
 * `api/index.ts`.
 */
const endings = ['', '.ts', '.tsx', '.mjs', '.js', '/index.ts', '/index.tsx']

export async function resolve(specifier, context, next) {
  const parent = context.parentURL?.startsWith('file:') ? fileURLToPath(context.parentURL) : undefined
  // An area's name is tried first, then a file URL, then a relative or absolute path. From
  // `tools/a.ts`, `./b` means `tools/b` in the project. Any other name leaves this undefined and
  // goes to Node's own lookup.
  const path =
    areaFolder(specifier) ??
    (specifier.startsWith('file:') ? fileURLToPath(specifier) : undefined) ??
    (/^(\.{1,2}$|\.{0,2}\/)/.test(specifier) && (parent || specifier.startsWith('/'))
      ? resolvePath(parent ? dirname(parent) : '/', specifier)
      : undefined)
  if (path && !path.includes('node_modules')) {
    for (const ending of endings) {
      const file = path + ending
      // A missing file counts as no match. `isFile` passes over a folder, so that its index file
      // gets its turn.
      if ((await stat(file).catch(() => undefined))?.isFile())
        return { url: pathToFileURL(file).href, format: 'module', shortCircuit: true }
    }
  }
  // A script outside the project still finds the project's packages.
  return next(specifier, context).catch((error) => {
    // Only a package's name is looked up again, as if `package.json` in the project's root had
    // imported it; other errors go on unchanged.
    if (error.code !== 'ERR_MODULE_NOT_FOUND' || !/^[@\w]/.test(specifier)) throw error
    return next(specifier, { ...context, parentURL: projectFile })
  })
}

export async function load(url, context, next) {
  const path = url.startsWith('file:') ? fileURLToPath(url) : ''
  const ending = extname(path)
  // Packages, and endings such as `.mjs` that Node runs as they are, go to the next loader.
  if (path.includes('node_modules') || !['.ts', '.tsx', '.json', '.css'].includes(ending)) return next(url, context)
  // A script has no page to style.
  if (ending === '.css')
    return { format: 'module', source: isStyleModule(path) ? styleModuleScript(path) : '', shortCircuit: true }
  const text = await readFile(path, 'utf8')
  // The whole JSON value is the default export; single keys can't be imported by name.
  if (ending === '.json') return { format: 'module', source: `export default ${text}`, shortCircuit: true }
  const { code, map, errors } = await transform(path, text, { sourcemap: true, jsx: { runtime: 'automatic' } })
  if (errors.length > 0) throw new SyntaxError(`${path}: ${errors[0].message}`)
  // The map travels inside the module, so stack traces can show lines of the TypeScript source.
  const sourceMap = Buffer.from(JSON.stringify(map)).toString('base64')
  return {
    format: 'module',
    source: `${code}\n//# sourceMappingURL=data:application/json;base64,${sourceMap}`,
    shortCircuit: true,
  }
}
