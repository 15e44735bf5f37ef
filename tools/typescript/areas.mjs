// The project's import paths: a top folder's name stands for that folder, in Node, in the build and (by tsconfig.json) for types.
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const projectRoot = fileURLToPath(new URL('../..', import.meta.url)).replace(/[\\/]$/, '')

export const areas = [
  'basics',
  'configurations',
  'renderer',
  'editor-kit',
  'ai-plugins',
  'pdf-export',
  'platform',
  'tools',
]

/** The path that an import such as `editor-kit/api` means, or nothing for a package's name. */
export function areaFolder(specifier) {
  const [area] = specifier.split('/', 1)
  return areas.includes(area) ? join(projectRoot, specifier) : undefined
}

/** The same paths as the build tools take them. */
export const areaAliases = areas.map((area) => ({
  find: new RegExp(`^${area}(?=/|$)`),
  replacement: join(projectRoot, area),
}))
