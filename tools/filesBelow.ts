import { readdirSync } from 'node:fs'
import { join, relative } from 'node:path'
import { projectRoot } from './typescript/areas.mjs'

/** All files of a folder, sorted, by their paths from the root, the project's by itself, with "/" between the segments. */
export const filesBelow = (folder: string, root = projectRoot): readonly string[] =>
  readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => relative(root, join(parentPath, name)).replaceAll('\\', '/'))
    .sort()
