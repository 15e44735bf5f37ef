// Names the classes of the editor kit's style modules. Build, development server, browser tests and scripts all ask here, so that
// a part has the same classes wherever it is drawn.
import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { basename, join, relative, sep } from 'node:path'
import { transform } from 'lightningcss'
import { projectRoot } from '../typescript/areas.mjs'

const kitFolder = join(projectRoot, 'editor-kit') + sep

/** Whether a file is one of the kit's style modules; the studio's own styles are plain style sheets. */
export const isStyleModule = (path) => path.startsWith(kitFolder) && path.endsWith('.module.css')

/**
 * Reads a style module: its classes by their keys, and its rules with those classes. A class is called
 * `OZM_<Module>-module__<key>` and a suffix that tells apart two modules of the same name.
 */
export function readStyleModule(path) {
  const place = relative(projectRoot, path).split(sep).join('/')
  const module = basename(path, '.module.css')
  const suffix = createHash('sha256').update(place).digest('hex').slice(0, 5)
  const { code, exports } = transform({
    filename: place,
    code: readFileSync(path),
    // The names of a grid's areas and lines hold within it alone.
    cssModules: { pattern: `OZM_${module}-module__[local]_${suffix}`, dashedIdents: false, grid: false },
    // Chromium's own abilities stay as they are written.
    targets: { chrome: 123 << 16 },
  })
  const classes = Object.fromEntries(
    Object.entries(exports).map(([key, { name, composes }]) => [
      key,
      [name, ...composes.map((other) => other.name)].join(' '),
    ]),
  )
  return { classes, rules: code.toString() }
}

/** A style module as a script: only its class names; the rules are in the kit's own style sheet. */
export const styleModuleScript = (path) => `export default ${JSON.stringify(readStyleModule(path).classes)}`
